// Congratulates on a gift or a win.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFNotifyCongratulationDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 508;

    void ShowTimeGift(int32_t minutes, int32_t unique, int32_t count);
    void ShowWinnerItem(const cltMsg& msg);
};
