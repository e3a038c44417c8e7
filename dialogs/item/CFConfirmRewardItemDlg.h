// Shows a reward before it is taken.
#pragma once

#include "ui/CDialogInterface.h"

class CFConfirmRewardItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1024;

    void ShowRewardProgress(int32_t package, int32_t mode);
};
