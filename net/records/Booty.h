// What battles bring waits in a list of twelve, until the player takes it or stakes all of it on one kind.
#pragma once

#include <cstddef>
#include <cstdint>

struct BootyList // GAMEMSG_RESPONSE_GETWARITEMINFO
{
    static constexpr int32_t kEntries = 12;

    int32_t uniques[kEntries] = {}, counts[kEntries] = {};
};

struct BootyItem // GAMEMSG_RESPONSE_ADDWARITEM
{
    int16_t charId = 0;
    uint8_t member = 0, unused3 = 0;
    uint16_t unique = 0, unused6 = 0;
    int32_t count = 0, addition = 0;
    uint8_t battlefield = 0;
};
static_assert(offsetof(BootyItem, count) == 8 && offsetof(BootyItem, battlefield) == 16);

struct BootyLot // GAMEMSG_RESPONSE_GETONEWARITEM
{
    int32_t unique = 0, count = 0, bonus = 0;
};

struct BootyRequest // takes everything
{
    static constexpr uint16_t kType = 3890;

    int32_t unused0 = 0;
};

struct BootyStake
{
    static constexpr uint16_t kType = 3892;

    int16_t unique = 0, unused2 = 0;
    int32_t count = 0;
};
