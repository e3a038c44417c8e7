// Learns a skill.
#pragma once

#include "ui/CDialogInterface.h"

class CFLearnSkillDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 533;

    void OnLearnResult(int32_t slot);
};
