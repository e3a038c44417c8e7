// A bag that shows only what its host can use. The host makes it with CreateChild and says what that is; a right click
// gives it an item at once (OnInventoryPick), and what is carried over to it comes by TakeDrop, or, when the host has
// parts of its own, by OnItemDropped.
#pragma once

#include "dialogs/item/FilteredBag.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

#include <array>

class FFIlterSolInvenDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 982 };
    using Filter = bool (*)(const cltItemInfo& info, const cltItem& item);

    const DialogLayout& Layout() const override;
    void Action() override { bag.Follow(); }

    void SetFilter(Filter filter);
    void Refill() { bag.Refill(); }
    void ShowTaken(const PickedItem& thing); // greys what the host has taken
    const ItemEntry& GetPickedEntry() const { return bag.GetPicked(); }
    void ClearPicked() { bag.ClearPicked(); }

private:
    static constexpr int32_t kCells = 10;

    void OnCreate() override;
    void ShowPage() { bag.ShowPage(); }
    void PressLeft(int32_t cell);
    void CarryAway(int32_t cell) { bag.CarryAway(cell); }
    void GiveToHost(int32_t cell);

    std::array<CDUIListView*, kCells> cells;
    Pager pager;
    FilteredBag bag{ *this, pager };
    PickedItem taken;
};
