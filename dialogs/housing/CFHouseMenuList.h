// What the player can do with the house in which he is.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFHouseMenuList : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 560 };

    const DialogLayout& Layout() const override;
    void ShowList(int32_t type, Point corner); // CFHouseMenuDlg::Mode; the same one again closes it
    void Hide() override;

private:
    void Choose(int32_t index);

    std::array<CDUIButton*, 6> entries;
    int32_t shown = -1;
};
