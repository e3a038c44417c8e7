// The attendance event: a reward for each day that the player comes.
#pragma once

#include "core/Lifetime.h"
#include "core/SysTime.h"
#include "net/records/Attendance.h"

#include <span>
#include <string>
#include <vector>

class cltAttendEventInfo
{
public:
    void RequestInfo();
    void SetInfo(const AttendEvent& newEvent);
    void SetRewards(std::span<const AttendReward> newRewards) { rewards.assign(newRewards.begin(), newRewards.end()); }

    bool IsInPeriod(int64_t time) const { return start <= time && time <= end; }
    int32_t GetDayNumber(const SysTime& now) const; // since it began, at most 20
    const AttendReward* FindReward(int32_t days) const;
    std::span<const AttendReward> GetRewards() const { return rewards; }
    const char16_t* GetPeriodText() const { return periodText.c_str(); }
    bool HasCards() const { return event.kind == 2 || event.kind == 3; } // else a board with twenty days
    const AttendEvent& GetEvent() const { return event; }

private:
    AttendEvent event;
    int64_t start = 0, end = 0; // calendar seconds
    std::vector<AttendReward> rewards;
    std::u16string periodText;
    Lives ofHero{ LivesFor::Hero, *this };
};
