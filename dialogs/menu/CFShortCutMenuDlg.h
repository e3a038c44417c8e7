// The main menu at the right edge: buttons that features offer and withdraw, by slot 0 to 62. A button opens and closes
// its feature's dialog, and blinks when there is news.
#pragma once

#include "dialogs/menu/ButtonModes.h"
#include "game/MenuButton.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <bitset>
#include <initializer_list>

class CDUIImageStatic;
class CDUIStatic;

class CFShortCutMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 317 };
    static constexpr int32_t kSlots = 63;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Reset() override; // when the player enters the game
    void Action() override;

    void SetMenuNotify(MenuButton slot, bool on); // offers or withdraws a button
    // False without such a button. x is left of the menu: callers take their own width off.
    bool GetButtonPos(MenuButton slot, int32_t& x, int32_t& y) const;
    int32_t GetButtonWidth() const;
    int32_t GetButtonHeight() const;
    bool IsButtonShown(MenuButton slot) const { return IsSlot(slot) && shown[size_t(slot)]; }
    bool IsButtonVisible(MenuButton slot) const;
    void SetButtonBlink(MenuButton slot, bool on);
    void SetButtonToolTip(MenuButton slot, const char16_t* text);
    void ShowItemMessage(int32_t unique, int32_t count); // floats up beside the booty
    void UpdateBattleCount();
    void SetServerMissionPercent(int32_t percent); // below 0: none
    void RunButtonStep(MenuButton slot, bool on);  // as a click that ends so

    // Only these buttons, until the mode is over. What is offered or withdrawn meanwhile stays so.
    void ShowBasicButtons(MenuMode mode);
    void ShowBasicButtonsWithStage(MenuMode mode);
    void ShowFriendButtonOnly(MenuMode mode);
    void ShowOfferedOnly(MenuMode mode, std::initializer_list<MenuButton> slots);
    void RestoreButtons(MenuMode mode);

private:
    using Slots = std::bitset<kSlots>;
    struct Place;

    static bool IsSlot(MenuButton slot) { return slot >= 0 && slot < kSlots; }
    void OnCreate() override;
    void ClickButton(CDUIControl* button);
    CDUIButton* Button(MenuButton slot) const { return IsSlot(slot) ? buttons[size_t(slot)] : nullptr; }

    bool IsRefused(MenuButton slot) const;
    void Offer(MenuButton slot, bool on, bool isNews);
    void OnButtonShown(MenuButton slot, bool isNew, bool isNews);
    bool IsLaidOut(MenuButton slot) const;
    Slots LaidOut() const;
    void Relayout();
    void ShowOnly(MenuMode mode, const Slots& wanted);
    void ShowStaying();

    void OfferButtons();
    void MarkEvents();
    void MarkNews();
    void MarkBuffs();
    void MarkAttendance();
    void MarkLetters();
    void ShowStamina();
    void BlinkStep();
    void ItemMessageStep();
    void SetButtonLit(MenuButton slot, bool lit);

    void ToggleMenu();
    void ToggleFeature(MenuButton slot, WindowId dialog, bool on);
    void PlaceOpened(MenuButton slot, CDialogInterface& dialog) const;
    bool MayOpen(MenuButton slot) const; // tells the player why not
    WindowId GetDialogOf(MenuButton slot) const;
    static WindowId GetListedDialog(MenuButton slot);
    static bool IsOff(MenuButton slot); // by the server
    void ToggleStorage(bool on);
    void ToggleHousing(bool on);
    void AskToChangeServer();

    std::array<CDUIButton*, kSlots> buttons{};
    CDUIImageStatic *battleTens, *battleCount;
    CDUIStatic* itemMessage;
    Slots shown, laidOut, blinking, saved, news, seen;
    bool expanded = true;
    ButtonModes<kSlots> modes;
    bool blinkPhase = false;
    uint32_t lastBlink = 0;
    int32_t unreadLetters = 0;
    int32_t attendanceDay = 0; // month and day when it blinked
    int32_t shownStamina = -1;
    float itemMessageAlpha = 0; // 0: it does not float
    uint32_t lastFloat = 0;
};
