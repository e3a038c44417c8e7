// Applies for the fishing contest.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventFishApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 811;

    void SetEventState(int32_t state);
};
