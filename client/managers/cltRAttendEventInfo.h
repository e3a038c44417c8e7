// The monthly attendance.
#pragma once

#include "client/managers/AttendReward.h"
#include "core/SysTime.h"

#include <cstdint>

#include <span>
#include <string>
#include <vector>

// Keeps one list of rewards and a name, and hands both out without copying them.
class cltRAttendEventInfo
{
public:
    void Request();
    void SetEventInfo(const char16_t* start, const char16_t* end, const SysTime& now, int32_t minLevel,
        int32_t maxLevel, const char16_t* layout);
    void SetRewardInfo(int64_t lastTime, int32_t a, int32_t b, int32_t c);
    void Clear();
    void Action(uint32_t now);

    bool IsInPeriod(int64_t time) const;
    bool IsLevelInRange(int32_t level) const;
    // A view into the vector: it dangles once the rewards are reallocated or destroyed, so callers
    // should not keep it.
    std::span<const AttendReward> GetRewards() const { return rewards; }
    const char16_t* GetPeriodText() const;
    const std::u16string& GetName() const { return name; }
    // Each reward stands for one day, so 28 rewards make 28 days.
    int32_t GetDayCount() const { return int32_t(rewards.size()); }

private:
    std::vector<AttendReward> rewards;
    std::u16string name;
};
