// Applies for a stage.
#pragma once

#include "ui/CDialogInterface.h"

class CFPSApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 853;

    // Like the two below, it counts in milliseconds: 30 seconds are passed as 30000.
    void SetApplyWait(uint32_t milliseconds);
    void SetStageStartWait(uint32_t milliseconds);
    void SetStageExitWait(uint32_t milliseconds);
};
