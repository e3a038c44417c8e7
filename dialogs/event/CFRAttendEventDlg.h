// The month's attendance.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFRAttendEventDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 790;

    void SetPeriod(const cltMsg& msg);
    void SetDays(const cltMsg& msg);
    void SetToday(int32_t day);
    void ShowCelebrate();
};
