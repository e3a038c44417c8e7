// The steward's list of the house's furniture: how long each piece will last, and its repair.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
struct SofumRecord;

// Rows are only a view: each refresh rebuilds them from the house's records.
class CFHouseStewardDecoState : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 592 };

    const DialogLayout& Layout() const override;
    void Show() override;
    // Redraws without showing the window, unlike Show.
    void Refresh() override { RefreshRows(); }
    void RefreshRows();

private:
    static constexpr int32_t kRows = 10;

    // Sorted by the end of their period; the pointers are for immediate use.
    std::vector<const SofumRecord*> FindStanding() const;
    void Select(int32_t row);
    void RepairRow(int32_t row);
    void RepairAll();
    // Runs after the player has agreed; a sofum and code of 0 go with the request for all.
    void Repair(uint16_t request, int32_t sofum, int32_t code, int32_t material, int32_t cost);

    std::array<CDUIImageStatic*, kRows> slots;
    std::array<CDUIListView*, kRows> icons;
    std::array<CDUIColorStatic*, kRows> names, states;
    std::array<CDUIButton*, kRows> repairs;
    // Record number by row as last drawn, -1 where the row is empty.
    std::array<int16_t, kRows> shown{}; // the pieces
    CDUIButton* repairAll;
    Pager pager;
};
