// Hours in which the server gives more of something: GAMEMSG_RESPONSE_BONUSTIMEINFO and _BONUSTIMEINFOONE.
#pragma once

#include <cstddef>
#include <cstdint>

struct BonusTimeEntry
{
    int32_t kind = -1; // -1: none
    int32_t noticeMinutes = -1;
    int32_t hours[5] = { -1, -1, -1, -1, -1 }; // when it begins
    int32_t percent = -1;                      // of experience; from a hundred on a hundred more than it adds
    int32_t length = -1;                       // hours
    int32_t unused36[5] = {};
    uint8_t running = 0;
    uint8_t announced = 0; // again and again
    uint8_t unused58[562] = {};
};
static_assert(offsetof(BonusTimeEntry, percent) == 28 && offsetof(BonusTimeEntry, running) == 56);
static_assert(sizeof(BonusTimeEntry) == 620);

struct SpecialBonusTime // one for an event
{
    uint8_t on = 0;
    uint8_t unused1[3] = {};
    int32_t values[4] = {}; // experience, attack, magic defence, work
    int32_t milliseconds = 0;
};

struct BonusTimes
{
    static constexpr int32_t kKinds = 23;

    BonusTimeEntry entries[kKinds];
    int32_t count = 0;
    SpecialBonusTime special;
};
static_assert(offsetof(BonusTimes, count) == 14'260);
static_assert(sizeof(BonusTimes) == 14'288);
