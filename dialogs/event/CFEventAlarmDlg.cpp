/*
 * Shows the running play time events as gauges and lets the player claim those that are complete.
 * SetEvents copies the events into rows, and Action redraws their progress about once a minute and
 * makes complete ones blink. Time alone never completes a row: that takes an event of zero seconds
 * or a call of MarkComplete. A click on a complete row stores its id and sends a request;
 * ShowReward later uses that id to open the congratulation window.
 */
#include "dialogs/event/CFEventAlarmDlg.h"

#include "dialogs/event/CFEventAlarmCongratulationDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>
#include <cstdlib>

// Control ids come in three blocks, three apart: backs, bars, texts. OnEvent gets the row from an
// id by a remainder, which works only while the number of rows equals that distance.
static constexpr int32_t kFirstBack = 11091, kFirstBar = 11094, kFirstText = 11097, kFullBar = 180;
static constexpr const char16_t* kBacks[] = { u"DUI/Image/EventGuageBase-1_212X27.tga",
    u"DUI/Image/EventGuageBase-2_212X27.tga" };

const DialogLayout& CFEventAlarmDlg::Layout() const
{
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FEventAlarmDlg/DLG_EventAlarm.ddf", .dialog = u"dialog_eventalarm", .actionMs = 500
    };
    return layout;
}
REGISTER_DIALOG(CFEventAlarmDlg, CFEventAlarmDlg::kId);

// The first row stands at the bottom, the others above it.
void CFEventAlarmDlg::OnCreate()
{
    // Counted from the right and lower edges of the screen: at 1024 by 768 the window stands at
    // 800, 682. The rows above the first have negative y, -32 and then -64.
    constexpr int32_t right = 224, bottom = 86, rowStep = -32;
    for (int32_t i = 0; i < int32_t(rows.size()); i++)
    {
        Row& row = rows[size_t(i)];
        const int32_t y = i * rowStep;
        row.back = AddImageStatic({ .id = kFirstBack + i,
            .y = y,
            .width = 212,
            .height = 27,
            .texture = kBacks[0],
            .textureRect = { 0, 0, 212, 27 } });
        // Starts with no width; ShowProgress and Complete stretch it, up to kFullBar.
        row.bar = AddImageStatic({ .id = kFirstBar + i,
            .x = 29,
            .y = y + 6,
            .width = 0,
            .height = 14,
            .texture = u"DUI/Image/EventGuage_1X14.tga",
            .textureRect = { 0, 0, 1, 14 } });
        row.text = AddColorStatic({ .id = kFirstText + i, .x = 29, .y = y + 6, .width = kFullBar, .height = 14 });
        row.text->SetFormatOverride(kLineCentre);
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ row.back, row.bar, row.text })
            part->SetVisible(false);
    }
    SetPosition(pclClient->GetScreenWidth() - right, pclClient->GetScreenHeight() - bottom);
}

// Every row is cleared first, then the used slots fill the rows from the bottom without gaps. A
// row's index is therefore not its slot, which is why each row keeps its own event and start time.
void CFEventAlarmDlg::SetEvents(const PlayTimeEventManager& events)
{
    constexpr int32_t numberedTip = 13;
    for (Row& row : rows)
    {
        row.event = {};
        row.isComplete = row.isLit = false;
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ row.back, row.bar, row.text })
            part->SetVisible(false);
    }
    auto row = rows.begin();
    for (int32_t slot = 0; slot < PlayTimeEventManager::kSlots; slot++)
    {
        const PlayTimeEvent& event = events.GetEvent(slot);
        if (event.id == PlayTimeEvent::kEmpty)
            continue;
        row->event = event;
        row->start = events.GetStartTime(slot);
        row->back->SetTexture(kBacks[0]);
        // No tip number means an empty tip, which also removes the one left by an earlier event.
        // Only event 13 has a number to fill into its text.
        row->back->SetToolTipText(event.tipText <= 0        ? std::u16string()
                                  : event.id == numberedTip ? MessageBoxText(event.tipText).WithValues(event.value2)
                                                            : MessageBoxText(event.tipText).Get());
        // Must come before ShowProgress, which passes over rows whose back is hidden.
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ row->back, row->bar, row->text })
            part->SetVisible(true);
        // An event without a duration has nothing to wait for and is complete at once.
        if (event.seconds == 0)
            Complete(*row);
        else
            ShowProgress(*row);
        ++row;
    }
    lastUpdate = pclClient->GetClock();
}

