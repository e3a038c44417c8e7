// The steward.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseStewardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 589;

    void RunMenuEntry(int32_t entry, int32_t argument);
};
