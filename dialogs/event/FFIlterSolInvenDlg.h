// A bag that shows only what its host can use. The host makes it with CreateChild and says what that is; a right click
// gives it an item at once (OnInventoryPick), and what is carried over to it comes by TakeDrop, or, when the host has
// parts of its own, by OnItemDropped.
#pragma once

#include "game/item/ItemEntry.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUIImageStatic;
class CDUIListView;
class cltItemInfo;

class FFIlterSolInvenDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 982;
    using Filter = bool (*)(const cltItemInfo& info, const cltItem& item);

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetFilter(Filter newFilter);
    void Refill();
    void SelectBagSlot(int32_t slot, bool on); // greys what the host has taken
    const ItemEntry& GetPickedEntry() const { return picked; }
    void ClearPicked() { picked.Init(); }

private:
    static constexpr int32_t kCells = 10;

    void ShowPage();
    std::vector<ItemEntry> FindItems() const;
    bool Pick(int32_t cell);
    void PressLeft(int32_t cell);
    void CarryAway(int32_t cell);
    void GiveToHost(int32_t cell);
    void PutDown();

    std::array<CDUIListView*, kCells> cells;
    CDUIImageStatic* mark;
    Pager pager;
    Filter filter = nullptr;
    std::vector<ItemEntry> items;
    ItemEntry picked;
    int32_t selected = -1;
};
