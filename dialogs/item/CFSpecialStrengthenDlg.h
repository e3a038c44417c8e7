// The special enhancement.
#pragma once

#include "ui/CDialogInterface.h"

// Only the dialog number and SetRates are added to the base class.
class CFSpecialStrengthenDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 128;

    void SetRates();
};
