// The rewards of fast hunting.
#pragma once

#include <cstddef>
#include <cstdint>

struct FastHuntReward // GAMEMSG_RESPONSE_FASTHUNTREWARDINFO
{
    uint8_t level = 0; // from 0
    uint8_t unused1[7] = {};
    int64_t experience = 0;
    uint8_t place = 0; // 1 the battle squad, 0 the home
};
static_assert(offsetof(FastHuntReward, place) == 16);

struct FastHuntRewardPlace // GAMEMSG_RESPONSE_FASTHUNTREWARDSET
{
    enum Result : uint8_t
    {
        kRefused = 0,
        kNoHome = 1,
        kSet = 2,
    };
    uint8_t place = 0, result = 0;
};

struct FastHuntExperience // GAMEMSG_RESPONSE_FASTHUNTREWARDRECEIVED
{
    int64_t experience = 0;
    uint8_t withBonus = 0;
};
