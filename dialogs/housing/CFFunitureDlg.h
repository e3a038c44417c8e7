// The furniture merchant, who lets one into his show house.
#pragma once

#include "ui/CDialogInterface.h"

class CFFunitureDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 744 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;

private:
    void OnCreate() override;
    void EnterShop();
    void Close();
};
