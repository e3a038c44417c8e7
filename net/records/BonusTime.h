// Hours in which the server gives more of something: GAMEMSG_RESPONSE_BONUSTIMEINFO and _BONUSTIMEINFOONE.
#pragma once

#include <cstddef>
#include <cstdint>

struct BonusTimeEntry
{
    int32_t kind = -1; // -1: none
    int32_t noticeMinutes = -1;
    int32_t hours[2] = { -1, -1 }; // when it begins
    int32_t experience = -1;       // percent
    int32_t length = -1;           // hours
    int32_t unused24 = 0;
    int32_t percent = 0; // a hundred more than it is, from a hundred on
    int32_t unused32[6] = {};
    uint8_t running = 0;
    uint8_t announced = 0; // again and again
    uint8_t unused58[562] = {};
};
static_assert(offsetof(BonusTimeEntry, running) == 56);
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
