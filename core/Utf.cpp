/*
 * Converts between UTF-8 and UTF-16 one code point at a time, with U+FFFD for what cannot be
 * decoded. ToUtf16 lets DecodeUtf8 move its position through the bytes and splits codes above
 * 0xFFFF into two surrogates; ToUtf8 joins such pairs first, then picks one to four bytes by size.
 */
#include "core/Utf.h"

#include <cstdint>

static constexpr char32_t kReplacement = 0xFFFD;

static char32_t DecodeUtf8(std::string_view text, size_t& at)
{
    const auto first = uint8_t(text[at++]);
    if (first < 0x80)
        return first;

    // 0x80 to 0xBF only continue a character, and 0xC0 and 0xC1 could only begin overlong forms:
    // they give 0.
    const int more = first >= 0xF0 && first < 0xF5 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
    if (more == 0 || first >= 0xF5)
        return kReplacement;

    char32_t code = first & (0x3F >> more);
    for (int i = 0; i < more; ++i, ++at)
    {
        // The byte that breaks the sequence is not consumed, so decoding goes on with it: E2 41
        // gives U+FFFD and then A.
        if (at == text.size() || (uint8_t(text[at]) & 0xC0) != 0x80)
            return kReplacement;
        code = code << 6 | (uint8_t(text[at]) & 0x3F);
    }
    // The least code for each count of following bytes; E0 80 80 would make 0 in three bytes and
    // is refused.
    static constexpr char32_t smallest[] = { 0, 0x80, 0x800, 0x10000 };
    const bool valid = code >= smallest[more] && code <= 0x10FFFF && (code < 0xD800 || code > 0xDFFF);
    return valid ? code : kReplacement;
}

std::u16string ToUtf16(std::string_view utf8)
{
    std::u16string result;
    result.reserve(utf8.size());
    for (size_t at = 0; at < utf8.size();)
    {
        const char32_t code = DecodeUtf8(utf8, at);
        if (code < 0x10000)
        {
            result += char16_t(code);
            continue;
        }
        // 0xD7C0 is 0xD800 less 0x10000 >> 10, so U+1F600 gives D83D DE00.
        result += char16_t(0xD7C0 + (code >> 10));
        result += char16_t(0xDC00 + (code & 0x3FF));
    }
    return result;
}

std::string ToUtf8(std::u16string_view utf16)
{
    std::string result;
    result.reserve(utf16.size());
    for (size_t at = 0; at < utf16.size();)
    {
        char32_t code = utf16[at++];
        if (code >= 0xD800 && code < 0xE000)
        {
            const bool pair = code < 0xDC00 && at < utf16.size() && utf16[at] >= 0xDC00 && utf16[at] < 0xE000;
            // Only a true pair takes the second unit; after a lone surrogate it is read anew in
            // the next round.
            code = pair ? ((code - 0xD7C0) << 10 | (utf16[at++] & 0x3FF)) : kReplacement;
        }
        if (code < 0x80)
            result += char(code);
        else if (code < 0x800)
            result += { char(0xC0 | code >> 6), char(0x80 | (code & 0x3F)) };
        else if (code < 0x10000)
            result += { char(0xE0 | code >> 12), char(0x80 | (code >> 6 & 0x3F)), char(0x80 | (code & 0x3F)) };
        else
            result += { char(0xF0 | code >> 18), char(0x80 | (code >> 12 & 0x3F)), char(0x80 | (code >> 6 & 0x3F)),
                char(0x80 | (code & 0x3F)) };
    }
    return result;
}
