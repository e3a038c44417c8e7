// Experience and gold of a battle.
#pragma once

#include "ui/CDialogInterface.h"

class CFBootyExpGoldDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 649;

    void ShowExpGold(int64_t experience, int64_t gold);
};
