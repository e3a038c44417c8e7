// Asks whether a run-out item shall be renewed.
#pragma once

#include "ui/CDialogInterface.h"

class CMsgBox3Dlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 751;

    void SetRenewal(int32_t timerRow);
};
