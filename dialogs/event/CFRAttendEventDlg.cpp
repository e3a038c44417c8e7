/*
 * Draws a month of 31 day cells and, in a child window, the gift of one day. SetPeriod stores how
 * many days count and must come before SetDays, which uses that number to choose each cell's
 * picture and item. SetToday adds check marks and the frame around today's cell. Days count from 1
 * in the data and from 0 in the control arrays.
 */
#include "dialogs/event/CFRAttendEventDlg.h"

#include "dialogs/event/AttendRewards.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/event/cltRAttendEventInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIElement.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFRAttendCelebrateMsgDlg::Layout() const
{
    using D = CFRAttendCelebrateMsgDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::explanation>(0, u"statictext_explain"),
        Bind<&D::icon>(0, u"listview_item"),
        Unnamed<CDUIButton>(0, u"button_close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/AttendEventDlg/DLG_RAttendCelebrateDlg.ddf",
        .dialog = u"dialog_CelebrateDlg",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}

void CFRAttendCelebrateMsgDlg::SetItem(const AttendItem& gift, int32_t day)
{
    ShowReward(*icon, gift);
    explanation->SetText(MessageBoxText(1493).WithValues(day, FullName(ItemOf(gift))));
    // Centred in the parent by size alone: a parent 500 wide and a window 300 wide give x = 100.
    SetPosition((GetParent()->GetWidth() - GetWidth()) / 2, (GetParent()->GetHeight() - GetHeight()) / 2);
    Show();
}

const DialogLayout& CFRAttendEventDlg::Layout() const
{
    using D = CFRAttendEventDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::pictures>(0, u"imagestatic_item_%d", From(0)),
        Bind<&D::items>(0, u"listview_item_%d", From(0)),
        Bind<&D::checks>(0, u"imagestatic_check_%d", From(0), kHidden | kNoMouse),
        Bind<&D::looks>(0, u"stateImage_%d", From(0), kHidden | kDisabled),
        Bind<&D::today>(0, u"imagestatic_TodayReward", kHidden | kNoMouse),
        Bind<&D::period>(0, u"statictext_eventPeriod"),
        Bind<&D::count>(0, u"statictext_eventCount"),
        Unnamed<CDUIButton>(0, u"button_close", Click<&D::CloseDialog>),
    };
    static DialogLayout layout = {
        .dialog = u"dialog_attendEventDlg", .controls = controls, .hidden = true, .whole = true
    };
    // The default goes in first, so a file name from an earlier call cannot linger once the client
    // has none.
    layout.file = u"DUI/Data/AttendEventDlg/DLG_RAttendEvent.ddf";
    if (pclClient && !pclClient->GetMonthlyAttend().GetLayout().empty()) // who draws layouts has no client
        layout.file = pclClient->GetMonthlyAttend().GetLayout().c_str();
    return layout;
}
REGISTER_DIALOG(CFRAttendEventDlg, CFRAttendEventDlg::kId);

void CFRAttendEventDlg::OnCreate() { CentreOnScreen(); }

void CFRAttendEventDlg::SetPeriod(const char16_t* text, int32_t days)
{
    period->SetText(text);
    dayCount = days;
}

void CFRAttendEventDlg::ShowDay(int32_t day, State state)
{
    CDUIImageStatic& picture = *pictures[size_t(day)];
    // An attended day borrows the picture of kNoDay.
    const State look = state == kAttended ? kNoDay : state;
    if (const CDUIElement* const shown = looks[look]->GetElement(0))
        picture.SetElement(0, *shown);
    picture.SetToolTipText(state == kSpecial ? ToolTipText(509).Get() : u"");
}

void CFRAttendEventDlg::SetDays(std::span<const MonthReward> rewards)
{
    // This moves on only when its reward's day matches the cell. With rewards for days 1 and 3,
    // cell 0 takes the first, cell 1 finds day 3 waiting and shows kNothing, and cell 2 takes it.
    // An entry out of order or a repeated day would hold up all that follow.
    size_t next = 0;
    for (int32_t day = 0; day < kDays; ++day)
    {
        // Hidden up front, since cells past dayCount and special days do not reach ShowReward.
        items[size_t(day)]->SetVisible(false);
        if (day >= dayCount)
        {
            ShowDay(day, kNoDay);
            continue;
        }
        const MonthReward* const reward =
            next < rewards.size() && rewards[next].day == day + 1 ? &rewards[next++] : nullptr;
        if (reward && reward->special)
            ShowDay(day, kSpecial);
        else
            ShowDay(day, reward && ShowReward(*items[size_t(day)], reward->item) ? kItem : kNothing);
    }
}

void CFRAttendEventDlg::SetToday(int32_t day)
{
    constexpr int32_t frame = 7; // the mark is that much larger on each side
    count->SetText(InterfaceText(6629).WithValues(day));
    for (int32_t i = 0; i < kDays; ++i)
        checks[size_t(i)]->SetVisible(i + 1 < day);
    // Outside 1 to 31 there is no cell to index, so the mark stays hidden and is not placed.
    today->SetVisible(day >= 1 && day <= kDays);
    if (today->GetVisible())
        today->SetLocation(pictures[size_t(day - 1)]->GetX() - frame, pictures[size_t(day - 1)]->GetY() - frame);
}

void CFRAttendEventDlg::ShowCelebrate(const AttendItem& item, int32_t day)
{
    // Made on first use and kept for later days.
    if (!celebration)
        celebration = CreateChild<CFRAttendCelebrateMsgDlg>();
    celebration->SetItem(item, day);
}
