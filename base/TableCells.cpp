/*
 * Holds the longer cell readers that the ReadCell templates call with one cell's text. They report
 * no errors: numbers end at the first character that does not fit, and a cell without digits gives
 * 0.
 */
#include "base/TableCells.h"

#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "platform/CodePage.h"

#include <charconv>
#include <cmath>
#include <cstring>

double ParseReal(std::u16string_view text)
{
    // Most cells are a few digits with a point: their value is exact as a quotient of two whole numbers.
    static constexpr double kPowers[] = { 1, 1e1, 1e2, 1e3, 1e4, 1e5, 1e6, 1e7, 1e8, 1e9, 1e10, 1e11, 1e12, 1e13, 1e14,
        1e15 };
    const char16_t* at = text.data();
    const char16_t* const end = at + text.size();
    while (at != end && (*at == u' ' || *at == u'\n'))
        ++at;
    const bool negative = at != end && *at == u'-';
    if (at != end && (*at == u'-' || *at == u'+'))
        ++at;

    // Behind the sign, because from_chars takes no plus; the sign is applied at the very end.
    const char16_t* const digits = at;
    uint64_t mantissa = 0;
    size_t decimals = 0;
    bool point = false;
    for (; at != end; ++at)
    {
        const uint32_t digit = uint32_t(*at) - u'0';
        if (digit <= 9)
        {
            mantissa = mantissa * 10 + digit;
            decimals += point;
        }
        else if (*at == u'.' && !point)
            point = true;
        else
            break;
    }
    const bool exponent = at != end && (*at | 0x20) == u'e';
    // 16 characters with a point hold at most 15 digits, so mantissa and power are both exact and
    // only the division rounds: "12.50" is 1250 / 100. It also keeps decimals within kPowers. For
    // longer texts mantissa may have wrapped, but is not used.
    if (!exponent && at - digits <= 16)
    {
        const double value = double(mantissa) / kPowers[decimals];
        return negative ? -value : value;
    }

    char buffer[64];
    size_t length = 0;
    // from_chars wants narrow text and ignores the locale; a character outside ASCII becomes '?',
    // which ends the number.
    for (const char16_t* from = digits; from != end && length < sizeof(buffer); ++from)
        buffer[length++] = *from < 0x80 ? char(*from) : '?';
    double value = 0;
    if (length && (buffer[0] == '.' || (buffer[0] >= '0' && buffer[0] <= '9'))) // neither "inf" nor "nan"
        if (std::from_chars(buffer, buffer + length, value).ec == std::errc::result_out_of_range)
            value = HUGE_VAL;
    return negative ? -value : value;
}

uint64_t ParseHex(std::u16string_view text)
{
    text = TrimBlanks(text);
    if (text.size() > 1 && text[0] == u'0' && (text[1] | 0x20) == u'x')
        text.remove_prefix(2);
    uint64_t value = 0;
    for (const char16_t c : text)
    {
        // Characters below '0' or 'a' wrap to large values, so one comparison checks both ends of
        // a range. "0x1F" gives 1 * 16 + 15 = 31; beyond 16 digits the upper ones are shifted out.
        const uint32_t digit = uint32_t(c) - u'0', letter = (uint32_t(c) | 0x20) - u'a';
        if (digit <= 9)
            value = value << 4 | digit;
        else if (letter < 6)
            value = value << 4 | (letter + 10);
        else
            break;
    }
    return value;
}

bool ParseTruth(std::u16string_view text)
{
    text = TrimBlanks(text);
    if (EqualNoCase(text, u"true"))
        return true;
    // CellCursor has no length to check and stops at a guard, so the copy gets a CR. "01" counts
    // as true, "12" does not.
    const std::u16string guarded = std::u16string(text) + u'\r';
    return CellCursor<true>{ guarded.c_str() }.TakeInteger() == 1;
}

std::string ToNarrow(std::u16string_view text) { return platform::ToCodePage(text); }

// Size must be at least 1, as size - 1 would wrap for 0.
void CopyNarrow(char* out, size_t size, std::u16string_view text)
{
    size_t length = 0;
    // Leading ASCII is copied directly; conversion starts at the first other character.
    while (length < text.size() && length < size - 1 && text[length] < 0x80)
    {
        out[length] = char(text[length]);
        ++length;
    }
    if (length < text.size() && length < size - 1)
    {
        const std::string rest = platform::ToCodePage(text.substr(length));
        for (size_t from = 0; from < rest.size();)
        {
            const size_t step = platform::CodePageCharLength(rest[from]);
            // A character of two bytes with room for one is left out whole, and the copy ends
            // there.
            if (length + step > size - 1 || from + step > rest.size())
                break;
            std::memcpy(out + length, rest.data() + from, step);
            length += step;
            from += step;
        }
    }
    out[length] = 0;
}
