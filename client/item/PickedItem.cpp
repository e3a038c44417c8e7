#include "game/item/PickedItem.h"

#include "game/char/Lookups.h"
#include "present/cltItemSlotController.h"

PickedItem PickedItem::At(const ItemLocation& where)
{
    PickedItem picked;
    const cltItem* const item = cltItemSlotController::FindItem(where);
    if (!item || item->unique <= 0)
        return picked;
    picked.where = where;
    picked.where.solId = 0;
    picked.unique = item->unique;
    picked.grade = item->grade;
    picked.serial = item->serial;
    return picked;
}

bool PickedItem::IsIt(const cltItem* item) const
{
    return item && unique > 0 && item->unique == unique && item->grade == grade && item->serial == serial;
}

ItemLocation PickedItem::Where() const
{
    if (IsIt(cltItemSlotController::FindItem(where)))
        return where;
    constexpr int16_t largestBag = 128;
    ItemLocation place = where;
    const bool isCarried = where.IsIn(ItemLocation::Carried) && !where.IsWorn(); // putting it on is no sorting
    for (place.position = isCarried ? cltItemSlotController::kBagStart : 0; serial && place.position < largestBag;
         place.position++)
        if (IsIt(cltItemSlotController::FindItem(place)))
            return place;
    return {};
}

const cltItem* PickedItem::Find(int32_t count) const
{
    const cltItem* const item = cltItemSlotController::FindItem(Where());
    return item && item->count >= count ? item : nullptr;
}

bool PickedItem::IsInPlace() const { return IsIt(cltItemSlotController::FindItem(where)); }

ItemEntry PickedItem::GetEntry(int32_t count) const
{
    ItemEntry entry;
    const cltItem* const item = Find(count);
    if (!item)
        return entry;
    entry.member = where.place;
    entry.slot = Where().position;
    entry.item = *item;
    if (count > 0)
        entry.item.count = int16_t(count);
    return entry;
}

std::u16string PickedItem::GetName() const
{
    const cltItemInfo* const info = FindItemInfo(unique);
    return info ? info->GetName() : u"";
}
