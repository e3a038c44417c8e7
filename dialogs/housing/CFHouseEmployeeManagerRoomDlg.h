// The house's employees.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseEmployeeManagerRoomDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 555;

    void SetEmployeePage(const int64_t* ids, int32_t pages);
    void OnEmploySet(int32_t idLow, int32_t idHigh, int32_t mode);
    void RefreshSlotEnergy(int32_t slot);
};
