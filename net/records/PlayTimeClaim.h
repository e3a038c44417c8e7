#pragma once

#include <cstdint>

struct PlayTimeClaim // of what the time in the game has earned: which thing it is, or the thing itself
{
    static constexpr uint16_t kTake = 2843, kAsk = 2844;

    int32_t event = 0, value = 0;
    int32_t unique = 0, count = 0;
    int32_t lastValue = 0;
};

struct PlayTimeItem // GAMEMSG_RESPONSE_GETPLAYTIMEEVENTITEM
{
    int32_t event = 0, unused = 0;
    int16_t unique = 0, count = 0;
    int32_t rest[3] = {};
};
static_assert(sizeof(PlayTimeItem) == 24);
