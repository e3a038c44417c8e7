// The attendance event: a reward for each day that the player comes.
#pragma once

#include "client/managers/AttendReward.h"

#include <cstdint>

#include <span>
#include <vector>

// Keeps the event's reward list beside a state byte and a shown flag; the list is replaced as a
// whole and handed out as a read-only view.
class cltAttendEventInfo
{
public:
    void RequestInfo();
    void SetInfo(const char16_t* start, const char16_t* end, int32_t value, uint8_t newState, uint8_t a, uint8_t b,
        int32_t count, int32_t c, int32_t d);
    // Copies the entries, so the source may go away after the call.
    void SetRewards(std::span<const AttendReward> newRewards) { rewards.assign(newRewards.begin(), newRewards.end()); }

    bool IsInPeriod(int64_t time) const;
    int32_t GetDayNumber(int64_t time) const;
    const AttendReward* FindReward(int32_t day) const;
    // The view points into rewards and is invalid once SetRewards reallocates.
    std::span<const AttendReward> GetRewards() const { return rewards; }
    const char16_t* GetPeriodText() const;
    uint8_t GetState() const { return state; } // the event's type
    void SetShown(uint8_t on) { shown = on; }

private:
    std::vector<AttendReward> rewards;
    uint8_t state = 0;
    uint8_t shown = 0;
};
