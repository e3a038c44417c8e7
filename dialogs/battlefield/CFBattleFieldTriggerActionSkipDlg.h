// Skips a scene.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerActionSkipDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 645;

    void SetWaiting();
};
