// Asks whether an employee is to have a holiday, which the player pays.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
struct HouseEmployee;

class CFHouseEmployRestFeeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 556 };

    const DialogLayout& Layout() const override;
    void SetEmployee(const HouseEmployee& newEmployee);
    int64_t GetEmployee() const { return employee; } // id

private:
    void OnCreate() override;
    void Confirm();

    CDUIColorStatic* explain;
    int64_t employee = 0;
};
