/*
 * Turns numbers into text and back, and checks which characters a name may have. Amounts are
 * spelled with words for powers of ten, in groups of four digits, except in service areas that get
 * plain grouped digits. SpelledAmount makes that choice and goes through FormatNumberWords, which
 * fetches the words and leaves the spelling to NumberInWords. The name check depends on the
 * service area as well.
 */
#include "present/managers/NumberTexts.h"

#include "base/NamedText.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

// Words 0 to 2 stand for ten, hundred and thousand within a group, words 3 to 6 close the groups
// at 10^4, 10^8, 10^12 and 10^16. An int64_t has at most 19 digits, so seven words are enough.
// 120034 becomes 1, word 0, 2, word 3, 3, word 0, 4.
std::u16string NumberInWords(int64_t value, std::span<const std::u16string_view, 7> words)
{
    if (value <= 0)
        return u"0";
    const std::u16string digits = Format(u"%d", value);
    std::u16string text;
    bool hasDigit = false; // in this group of four
    for (size_t i = 0; i < digits.size(); ++i)
    {
        const size_t place = digits.size() - 1 - i; // the power of ten
        if (digits[i] != u'0')
        {
            text += digits[i];
            hasDigit = true;
            if (place % 4 > 0)
                text += words[place % 4 - 1];
        }
        // A group of zeros gets no word: 100000000 is 1 and word 4, without word 3. The exchange
        // also clears the flag for the next group.
        if (place % 4 == 0 && std::exchange(hasDigit, false) && place > 0)
            text += words[place / 4 + 2];
    }
    return text;
}

void FormatNumberWords(int64_t value, char16_t* out, int32_t length, const char16_t* suffix)
{
    if (length <= 0)
        return;
    constexpr int32_t kFirstWord = 715;
    std::u16string_view words[7];
    // The words are seven texts in a row, from 715 to 721, each cut to 9 characters.
    for (int32_t i = 0; i < 7; ++i)
        words[i] = std::u16string_view(GetText_Interface(kFirstWord + i)).substr(0, 9);
    std::u16string text = NumberInWords(value, words);
    if (suffix)
        text += std::u16string_view(suffix).substr(0, 7);
    CopyText(out, size_t(length), text);
}

std::u16string SpelledAmount(int64_t value)
{
    constexpr int32_t kWithoutWords[] = { 2, 9 };
    if (std::ranges::count(kWithoutWords, pclLogic->GetServiceArea()))
        return GroupedNumber(value);
    char16_t text[128];
    FormatNumberWords(value, text, std::size(text));
    return text;
}

// Reads from the last character back and skips whatever is neither digit nor minus, so "1,234"
// gives 1234. A minus negates what stands to its right. Null or empty text leaves number as it
// was, while text without digits sets it to 0.
void ParseInt64Text(const char16_t* text, int64_t& number)
{
    const std::u16string_view characters = text ? text : u"";
    if (characters.empty())
        return;
    uint64_t value = 0, place = 1; // wraps as callers expect
    for (size_t i = characters.size(); i-- > 0;)
    {
        const char16_t c = characters[i];
        if (c >= u'0' && c <= u'9')
        {
            value += uint64_t(c - u'0') * place;
            place *= 10;
        }
        else if (c == u'-')
            value = -value;
    }
    number = int64_t(value);
}

static bool IsNameLetter(char16_t c, int32_t serviceArea)
{
    struct Range
    {
        uint32_t areas; // bits
        char16_t first, last;
    };
    constexpr uint32_t korea = 1 << 1, japan = 1 << 3, china = 1 << 4, taiwan = 1 << 5, thailand = 1 << 7,
                       russia = 1 << 8, latin = 1 << 9 | 1 << 13 | 1 << 14, ideographs = japan | china | taiwan;
    static constexpr Range ranges[] = {
        { ~0u, u'0', u'9' },
        { ~0u, u'A', u'Z' },
        { ~0u, u'a', u'z' },
        { korea, 0xAC00, 0xD7A3 },
        { japan, 0x3040, 0x30FF },
        { japan, 0x31F0, 0x31FF },
        { japan, 0xFF01, 0xFF9F },
        { china, 0x2E80, 0x2EFF },
        { taiwan, 0x3100, 0x312F },
        { taiwan, 0x31A0, 0x31BF },
        { ideographs, 0x3300, 0x4DB5 },
        { ideographs, 0x4E00, 0x9FFF },
        { ideographs, 0xF900, 0xFAFF },
        { thailand, 0x0E01, 0x0E5B },
        { russia, 0x0401, 0x0401 },
        { russia, 0x0410, 0x044F },
        { russia, 0x0451, 0x0451 },
        { latin, 0x3A, 0x40 },
        { latin, 0x5B, 0x60 },
        { latin, 0xC0, 0xFF },
    };
    // An area outside 1 to 31 gets bit 0, which only the ranges for all areas contain, so just
    // ASCII digits and letters pass.
    const uint32_t area = serviceArea > 0 && serviceArea < 32 ? 1u << serviceArea : 1;
    return std::ranges::any_of(
        ranges, [&](const Range& range) { return (range.areas & area) && c >= range.first && c <= range.last; });
}

// Each UTF-16 unit is tested alone, and no range covers surrogates, so characters beyond U+FFFF
// are refused. Null counts as empty and is invalid.
bool IsValidNameText(const char16_t* text, int32_t serviceArea)
{
    const std::u16string_view name = text ? text : u"";
    return !name.empty() && std::ranges::all_of(name, [&](char16_t c) { return IsNameLetter(c, serviceArea); });
}

bool IsValidNameText(const char16_t* text) { return IsValidNameText(text, pclLogic->GetServiceArea()); }

bool IsNameUsable(std::u16string_view text) { return !text.empty() && text[0] != u'*'; }

// A hash of 0 never matches, even if the text language's hash were 0.
int32_t LanguageSlotOf(uint32_t hash) { return hash && hash == GetLanguageHash(GetTextLanguage()) ? 0 : -1; }
