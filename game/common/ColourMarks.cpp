/*
 * Recognises colour marks at the start of a text and strips them from whole texts, noting where
 * the colour changes. Positions count in the stripped text: "ab<C05>cd</C>" becomes "abcd" with
 * changes at 2 and 4.
 */
#include "game/common/ColourMarks.h"

#include "game/common/UIColorTable.h"

ColourMark ReadColourMark(std::u16string_view text)
{
    constexpr std::u16string_view closing = u"</C>", opening = u"<C";
    constexpr size_t length = 5; // "<C05>"
    if (text.starts_with(closing))
        return { .length = closing.size() };
    const auto digit = [&](size_t i) { return text[i] >= u'0' && text[i] <= u'9'; };
    // The length is tested before the digits, which index up to text[4].
    if (!text.starts_with(opening) || text.size() < length || !digit(2) || !digit(3) || text[4] != u'>')
        return {};
    return { .length = length, .colour = GetColorByIndex((text[2] - u'0') * 10 + text[3] - u'0') };
}

std::u16string TakeColourMarks(std::u16string_view text, std::vector<ColourChange>* changes)
{
    std::u16string plain;
    while (!text.empty())
    {
        const ColourMark mark = text[0] == u'<' ? ReadColourMark(text) : ColourMark();
        if (mark.length && changes)
            changes->push_back({ plain.size(), mark.colour });
        // A "<" that begins no mark is ordinary text and stays.
        if (!mark.length)
            plain += text[0];
        text.remove_prefix(mark.length ? mark.length : 1);
    }
    return plain;
}
