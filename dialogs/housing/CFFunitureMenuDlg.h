// The town's services for a player who is in the furniture shop: his money and the market.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFFunitureMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 743 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void Toggle(int32_t service);

    std::array<CDUIButton*, 9> services;
};
