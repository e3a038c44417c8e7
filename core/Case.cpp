/*
 * Folds letters by arithmetic on ranges of UTF-16 units and compares texts by the folded values.
 * One template walks both texts and takes the folding as a parameter, so the 16-bit and the 8-bit
 * comparison differ only in which letters they fold. A unit outside the known ranges stands for
 * itself.
 */
#include "core/Case.h"

#include <algorithm>

char16_t LowerCase(char16_t unit)
{
    if (unit < 0x80)
        return unit >= u'A' && unit <= u'Z' ? unit + 32 : unit;
    if (unit < 0xC0)
        return unit;
    if (unit <= 0xDE)
        return unit == 0xD7 ? unit : unit + 32;
    if (unit >= 0x100 && unit <= 0x17F)
    {
        // Pairs of neighbours; in two ranges the capital has the odd number.
        if (unit == 0x130 || unit == 0x131 || unit == 0x138 || unit == 0x149 || unit == 0x17F)
            return unit;
        if (unit == 0x178)
            return 0xFF;
        // Elsewhere in the block the even number is the capital: 0x100 gives 0x101, but 0x139
        // gives 0x13A.
        const bool oddCapital = (unit >= 0x139 && unit <= 0x148) || unit >= 0x179;
        return (unit & 1) == (oddCapital ? 1 : 0) ? unit + 1 : unit;
    }
    if (unit >= 0x391 && unit <= 0x3AB && unit != 0x3A2)
        return unit + 32;
    if (unit >= 0x400 && unit <= 0x40F)
        return unit + 80;
    if (unit >= 0x410 && unit <= 0x42F)
        return unit + 32;
    if (unit >= 0xFF21 && unit <= 0xFF3A)
        return unit + 32;
    return unit;
}

std::u16string LowerCase(std::u16string_view text)
{
    std::u16string result(text);
    std::ranges::transform(result, result.begin(), [](char16_t unit) { return LowerCase(unit); });
    return result;
}

template <class Text, class Lower>
static int Compare(Text a, Text b, Lower lower)
{
    const size_t shared = std::min(a.size(), b.size());
    for (size_t i = 0; i < shared; ++i)
    {
        const int difference = lower(a[i]) - lower(b[i]);
        if (difference)
            return difference;
    }
    // With the shared part equal, the shorter text comes first.
    return a.size() == b.size() ? 0 : a.size() < b.size() ? -1 : 1;
}

int CompareNoCase(std::u16string_view a, std::u16string_view b)
{
    return Compare(a, b, [](char16_t unit) { return int(LowerCase(unit)); });
}

int CompareNoCase(std::string_view a, std::string_view b)
{
    // Through uint8_t a byte above 0x7F counts as positive and sorts behind ASCII even where char
    // is signed.
    return Compare(a, b, [](char c) { return int(uint8_t(c >= 'A' && c <= 'Z' ? c + 32 : c)); });
}
