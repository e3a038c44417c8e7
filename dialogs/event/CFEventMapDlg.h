// The ways to the maps that are open for events, beside the menu at the left edge.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFEventMapDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 60 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    static constexpr size_t kMaps = 42;

    void ConfirmWarp(int32_t place);

    std::array<CDUIButton*, kMaps> buttons;
    std::array<int32_t, kMaps> maps{}; // what each button leads to
};
