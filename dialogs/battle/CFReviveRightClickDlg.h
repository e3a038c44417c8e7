// Brings a fallen one of the squad back, with something from the bag.
#pragma once

#include "dialogs/menu/PopUpMenu.h"

#include <array>

class CFReviveRightClickDlg : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 658 };

    const DialogLayout& Layout() const override;
    void OpenAt(int32_t x, int32_t y, int32_t newPlace);

private:
    void OnCreate() override;
    void Choose(int32_t entry);
    bool UseItemOfKind(int32_t useKind, int32_t target);

    std::array<CDUIButton*, 2> buttons{};
    int32_t place = -1;
};
