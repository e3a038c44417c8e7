/*
 * Remembers an item by the place it lay in and by what it was, so that later code finds it again
 * after the bag has been rearranged. The identity is copied at picking, while the count and the
 * rest of the record are read fresh from cltItemSlotController. WhereAre does the searching and
 * IsIt judges one slot, and the entries and locations handed out are built from what they find.
 * The owner's id and the name come from the stored place and identity, without a search.
 */
#include "game/item/PickedItem.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "present/cltItemSlotController.h"

#include <algorithm>

// The initialiser of stacks reads the member unique, so unique has to be declared before stacks in
// the class. Only an item with stacks set can later be replaced by another stack of the same sort.
PickedItem::Identity::Identity(const cltItem& item)
    : unique(item.unique), grade(item.grade), serial(item.serial), variant(item.variant), subValue(item.subValue),
      hours(item.period.hours), stacks(unique > 0 && item.IsWithoutGrade())
{
}

PickedItem::PickedItem(const ItemEntry& entry)
{
    if (entry.item.unique <= 0)
        return;
    where = ItemLocation::Make(ItemLocation::Carried, entry.member, entry.slot, 0);
    identity = Identity(entry.item);
}

PickedItem PickedItem::At(const ItemLocation& where)
{
    PickedItem picked;
    const cltItem* const item = cltItemSlotController::FindItem(where);
    if (!item || item->unique <= 0)
        return picked;
    picked.where = where;
    // The place is kept without an owner id; GetLocation puts in the one its caller gives.
    picked.where.solId = 0;
    picked.identity = Identity(*item);
    return picked;
}

PickedItem PickedItem::Told(int32_t slot) { return At(ItemLocation::Make(0, 0, int16_t(slot), 0)); }

PickedItem PickedItem::Take(int32_t count) const
{
    PickedItem some = *this;
    some.wanted = count;
    // With isWhole off, GetEntry(0) writes the wanted count into the entry. Take(3) on a stack of
    // 10 yields 3, while AtLeast(3) leaves isWhole as it was, so a whole pick still yields 10.
    some.isWhole = false;
    return some;
}

PickedItem PickedItem::AtLeast(int32_t count) const
{
    PickedItem stack = *this;
    stack.wanted = count;
    return stack;
}

PickedItem PickedItem::OfAnyGrade() const
{
    PickedItem thing = *this;
    thing.isOfAnyGrade = true;
    return thing;
}

bool PickedItem::IsIt(const ItemLocation& place, int32_t count, Likeness likeness) const
{
    const cltItem* const item = *this ? cltItemSlotController::FindItem(place) : nullptr;
    if (!item || item->count < count)
        return false;
    const Identity there(*item);
    if (there.unique != identity.unique || (there.grade != identity.grade && !isOfAnyGrade))
        return false;
    const bool isSameSort =
        there.variant == identity.variant && there.subValue == identity.subValue && there.hours == identity.hours;
    // A serial of 0 tells no two items apart, so then variant, subValue and hours must agree as
    // well. A like stack is accepted only for items that stack.
    return likeness == kSameSort ? identity.stacks && isSameSort
                                 : there.serial == identity.serial && (there.serial || isSameSort);
}

ItemLocation PickedItem::WhereAre(int32_t count) const
{
    constexpr int16_t largestBag = 128;
    const bool isCarried = where.IsIn(ItemLocation::Carried) && !where.IsWorn(); // putting it on is no sorting
    // The item itself is sought through all slots before any like stack is considered, so a moved
    // original wins over a similar stack now lying in its old slot.
    for (const Likeness likeness : { kItself, kSameSort })
    {
        if (IsIt(where, count, likeness))
            return where;
        ItemLocation place = where;
        for (place.position = isCarried ? cltItemSlotController::kBagStart : 0; place.position < largestBag;
             place.position++)
            if (IsIt(place, count, likeness))
                return place;
    }
    return {};
}

ItemLocation PickedItem::Where() const { return WhereAre(std::max(wanted, 1)); }

const cltItem* PickedItem::Find(int32_t count) const
{
    return cltItemSlotController::FindItem(WhereAre(std::max(wanted, count)));
}

// Stricter than Where: neither a moved item nor a like stack in the old slot counts.
bool PickedItem::IsInPlace() const { return IsIt(where, std::max(wanted, 1), kItself); }

ItemEntry PickedItem::GetEntry(int32_t count) const
{
    ItemEntry entry;
    const int32_t needed = std::max(wanted, count);
    // At least 1 is asked for, so a record with a count of 0 is not taken for the item.
    const ItemLocation place = WhereAre(std::max(needed, 1));
    const cltItem* const item = cltItemSlotController::FindItem(place);
    if (!item)
        return entry;
    entry.member = place.place;
    entry.slot = place.position;
    entry.item = *item;
    // The count is overwritten only on demand. With wanted 3, GetEntry(5) writes 5; with nothing
    // wanted, GetEntry(0) keeps the full count of the stack.
    if (needed > 0 && (count > 0 || !isWhole))
        entry.item.count = int16_t(needed);
    return entry;
}

int64_t PickedItem::GetOwnerId() const
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const owner = self ? self->GetSol(where.place) : nullptr;
    return owner ? owner->GetSolId() : 0;
}

BagEntry PickedItem::GetEntryWithOwner() const
{
    ItemEntry entry = GetEntry();
    entry.solId = uint64_t(GetOwnerId());
    return BagEntry::Pack(entry);
}

BagEntry PickedItem::GetBareEntry() const
{
    ItemEntry entry = GetEntry();
    const cltItem item = entry.item;
    // Init wipes the whole record, and only unique and count are put back; member and slot of the
    // entry stay.
    entry.item.Init();
    entry.item.unique = item.unique;
    entry.item.count = item.count;
    return BagEntry::Pack(entry);
}

BagLocation PickedItem::GetLocation(int64_t id) const
{
    ItemLocation place = Where();
    place.solId = id;
    return BagLocation::Pack(place);
}

std::u16string PickedItem::GetName() const
{
    const cltItemInfo* const info = FindItemInfo({ identity.unique, identity.variant });
    return info ? info->GetName() : u"";
}
