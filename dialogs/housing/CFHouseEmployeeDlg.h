// Talk with an employee.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFHouseEmployeeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 569;

    void SetTalkKind(int32_t kind);
    void SetTalkEmployeeIndex(int32_t index);
    int32_t GetTalkEmployeeIndex() const;
    void SetTalkData(const cltMsg& msg);
    void StartTalk();
    void RefreshEmployeeTitle();
    void RefreshEnergy(int32_t value);
    int32_t GetSelectedEmployee() const;
};
