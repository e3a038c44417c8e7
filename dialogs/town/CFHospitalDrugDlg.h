// The hospital's drugs.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog with two entry points, one of them taking a result code.
class CFHospitalDrugDlg : public CDialogInterface
{
public:
    void RefreshGoods();
    void OnTradeResult(int32_t code);
};
