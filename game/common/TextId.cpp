#include "game/common/TextId.h"

#include "game/common/Texts.h"

#include <algorithm>

// What the program says in Korean by itself, in the words of the language: the interface's table may hold them, with
// the Korean ones as their key.
static const char16_t* FindOwnWords(const char16_t* korean)
{
    constexpr int32_t interface = 8;
    constexpr char16_t lastOfAscii = 0x7F;
    if (std::ranges::none_of(std::u16string_view(korean), [](char16_t c) { return c > lastOfAscii; }))
        return korean;
    const char16_t* const found = GetTextByKey(korean, interface);
    return std::u16string_view(found) == u"NULL" ? korean : found;
}

const char16_t* TextId::Get() const { return words ? FindOwnWords(words) : table < 0 ? u"" : GetText(id, table); }
const char16_t* TextId::OrNothing() const { return words || HasText(id, table) ? Get() : u""; }
