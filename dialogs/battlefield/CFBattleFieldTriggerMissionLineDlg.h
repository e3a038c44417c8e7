// A mission in one line.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerMissionLineDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 635;

    void ShowKillProgress(int32_t now, int32_t goal, int32_t textId);
    void MarkLookDirty();
};
