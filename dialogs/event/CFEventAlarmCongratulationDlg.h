// An event's reward.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventAlarmCongratulationDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 720;

    void SetReward(int32_t event);
};
