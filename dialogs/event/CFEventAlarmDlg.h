// Events that begin soon.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventAlarmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 719;

    void SetEvents(int32_t slots, int32_t starts);
    void MarkComplete(int32_t event);
    void ShowReward();
};
