// Hours in which an account may not play: warns, then ends the game.
#pragma once

#include "core/SysTime.h"

#include <array>
#include <chrono>
#include <string_view>

class cltShutdownNotice
{
public:
    // Seven rows from Sunday, each of 24 hours and a closing character; '0' marks an hour open for play.
    void SetSchedule(bool isEnabled, std::u16string_view hours);
    void Compute(const SysTime& now);
    bool Check(); // false ends the game

private:
    static constexpr int32_t kHours = 7 * 24;
    static constexpr int32_t kNeverWarned = 60;
    void WarnAt(int32_t minutesLeft);

    bool active = false, enabled = false, blocked = false;
    std::array<bool, kHours> forbidden{};
    std::chrono::sys_seconds shutdown;
    int32_t lastWarning = kNeverWarned; // minutes
    uint32_t lastCheck = 0;             // client clock
};
