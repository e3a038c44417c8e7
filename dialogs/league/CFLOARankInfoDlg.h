// The lobby's table of the tiers, and from which rating on one has them.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFLOARankInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 903 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void SwitchSide(int32_t side);

    std::array<CDUIStatic*, 7> names{}, ratings{};
    std::array<CDUIButton*, 2> sides{};
};
