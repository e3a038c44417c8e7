// The steward's list of the house's furniture: how long each piece will last.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

class CFHouseStewardDecoState : public CDialogInterface
{
public:
    static constexpr int32_t kId = 592;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override { RefreshRows(); }
    void RefreshRows();

private:
    static constexpr int32_t kRows = 10;

    void RepairRow(int32_t row);
    void RepairAll();

    std::array<CDUIImageStatic*, kRows> slots;
    std::array<CDUIListView*, kRows> icons;
    std::array<CDUIColorStatic*, kRows> names, states;
    std::array<CDUIButton*, kRows> repairs;
    Pager pager;
};
