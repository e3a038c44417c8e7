/*
 * Runs a menu of shortcut buttons that open and close other dialogs. The rows of ShortCutMenu.inc
 * feed both the button table and the control bindings, and OnCreate files the bound buttons by
 * slot. ClickButton turns a click into a slot and a wanted state, and RunButtonStep passes these
 * on to the menu's own folding, a web page, a dialog or a special step. Bit sets indexed by slot
 * remember what is shown, pressed or blinking until Reset clears them.
 */
#include "dialogs/world/CFShortCutMenuDlg.h"

#include "client/cltClient.h"
#include "client/managers/cltUrlManager.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

namespace
{
    constexpr int32_t kMenuOpen = 62, kAuction = 29, kStamina = 2;

    struct MenuButton
    {
        int32_t slot;
        const char16_t* name;
        int32_t control;
        TextId toolTip;
        // A negative limit means that none applies; dialog 0 means that the button has no dialog.
        int32_t limit, dialog;
    };
    // The macro makes each row of the include a table entry here and a control binding in Layout,
    // so a button is added in one place for both.
    constexpr MenuButton kButtons[] = {
#define MENU_BUTTON(slot, name, control, toolTip, limit, dialog) { slot, name, control, toolTip, limit, dialog },
#include "dialogs/world/ShortCutMenu.inc"
#undef MENU_BUTTON
    };

    bool IsLimited(int32_t limit)
    {
        const cltLimitManager* const limits = pclClient->GetLimitManager();
        return limit >= 0 && limits && limits->GetSystemLimit(limit);
    }
}

const DialogLayout& CFShortCutMenuDlg::Layout() const
{
    using D = CFShortCutMenuDlg;
    static constexpr ControlBinding controls[] = {
#define MENU_BUTTON(slot, name, control, toolTip, limit, dialog)                                                       \
    Unnamed<CDUIButton>(control, name, kHidden, Click<&D::ClickButton>),
#include "dialogs/world/ShortCutMenu.inc"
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
    };
    return layout;
}
REGISTER_DIALOG(CFShortCutMenuDlg, 317);

