// The dice for what a raid has won: item after item, whoever wants it rolls.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct RaidRewardList
{
    int32_t items[10] = {}; // uniques
    int32_t counts[10] = {};
    int32_t total = 0;
    int32_t duration = 0; // milliseconds for each
};
static_assert(offsetof(RaidRewardList, duration) == 84);

struct RaidRewardStage // the next one is up
{
    int32_t item = 0, place = 0;
    int32_t duration = 0;
};

struct RaidRewardRoll
{
    TextField<24> name;
    int32_t roll = 0;
    uint32_t time = 0; // when it came
    int32_t server = 0;
};
static_assert(offsetof(RaidRewardRoll, roll) == 48 && sizeof(RaidRewardRoll) == 60);

struct RaidRewardWinner
{
    TextField<24> name;
    int32_t item = 0, roll = 0, server = 0;
};

struct RaidRewardEnd
{
    int32_t count = 0;
    TextField<24> names[15];
    int32_t servers[15] = {};
};
static_assert(offsetof(RaidRewardEnd, servers) == 724);

inline constexpr uint16_t kRequestRaidRewardRoll = 4546;
