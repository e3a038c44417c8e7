// What the player has picked in his bags is a thing, not a place: sorting, selling or a new stack may put another one
// there before he is done.
//
//     const PickedItem picked = bag->GetPicked();
//     AskToSend(title, question, SellRequest{ .slot = picked.GetSlot() }, picked);
//     …
//     if (const cltItem* const item = picked.Find(count)) …
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/ItemLocation.h"

#include <string>

class PickedItem
{
public:
    PickedItem() = default;                          // nothing
    static PickedItem At(const ItemLocation& where); // what lies there now; nothing in an empty place
    static PickedItem InBag(int32_t slot) { return At(ItemLocation::Make(0, 0, int16_t(slot), 0)); }

    // Also where it was moved within its bag. Null: it is gone, or fewer than that are left.
    const cltItem* Find(int32_t count = 1) const;
    bool IsThere() const { return Find() != nullptr; }
    bool IsInPlace() const; // not even moved, so that a request that names its place may go out

    int32_t GetSlot() const { return Where().position; } // by now; -1: gone
    ItemLocation Where() const;
    ItemEntry GetEntry(int32_t count = 0) const; // for requests; 0: all. Without an item when it is gone
    std::u16string GetName() const;

    explicit operator bool() const { return unique > 0; }
    bool operator==(const PickedItem& other) const = default;

private:
    bool IsIt(const cltItem* item) const;

    ItemLocation where;
    int16_t unique = 0;
    uint8_t grade = 0;
    uint64_t serial = 0;
};
