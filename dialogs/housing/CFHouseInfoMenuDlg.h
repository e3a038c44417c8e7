// The house's name over its menu, and how it stands with the house.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIStatic;

class CFHouseInfoMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 558 };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void ShowAbove(const CDUIDialog& menu);

private:
    CDUIColorStatic* name;
    std::array<CDUIStatic*, 2> bars;        // how much is kept clean, how much is whole
    std::array<int32_t, 2> fullWidths = {}; // of the bars
};
