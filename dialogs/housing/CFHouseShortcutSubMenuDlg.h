// The ways to a house, beside the housing button of the main menu.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseShortcutSubMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 321 };

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    void GoHome();
};
