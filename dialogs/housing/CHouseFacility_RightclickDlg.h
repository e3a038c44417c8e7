// What can be done at a garden or workshop of the house.
#pragma once

#include "dialogs/menu/PopUpMenu.h"

#include <array>

class CHouseFacility_RightclickDlg : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 579 };

    const DialogLayout& Layout() const override;
    void OpenFacilityMenu(int32_t index);

private:
    void OnCreate() override;
    void Choose(int32_t entry);
    void ShowDetails();

    std::array<CDUIButton*, 2> buttons{};
    int32_t facility = -1;
};
