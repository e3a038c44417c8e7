// News of the contest.
#pragma once

#include "ui/CDialogInterface.h"

class FEventContentsAlarmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 817;

    void SetAlarm(const char16_t* text);
};
