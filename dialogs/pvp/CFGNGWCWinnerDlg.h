// The champion.
#pragma once

#include "ui/CDialogInterface.h"

class CFGNGWCWinnerDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 303;

    void ShowWinner(const char16_t* name);
};
