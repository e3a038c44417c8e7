/*
 * Holds three independent rules without shared state: a money limit by level, an event's number by
 * name, and a direction as bits.
 */
#include "game/common/ContentRules.h"

#include "core/Case.h"

#include <algorithm>
#include <cstdlib>

int64_t GetCombatStakeLimit(int32_t level)
{
    static constexpr struct
    {
        int32_t below;
        int64_t money;
    } kLimits[] = { { 15, 10'000 }, { 30, 100'000 }, { 60, 300'000 }, { 90, 1'000'000 }, { INT32_MAX, 5'000'000 } };
    // The bounds are exclusive: level 14 gives 10'000, level 15 already 100'000.
    return std::ranges::find_if(kLimits, [&](const auto& limit) { return level < limit.below; })->money;
}

int32_t GetGMEventIdByName(const char16_t* name)
{
    static constexpr std::u16string_view kNames[] = { u"HIIMJIN", u"HICURSE", u"HITHREE", u"HIGUN", u"HIRABBIT",
        u"HIZOMBIE", u"END" };
    // The position in the list is the id, so the order must stay: HITHREE is 2. A null name
    // matches nothing.
    const auto known =
        std::ranges::find_if(kNames, [&](std::u16string_view each) { return name && EqualNoCase(each, name); });
    return known != std::end(kNames) ? int32_t(known - kNames) : -1;
}

int32_t DirectionCode(int32_t x1, int32_t y1, int32_t x2, int32_t y2)
{
    constexpr int32_t kRight = 0x40, kLeft = 4, kDown = 1, kUp = 0x10;
    constexpr int64_t kStraight = 3; // so much longer makes the way straight
    const int64_t dx = std::abs(int64_t(x2) - x1), dy = std::abs(int64_t(y2) - y1);
    const int32_t sideways = x1 < x2 ? kRight : kLeft, upright = y1 <= y2 ? kDown : kUp;
    // With dx 9 and dy 3 the way is straight, with dx 8 and dy 3 it is diagonal. Equal points fall
    // to the next test and give kDown.
    if (dx > dy && dx >= kStraight * dy)
        return sideways;
    if (dy >= dx && dy >= kStraight * dx)
        return upright;
    return sideways | upright;
}
