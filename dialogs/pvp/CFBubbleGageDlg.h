// The bubbles over the gauge.
#pragma once

#include "ui/CDialogInterface.h"

class CFBubbleGageDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 836;

    void ShowBubble(int32_t index);
    void HideBubble(int32_t index);
    void ClearBubbles();
};
