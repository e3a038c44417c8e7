// What the player has picked in his bags is a thing, not a place: sorting, selling or a new stack may put another one
// there before he is done. Of what stacks, another stack of the same will do. A request takes its place from here at
// the moment of sending.
//
//     const PickedItem picked = bag->GetPicked().Take(count);
//     AskToSend(title, question, picked,
//         [](const PickedItem& sword) { return SellRequest{ .owner = sword.GetOwner(), .slot = sword }; });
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
    PickedItem() = default;                      // nothing
    explicit PickedItem(const ItemEntry& entry); // the thing that a search or a list has named
    static PickedItem Told(int32_t slot);        // by a message that has just come: in the hero's bag

    PickedItem Take(int32_t count) const;    // so many of the stack: gone when fewer are left
    PickedItem AtLeast(int32_t count) const; // the whole stack, but gone likewise
    PickedItem OfAnyGrade() const;           // stays what it is when it is strengthened

    // Also where it was moved within its bag. Null: it is gone, or fewer than that are left.
    const cltItem* Find(int32_t count = 1) const;
    bool IsThere() const { return Find() != nullptr; }
    bool IsInPlace() const; // not even moved, so that a request that names its place may go out

    int32_t GetSlot() const { return Where().position; } // by now; -1: gone
    ItemLocation Where() const;
    ItemEntry GetEntry(int32_t count = 0) const;          // to look at; 0: all. Without an item when it is gone
    int32_t GetUnique() const { return identity.unique; } // … also then
    std::u16string GetName() const;

    // For requests, by now. What is gone is nowhere.
    operator BagPlace() const { return BagPlace(GetSlot()); }
    SquadPlace GetOwner() const { return SquadPlace(where.place); } // in whose bag
    operator BagEntry() const { return BagEntry::Pack(GetEntry()); }
    BagEntry GetEntryWithOwner() const;            // … and the member's id
    BagEntry GetBareEntry() const;                 // … and of the thing its kind and count alone
    BagLocation GetLocation(int64_t id = 0) const; // the item's serial number or the member's id, as the request has it
    int64_t GetOwnerId() const;

    explicit operator bool() const { return identity.unique > 0; }
    bool operator==(const PickedItem& other) const = default;

private:
    friend class cltItemSlotController;
    friend class BagSearch;
    static PickedItem At(const ItemLocation& where); // what lies there now; nothing in an empty place

    struct Identity
    {
        explicit Identity(const cltItem& item);
        bool operator==(const Identity&) const = default;

        int16_t unique;
        uint8_t grade;
        uint64_t serial;
        int16_t variant, subValue;
        int32_t hours; // until it runs out
        bool stacks;
    };
    enum Likeness : uint8_t
    {
        kItself,
        kSameSort, // another stack of it
    };
    bool IsIt(const ItemLocation& place, int32_t count, Likeness likeness) const;
    ItemLocation WhereAre(int32_t count) const;

    ItemLocation where;
    Identity identity{ cltItem() };
    int32_t wanted = 0;  // that must be there
    bool isWhole = true; // a request names all that are there, not just the wanted ones
    bool isOfAnyGrade = false;
};
