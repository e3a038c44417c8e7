// The player's own dice.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldRaidRewardDiceDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 777;

    void ShowRoll(int32_t value);
};
