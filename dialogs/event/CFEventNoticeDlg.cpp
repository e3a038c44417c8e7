/*
 * Shows the events as a sorted list with details of the chosen one, and offers buttons that lead
 * to an event or to a web page. The events come from a local table at first and are replaced when
 * SetNoticeData brings the server's. Sorting reorders the events themselves and refills the list
 * from them, so row i of the list is always events[i], and the selection relies on that. Action
 * runs twice a second to follow the clock: it notes events that have begun and refreshes the
 * buttons.
 */
#include "dialogs/event/CFEventNoticeDlg.h"

#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "dialogs/housing/CFFunitureDlg.h"
#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "game/common/cltUrlManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"

#include <algorithm>
#include <bitset>
#include <cstdlib>

// Colours for rows that are on today but not now, not on today, and on at this moment.
static constexpr Color kPlain = 0xFFFFFFFF, kNotToday = 0xFF858585, kOnNow = 0xFFFFCA05;

const DialogLayout& CFEventNoticeDlg::Layout() const
{
    using D = CFEventNoticeDlg;
    static constexpr ListColumn columns[] = { { 115, kLineLeft }, { 133, kLineCentre } };
    static constexpr const char16_t* backs[] = { u"BG1", u"BG2", u"BG3", u"BG4", u"EventBG1", u"EventBG2", u"EventBG3",
        u"EventBG4" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(13202, u"colorstatic_dlgtitle", texts::Events),
        Unnamed<CDUIImageStatic>(13203, u"imagestatic_%s", Each{ backs }, kNoMouse),
        Bind<&D::list>(13211, u"listbox_eventlist", Columns(columns), Change<&D::ShowSelectedEvent>),
        Bind<&D::pictures>(13212, u"imagestatic_type%d", From(1), kHidden | kNoMouse),
        Bind<&D::title>(13232, u"colorstatic_eventtitle"),
        Bind<&D::lines>(13233, u"colorstatic_explantext%d", From(1)),
        Bind<&D::byTime>(13238, u"radiobutton_sorttime", InterfaceText(4976), Change<&D::SortByTime>),
        Bind<&D::byType>(13239, u"radiobutton_sorttype", InterfaceText(4977), Change<&D::SortByType>),
        Unnamed<CDUIButton>(13240, u"button_timetable", InterfaceText(4975), Click<&D::ShowTimetable>),
        Bind<&D::pageButtons>(13241, u"button_event%d", From(1), kHidden, Click<&D::OpenPage>),
        Unnamed<CDUIButton>(13246, u"button_sendgm", kHidden),
        Bind<&D::action>(13247, u"button_eventaction", kHidden, Click<&D::DoEventAction>),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventNoticeDlg/DLG_EventNoticeDlg.ddf",
        .dialog = u"dialog_EventNotice",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventNoticeDlg, CFEventNoticeDlg::kId);

// The table has to be loaded before sorting, since sorting also fills the list and picks the first
// selection.
void CFEventNoticeDlg::OnCreate()
{
    CentreOnScreen();
    byTime->SetChecked(true);
    for (CDUIColorStatic* const line : lines)
        line->SetNoScrollBar(true);
    LoadTable();
    SortByTime();
}

void CFEventNoticeDlg::Show()
{
    // A window that is already open doesn't ask the server again.
    if (IsVisible())
        return;
    Send(GAMEMSG_REQUEST_EVENTNOTICEDATA, uint8_t(0));
    CDialogInterface::Show();
}

// What is known until the server has answered.
void CFEventNoticeDlg::LoadTable()
{
    // One set of variables serves all rows: the reader fills them, then add copies the row into
    // events. The weekdays pass through days because the row keeps them as bytes of 0 or 1.
    EventNoticeRow row;
    int32_t days[7], flags[2];
    const auto add = [&]
    {
        std::ranges::transform(days, row.weekdays, [](int32_t day) { return uint8_t(day > 0); });
        events.push_back(row);
    };
    ReadSection(LanguagePath(u"EventNoticeData.ndt"), nullptr, u"EVENTNOTICE_DATA", add, row.title, row.timeLabel,
        row.picture, row.lines[0], row.lines[1], row.lines[2], row.lines[3], row.lines[4], days[0], days[1], days[2],
        days[3], days[4], days[5], days[6], row.startHour, row.startMinute, row.endHour, row.endMinute, row.action,
        row.actionText, row.alarm, flags[0], flags[1]);
}

// Replaces all earlier events, drops rows without a title and goes back to the order by time. The
// pages must be stored before their buttons are refreshed.
void CFEventNoticeDlg::SetNoticeData(const EventNoticeList& data)
{
    events.clear();
    std::ranges::copy_if(
        data.rows, std::back_inserter(events), [](const EventNoticeRow& row) { return row.title > 0; });
    pages = data.pages;
    byTime->SetChecked(true);
    SortByTime();
    RefreshPageButtons();
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFEventNoticeDlg::Sort(bool byTitle)
{
    // FillList and the group labels depend on this, so it is set before the list is filled.
    isSortedByTitle = byTitle;
    const auto key = [&](const EventNoticeRow& row)
    {
        // Arrays compare from the first element on. By time, 10:30 with title 5 comes before 10:45
        // with title 2; by title, the one with title 2 comes first. Rows with equal keys keep
        // their order.
        return byTitle ? std::array{ row.title, row.startHour, row.startMinute }
                       : std::array{ row.startHour, row.startMinute, row.title };
    };
    std::ranges::stable_sort(events, {}, key);
    FillList();
    // Refilling loses the old selection, so each sort selects the current event anew.
    SelectCurrentEvent();
}

// Does what the radio button for the time does, and checks that button so that it agrees with the
// list.
void CFEventNoticeDlg::ShowTimetable()
{
    byTime->SetChecked(true);
    SortByTime();
}

// Only the first of those with the same label carries it.
void CFEventNoticeDlg::FillList()
{
    list->RemoveAllItems();
    int32_t last = 0;
    for (const EventNoticeRow& event : events)
    {
        // Labels 7, 7, 9 give a text, a blank and a text. SelectCurrentEvent takes a blank first
        // column as a sign that the row belongs to the group above.
        const int32_t group = isSortedByTitle ? event.title : event.timeLabel;
        CDUIListBoxItem row;
        row.SetColumnText(0, group == last ? u"" : InterfaceText(group).Get());
        row.SetColumnText(1, InterfaceText(isSortedByTitle ? event.timeLabel : event.title).Get());
        list->AddItem(row);
        last = group;
    }
}

// Colours each row by the server's clock and selects a running event, or shows the quiet page if
// there is none.
void CFEventNoticeDlg::SelectCurrentEvent()
{
    const SysTime& now = pclClient->GetServerTime();
    // Minutes lie at most 59 apart, so with a start of 60 the first running event is always taken
    // until a nearer one turns up.
    int32_t head = 0, chosen = -1, nearest = 60;
    for (int32_t i = 0; i < list->GetCount(); ++i)
    {
        const EventNoticeRow& event = events[size_t(i)];
        CDUIListBoxItem& row = *list->GetItem(i);
        // The row that carries the label of the current group.
        if (!row.columns[0].text.empty())
            head = i;
        row.SetColor(event.IsOn(now) ? kOnNow : event.IsToday(now) ? kPlain : kNotToday);
        if (!event.IsOn(now))
            continue;
        // The group's label lights up even if the event that is on stands further down. The head's
        // own colour was set earlier in this loop or just above, so it doesn't overwrite this.
        list->GetItem(head)->SetColumnColor(0, kOnNow);
        // Compares the minutes within the hour: at minute 35, a start at minute 30 is 5 away and
        // beats one at minute 0, which is 35 away. On a tie the earlier row stays.
        if (const int32_t distance = std::abs(event.startMinute - now.minute); distance < nearest)
        {
            nearest = distance;
            chosen = i;
        }
    }
    // The selection is set first, because ShowSelectedEvent reads it back from the list; -1 stands
    // for no selection.
    list->SetSelectedIndex(chosen);
    chosen < 0 ? ShowNoEvent() : ShowSelectedEvent();
}

// The pointer leads into events, so it must not be kept across a sort or new data.
const EventNoticeRow* CFEventNoticeDlg::GetSelected() const
{
    const int32_t row = list->GetSelectedIndex();
    return row >= 0 && row < int32_t(events.size()) ? &events[size_t(row)] : nullptr;
}

// --- The event that is chosen ----------------------------------------------------------------------------------------

void CFEventNoticeDlg::ShowPicture(int32_t number)
{
    // Pictures are numbered from 1; a number outside 1 to 20 hides them all.
    for (int32_t i = 0; i < kPictures; ++i)
        pictures[size_t(i)]->SetVisible(i + 1 == number);
}

void CFEventNoticeDlg::ShowSelectedEvent()
{
    const EventNoticeRow* const event = GetSelected();
    if (!event)
        return;
    ShowPicture(event->picture);
    title->SetText(InterfaceText(event->title).Get(), kLineCentre);
    constexpr int32_t firstY = 300, lastY = 380, step = 20, last = EventNoticeRow::kLines - 1, longFirst = 5021;
    int32_t y = firstY;
    for (int32_t i = 0; i < EventNoticeRow::kLines; ++i)
    {
        CDUIColorStatic& line = *lines[size_t(i)];
        const int32_t text = event->lines[i];
        line.SetText(text > 0 ? InterfaceText(text).Get() : u"");
        // An empty line is cleared but takes up no height.
        if (text <= 0)
            continue;
        line.SetLocation(line.GetX(), i == last ? lastY : y);
        y += i == 0 && text == longFirst ? 2 * step : step;
    }
    RefreshActionButton();
}

// Needs no selection: the same text serves as title and first line, and the action button goes.
void CFEventNoticeDlg::ShowNoEvent()
{
    constexpr int32_t quiet = 9; // picture
    ShowPicture(quiet);
    title->SetText(InterfaceText(5056).Get(), kLineCentre);
    for (CDUIColorStatic* const line : lines)
        line->ClearText();
    lines[0]->SetText(InterfaceText(5056).Get());
    action->SetVisible(false);
}

namespace
{
    // The window that takes the player to an event, and its button for that.
    struct EventAction
    {
        WindowId dialog;
        int32_t button = 0;
        CharFlag applied{}; // the player's flag when he has applied
    };
    constexpr EventAction kActions[] = { {}, { CFLG3ApplyDlg::kId, 3961, cltCharStatus::ThirdLeague },
        { CFLG3ApplyDlg::kId, 3961, cltCharStatus::ThirdLeague },
        { CFWeekTMApplyDlg::kId, 3992, cltCharStatus::TimeMatch }, { CFWeekTMItsRelayDlg::kId, 4011 },
        { kWarpRomaMenuWindow, 5328 }, { kWarpRomaMenuWindow, 5327 }, { CFFunitureDlg::kId, 12799 } };

    // Numbers outside the table, such as -1 or 8 with its eight entries, fall back to the empty
    // entry, so callers needn't check the range.
    const EventAction& ActionOf(const EventNoticeRow& event)
    {
        return kActions[event.action > 0 && event.action < int32_t(std::size(kActions)) ? event.action : 0];
    }
}

// The button appears only if the event has both a text for it and a window to lead to. It reads as
// a withdrawal when the player's flag says he has applied, and can be pressed only while the event
// is on. It is refreshed on each selection and each Action, since both the flag and the clock can
// change.
void CFEventNoticeDlg::RefreshActionButton()
{
    constexpr int32_t takeBack = 93;
    const EventNoticeRow* const event = GetSelected();
    const cltCharClient* const self = FindOwnChar();
    const bool shown = event && event->actionText > 0 && ActionOf(*event).dialog;
    action->SetVisible(shown);
    if (!shown)
        return;
    const CharFlag applied = ActionOf(*event).applied;
    const bool hasApplied = self && self->GetStatus().Test(applied);
    action->SetText(InterfaceText(hasApplied ? takeBack : event->actionText).Get());
    action->SetEnabled(event->IsOn(pclClient->GetServerTime()));
}

void CFEventNoticeDlg::DoEventAction()
{
    const EventNoticeRow* const event = GetSelected();
    // With nothing selected the way is empty, so no dialog is opened and the method ends at the
    // test for the button.
    const EventAction way = event ? ActionOf(*event) : EventAction();
    constexpr WindowId tournaments[] = { CFWeekTMApplyDlg::kId,
        CFWeekTMItsRelayDlg::kId }; // those of the listed servers have theirs elsewhere
    // For these two windows nothing happens if the own server has a room value, unless the window
    // is open already.
    if (std::ranges::find(tournaments, way.dialog) != std::end(tournaments) && !pclClient->GetDialog(way.dialog) &&
        pclClient->HasRoomValue(pclClient->GetOwnServer()))
        return;
    CDialogInterface* const dialog = way.dialog ? pclClient->GetOrOpenDialog(way.dialog) : nullptr;
    CDUIControl* const button = dialog ? dialog->FindControl(way.button) : nullptr;
    if (!button)
        return;
    // The target window is opened if need be, hidden, and sent a click on its own button, so its
    // own handler carries out the action as if the player had pressed there.
    dialog->Hide();
    dialog->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, button);
}

// --- Pages, which open in the player's browser -----------------------------------------------------------------------

void CFEventNoticeDlg::RefreshPageButtons()
{
    // Visible buttons close up from x = 76 and are numbered by their place, not by page. With
    // pages 0 and 3 on and buttons 30 wide, they stand at 76 and 106 with numbers 1 and 2, yet the
    // second still belongs to page 3.
    constexpr int32_t left = 76, forReturned = 4;
    const cltCharClient* const self = FindOwnChar();
    int32_t shown = 0;
    for (int32_t i = 0; i < EventNoticePages::kCount; ++i)
    {
        CDUIButton& button = *pageButtons[size_t(i)];
        // Page 4 is for returning users alone; while the own character isn't known it isn't held
        // back.
        const bool isFor = i != forReturned || !self || self->GetReturningUser() == 1;
        const bool isOn = isFor && pages.pages[i].IsOn(pclClient->GetServerTime());
        button.SetVisible(isOn);
        if (!isOn)
            continue;
        // The count rises here, so the label below starts at 1.
        button.SetLocation(left + shown++ * button.GetWidth(), button.GetY());
        button.SetText(Format(u"%s%d", InterfaceText(4978).Get(), shown));
    }
}

// Buttons and pages share one index, so a button's place in its array is the page to open.
void CFEventNoticeDlg::OpenPage(int32_t page)
{
    pclClient->GetUrlManager().ShellOpen(std::u16string(pages.pages[page].address).c_str(), 1);
}

void CFEventNoticeDlg::OpenFirstPage()
{
    // Goes by which buttons RefreshPageButtons last made visible; if there are none, nothing
    // opens.
    if (const auto first = std::ranges::find_if(pageButtons, &CDUIControl::GetVisible); first != pageButtons.end())
        OpenPage(int32_t(first - pageButtons.begin()));
}

// --- Each moment -----------------------------------------------------------------------------------------------------

void CFEventNoticeDlg::Action()
{
    CheckNewEvents();
    RefreshPageButtons();
    RefreshActionButton();
}

void CFEventNoticeDlg::CheckNewEvents()
{
    // Static, so neither new data from the server nor a new window object makes an old alarm count
    // again. Events that share an alarm number are announced once together.
    static std::bitset<100> known; // each is new once in a run of the program
    const SysTime& now = pclClient->GetServerTime();
    for (const EventNoticeRow& event : events)
        if (uint32_t(event.alarm) < known.size() && event.IsOn(now) && !known[size_t(event.alarm)])
            known[size_t(event.alarm)] = hasNewEvent = true;
}

// Reading clears the flag: a second call gives false until another event has begun.
bool CFEventNoticeDlg::TakeNewEventFlag() { return std::exchange(hasNewEvent, false); }
