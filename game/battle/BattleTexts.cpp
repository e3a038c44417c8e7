/*
 * Numbers battle actions and puts the time left until an end into words.
 */
#include "game/battle/BattleTexts.h"

#include "base/NamedText.h"
#include "game/common/Texts.h"

#include <algorithm>

int32_t MakeBattleSequenceId(int32_t a)
{
    constexpr int32_t kSides = 1000, kLast = 100;
    static int32_t next = 1;
    // With a = 3 the numbers run from 3001 to 3100 and start over; all sides share the counter, so
    // one side may see gaps.
    const int32_t id = a * kSides + next;
    next = next % kLast + 1;
    return id;
}

bool FormatRemainTime(int64_t start, int32_t hours, int64_t now, char16_t* text, size_t size)
{
    constexpr int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
    if (!text || !size)
        return false;
    text[0] = 0;
    const int64_t left = start + hours * kHour - now;
    if (left < 0)
        return false;
    const struct
    {
        int64_t value;
        int32_t text;
        const char16_t* name;
    } parts[] = { { left / kDay, 1224, u"$day" }, { left % kDay / kHour, 1616, u"$hour" },
        { left % kHour / kMinute, 1617, u"$minute" } };
    // 93780 seconds make 1 day, 2 hours and 3 minutes. Parts of zero are left out, so under a
    // minute the text is empty and the result still true.
    std::u16string all;
    for (const auto& part : parts)
        if (char16_t piece[128]; part.value > 0)
        {
            FormatNamedText(piece, GetText_Interface(part.text), part.name, int32_t(part.value));
            all += piece;
        }
    CopyText(text, size, all);
    return true;
}
