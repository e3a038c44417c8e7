// The score of a normal battle.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldNormalScoreBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 615;

    void SetRewardInfo(const void* record);
};
