// The party was defeated: what it lost.
#pragma once

#include "ui/CDialogInterface.h"

class CFDeathDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 31;

    void ShowDeath(int64_t moneyLost, int64_t experienceLost);
};
