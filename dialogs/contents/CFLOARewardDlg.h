// The league of champions' rewards.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOARewardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 905;

    void SetRewardPage(int32_t kind, int32_t page, int32_t pages, const void* record);
};
