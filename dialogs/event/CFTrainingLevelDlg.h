// The level of training.
#pragma once

#include "ui/CDialogInterface.h"

class CFTrainingLevelDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 772;

    void SetLevel(int32_t level);
    void Reposition();
};
