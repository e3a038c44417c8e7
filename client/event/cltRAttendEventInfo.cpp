/*
 * Keeps the month's attendance event and decides when to ask the server about it and when to show
 * its calendar. Request asks for both event and reward state; the answers go into SetEventInfo and
 * SetRewardInfo, and ShowCalendar passes them to the dialog. Action, called steadily, opens a
 * calendar that waits for room and checks once a minute whether to ask again.
 */
#include "game/event/cltRAttendEventInfo.h"

#include "base/NDate.h"
#include "dialogs/event/CFRAttendEventDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/ServerSeconds.h"
#include "net/GameRequest.h"
#include "ui/CDUIDialogResourceManager.h"

#include <algorithm>
#include <cctype>

void cltRAttendEventInfo::Request()
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_RATTENDEVENTINFO, 1));
    AskForReward();
}

void cltRAttendEventInfo::AskForReward()
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_RATTENDREWARDINFO, 1));
    rewardAsked = true;
}

static int32_t DaysOfMonth(const SysTime& time)
{
    // Counts from the 1st to the 1st of the next month, a day that exists in every month: 1
    // February to 1 March gives 28 or 29.
    const NDate first(time.year, time.month, 1);
    NDate next = first;
    next.AddMonths(1);
    return DaysBetween(first, next);
}

void cltRAttendEventInfo::SetEventInfo(const MonthEvent& newEvent)
{
    Clear();
    event = newEvent;
    const std::u16string_view name = event.layout;
    const bool isPlain = std::ranges::all_of(
        name, [](char16_t c) { return c == u'_' || (c < 128 && std::isalnum(c)); }); // it becomes part of a path
    if (!name.empty() && isPlain)
        layout = Format(u"DUI/Data/AttendEventDlg/DLG_RAttendEvent_%s.ddf", name);
    const SysTime& now = eventAnswer = pclClient->GetServerTime();
    const SysTime last = ParseDateTime(event.end);
    start = CalendarSeconds(ParseDateTime(event.start));
    end = CalendarSeconds(last);
    dayCount = DaysOfMonth(now);
    // The text covers this month only. An event ending on the 20th of this month reads 1 to 20;
    // one ending later reads 1 to 30 in a month of 30 days.
    const bool endsNow = last.year == now.year && last.month == now.month;
    periodText = InterfaceText(6630).WithValues(
        now.year, now.month, 1, now.year, now.month, endsNow ? int32_t(last.day) : dayCount);
}

void cltRAttendEventInfo::SetRewardInfo(const MonthAttendance& attendance)
{
    lastReward = attendance.lastReward;
    today = attendance.day;
    rewardAsked = false;
    rewardAnswer = pclClient->GetServerTime();
}

static bool HasRoom(const cltCharClient& self, const CFRAttendEventDlg& calendar)
{
    constexpr int32_t closeButton = 1; // windows have one; what always stands on the screen has not
    const auto covers = [&](const CDUIDialog* other)
    {
        const Rect place = calendar.GetRect();
        return other != &calendar && other->IsVisible() && other->FindControl(closeButton) &&
               other->GetX() < place.right && other->GetX() + other->GetWidth() > place.left &&
               other->GetY() < place.bottom && other->GetY() + other->GetHeight() > place.top;
    };
    return !self.IsInBattle() && std::ranges::none_of(calendar.GetResourceManager()->GetDialogs(), covers);
}

CFRAttendEventDlg* cltRAttendEventInfo::ShowCalendar(bool byPlayer)
{
    const cltCharClient* const self = FindOwnChar();
    auto* const calendar = self ? pclClient->GetOrOpenDialog<CFRAttendEventDlg>() : nullptr;
    if (!calendar)
        return nullptr;
    calendar->SetPeriod(periodText.c_str(), dayCount);
    calendar->SetDays(event.rewards);
    calendar->SetToday(today);
    // A calendar the player asked for opens at once. Otherwise it is filled but hidden until
    // Action finds room.
    waitsForRoom = !byPlayer && !HasRoom(*self, *calendar);
    calendar->SetVisible(!waitsForRoom);
    return calendar;
}

bool cltRAttendEventInfo::IsRewardDue() const
{
    const SysTime& now = pclClient->GetServerTime();
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || !IsInPeriod(CalendarSeconds(now)) || !IsLevelInRange(self->GetLevel()))
        return false;
    // At 01:02:03 this takes 3723 seconds off the server's time. A lastReward before that midnight
    // is due, unless a question is still open; one below 1 is due even then.
    const int64_t today = GetServerSeconds() - (now.hour * 60 + now.minute) * 60 - now.second; // since midnight there
    return lastReward < 1 ||
           (!rewardAsked && (rewardAnswer.month < now.month || rewardAnswer.day < now.day || today > lastReward));
}

void cltRAttendEventInfo::Action()
{
    constexpr uint32_t pause = 60'000;
    const uint32_t clock = pclClient->GetClock();
    const cltCharClient* const self = FindOwnChar();
    auto* const calendar = waitsForRoom ? pclClient->GetDialog<CFRAttendEventDlg>() : nullptr;
    if (calendar && self && HasRoom(*self, *calendar))
    {
        waitsForRoom = false;
        calendar->Show();
    }
    if (!lastCheck)
        lastCheck = clock;
    // The first call only starts the pause. The unsigned difference stays right when the clock
    // wraps: from 4294967000 to 100 it is 396.
    if (clock - lastCheck <= pause)
        return;
    lastCheck = clock;
    const SysTime& now = pclClient->GetServerTime();
    if (now.day == 1 && eventAnswer.month != now.month && eventAnswer.day != 1)
        Request();
    else if (IsRewardDue())
        AskForReward();
}
