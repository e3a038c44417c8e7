// Four bubbles in the corner: each that is won glows, and all turn red when the gauge is full.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CDUIImageStatic;

class CFBubbleGageDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 836 };
    static constexpr int32_t kBubbles = 4;

    static CFBubbleGageDlg* OfHero(); // seen in a fight; null when the player's hero wins no bubbles
    const DialogLayout& Layout() const override;
    void ShowBubble(int32_t index);
    void HideBubble(int32_t index); // a red one
    void ClearBubbles();
    void Step(bool isWon); // one more, or one less
    void SetCount(int32_t bubblesWon);

private:
    void OnCreate() override;

    std::array<CDUIImageStatic*, kBubbles> bubbles{}, redBubbles{};
    DialogModelSet glows; // of the bubbles, then of the red ones
    bool isFull = false;
    int32_t count = 0;
};
