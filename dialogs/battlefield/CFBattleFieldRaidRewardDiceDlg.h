// The player's own roll, in three large digits.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldRaidRewardDiceDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 777 };

    void ShowRoll(int32_t value); // 1 … 999
    void Action() override;

private:
    const DialogLayout& Layout() const override;

    CDUIImageStatic* digits[3] = {};
    int32_t roll = 0; // 0: none
    uint32_t rolled = 0;
};
