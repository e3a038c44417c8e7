// The hour of the game's day in one world, and the periods that a day has.
#pragma once

#include "core/Idle.h"
#include "scenegraph/NiColor.h"

#include <cstdint>

class DayLight
{
public:
    struct Period
    {
        int32_t startHour, hours;
        NiColor first, second;
    };
    static const Period& GetPeriod(int32_t hour); // 0 … 23

    void SetFixedTime(bool on) { fixedTime = on; } // SetTime then takes the minute as it is
    void SetDayLength(int32_t length);             // what the offset is a part of; 0 is refused
    void SetTime(int32_t offset, int32_t minute);  // the offset moves the given minute of the day back
    int32_t GetMinute() const { return minute; }   // 0 … 1439

private:
    bool fixedTime = false;
    int32_t dayLength = 6144, minute = 0;
    Idle<double> changeTime; // of the engine, when the minute last changed
};
