// The player's own page.
#pragma once

#include "ui/CDialogInterface.h"

class CFPersonalInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 140;

    void SelectTab(int32_t index);
};
