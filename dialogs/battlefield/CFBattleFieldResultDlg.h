// The result.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldResultDlg : public CDialogInterface
{
public:
    // Must equal the number that REGISTER_DIALOG is given for this class.
    static constexpr int32_t kId = 616;

    void SetRewardInfo(const void* record);
};
