/*
 * Picks up to five numbers out of a text, skipping whatever stands between them, so separators may
 * be of any kind or absent.
 */
#include "base/DateText.h"

#include <algorithm>

SysTime ParseDateTime(std::u16string_view text)
{
    const auto isDigit = [&](size_t at) { return text[at] >= u'0' && text[at] <= u'9'; };
    SysTime time;
    size_t at = 0;
    for (uint16_t* const part : { &time.year, &time.month, &time.day, &time.hour, &time.minute })
    {
        while (at < text.size() && !isDigit(at))
            ++at;
        // The widths split "20120601" into 2012, 6 and 1.
        const size_t end = std::min(at + (part == &time.year ? 4 : 2), text.size());
        for (; at < end && isDigit(at); ++at)
            *part = uint16_t(*part * 10 + (text[at] - u'0'));
    }
    return time;
}

bool IsDate(const SysTime& time) { return time.year > 1900 && time.month && time.day; }
