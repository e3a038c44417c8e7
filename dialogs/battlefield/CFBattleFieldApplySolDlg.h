// Who goes to the battlefield.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldApplySolDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 609;

    void SetApplyCountdown(const void* record);
};
