// A pack's bonus.
#pragma once

#include "ui/CDialogInterface.h"

class CFGetPackBonusItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 234;

    void ShowRewardProgress(int32_t package, int32_t mode);
};
