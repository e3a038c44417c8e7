// The menu at the left edge: buttons for what goes on at this time or place, by slot 0 to 19. It is as high as its
// offered buttons, and hides without any.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <bitset>

class CFShortCutLeftMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 318;
    static constexpr int32_t kSlots = 20;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Reset() override; // when the player enters the game
    void Action() override;

    void SetMenuNotify(int32_t slot, bool on); // offers or withdraws a button
    bool GetButtonPos(int32_t slot, int32_t& x, int32_t& y) const;
    bool IsButtonShown(int32_t slot) const { return IsSlot(slot) && shown[size_t(slot)]; }
    void SetQuizWaitCount(int32_t count);
    void SetQuizBlink(bool on);
    void RunButtonStep(int32_t slot, bool on); // as a click that ends so

private:
    using Slots = std::bitset<kSlots>;

    static bool IsSlot(int32_t slot) { return slot >= 0 && slot < kSlots; }
    void OnCreate() override;
    void ClickButton(CDUIControl* button);
    void Relayout();
    void PlaceUnderQuests();
    void AskBattlegroundResult();
    void OpenContribution(bool on);

    std::array<CDUIButton*, kSlots> buttons{};
    Slots shown, open; // open: the button's dialog is taken to be open
    bool quizBlinks = false;
};
