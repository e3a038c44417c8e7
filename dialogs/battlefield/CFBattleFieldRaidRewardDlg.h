// Dice for the raid's rewards.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldRaidRewardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 776;

    void SetRewardItems(const void* record);
    void NextStage(const void* record);
    void AddRoll(const void* record);
    void FlushRolls();
};
