/*
 * Builds the menu from one table of buttons, finds and changes their looks, and turns clicks into
 * steps that open or close. Layout and kButtons expand the same include, so each button control
 * has a row with its slot, tool tip, limit and dialog. State is kept as one bit per slot, apart
 * from the controls, so that it survives hiding. Clicks and folding the menu both go through
 * RunButtonStep, while BlinkStep lights all marked buttons in one common rhythm.
 */
#include "dialogs/menu/CFShortCutMenuDlg.h"

#include "core/WindowIds.h"
#include "dialogs/battle/CFFastHuntRewardInfoDlg.h"
#include "dialogs/battlefield/CFBGApplyDlg.h"
#include "dialogs/battlefield/CFBGApplyGSDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFGuildBoardDlg.h"
#include "dialogs/community/CFLetterDlg.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/event/CFCardGachaDlg.h"
#include "dialogs/event/CFEventFishApplyDlg.h"
#include "dialogs/event/CFEventFlowerActionApplyDlg.h"
#include "dialogs/event/CFEventNoticeDlg.h"
#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/event/CFKOWCVotingSystemBaseDlg.h"
#include "dialogs/event/CFPSApplyDlg.h"
#include "dialogs/event/CFServerMissionDlg.h"
#include "dialogs/event/CFTowerDlg.h"
#include "dialogs/event/FDailyBingoDlg.h"
#include "dialogs/event/HistoryInvasionDlgs.h"
#include "dialogs/event/PandoraBoxFrame.h"
#include "dialogs/housing/CFFunitureMenuDlg.h"
#include "dialogs/item/CFBootyItemDlg.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"
#include "dialogs/league/CFLG3ApplyDlg.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/pvp/CFCombatDlg.h"
#include "dialogs/pvp/CFFightGamePopUp.h"
#include "dialogs/pvp/CFGNGWCApplyDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/trade/CFAuctionNoticeDlg.h"
#include "dialogs/world/CFColStrMenuDlg.h"
#include "dialogs/world/CFVillageStrGateDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

