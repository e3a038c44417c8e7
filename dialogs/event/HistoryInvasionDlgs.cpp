/*
 * Runs three windows around the invasions. The main one rebuilds its list from
 * cltHistoryInvasionInfo, and each row carries its kind as a value, from which the picture, the
 * explanation and the move button follow. The banner queues messages and shows them one after the
 * other, driven by its timed Action. A message marked to be kept also goes, when its turn comes,
 * to the log window.
 */
#include "dialogs/event/HistoryInvasionDlgs.h"

#include "dialogs/community/CFChatDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/cltClient.h"
#include "game/common/UIColorTable.h"
#include "present/managers/cltHistoryInvasionInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

// --- Where they are --------------------------------------------------------------------------------------------------

const DialogLayout& CFHistoryInvasionEventMainDlg::Layout() const
{
    using D = CFHistoryInvasionEventMainDlg;
    static constexpr ListColumn columns[] = { { 215, kLineCentre }, { 215, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2, u"imagestatic_listBack", kNoMouse),
        Bind<&D::picture>(17245, u"imagestatic_theme", kNoMouse),
        Bind<&D::move>(17246, u"button_move", Click<&D::Move>),
        Unnamed<CDUIButton>(17247, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIStatic>(17240, u"statictext_title", kLineCentre),
        Bind<&D::explanation>(17241, u"statictext_explain", kLineCentre),
        Unnamed<CDUIStatic>(17242, u"statictext_listHeader1", kLineCentre),
        Unnamed<CDUIStatic>(17243, u"statictext_listHeader2", kLineCentre),
        Bind<&D::stages>(17244, u"listbox_defenceList", Columns(columns), Change<&D::ShowChosen>),
    };
    // Action comes once a minute and refreshes the list, so the waiting times, counted in whole
    // minutes, go down while the window is open.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HistoryInvasionEvent/DLG_HistoryInvasionEventMain.ddf",
        .dialog = u"dialog_HistoryInvasionEventMain",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 60'000 };
    return layout;
}
REGISTER_DIALOG(CFHistoryInvasionEventMainDlg, CFHistoryInvasionEventMainDlg::kId);

void CFHistoryInvasionEventMainDlg::ShowHelp() { ShowGameHelper(415); }

void CFHistoryInvasionEventMainDlg::OnCreate()
{
    CentreOnScreen();
    Refresh();
    // Refresh calls ShowChosen too, but before this selection, so it is called again for the first
    // row.
    stages->SetSelectedIndex(0);
    ShowChosen();
}

// Splits minutes into days, hours and minutes and leaves out those that are 0: 1565 gives 1 day,
// 125 / 60 = 2 hours and 5 minutes. With nothing left only the closing text 6829 remains.
static std::u16string DescribeWait(int32_t minutes)
{
    constexpr int32_t hour = 60, day = 24 * hour;
    const struct
    {
        int32_t text, number;
    } parts[] = { { 6826, minutes / day }, { 6827, minutes % day / hour }, { 6828, minutes % hour } };
    std::u16string text;
    for (const auto& part : parts)
        if (part.number > 0)
            text += InterfaceText(part.text).WithValues(part.number) + u" ";
    return text + InterfaceText(6829).Get();
}

void CFHistoryInvasionEventMainDlg::Refresh()
{
    constexpr int32_t rows = 5, notPlanned = 6839, isOpen = 6838, noStage = 6840, plain = 2, lit = 4;
    const cltHistoryInvasionInfo& invasions = pclClient->GetHistoryInvasion();
    {
        // The braces end the refill before ShowChosen below reads the selection.
        const ListRefill refill(*stages);
        for (int32_t kind = 0; kind < cltHistoryInvasionInfo::kKinds; kind++)
        {
            const cltHistoryInvasionInfo::Info* const info = invasions.GetInfo(kind);
            if (!info)
                continue;
            // Three states: not planned, planned but still shut, and open; only the last is lit.
            const bool waits = info->isPlanned && !invasions.IsOpen(*info);
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, InterfaceText(info->nameText).Get(), kind);
            row.SetColumnText(1, !info->isPlanned ? std::u16string(InterfaceText(notPlanned).Get())
                                 : waits          ? DescribeWait(invasions.GetMinutesLeft(*info))
                                                  : std::u16string(InterfaceText(isOpen).Get()));
            row.SetColumnColor(1, GetColorByIndex(waits || !info->isPlanned ? plain : lit));
            stages->AddItem(row);
        }
        // Fills up to five rows. Kinds start at 0, so -1 marks a row without an invasion, the same
        // answer GetChosen gives when nothing is selected.
        for (int32_t row = stages->GetCount(); row < rows; row++)
        {
            CDUIListBoxItem filler;
            filler.SetColumnTextAndValue(0, InterfaceText(noStage).Get(), -1);
            stages->AddItem(filler);
        }
    }
    ShowChosen();
}

int32_t CFHistoryInvasionEventMainDlg::GetChosen()
{
    const CDUIListBoxItem* const row = stages->GetSelectedItem();
    return row ? int32_t(row->columns[0].userValue) : -1;
}

// Brings picture, explanation and button in line with the chosen row. One can move only to an
// invasion that is open, and as Refresh ends here too, the button follows that within about a
// minute.
void CFHistoryInvasionEventMainDlg::ShowChosen()
{
    const cltHistoryInvasionInfo& invasions = pclClient->GetHistoryInvasion();
    const cltHistoryInvasionInfo::Info* const info = invasions.GetInfo(GetChosen());
    move->SetEnabled(info && invasions.IsOpen(*info));
    picture->SetVisible(info);
    explanation->SetText(info ? InterfaceText(info->explanation).Get() : u"");
    if (!info)
        return;
    picture->SetTexture(info->picture.c_str());
    picture->SetTextureRect({ 0, 0, 500, 175 });
}

