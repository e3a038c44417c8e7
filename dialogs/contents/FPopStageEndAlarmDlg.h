// The stage ended.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class FPopStageEndAlarmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 858;

    void SetResult(const cltMsg& msg);
    // Unlike SetResult, it needs no message from the caller.
    void SetEndAlarm();
};
