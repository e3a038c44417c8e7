// What is called out while a party climbs the stages.
#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/event/CFPSResultDlg.h"
#include "dialogs/event/FPopStageClearAlarmDlg.h"
#include "dialogs/event/FPopStageDashBoardDlg.h"
#include "dialogs/event/FPopStageEndAlarmDlg.h"
#include "dialogs/event/FPopStagePartyAlarmDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

// --- Who does how much -----------------------------------------------------------------------------------------------

const DialogLayout& FPopStageDashBoardDlg::Layout() const
{
    using D = FPopStageDashBoardDlg;
    // Number, name and points, in the order in which SetDashBoard fills them.
    static constexpr ListColumn columns[] = { { 75, kLineCentre }, { 125, kLineCentre }, { 125, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15341, u"imagestatic_menuback", kNoMouse),
        Unnamed<CDUIImageStatic>(15340, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIStatic>(15342, u"statictext_title", InterfaceText(6235), kLineCentre),
        Unnamed<CDUIStatic>(15343, u"statictext_rank", texts::Number, kLineCentre),
        Unnamed<CDUIStatic>(15344, u"statictext_contribution", texts::Points, kLineCentre),
        Unnamed<CDUIStatic>(15345, u"statictext_charname", texts::Name, kLineCentre),
        Bind<&D::members>(15346, u"listbox_dashboard", Columns(columns)),
        On<&D::Hide>(kCloseButton), // nobody tells the list again
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PopStage/DLG_PopStageDashBoard.ddf",
        .dialog = u"dialog_PopStageDashBoard",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FPopStageDashBoardDlg, FPopStageDashBoardDlg::kId);

// Hangs the window at the lower right corner of the left menu, then keeps it from leaving the
// screen; without the menu it starts from where the layout puts it.
void FPopStageDashBoardDlg::OnCreate()
{
    if (const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        SetPosition(menu->GetRect().right, menu->GetRect().bottom);
    KeepOnScreen();
}

// Replaces the whole list with three rows in the board's own order. Nothing is sorted here, so the
// numbers 1 to 3 are ranks only if names and contributions come ranked. The window isn't shown by
// this; that is up to the caller.
void FPopStageDashBoardDlg::SetDashBoard(const PopStageBoard& board)
{
    members->RemoveAllItems();
    for (int32_t i = 0; i < 3; i++)
    {
        char16_t name[24];
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%d", i + 1));
        // The temporary string lives to the end of this statement, so the resolved text may point
        // to it or to name while the row takes it.
        row.SetColumnText(1, ResolveTextRef(name, std::size(name), std::u16string(board.names[i]).c_str()));
        row.SetColumnText(2, Format(u"%d", board.contributions[i]));
        members->AddItem(row);
    }
}

// --- A party is found ------------------------------------------------------------------------------------------------

const DialogLayout& FPopStagePartyAlarmDlg::Layout() const
{
    using D = FPopStagePartyAlarmDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15348, u"imagestatic_alarm", kNoMouse),
        Bind<&D::words>(15347, u"colorstatic_alarm"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PopStage/DLG_PopStagePartyAlarm.ddf",
        .dialog = u"dialog_PopStagePartyAlarm",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(FPopStagePartyAlarmDlg, FPopStagePartyAlarmDlg::kId);

// Stands two of its own heights below the top of the party list and keeps its x: a list at 100 and
// a height of 60 give y = 220. Without the list the window isn't moved.
void FPopStagePartyAlarmDlg::OnCreate()
{
    constexpr int32_t model = 0, above = 32;
    if (const CDialogInterface* const list = pclClient->GetDialog(CFPartyListDlg::kId))
        SetPosition(x, list->GetRect().top + 2 * height);
    effect.SetOwner(this);
    // A model that can't be loaded is neither placed nor shown, and the window has its words
    // alone.
    if (effect.LoadModel(model, u"NGimg\\INFINITE_CHALLENGE_PARTY_UI.nif", 2.885f))
    {
        effect.PlaceModel(model, width / 2 - 2, above);
        effect.ShowModel(model);
    }
}

void FPopStagePartyAlarmDlg::SetPartyAlarm() { words->SetText(InterfaceText(6288).Get(), kLineCentre); }

// --- A stage is cleared ----------------------------------------------------------------------------------------------

const DialogLayout& FPopStageClearAlarmDlg::Layout() const
{
    using D = FPopStageClearAlarmDlg;
    // The field words is ShortAlarm's, but it is bound here, because the control belongs to this
    // layout.
    static constexpr ControlBinding controls[] = { Bind<&D::words>(15349, u"colorstatic_alarm") };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PopStage/DLG_PopStageClearAlarm.ddf",
        .dialog = u"dialog_PopStageClearAlarm",
        .controls = controls,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(FPopStageClearAlarmDlg, FPopStageClearAlarmDlg::kId);

// The text stands here and not in a table, and must keep its one %d for the stage's number.
void FPopStageClearAlarmDlg::SetStageClear(int32_t stage)
{
    SetWords(Words(u"축! %d 스테이지 돌파!").WithValues(stage));
}

// --- The end ---------------------------------------------------------------------------------------------------------

const DialogLayout& FPopStageEndAlarmDlg::Layout() const
{
    using D = FPopStageEndAlarmDlg;
    // The picture at the back takes the click, so the words are bound with kNoMouse; otherwise a
    // click on the text would not reach it.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15350, u"imagestatic_back", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ShowResult>),
        Bind<&D::title>(15351, u"statictext_title", kLineCentre),
        Bind<&D::words>(15349, u"colorstatic_alarm", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PopStage/DLG_PopStageEndAlarm.ddf",
        .dialog = u"dialog_PopStageEndAlarm",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(FPopStageEndAlarmDlg, FPopStageEndAlarmDlg::kId);

// Only x is changed: on a screen of 1280 a window of 400 stands at 440.
void FPopStageEndAlarmDlg::OnCreate() { SetPosition((ui::ScreenSize().width - width) / 2, y); }

// Sets the words only; the figures come separately by SetResult, which must be called before the
// player clicks.
void FPopStageEndAlarmDlg::SetEndAlarm()
{
    title->SetText(MessageBoxText(1439).Get());
    words->SetText(InterfaceText(6292).Get(), kLineCentre);
}

void FPopStageEndAlarmDlg::ShowResult()
{
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFPSResultDlg>())
    {
        // Given before Show, so the window comes up with this result in it.
        dialog->SetResult(result);
        dialog->Show();
    }
    // Done also when the result window couldn't be opened, so a click takes the notice away either
    // way.
    Hide();
}
