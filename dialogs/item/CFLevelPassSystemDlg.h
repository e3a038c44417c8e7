// The level pass with its rewards.
#pragma once

#include "ui/CDialogInterface.h"

class CFLevelPassSystemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1022;

    void SetPass(int32_t context, int32_t pass, uint32_t mask);
    void RefreshCards();
};
