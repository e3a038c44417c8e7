// Rewards for coming every day.
#pragma once

#include "ui/CDialogInterface.h"

class CFAttendEventDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 788;

    void SetState(int32_t days, bool paid, bool can);
    void DayClear(int32_t given);
    void SetPendingMessage(int32_t given);
};
