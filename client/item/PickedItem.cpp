#include "game/item/PickedItem.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "present/cltItemSlotController.h"

#include <algorithm>

PickedItem::Identity PickedItem::Identify(const cltItem& item)
{
    Identity identity{ .unique = item.unique, .grade = item.grade, .serial = item.serial };
    if (item.serial)
        return identity;
    identity.variant = item.variant;
    identity.subValue = item.subValue;
    identity.hours = item.period.hours;
    return identity;
}

PickedItem::PickedItem(const ItemEntry& entry)
{
    if (entry.item.unique <= 0)
        return;
    where = ItemLocation::Make(ItemLocation::Carried, entry.member, entry.slot, 0);
    identity = Identify(entry.item);
}

PickedItem PickedItem::At(const ItemLocation& where)
{
    PickedItem picked;
    const cltItem* const item = cltItemSlotController::FindItem(where);
    if (!item || item->unique <= 0)
        return picked;
    picked.where = where;
    picked.where.solId = 0;
    picked.identity = Identify(*item);
    return picked;
}

PickedItem PickedItem::Take(int32_t count) const
{
    PickedItem some = *this;
    some.wanted = count;
    return some;
}

bool PickedItem::IsIt(const ItemLocation& place, int32_t count) const
{
    const cltItem* const item = *this ? cltItemSlotController::FindItem(place) : nullptr;
    return item && Identify(*item) == identity && item->count >= count;
}

ItemLocation PickedItem::WhereAre(int32_t count) const
{
    if (!*this || IsIt(where, count))
        return *this ? where : ItemLocation();
    constexpr int16_t largestBag = 128;
    ItemLocation place = where;
    const bool isCarried = where.IsIn(ItemLocation::Carried) && !where.IsWorn(); // putting it on is no sorting
    for (place.position = isCarried ? cltItemSlotController::kBagStart : 0; place.position < largestBag;
         place.position++)
        if (IsIt(place, count))
            return place;
    return {};
}

ItemLocation PickedItem::Where() const { return WhereAre(std::max(wanted, 1)); }

const cltItem* PickedItem::Find(int32_t count) const
{
    return cltItemSlotController::FindItem(WhereAre(std::max(wanted, count)));
}

bool PickedItem::IsInPlace() const { return IsIt(where, std::max(wanted, 1)); }

ItemEntry PickedItem::GetEntry(int32_t count) const
{
    ItemEntry entry;
    const int32_t needed = std::max(wanted, count);
    const ItemLocation place = WhereAre(std::max(needed, 1));
    const cltItem* const item = cltItemSlotController::FindItem(place);
    if (!item)
        return entry;
    entry.member = place.place;
    entry.slot = place.position;
    entry.item = *item;
    if (needed > 0)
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
    return BagEntry(entry);
}

BagLocation PickedItem::GetLocation(int64_t id) const
{
    ItemLocation place = Where();
    place.solId = id;
    return BagLocation(place);
}

std::u16string PickedItem::GetName() const
{
    const cltItemInfo* const info = FindItemInfo(identity.unique);
    return info ? info->GetName() : u"";
}
