// The lot for rare loot.
#pragma once

#include "ui/CDialogInterface.h"

class CFBootyLottoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 648;

    void SetLottoItem(int32_t unique, int32_t count);
    void SetLottoBonus(int32_t value);
};
