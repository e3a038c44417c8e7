// Applies for the typing contest.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventFlowerActionApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 808;

    void SetEventState(int32_t state);
};
