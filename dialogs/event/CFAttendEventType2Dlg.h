// Another calendar of attendance.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFAttendEventType2Dlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 789;

    void SetState(const cltMsg& msg);
    void DayClear(int32_t given);
};
