/*
 * Holds one attendance event and its rewards. SetInfo derives the period's bounds and text once,
 * so IsInPeriod and GetPeriodText need no date parsing.
 */
#include "game/event/cltAttendEventInfo.h"

#include "base/NDate.h"
#include "game/cltClient.h"
#include "game/common/TextId.h"
#include "net/GameRequest.h"

#include <algorithm>

void cltAttendEventInfo::RequestInfo() { pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_ATTENDEVENTINFO, 1)); }

void cltAttendEventInfo::SetInfo(const AttendEvent& newEvent)
{
    event = newEvent;
    const SysTime from = ParseDateTime(event.start), to = ParseDateTime(event.end);
    start = CalendarSeconds(from);
    end = CalendarSeconds(to);
    periodText = TextMgrText(6574).WithValues(from.year, from.month, from.day, to.year, to.month, to.day);
}

int32_t cltAttendEventInfo::GetDayNumber(const SysTime& now) const
{
    constexpr int64_t day = 24 * 60 * 60 * 1000, max = 20; // also those on which the clocks are changed
    // Thirty hours after the start, 108000000 / 86400000 gives 1, and 1 more makes it day 2.
    return int32_t(std::clamp<int64_t>(MillisecondsBetween(ParseDateTime(event.start), now) / day + 1, 0, max));
}

const AttendReward* cltAttendEventInfo::FindReward(int32_t days) const
{
    const auto found = std::ranges::find(rewards, days, &AttendReward::days);
    // The pointer leads into rewards, so it holds only until SetRewards replaces them.
    return found == rewards.end() ? nullptr : &*found;
}
