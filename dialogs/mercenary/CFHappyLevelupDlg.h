// A present for a new level.
#pragma once

#include "ui/CDialogInterface.h"

class CFHappyLevelupDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 717;

    void Arm();
};
