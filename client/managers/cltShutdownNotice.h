// Hours in which an account may not play: warns, then ends the game.
#pragma once

#include "core/SysTime.h"

class cltShutdownNotice
{
public:
    void SetSchedule(bool enabled, const char* hours);
    void Compute(const SysTime& now);
    bool Check(); // false ends the game
};
