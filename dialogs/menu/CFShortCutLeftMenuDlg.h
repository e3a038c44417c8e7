// The menu at the left edge: buttons for what goes on at this time or place, by slot 0 to 19. It is as high as its
// offered buttons, and hides without any.
#pragma once

#include "dialogs/menu/ButtonModes.h"
#include "game/MenuButton.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <bitset>
#include <initializer_list>

class CFShortCutLeftMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 318 };
    static constexpr int32_t kSlots = 20;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Reset() override; // when the player enters the game
    void Action() override;

    void SetMenuNotify(LeftMenuButton slot, bool on); // offers or withdraws a button
    bool GetButtonPos(LeftMenuButton slot, int32_t& x, int32_t& y) const;
    bool IsButtonShown(LeftMenuButton slot) const { return IsSlot(slot) && shown[size_t(slot)]; }
    // None but these, until the mode is over. What is offered or withdrawn meanwhile stays so.
    void ShowOfferedOnly(MenuMode mode, std::initializer_list<LeftMenuButton> slots);
    void RestoreButtons(MenuMode mode);
    void SetQuizWaitCount(int32_t count);
    void SetQuizBlink(bool on);
    void RunButtonStep(LeftMenuButton slot, bool on); // as a click that ends so
    void PlaceUnderQuests();

private:
    using Slots = std::bitset<kSlots>;

    static bool IsSlot(LeftMenuButton slot) { return slot >= 0 && slot < kSlots; }
    void OnCreate() override;
    void ClickButton(CDUIControl* button);
    Slots LaidOut() const; // offered, and not refused by the place or the mode
    void Relayout();
    void AskBattlegroundResult();
    void OpenContribution(bool on);

    std::array<CDUIButton*, kSlots> buttons{};
    Slots shown, laidOut;
    ButtonModes<kSlots> modes;
    bool quizBlinks = false;
};