void CFShortCutMenuDlg::OnCreate()
{
    for (const MenuButton& button : kButtons)
    {
        auto* const control = dynamic_cast<CDUIButton*>(FindControl(button.control));
        // The cast gives null for a missing control or one of another kind, and that null is
        // stored; hence the checks wherever a button is used.
        buttons[size_t(button.slot)] = control;
        if (control && !button.toolTip.IsNone() && !IsLimited(button.limit))
            control->SetToolTipText(button.toolTip.Get());
    }
    if (CDUIButton* const stamina = Button(kStamina))
        stamina->SetText(u"0");
    // Puts the menu against the right edge: 200 wide on a screen of 1024, it starts at x 824.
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

void CFShortCutMenuDlg::Hide()
{
    if (!IsVisible())
        return;
    for (CDUIButton* const button : buttons)
        if (button)
            button->SetVisible(false);
    // The pressed marks are dropped but shown is kept, so Show can bring the same buttons back.
    pressed.reset();
    SetVisible(false);
}

void CFShortCutMenuDlg::Reset()
{
    for (Slots* const marks : { &shown, &pressed, &blinking, &saved, &news, &seen })
        marks->reset();
    expanded = true;
    blinkPhase = false;
    unreadLetters = shownStamina = 0;
    itemMessageAlpha = 0;
    // Reset may come before the controls exist; then there is only state to clear.
    if (Created())
        CloseDialog();
}

// --- Where the buttons are ---

bool CFShortCutMenuDlg::GetButtonPos(int32_t slot, int32_t& x, int32_t& y) const
{
    const CDUIButton* const button = Button(slot);
    if (!button)
        return false;
    constexpr int32_t buttonWidth = 51;
    // The point lies 51 to the left of the menu itself, so a menu at x 900 gives 849. Only y
    // depends on the button. On a false return x and y are untouched.
    x = GetX() - buttonWidth;
    y = GetY() + button->GetY();
    return true;
}

// The button of slot 0 stands for the size of all; without it the answer is 0.
int32_t CFShortCutMenuDlg::GetButtonWidth() const { return Button(0) ? Button(0)->GetWidth() : 0; }
int32_t CFShortCutMenuDlg::GetButtonHeight() const { return Button(0) ? Button(0)->GetHeight() : 0; }

bool CFShortCutMenuDlg::IsButtonVisible(int32_t slot) const
{
    const CDUIButton* const button = Button(slot);
    return button && button->GetVisible();
}

// --- Looks ---

// The picture holds the normal looks on the left, the lit ones on the right.
void CFShortCutMenuDlg::SetButtonLit(int32_t slot, bool lit)
{
    constexpr int32_t column = 204;
    CDUIButton* const button = Button(slot);
    if (!button)
        return;
    const Rect rect = button->GetTextureRect();
    // The normal look spans 0 to 204 and the lit one 204 to 408; top and bottom stay, as they
    // select the button's own row.
    button->SetTextureRect({ lit ? column : 0, rect.top, lit ? 2 * column : column, rect.bottom });
}

void CFShortCutMenuDlg::SetButtonBlink(int32_t slot, bool on)
{
    if (!IsSlot(slot) || blinking[size_t(slot)] == on)
        return;
    blinking[size_t(slot)] = on;
    // Blinking may end in the lit phase, so the normal look has to be restored.
    if (!on)
        SetButtonLit(slot, false);
}

// One shared phase keeps all blinking buttons in step. Each look lasts at least 800 clock units,
// so a full cycle takes at least 1600.
void CFShortCutMenuDlg::BlinkStep()
{
    constexpr uint32_t interval = 800;
    if (ui::Clock() - lastBlink < interval)
        return;
    lastBlink = ui::Clock();
    blinkPhase = !blinkPhase;
    for (int32_t slot = 0; slot < kSlots; slot++)
        if (blinking[size_t(slot)])
            SetButtonLit(slot, blinkPhase);
}

void CFShortCutMenuDlg::SetButtonToolTip(int32_t slot, const char16_t* text)
{
    // A null text leaves the present tool tip as it is.
    if (CDUIButton* const button = text ? Button(slot) : nullptr)
        button->SetToolTipText(text);
}

void CFShortCutMenuDlg::SetServerMissionPercent(int32_t percent)
{
    constexpr int32_t mission = 44;
    if (CDUIButton* const button = IsButtonShown(mission) ? Button(mission) : nullptr)
        button->SetText(percent < 0 ? u"" : Format(u"%d%%", percent));
}

void CFShortCutMenuDlg::SetAuctionPressed(bool on) { pressed[kAuction] = on; }

// --- Clicks ---

void CFShortCutMenuDlg::ClickButton(CDUIControl* control)
{
    // Used without a check for the end, because Layout binds this handler only to controls from
    // the same rows.
    const auto* const button = std::ranges::find(kButtons, control->GetId(), &MenuButton::control);
    const CDialogInterface* const dialog = button->dialog ? pclClient->GetDialog(button->dialog) : nullptr;
    // With a dialog, its actual visibility decides, so one closed by other means opens again at
    // the first click. Without one, the pressed mark is inverted.
    RunButtonStep(button->slot, button->dialog ? !dialog || !dialog->IsVisible() : !pressed[size_t(button->slot)]);
}

void CFShortCutMenuDlg::RunButtonStep(int32_t slot, bool on)
{
    constexpr int32_t webPage = 39, fanPage = 51, webLink = 19, fanLink = 26, shownNormally = 1;
    const auto* const button = std::ranges::find(kButtons, slot, &MenuButton::slot);
    // A limit stops only switching on; a feature limited in the meantime can still be closed.
    if (button == std::end(kButtons) || (on && IsLimited(button->limit)))
        return;
    if (slot == kMenuOpen)
        ToggleMenu();
    else if (slot == webPage || slot == fanPage)
    {
        // Switching a page off does nothing, since pages is then null.
        if (cltUrlManager* const pages = on ? pclClient->GetUrlManager() : nullptr)
            pages->OpenUrl(slot == webPage ? webLink : fanLink, shownNormally);
    }
    else if (button->dialog)
        ToggleFeature(slot, button->dialog, on);
    else
        RunSpecialStep(slot, on);
}

void CFShortCutMenuDlg::ToggleFeature(int32_t slot, int32_t dialogId, bool on)
{
    // Slots not listed have no condition. Slot 45 needs level 30 and no battle room: at level 29,
    // or with a room index of 0 or more, switching on is silently ignored.
    constexpr struct
    {
        int32_t slot, level;
        bool inPeace; // not while a battle has the player
    } conditions[] = { { 4, 20, true }, { 22, 20, false }, { 23, 0, true }, { 24, 0, true }, { 25, 0, true },
        { 26, 20, false }, { 27, 20, false }, { 40, 0, true }, { 41, 0, true }, { 45, 30, true }, { 59, 20, false },
        { 61, 20, false } };
    const cltCharClient* const self = pclClient->GetCharManager()->GetChar(1);
    const auto* const condition = std::ranges::find(conditions, slot, [](const auto& row) { return row.slot; });
    if (on && condition != std::end(conditions) &&
        (!self || self->GetLevel() < condition->level || (condition->inPeace && self->GetBattleRoomIndex() >= 0)))
        return;
    // Switching off only looks the dialog up, so none is created just to be hidden.
    CDialogInterface* const dialog = on ? pclClient->GetOrOpenDialog(dialogId) : pclClient->GetDialog(dialogId);
    if (!dialog)
        return;
    pressed[size_t(slot)] = on;
    SetButtonBlink(slot, false);
    on ? dialog->Show() : dialog->Hide();
}

void CFShortCutMenuDlg::ToggleMenu()
{
    constexpr int32_t closeTip = 513, openTip = 514;
    expanded = !expanded;
    // Folding the menu also closes what these three slots opened. None of them is kMenuOpen, so
    // RunButtonStep does not come back here.
    if (!expanded)
        for (const int32_t slot : { 5, 0, 57 })
            RunButtonStep(slot, false);
    // expanded already holds the new state, so the tip names what the next click will do.
    SetButtonToolTip(kMenuOpen, ToolTipText(expanded ? closeTip : openTip).Get());
    Relayout();
}
