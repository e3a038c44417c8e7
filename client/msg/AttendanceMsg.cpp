// Rewards for coming: the event with counted days, the month's calendar, and gifts of the hour.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFAttendEventDlg.h"
#include "dialogs/event/CFAttendEventType2Dlg.h"
#include "dialogs/event/CFEventAlarm2Dlg.h"
#include "dialogs/event/CFHotTimeEventDlg.h"
#include "dialogs/event/CFRAttendEventDlg.h"
#include "game/PlayerNews.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltAttendEventInfo.h"
#include "game/event/cltEventAlarmManagerClient.h"
#include "game/event/cltRAttendEventInfo.h"

// --- Counted days ---

ON_GAMEMSG(GAMEMSG_RESPONSE_ATTENDEVENTINFO)
{
    const auto event = msg.Body<AttendEvent>();
    if (!event)
        return;
    // The rewards lie behind the fixed record, which tells in its own field how many to read. They
    // are gathered first and handed over as one list.
    std::vector<AttendReward> rewards;
    for (const AttendReward reward : msg.Records<AttendReward>(sizeof *event, event->rewards))
        rewards.push_back(reward);
    GetAttendEvent().SetInfo(*event);
    GetAttendEvent().SetRewards(rewards);
}

// Opens the dialog if it is not there and gives it the state. Both attendance dialogs have a
// SetState of their own, and the template parameter picks the one meant.
template <class T>
static void ShowState(const AttendState& state)
{
    if (auto* const dialog = pclClient->GetOrOpenDialog<T>())
        dialog->SetState(state);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ATTENDEVENTSTATE)
{
    const auto state = msg.Body<AttendState>();
    if (!state)
        return;
    // The event stored by the info message decides which dialog appears, so that message has to
    // come before the state.
    GetAttendEvent().HasCards() ? ShowState<CFAttendEventType2Dlg>(*state) : ShowState<CFAttendEventDlg>(*state);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ATTENDDAYCLEAR)
{
    const auto day = msg.Body<AttendedDay>();
    if (!day || !day->done)
        return;
    // Only dialogs that are already open learn of the cleared day; unlike the use of an item
    // below, this opens neither of them.
    if (auto* const board = GetDialog<CFAttendEventDlg>())
        board->DayClear(day->rewarded);
    if (auto* const cards = GetDialog<CFAttendEventType2Dlg>())
        cards->DayClear(day->rewarded);
    constexpr uint8_t kWithCards = 2;
    const AttendEvent& event = GetAttendEvent().GetEvent();
    // The notice needs all three: an event of kind 2, the flag in this message and an extra item
    // above 0. With kind 1, or with item 0, gift stays null and no dialog is opened for it.
    const bool showsExtra = event.kind == kWithCards && day->showsExtra && event.extraItem > 0;
    auto* const gift = showsExtra ? GetOrOpenDialog<CFHotTimeEventDlg>() : nullptr;
    if (gift)
        gift->ShowRewardNotice(event.extraItem, InterfaceText(6573), InterfaceText(5587), event.extraValue, false);
}

// An item counts as a day.
ON_GAMEMSG(GAMEMSG_RESPONSE_ATTENDCHECKITEMUSE)
{
    const auto day = msg.Body<AttendedDay>();
    if (!day || !day->done)
        return;
    // An open dialog takes the day at once, the one with cards before the board. If neither is
    // open, HasCards decides which one to open, and that one gets the result as a pending message
    // instead of a DayClear. Just one dialog is told in the end.
    if (auto* const cards = GetDialog<CFAttendEventType2Dlg>())
        cards->DayClear(day->rewarded);
    else if (auto* const board = GetDialog<CFAttendEventDlg>())
        board->DayClear(day->rewarded);
    else if (GetAttendEvent().HasCards())
    {
        if (auto* const made = GetOrOpenDialog<CFAttendEventType2Dlg>())
            made->SetPendingMessage(day->rewarded);
    }
    else if (auto* const opened = GetOrOpenDialog<CFAttendEventDlg>())
        opened->SetPendingMessage(day->rewarded);
}