void CFHistoryInvasionEventMainDlg::Move() { pclClient->GetHistoryInvasion().Warp(GetChosen()); }

// --- What is called out ----------------------------------------------------------------------------------------------

const DialogLayout& CFHistoryInvasionEventMsgDlg::Layout() const
{
    using D = CFHistoryInvasionEventMsgDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::words>(17248, u"colorstatic_msg", kNoMouse) };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HistoryInvasionEvent/DLG_HistoryInvasionEventMsg.ddf",
        .dialog = u"dialog_HistoryInvasionEventMsg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = kOnDemand,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHistoryInvasionEventMsgDlg, CFHistoryInvasionEventMsgDlg::kId);

void CFHistoryInvasionEventMsgDlg::OnCreate()
{
    const int32_t width = pclClient->GetScreenWidth();
    SetLocationAndSize(0, 0, width, GetHeight());
    // The banner now spans the screen, so the words are centred anew: 1024 wide with words of 600
    // puts them at 212.
    words->SetLocation((width - words->GetWidth()) / 2, words->GetY());
}

// Queues the text, a null one as empty. A running action means a banner is up, so the message
// waits for Action to fetch it; otherwise it is shown at once.
void CFHistoryInvasionEventMsgDlg::AddMessage(const char16_t* text, int32_t value)
{
    waiting.push_back({ text ? text : u"", value == 0 });
    if (!IsActionOn())
        ShowNext();
}

// Needs a waiting message, as front on an empty deque is undefined; AddMessage pushes one first
// and Action checks.
void CFHistoryInvasionEventMsgDlg::ShowNext()
{
    constexpr int32_t shownMs = 3'000;
    const Message message = std::move(waiting.front());
    waiting.pop_front();
    constexpr int32_t above = 13;
    words->SetText(message.text, kLineCentre);
    // The height must follow the new text before the words are centred by it: 40 in a window of
    // 100 gives (100 - 40) / 2 - 13 = 17.
    words->SetHeight(words->GetLineCount() * words->GetLineHeight());
    words->SetLocation(words->GetX(), (GetHeight() - words->GetHeight()) / 2 - above);
    if (auto* const log = message.isKept ? pclClient->GetOrOpenDialog<CFHistoryInvasionEventMsgLogDlg>() : nullptr)
        log->AddLine(message.text);
    SetAction(true, shownMs);
    SetVisible(true);
}

void CFHistoryInvasionEventMsgDlg::Action()
{
    if (!waiting.empty())
        return ShowNext();
    SetVisible(false);
    // Without this AddMessage would take the banner for still running and let the next message
    // wait.
    SetAction(false);
}

// --- What was called out ---------------------------------------------------------------------------------------------

const DialogLayout& CFHistoryInvasionEventMsgLogDlg::Layout() const
{
    using D = CFHistoryInvasionEventMsgLogDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::titleBack>(17250, u"imagestatic_titleBack", kNoMouse),
        Bind<&D::back>(17249, u"imagestatic_msgBack", kNoMouse),
        Unnamed<CDUIButton>(17251, u"button_min", Click<&D::Fold>),
        Unnamed<CDUIStatic>(17252, u"statictext_title", kLineCentre),
        Bind<&D::words>(17253, u"colorstatic_msg"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HistoryInvasionEvent/DLG_HistoryInvasionEventMsgLog.ddf",
        .dialog = u"dialog_HistoryInvasionEventLog",
        .controls = controls,
        .reopen = Reopen::Closes,
    };
    return layout;
}
REGISTER_DIALOG(CFHistoryInvasionEventMsgLogDlg, CFHistoryInvasionEventMsgLogDlg::kId);

void CFHistoryInvasionEventMsgLogDlg::OnCreate()
{
    constexpr int32_t gap = 10, aboveSquad = 152, wide = 1600;
    const auto* const chat = pclClient->GetDialog<CFChatDlg>();
    // Right of the chat, or in the middle when there is no chat window. On screens under 1600 wide
    // the log stands higher: at height 1024 a window of 200 gets y = 1024 - 200 - 152 = 672.
    const int32_t x = chat ? chat->GetX() + chat->GetWidth() + gap : (pclClient->GetScreenWidth() - GetWidth()) / 2;
    SetPosition(
        x, pclClient->GetScreenHeight() - GetHeight() - (pclClient->GetScreenWidth() < wide ? aboveSquad : gap));
    words->SetAutoScroll(true);
}

void CFHistoryInvasionEventMsgLogDlg::AddLine(std::u16string_view text)
{
    if (text.empty())
        return;
    if (!log.empty())
        log += u'\n';
    log += text;
    // The control gets the whole log each time, not just the new line.
    words->SetText(log);
    SetVisible(true);
}

// The visibility of back is the only record of the state. The window is as high as the title alone
// or title and back together, say 30 or 30 + 150 = 180. Its top stays, so unfolding grows it
// downwards and may push it off the screen without KeepOnScreen.
void CFHistoryInvasionEventMsgLogDlg::Fold()
{
    const bool isOpen = !back->GetVisible();
    back->SetVisible(isOpen);
    words->SetVisible(isOpen);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), titleBack->GetHeight() + (isOpen ? back->GetHeight() : 0));
    KeepOnScreen();
}
