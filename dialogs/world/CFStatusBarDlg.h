// The bar at the bottom of the screen.
#pragma once

#include "ui/CDialogInterface.h"

class CFStatusBarDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 3;

    bool SetPrompt(const char16_t* text);
};
