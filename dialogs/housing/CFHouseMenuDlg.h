// The button that opens the menu of the house in which the player is, and that menu.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 559 };
    enum Mode : int32_t
    {
        kGuest = 0,
        kOwner = 1,
        kShowHouse = 2,
    };

    const DialogLayout& Layout() const override;
    void SetMenuMode(int32_t newMode, bool visible);

private:
    void OpenList();

    CDUIButton* menu;
    int32_t mode = kGuest;
};
