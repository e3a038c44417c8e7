// The house's letter box.
#pragma once

#include "ui/CDialogInterface.h"

class CFHousePostBoxDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 570;

    void SetPostBoxMode(int32_t mode);
};
