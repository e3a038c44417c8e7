// Trains an employee.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseChangeSolConfirmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 574;

    void SetSlotAndDirection(int32_t index, int32_t direction);
    void SetEmployeeKind(int32_t kind);
    void SetEmployeeId(int64_t id);
};
