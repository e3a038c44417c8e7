// Stands behind every dialog that shows item slots: mirrors the items in its list views, turns the player's clicks into
// moves, uses and drops, and says why one is refused. A dialog has it from ItemSlotDialog.
#pragma once

#include "game/item/ItemLocation.h"
#include "game/item/PickedItem.h"
#include "game/item/cltItem.h"

#include <cstdint>
#include <span>
#include <string>
#include <vector>

class CDUIControl;
class CDUIDialog;
class CDUIListView;
class CDialogInterface;

enum ItemCategory : int32_t // the groups of the item classes
{
    kNoItems = 0,
    kWornItems = 1,
    kPackItems = 3,
    kBookItems = 4,
    kFoodItems = 5,
    kQuestItems = 6,
    kAllItems = 8,
};

class cltItemSlotController
{
public:
    enum View : int32_t
    {
        kQuickBar = 0,  // 10 slots
        kEquipment = 1, // of one member: 15 views
        kBag = 2,
        kExtraBag = 3, // 15
        kStorage = 4,  // 90
    };
    static constexpr int32_t kBagStart = 15;

    explicit cltItemSlotController(CDialogInterface& dialog) : dialog(dialog) {}

    // The first of the slots that the views show, and how many: ninety of the bag, or a page of ten.
    void Attach(View view, std::span<CDUIListView* const> lists, int32_t first, int32_t count);
    void SetFirstSlot(View view, int32_t first);
    void SetPage(int32_t newPage); // whose equipment, which extra bag or page of the storage
    int32_t GetPage() const { return page; }
    void SetPicksOnly(bool on) { picksOnly = on; }      // clicks choose; nothing is dragged or used
    void SetMarking(bool on) { marking = on; }          // clicks mark what goes into the waste bin
    void SetCategory(View view, ItemCategory category); // greys all others

    bool OnEvent(int32_t event, const CDUIControl* control); // true: of one of its views
    void Refresh();                                          // what has changed

    const ItemLocation& GetSelection() const { return selection; } // a free place, too
    const PickedItem& GetPicked() const { return picked; }         // what lay there when it was chosen
    void Select(const ItemLocation& where);
    void ClearSelection() { Select({}); }
    static const cltItem* FindItem(const ItemLocation& where);          // null outside; an empty one in a free slot
    bool Locate(const CDUIControl* control, ItemLocation& where) const; // the slot under the pointer

    // Each tells why it cannot be done.
    void UseItem(const PickedItem& thing); // on the chosen member
    void UseItemOn(const PickedItem& thing, int32_t member);
    void UseSlot(View view, int32_t position);
    void DropItem(const PickedItem& thing);
    void MoveItem(const ItemLocation& from, const ItemLocation& to, bool split = false);
    void GiveTo(const PickedItem& thing, int32_t member); // he wears or uses it
    void TakeOff(const PickedItem& thing);

    void SortBag();

    const std::vector<PickedItem>& GetMarked() const { return marked; }
    void ClearMarks() { marked.clear(); }
    void Discard(); // what is marked

private:
    struct Slots
    {
        View view;
        std::vector<CDUIListView*> lists;
        int32_t first;
        std::vector<cltItem> shown;
        std::vector<uint8_t> held; // by a trade or a shop, as they are shown
        ItemCategory category = kAllItems;
    };

    ItemLocation Where(const Slots& slots, int32_t position) const;
    void Show(Slots& slots, int32_t index);
    void Pick(const ItemLocation& where);
    void PickUp(CDUIListView& list, const ItemLocation& where);
    void PutDown();
    void PutOn(CDUIDialog& target, CDUIControl& control);
    void UseOrWear(const ItemLocation& where);
    void Mark(const ItemLocation& where);
    bool IsUseRefused(const ItemLocation& where, const cltItem& item, int32_t member) const;
    std::u16string MakeUseQuestion(const cltItem& item, int32_t member) const;

    CDialogInterface& dialog;
    std::vector<Slots> views;
    ItemLocation selection;
    PickedItem picked;
    std::vector<PickedItem> marked;
    int32_t page = 0;
    bool picksOnly = false, marking = false;
};

bool IsItemHeld(const ItemLocation& where); // by the player's trade or shop
