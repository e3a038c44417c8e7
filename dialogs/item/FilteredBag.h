// The part of the player's bag that a window has use for: one thing in each of the window's cells, and pages. A thing
// is carried out of its cell, and the next click lets go of it.
#pragma once

#include "game/item/ItemEntry.h"
#include "ui/Pager.h"

#include <functional>
#include <span>
#include <vector>

class CDUIDialog;
class CDUIListView;
class CDialogInterface;
class cltItemInfo;

class FilteredBag
{
public:
    using Filter = std::function<bool(const cltItemInfo& info, const cltItem& item)>;
    using Taken = std::function<bool(const ItemEntry& entry)>; // shown in grey

    FilteredBag(CDialogInterface& dialog, Pager& pager) : dialog(dialog), pager(pager) {}
    void SetUp(std::span<CDUIListView* const> newCells, Taken newTaken);

    void SetFilter(Filter newFilter); // and begins at its first page
    void Refill();
    void Follow(); // fills the cells anew when the bag is another
    void ShowPage();

    bool Pick(int32_t cell);
    const ItemEntry& GetPicked() const { return picked; }
    void ClearPicked() { picked.Init(); }

    void CarryAway(int32_t cell);
    struct Drop
    {
        CDUIDialog* dialog = nullptr; // null: over the world
        CDUIControl* control = nullptr;
    };
    Drop PutDown(int32_t cell); // what is carried; the cell is the one that it came from

private:
    std::vector<ItemEntry> FindItems() const;

    CDialogInterface& dialog;
    Pager& pager;
    std::span<CDUIListView* const> cells;
    Taken isTaken;
    Filter filter;
    std::vector<ItemEntry> items;
    ItemEntry picked;
};