// Once isComplete is set, ShowProgress leaves the row alone, so the full bar and this text stay
// until the next SetEvents.
void CFEventAlarmDlg::Complete(Row& row)
{
    row.isComplete = true;
    row.bar->SetWidth(kFullBar);
    row.text->SetText(InterfaceText(4161).Get());
}

void CFEventAlarmDlg::MarkComplete(int32_t event)
{
    // A call with kEmpty completes nothing, so that unused rows cannot match it.
    for (Row& row : rows)
        if (row.event.id == event && event != PlayTimeEvent::kEmpty)
            Complete(row);
}

// The last minute counts as one until it is over.
void CFEventAlarmDlg::ShowProgress(Row& row)
{
    // The check for seconds also guards the division below.
    if (row.isComplete || row.event.seconds <= 0 || !row.back->GetVisible())
        return;
    // The difference is taken as signed, so a start 2000 ms ahead of the clock counts as 2 seconds
    // and not as more than four million.
    const int32_t played = std::abs(int32_t(pclClient->GetClock() - row.start)) / 1000;
    const int32_t left = std::max(row.event.seconds - played, 60);
    // With 600 seconds to play and 150 played, the bar is 150 * 180 / 600 = 45 wide and the text
    // says 450 / 60 = 7 minutes. After 600 the bar stays at 180.
    row.bar->SetWidth(int32_t(int64_t(std::min(played, row.event.seconds)) * kFullBar / row.event.seconds));
    row.text->SetText(InterfaceText(4095).With(u"$min", left / 60));
}

void CFEventAlarmDlg::Action()
{
    constexpr uint32_t minute = 60'000;
    const cltCharClient* const self = FindOwnChar();
    // Decided anew on each pass, so the gauges vanish during a fight and come back after it by
    // themselves.
    SetVisible(pclClient->IsInGame() && self && !self->IsInBattle());
    if (pclClient->GetClock() - lastUpdate > minute)
    {
        std::ranges::for_each(rows, [this](Row& row) { ShowProgress(row); });
        lastUpdate = pclClient->GetClock();
    }
    for (Row& row : rows)
        if (row.isComplete)
            row.back->SetTexture(kBacks[row.isLit = !row.isLit]);
}

bool CFEventAlarmDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // The bar and the text lie over the back, so a click on any of the three has to count.
    const bool isClick = event == EVENT_DUI_IMAGESTATIC_LBUTTONUP || event == EVENT_DUI_COLORSTATOC_LBUTTONUP;
    if (!isClick || controlId < kFirstBack || controlId >= kFirstText + int32_t(rows.size()))
        return CDialogInterface::OnEvent(event, controlId, control);
    // Id 11095 is the second bar: 11095 - 11091 = 4, and 4 % 3 gives row 1.
    const Row& row = rows[size_t(controlId - kFirstBack) % rows.size()];
    // The click is still reported as handled, though a row that is not complete asks for nothing.
    if (!row.isComplete || !row.back->GetVisible())
        return true;
    // Remembered for ShowReward, which is called without an id.
    clicked = row.event.id;
    pclClient->GetPlayTimeEvents().RequestItem(clicked);
    return true;
}

void CFEventAlarmDlg::ShowReward()
{
    // Searched by id and not by row, as SetEvents may have rearranged the rows since the click. If
    // the event is gone, no window opens.
    const auto row = std::ranges::find(rows, clicked, [](const Row& each) { return each.event.id; });
    if (clicked == PlayTimeEvent::kEmpty || row == rows.end())
        return;
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFEventAlarmCongratulationDlg>())
    {
        dialog->SetReward(row->event);
        dialog->Show();
    }
}
