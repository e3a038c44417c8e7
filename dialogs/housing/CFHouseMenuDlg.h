// The house's menu.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 559;

    void SetMenuMode(int32_t mode, int32_t value);
};
