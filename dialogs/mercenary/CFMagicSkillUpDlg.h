// Raises a magic skill.
#pragma once

#include "ui/CDialogInterface.h"

class CFMagicSkillUpDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 749;

    void SetSol(int32_t squad, int32_t kind);
};
