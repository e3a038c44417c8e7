// The hour of the game's day.
#pragma once

#include <cstdint>

class DayLight
{
public:
    static void SetDayLength(int32_t minutes);
    static void SetTime(int32_t offset, int32_t minute);
    static void Update(float time);
};
