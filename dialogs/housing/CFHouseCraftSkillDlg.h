// What an employee can craft.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseCraftSkillDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 568;

    void ShowFor(int64_t employee);
};
