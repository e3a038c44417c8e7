/*
 * Edits, splits and parses UTF-16 text. The last three functions work in place on buffers that end
 * with a zero; they never lengthen the text, so they need no buffer size.
 */
#include "base/Strings.h"

#include <algorithm>

static constexpr std::u16string_view kBlanks = u" \t";

size_t Delete(std::u16string& text, size_t position, size_t count)
{
    if (position >= text.size())
        return 0;
    // Compared with what is left, since position + count could overflow for a count of npos.
    count = std::min(count, text.size() - position);
    text.erase(position, count);
    return count;
}

size_t Replace(std::u16string& text, std::u16string_view pattern, std::u16string_view replacement)
{
    // An empty pattern would match without moving on, and the loop would not end.
    if (pattern.empty())
        return 0;
    std::u16string result;
    size_t count = 0, from = 0;
    // Goes on behind each match, and inserted text is not searched again: "aaa" with "a" replaced
    // by "aa" gives six letters and the count 3.
    for (size_t at; (at = text.find(pattern, from)) != text.npos; from = at + pattern.size(), count++)
        result.append(text, from, at - from).append(replacement);
    if (count)
        text = std::move(result.append(text, from));
    return count;
}

std::vector<std::u16string_view> Split(std::u16string_view text, std::u16string_view separators)
{
    std::vector<std::u16string_view> parts;
    for (size_t from = 0;;)
    {
        const size_t at = text.find_first_of(separators, from);
        // At the last part the count is far too large, and substr cuts it to the rest. An empty
        // text thus gives one empty part.
        parts.push_back(text.substr(from, at - from));
        if (at == text.npos)
            return parts;
        from = at + 1;
    }
}

std::u16string_view TrimBlanks(std::u16string_view text)
{
    const size_t begin = text.find_first_not_of(kBlanks);
    return begin == text.npos ? std::u16string_view() : text.substr(begin, text.find_last_not_of(kBlanks) - begin + 1);
}

int64_t ParseInteger(std::u16string_view text)
{
    const size_t begin = std::min(text.find_first_not_of(kBlanks), text.size());
    const bool negative = text.substr(begin).starts_with(u'-');
    // Unsigned, so that too many digits wrap instead of being undefined; "-12x" gives -12.
    uint64_t value = 0;
    for (size_t i = begin + (negative || text.substr(begin).starts_with(u'+'));
         i < text.size() && text[i] >= u'0' && text[i] <= u'9'; i++)
        value = value * 10 + (text[i] - u'0');
    return int64_t(negative ? 0 - value : value);
}

uint32_t HashText(std::u16string_view text)
{
    // Wraps at 32 bits; "ab" gives 97 * 33 + 98 = 3299.
    uint32_t hash = 0;
    for (const char16_t c : text)
        hash = hash * 33 + c;
    return hash;
}

int32_t ReplaceWChar(char16_t* text, char16_t from, char16_t to)
{
    int32_t count = 0;
    for (; *text; ++text)
        if (*text == from)
        {
            *text = to;
            ++count;
            // The new zero ends the text, and what lies behind it no longer belongs to it.
            if (!to)
                break;
        }
    return count;
}

void TrimLeftBlanks(char16_t* text)
{
    const std::u16string_view all(text);
    const size_t blanks = std::min(all.find_first_not_of(kBlanks), all.size());
    // The + 1 moves the closing zero along with the text.
    std::copy(text + blanks, text + all.size() + 1, text);
}

// For blanks alone npos + 1 is 0, which empties the text.
void TrimRightBlanks(char16_t* text) { text[std::u16string_view(text).find_last_not_of(kBlanks) + 1] = 0; }
