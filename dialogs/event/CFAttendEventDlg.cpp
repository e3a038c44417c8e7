/*
 * Asks the server for the attendance state when it opens and draws it in SetState, which also
 * makes the hidden window visible. Attend just sends a request; the board changes when DayClear is
 * called. Both methods share attended, the number of cleared days and thus the index of the next
 * day to clear. A message left by SetPendingMessage waits in pending until SetState has drawn the
 * board.
 */
#include "dialogs/event/CFAttendEventDlg.h"

#include "base/NDate.h"
#include "dialogs/event/AttendRewards.h"
#include "game/cltClient.h"
#include "game/event/cltAttendEventInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFAttendEventDlg::Layout() const
{
    using D = CFAttendEventDlg;
    static constexpr const char16_t* frames[] = { u"back0", u"back1", u"back2", u"back3", u"AttendCheckBack1",
        u"AttendCheckBack2" };
    // An array binding takes a run of numbers, one for each element: the twenty clearedDays start
    // at 13720 and end at 13739, right before icons.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13712, u"statictext_title", kAttendTitle, kLineCentre),
        Unnamed<CDUIImageStatic>(13713, u"imagestatic_%s", Each{ frames }, kNoMouse),
        Bind<&D::attend>(13719, u"button_Attend", kAttendTitle, kDisabled, Click<&D::Attend>),
        Bind<&D::clearedDays>(13720, u"imagestatic_AttendClear_%d", From(0), kHidden),
        Bind<&D::icons>(13740, u"imagestatic_rewardIcon%d", From(0)),
        Bind<&D::items>(13744, u"listview_rewardItem%d", From(0)),
        Bind<&D::backs>(13748, u"imagestatic_rewardItemBack%d", From(0), kNoMouse),
        Bind<&D::checks>(13752, u"imagestatic_rewardItemCheck%d", From(0), kHidden),
        Bind<&D::counts>(13756, u"statictext_num%d", From(0)),
        Bind<&D::openDays>(13760, u"imagestatic_EnableAttend_%d", From(0), kHidden),
        Bind<&D::period>(13780, u"statictext_eventPeriod"),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/AttendEventDlg/DLG_AttendEvent.ddf",
        .dialog = u"dialog_attendEventDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFAttendEventDlg, CFAttendEventDlg::kId);

void CFAttendEventDlg::OnCreate() { Send(GAMEMSG_REQUEST_ATTENDEVENTSTATE, uint8_t(0)); }

void CFAttendEventDlg::Attend() { Send(GAMEMSG_REQUEST_ATTENDDAYCLEAR, uint8_t(0)); }

// day counts from 0 and must stay below kDays, as it indexes both arrays.
void CFAttendEventDlg::MarkDay(int32_t day)
{
    clearedDays[size_t(day)]->SetVisible(true);
    openDays[size_t(day)]->SetVisible(false);
}

void CFAttendEventDlg::SetState(const AttendState& state)
{
    const cltAttendEventInfo& event = pclClient->GetAttendEvent();
    const int32_t today = event.GetDayNumber(pclClient->GetServerTime());
    attended = std::clamp(state.days, 0, kDays);
    for (int32_t day = 0; day < kDays; ++day)
    {
        // The days up to today are opened first, and MarkDay then takes back the cleared ones:
        // with today 5 and attended 3, days 0 to 2 are cleared while 3 and 4 stay open.
        openDays[size_t(day)]->SetVisible(day < today);
        if (day < attended)
            MarkDay(day);
    }
    attend->SetEnabled(state.canAttend && attended < kDays);
    attend->SetVisible(!event.GetEvent().buttonHidden);
    ShowRewards(state.paid);
    period->SetText(event.GetPeriodText());
    Show();
    // pending counts as set even when it holds false, which tells of a day without a reward. The
    // reset keeps the next state from telling it again.
    if (pending)
        TellAttendance(attended, *pending);
    pending.reset();
}

void CFAttendEventDlg::ShowRewards(int32_t paid)
{
    constexpr int32_t itemReward = 1;
    const auto rewards = pclClient->GetAttendEvent().GetRewards();
    for (int32_t i = 0; i < kRewards; ++i)
    {
        const auto at = size_t(i);
        // The size is tested before rewards[at] is read, as there may be fewer than four.
        // ShowReward fills the view as part of the test.
        const bool shown =
            at < rewards.size() && rewards[at].kind == itemReward && ShowReward(*items[at], rewards[at].item);
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ icons[at], items[at], backs[at], counts[at] })
            control->SetVisible(shown);
        // paid counts from the front: 2 puts checks on rewards 0 and 1.
        checks[at]->SetVisible(shown && i < paid);
        if (shown)
            counts[at]->SetText(Format(u"X %d", rewards[at].days));
    }
}

void CFAttendEventDlg::DayClear(bool rewarded)
{
    attend->SetEnabled(false);
    if (attended >= kDays)
        return;
    // Marks by index and then raises the count: after 3 days, index 3 is marked and 4 days are
    // told.
    MarkDay(attended++);
    TellAttendance(attended, rewarded);
    const auto rewards = pclClient->GetAttendEvent().GetRewards();
    for (size_t i = 0; rewarded && i < std::min(rewards.size(), checks.size()); ++i)
        if (rewards[i].days > 0 && attended >= rewards[i].days)
            checks[i]->SetVisible(true);
}
