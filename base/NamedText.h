// Fills the places of a text that the player reads: "#name# reached level #level#".
//
//     FormatNamedText(line, GetText_Interface(4381), u"name", character->GetName(), u"$level", level);
//
// The name's begin says how the value looks: "$" and "$8" a whole number with its thousands parted, "%" a plain one,
// "$." with one decimal, "$*" the same unless it is whole, anything else is a text. Other code calls this
// FormatString128, FormatString256 …, ExpandHashTokens; here the array knows its size. For printf's formats there is
// core/Format.h.
#pragma once

#include "core/Format.h"

#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>

struct NamedValue
{
    std::u16string_view name;
    FormatArg value = 0;
};

// 1 when every place got its value and all fitted. Else what could be written stands there, ended by a zero. A place of
// another name takes the next value that no place asks for; one without a value stays empty. A text without places is
// copied and gives 0.
int32_t FillNamedText(char16_t* out, size_t capacity, const char16_t* text, std::span<const NamedValue> values);

// A colour that is begun in a text ends with it. Places are filled so; it is for what else a player may have written
// before further words of the game: "Duel<C00>" would hide them.
std::u16string EndColours(std::u16string_view text);

namespace named_text
{
    inline std::span<const NamedValue> Collect(NamedValue* first, NamedValue* last) { return { first, last }; }

    template <class T, class... Rest>
    std::span<const NamedValue> Collect(
        NamedValue* first, NamedValue* last, std::u16string_view name, const T& value, const Rest&... rest)
    {
        if constexpr (std::is_convertible_v<T, const char16_t*>)
        {
            const char16_t* const text = value;
            *last = { name, text ? std::u16string_view(text) : std::u16string_view() };
        }
        else
            *last = { name, FormatArg(value) };
        return Collect(first, last + 1, rest...);
    }
}

template <class... Pairs>
int32_t FormatNamedText(char16_t* out, size_t capacity, const char16_t* text, const Pairs&... pairs)
{
    static_assert(sizeof...(Pairs) % 2 == 0, "a name for each value");
    NamedValue values[sizeof...(Pairs) / 2 + 1];
    return FillNamedText(out, capacity, text, named_text::Collect(values, values, pairs...));
}

template <size_t N, class... Pairs>
int32_t FormatNamedText(char16_t (&out)[N], const char16_t* text, const Pairs&... pairs)
{
    return FormatNamedText(out, N, text, pairs...);
}

// 1234567 -> "1,234,567", with a suffix "1,234,567 gold".
std::u16string GroupedNumber(int64_t value, std::u16string_view suffix = {});
void FormatGroupedNumber(int64_t value, char16_t* out, size_t capacity, const char16_t* suffix = nullptr);
