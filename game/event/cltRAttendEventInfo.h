// The monthly attendance: a reward on each day of the month that the player comes.
#pragma once

#include "core/Lifetime.h"
#include "core/SysTime.h"
#include "net/records/Attendance.h"

#include <string>

class CFRAttendEventDlg;

class cltRAttendEventInfo
{
public:
    void Request();
    void SetEventInfo(const MonthEvent& newEvent);
    void SetRewardInfo(const MonthAttendance& attendance);
    void Clear() { *this = {}; }
    void Action();
    // By itself it does not come between a player and what he is doing. Null: it cannot be opened.
    CFRAttendEventDlg* ShowCalendar(bool byPlayer);

    const std::u16string& GetLayout() const { return layout; } // the calendar's file
    bool IsInPeriod(int64_t time) const { return start <= time && time <= end; }
    bool IsLevelInRange(int32_t level) const { return event.minLevel <= level && level <= event.maxLevel; }

private:
    void AskForReward();
    bool IsRewardDue() const;

    MonthEvent event;
    int64_t start = 0, end = 0; // calendar seconds
    SysTime eventAnswer, rewardAnswer;
    int64_t lastReward = 0;
    bool rewardAsked = false;
    std::u16string periodText, layout;
    int32_t dayCount = 0; // of the current month
    int32_t today = 0;
    uint32_t lastCheck = 0;    // client clock; 0: none yet
    bool waitsForRoom = false; // the player fights, or has opened another window there
    Lives ofHero{ LivesFor::Hero, *this };
};
