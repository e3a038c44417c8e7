// Moves a control's look over time. Eight channels: x and y offset in pixels, added width and height scale, added red,
// green, blue and alpha. Controls make it on first use; game code reaches it through CDUIControl.
#pragma once

#include "base/CDeltavalue.h"

#include <array>
#include <cstdint>

class CDUI_Behavior
{
public:
    static constexpr int32_t kChannels = 8;

    const bool* AddKey(int32_t channel, uint32_t milliseconds, double target, int32_t curve); // its running flag
    void AddKeys(uint32_t milliseconds, const double* targets, int32_t curve);
    const double* Update(); // the eight values of now
    void Reset();
    void SetQueueLimit(int32_t limit);

private:
    std::array<CDeltavalue, kChannels> channels;
    std::array<double, kChannels> values{};
    std::array<bool, kChannels> running{};
};
