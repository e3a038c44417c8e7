// The missions of the field.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerMissionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 630;

    void SetMissionState(int32_t mission, int32_t code);
    void ShowKillProgress(int32_t group, int32_t now, int32_t goal);
};
