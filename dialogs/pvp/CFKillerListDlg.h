// Who killed whom.
#pragma once

#include "ui/CDialogInterface.h"

class CFKillerListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 484;

    void FillKillerList();
};
