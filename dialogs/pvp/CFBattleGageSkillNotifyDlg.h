// What a gauge skill does.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleGageSkillNotifyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 840;

    void SetExplain(int32_t kind);
};
