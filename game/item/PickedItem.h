// What the player has picked in his bags is a thing, not a place: sorting, selling or a new stack may put another one
// there before he is done. What has no serial number is known by what it is, and any stack of it will do. A request
// takes its place from here at the moment of sending.
//
//     const PickedItem picked = bag->GetPicked().Take(count);
//     AskToSend(title, question, picked, [](BagPlace sword) { return SellRequest{ .slot = sword }; });
//     …
//     if (const cltItem* const item = picked.Find()) …
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/ItemLocation.h"
#include "net/records/PickedPlaces.h"

#include <string>

class PickedItem
{
public:
    PickedItem() = default;                          // nothing
    explicit PickedItem(const ItemEntry& entry);     // the thing that a search or a list has named
    static PickedItem At(const ItemLocation& where); // what lies there now; nothing in an empty place
    static PickedItem InBag(int32_t slot) { return At(ItemLocation::Make(0, 0, int16_t(slot), 0)); }

    PickedItem Take(int32_t count) const; // so many of the stack: gone when fewer are left

    // Also where it was moved within its bag. Null: it is gone, or fewer than that are left.
    const cltItem* Find(int32_t count = 1) const;
    bool IsThere() const { return Find() != nullptr; }
    bool IsInPlace() const; // not even moved, so that a request that names its place may go out

    int32_t GetSlot() const { return Where().position; } // by now; -1: gone
    ItemLocation Where() const;
    ItemEntry GetEntry(int32_t count = 0) const; // to look at; 0: all. Without an item when it is gone
    std::u16string GetName() const;

    // For requests, by now. What is gone is nowhere.
    operator BagPlace() const { return BagPlace(GetSlot()); }
    SquadPlace GetOwner() const { return SquadPlace(where.place); } // in whose bag
    operator BagEntry() const { return BagEntry(GetEntry()); }
    BagEntry GetEntryWithOwner() const;            // … and the member's id
    BagLocation GetLocation(int64_t id = 0) const; // the item's serial number or the member's id, as the request has it
    int64_t GetOwnerId() const;

    explicit operator bool() const { return identity.unique > 0; }
    bool operator==(const PickedItem& other) const = default;

private:
    struct Identity
    {
        int16_t unique = 0;
        uint8_t grade = 0;
        uint64_t serial = 0;
        int16_t variant = 0, subValue = 0; // from here on only of what has no serial number
        int32_t hours = 0;

        bool operator==(const Identity&) const = default;
    };
    static Identity Identify(const cltItem& item);
    bool IsIt(const ItemLocation& place, int32_t count) const;
    ItemLocation WhereAre(int32_t count) const;

    ItemLocation where;
    Identity identity;
    int32_t wanted = 0; // 0: all
};
