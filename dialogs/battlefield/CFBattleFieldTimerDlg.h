// Time and sides of the battle.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldTimerDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 608;

    void ShowExp(int32_t value);
    void SetSideInfo(const void* record);
};
