// The skills.
#pragma once

#include "ui/CDialogInterface.h"

class CFSkillInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 144;

    void RefreshTab(int32_t tab, bool keep);
};
