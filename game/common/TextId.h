// A text of the game by its table and number: NotifyText(486). Everybody who tells the player something takes
// one.
#pragma once

#include "base/NamedText.h"
#include "core/Format.h"

#include <cstdint>
#include <string>

struct TextId
{
    int32_t table = -1;
    int32_t id = 0;
    const char16_t* words = nullptr; // of a text that stands in no table

    const char16_t* Get() const;       // "" for none, "NULL" for one that the language lacks
    const char16_t* OrNothing() const; // "" for both
    constexpr bool IsNone() const { return table < 0 && !words; }

    // With its places filled: With(u"name", name, u"$price", 1000).
    template <class... Pairs>
    std::u16string With(const Pairs&... pairs) const
    {
        char16_t text[1024];
        FormatNamedText(text, Get(), pairs...);
        return text;
    }
    // … with its %s and %d filled in their order.
    template <class... Args>
    std::u16string WithValues(const Args&... args) const
    {
        return Format(std::u16string_view(Get()), args...);
    }
};
constexpr TextId Words(const char16_t* text) { return { .words = text }; }
constexpr TextId GlobalText(int32_t id) { return { .table = 0, .id = id }; }
constexpr TextId NpcText(int32_t id) { return { .table = 1, .id = id }; }
constexpr TextId QuestText(int32_t id) { return { .table = 2, .id = id }; }
constexpr TextId TextMgrText(int32_t id) { return { .table = 3, .id = id }; }
constexpr TextId NotifyText(int32_t id) { return { .table = 7, .id = id }; }
constexpr TextId InterfaceText(int32_t id) { return { .table = 8, .id = id }; }
constexpr TextId StructureText(int32_t id) { return { .table = 11, .id = id }; }
constexpr TextId ToolTipText(int32_t id) { return { .table = 12, .id = id }; }
constexpr TextId CharInfoText(int32_t id) { return { .table = 16, .id = id }; }
constexpr TextId ItemHelperText(int32_t id) { return { .table = 17, .id = id }; }
constexpr TextId MessageBoxText(int32_t id) { return { .table = 21, .id = id }; }
