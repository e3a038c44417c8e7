// Takes skill points back.
#pragma once

#include "ui/CDialogInterface.h"

class CFMagicSkillInitDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 769;

    void SetSkill(int32_t squad, int32_t kind);
};