namespace
{
    // Rows carry their slot and are searched by slot or by control id, so unlike an index their
    // order does not matter.
    struct ButtonRow
    {
        MenuButton slot;
        int32_t control;
        TextId toolTip;
        int32_t limit;
        WindowId dialog;
    };
    constexpr ButtonRow kButtons[] = {
#define MENU_BUTTON(number, name, controlName, control, toolTip, limit, dialog)                                        \
    { k##name##Button, control, toolTip, limit, dialog },
#include "game/MenuButtons.inc"
#undef MENU_BUTTON
    };
}

const DialogLayout& CFShortCutMenuDlg::Layout() const
{
    using D = CFShortCutMenuDlg;
    static constexpr ControlBinding controls[] = {
#define MENU_BUTTON(number, name, controlName, control, toolTip, limit, dialog)                                        \
    Unnamed<CDUIButton>(control, controlName, kHidden, Click<&D::ClickButton>),
#include "game/MenuButtons.inc"
#undef MENU_BUTTON
        Bind<&D::battleTens>(5238, u"imagestatic_battlecount1", kHidden | kNoMouse),
        Bind<&D::battleCount>(5239, u"imagestatic_battlecount2", kHidden | kNoMouse),
        Bind<&D::itemMessage>(5269, u"statictext_itemmsg", DT_RIGHT, kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ShortCutMenu/DLG_ShortCutMenu_Menu.ddf",
        .dialog = u"dialog_ShortCutMenu",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .away = Away::InLeagueMatches,
    };
    return layout;
}
REGISTER_DIALOG(CFShortCutMenuDlg, CFShortCutMenuDlg::kId, Made::WithFirstNews);

void CFShortCutMenuDlg::OnCreate()
{
    for (const ButtonRow& button : kButtons)
    {
        auto* const control = dynamic_cast<CDUIButton*>(FindControl(button.control));
        // Stays null when the control is missing or no button. Button passes that null on, and its
        // callers have to test for it.
        buttons[size_t(button.slot)] = control;
        if (control && !button.toolTip.IsNone() && !IsSwitchedOff(button.limit))
            control->SetToolTipText(button.toolTip.Get());
    }
    if (CDUIButton* const stamina = Button(kStaminaButton))
    {
        stamina->SetText(u"0");
        stamina->SetTextureRect({ 0, 358, 204, 409 });
    }
    if (CDUIButton* const page = Button(kWebPageButton))
        page->SetTextureRect({ 0, 408, 204, 459 });
    // Puts the window against the right edge: a menu 60 wide on a screen of 1024 starts at 964.
    SetPosition(ui::ScreenSize().width - GetWidth(), GetY());
}

void CFShortCutMenuDlg::Show()
{
    if (IsVisible())
        return;
    SetVisible(true);
    if (pclClient->IsInGame() && shown.any())
        Relayout(); // hiding took the buttons away
}

// Hides each button as well as the window. The marks in shown are kept, and Show uses them to lay
// the buttons out again.
void CFShortCutMenuDlg::Hide()
{
    if (!IsMeantVisible())
        return;
    for (CDUIButton* const button : buttons)
        if (button)
            button->SetVisible(false);
    SetVisible(false);
}

void CFShortCutMenuDlg::Reset()
{
    // Works without a created dialog too, as only members are touched before the test below. The
    // day of attendance and the two clock values are not reset.
    for (Slots* const marks : { &shown, &laidOut, &blinking, &saved, &news, &seen })
        marks->reset();
    expanded = true;
    modes.Clear();
    blinkPhase = false;
    unreadLetters = 0;
    shownStamina = -1;
    itemMessageAlpha = 0;
    if (Created())
        CloseDialog();
}

// --- Where the buttons are ---

bool CFShortCutMenuDlg::GetButtonPos(MenuButton slot, int32_t& x, int32_t& y) const
{
    const CDUIButton* const button = Button(slot);
    if (!button)
        return false;
    constexpr int32_t buttonWidth = 51;
    // Measured from the window's left edge, not from the button's own x. With the menu at 964, 10
    // and a button at y 102 the result is 913, 112. On failure x and y keep their values.
    x = GetX() - buttonWidth;
    y = GetY() + button->GetY();
    return true;
}

// The mall button stands for the size of them all; without it both sizes are 0.
int32_t CFShortCutMenuDlg::GetButtonWidth() const { return Button(kMallButton) ? Button(kMallButton)->GetWidth() : 0; }
int32_t CFShortCutMenuDlg::GetButtonHeight() const
{
    return Button(kMallButton) ? Button(kMallButton)->GetHeight() : 0;
}

// Asks the control itself, whereas IsButtonShown only tells whether the button is offered. An
// offered button can be invisible while the menu is hidden.
bool CFShortCutMenuDlg::IsButtonVisible(MenuButton slot) const
{
    const CDUIButton* const button = Button(slot);
    return button && button->GetVisible();
}

// --- Looks ---

// The picture holds the normal looks on the left, the lit ones on the right.
void CFShortCutMenuDlg::SetButtonLit(MenuButton slot, bool lit)
{
    constexpr int32_t column = 204;
    CDUIButton* const button = Button(slot);
    if (!button)
        return;
    const Rect rect = button->GetTextureRect();
    // Only the left and right edges move, so the button keeps its row in the picture: 0 to 204
    // becomes 204 to 408, at the same top and bottom.
    button->SetTextureRect({ lit ? column : 0, rect.top, lit ? 2 * column : column, rect.bottom });
}

void CFShortCutMenuDlg::SetButtonBlink(MenuButton slot, bool on)
{
    if (!IsSlot(slot) || blinking[size_t(slot)] == on)
        return;
    blinking[size_t(slot)] = on;
    // Blinking may end in the lit phase, so the normal look is put back at once. Switching it on
    // changes nothing until the next BlinkStep.
    if (!on)
        SetButtonLit(slot, false);
}

void CFShortCutMenuDlg::BlinkStep()
{
    // The menu acts every frame, so the blinking keeps its own time. A single phase for all slots
    // makes a button that joins later blink together with the others.
    constexpr uint32_t interval = 800;
    if (ui::Clock() - lastBlink < interval)
        return;
    lastBlink = ui::Clock();
    blinkPhase = !blinkPhase;
    for (int32_t slot = 0; slot < kSlots; slot++)
        if (blinking[size_t(slot)])
            SetButtonLit(MenuButton(slot), blinkPhase);
}

void CFShortCutMenuDlg::SetButtonToolTip(MenuButton slot, const char16_t* text)
{
    // Null leaves the present tool tip as it is.
    if (CDUIButton* const button = text ? Button(slot) : nullptr)
        button->SetToolTipText(text);
}

void CFShortCutMenuDlg::SetServerMissionPercent(int32_t percent)
{
    // Dropped while the button is not offered. A value of 45 gives the text 45%, and a negative
    // one clears it.
    if (CDUIButton* const button = IsButtonShown(kServerMissionButton) ? Button(kServerMissionButton) : nullptr)
        button->SetText(percent < 0 ? u"" : Format(u"%d%%", percent));
}

// --- Clicks ---

static const ButtonRow* FindButton(MenuButton slot)
{
    // Null for a slot that has no row, which the callers below must handle.
    const auto* const button = std::ranges::find(kButtons, slot, &ButtonRow::slot);
    return button == std::end(kButtons) ? nullptr : button;
}

WindowId CFShortCutMenuDlg::GetListedDialog(MenuButton slot)
{
    const ButtonRow* const button = FindButton(slot);
    return button ? button->dialog : WindowId();
}

// A slot without a row counts as switched off, so unknown slots are refused as well.
bool CFShortCutMenuDlg::IsOff(MenuButton slot)
{
    const ButtonRow* const button = FindButton(slot);
    return !button || IsSwitchedOff(button->limit);
}

void CFShortCutMenuDlg::ClickButton(CDUIControl* control)
{
    // The row is used without a test: this handler is bound only to controls from the same
    // include, so the search finds one.
    const MenuButton slot = std::ranges::find(kButtons, control->GetId(), &ButtonRow::control)->slot;
    const WindowId window = slot == kRepositoryButton ? CFRepositoryDlg::kId : GetDialogOf(slot);
    // The step is the opposite of what is on the screen: an open dialog is closed. A button
    // without a dialog always gets the opening step.
    RunButtonStep(slot, !window || !IsDialogShown(window));
}

void CFShortCutMenuDlg::ToggleMenu()
{
    constexpr int32_t closeTip = 513, openTip = 514;
    // Turned first, since all that follows depends on the new value: folding closes dialogs, the
    // tool tip names what the next click does, and the layout comes last.
    expanded = !expanded;
    if (!expanded)
        for (const MenuButton slot : { kWarpButton, kMallButton, kFanPageButton, kRotationButton,
                 kLevelPassButton }) // what they opened stands beside them
            RunButtonStep(slot, false);
    SetButtonToolTip(kMenuOpenButton, ToolTipText(expanded ? closeTip : openTip).Get());
    Relayout();
}