// --- The month ---

ON_GAMEMSG(GAMEMSG_RESPONSE_RATTENDEVENTINFO)
{
    const auto event = msg.Body<MonthEvent>();
    if (!event)
        return;
    // The layout is kept as a copy before the new event overwrites it, since the comparison below
    // needs the old one. If both are equal, an open calendar stays open.
    const std::u16string before = GetMonthlyAttend().GetLayout();
    GetMonthlyAttend().SetEventInfo(*event);
    if (GetMonthlyAttend().GetLayout() != before) // an open calendar is still the last month's
        CloseDialog(CFRAttendEventDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RATTENDREWARDINFO)
{
    const auto attendance = msg.Body<MonthAttendance>();
    if (!attendance)
        return;
    // The attendance is stored even when the message is silent; silence only keeps the calendar
    // from being shown.
    GetMonthlyAttend().SetRewardInfo(*attendance);
    auto* const calendar = attendance->silent ? nullptr : GetMonthlyAttend().ShowCalendar(false);
    // Without an item, that is with a number of 0 or less, the calendar opens but nothing is
    // celebrated.
    if (calendar && attendance->item.unique > 0)
        calendar->ShowCelebrate(attendance->item, attendance->day);
}

// --- Gifts of the hour ---

ON_GAMEMSG(GAMEMSG_RESPONSE_HOTTIMEEVENT_REWARD)
{
    const auto item = msg.Body<int32_t>();
    // The body is tested before its value is read. A missing body and a number of 0 or less both
    // end in null, and the dialog is not opened for them.
    if (auto* const notice = item && *item > 0 ? GetOrOpenDialog<CFHotTimeEventDlg>() : nullptr)
        notice->SetRewardNotice(*item, false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENT_ONTIMEITEM_REWARD)
{
    struct Gift
    {
        int32_t item, title, text;
    };
    const auto gift = msg.Body<Gift>();
    // Title and text come as numbers of message box texts and are looked up only when there is an
    // item to show.
    if (auto* const notice = gift && gift->item > 0 ? GetOrOpenDialog<CFHotTimeEventDlg>() : nullptr)
        notice->ShowItemNotice(gift->item, MessageBoxText(gift->title), MessageBoxText(gift->text));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTTOURNAMENT_REWARD)
{
    const auto item = msg.Body<int32_t>();
    if (auto* const notice = item && *item > 0 ? GetOrOpenDialog<CFHotTimeEventDlg>() : nullptr)
        notice->ShowRewardNotice(*item, InterfaceText(6245), InterfaceText(6273), 0, true);
}

// Levels are given away: offered first, then told.
ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTLEVELUPADD)
{
    struct Levels
    {
        int32_t result, levels;
    };
    // Any other result counts as an offer. With result 1 and 3 levels an open offer is withdrawn
    // and the chat says 3; with result 0 and 3 levels the dialog is opened and offers 3.
    constexpr int32_t given = 1;
    const auto offer = msg.Body<Levels>();
    if (!offer)
        return;
    if (offer->result == given)
    {
        // The dialog is not opened just to withdraw something, but the chat line below is written
        // whether it is open or not.
        if (auto* const notice = GetDialog<CFHotTimeEventDlg>())
            notice->WithdrawOffer();
        AddChatMessage(texts::NoticeTitle.Get(), MessageBoxText(1328).WithValues(offer->levels).c_str(), 0);
    }
    else if (auto* const notice = GetOrOpenDialog<CFHotTimeEventDlg>())
        notice->SetRewardNotice(offer->levels, true);
}

// --- The calendar of events has changed ---

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_EVENTALARM)
{
    // Closed in either case. With no active event it stays closed; otherwise it is asked for again
    // and begins at its first tab.
    CloseDialog(CFEventAlarm2Dlg::kId);
    if (GetEventAlarms().NoneActive())
        return;
    if (auto* const events = GetOrOpenDialog<CFEventAlarm2Dlg>())
        events->SelectTab(0);
}
