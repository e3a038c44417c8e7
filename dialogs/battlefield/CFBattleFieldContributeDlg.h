// Who did what.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldContributeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 620;

    void SetContribution(const void* record);
};
