// Searches over the items of a squad.
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>

// Leaving out `solId` gives 0, so a caller can only rely on place and position unless the search
// passed an id.
static ItemSearchResult Found(int32_t place, int32_t position, int64_t solId = 0)
{
    return { solId, place, position, ItemSearchResult::Found };
}

// Looks only at place 0 of the squad. `find` gets the container and answers a position, where
// anything below 0 means no match, and a missing master or one without items ends the same way.
// `withId` decides whether the result carries the master's id or 0.
template <class F>
static ItemSearchResult SearchMaster(const cltPersonInfoManager& manager, CharSlot slot, bool withId, F find)
{
    const cltSolInfo* const master = manager.GetSolInfo(slot, 0);
    // HasCharItem is asked first because the container is dereferenced right after it.
    const int32_t position = master && master->HasCharItem() ? find(*master->GetItemInfo()) : -1;
    return position < 0 ? ItemSearchResult() : Found(0, position, withId ? master->GetSolId() : 0);
}

// Ends at the first member without a container, as those behind him have none either.
template <class F>
static ItemSearchResult SearchSquad(const cltPersonInfoManager& manager, CharSlot slot, F find)
{
    // The member is dereferenced unchecked, so GetSolInfo has to answer for each place below
    // GetSquadSize. A size of 0 skips the loop and gives an empty result.
    for (int32_t place = 0; place < manager.GetSquadSize(slot); place++)
    {
        const cltPItemInfo* const items = manager.GetSolInfo(slot, place)->GetItemInfo();
        if (!items)
            break;
        // Position 0 counts as a hit, so the test must stay `>= 0`.
        if (const int32_t position = find(*items); position >= 0)
            return Found(place, position);
    }
    return {};
}

// `find` answers the next position after the one that it is given.
template <class F>
static ItemSearchResult SearchSquadFrom(
    const cltPersonInfoManager& manager, CharSlot slot, const ItemSearchResult* start, F find)
{
    // A null `start` and one that found nothing both mean a search from the first place.
    const bool goesOn = start && start->IsFound();
    for (int32_t place = goesOn ? start->place : 0; place >= 0 && place < manager.GetSquadSize(slot); place++)
    {
        const cltPItemInfo* const items = manager.GetSolInfo(slot, place)->GetItemInfo();
        if (!items)
            break;
        // Only the member where the last search ended goes on from its position; those behind him
        // begin with 0. With a start of place 2, position 7, place 2 is searched after 7 and
        // places 3 to 8 after 0.
        if (const int32_t position = find(*items, goesOn && place == start->place ? start->position : 0); position >= 0)
            return Found(place, position);
    }
    return {};
}

ItemSearchResult cltPersonInfoManager::FindItemInMaster(CharSlot slot, int16_t unique, int32_t variant) const
{
    return SearchMaster(*this, slot, true, [&](auto& items) { return items.FindItemByUnique(unique, variant); });
}

ItemSearchResult cltPersonInfoManager::FindItemTypeInMaster(CharSlot slot, ItemClass itemClass, int32_t variant) const
{
    return SearchMaster(*this, slot, true, [&](auto& items) { return items.FindItemByType(itemClass, variant); });
}

// The search begins at kWornSlots, so what the master wears is never offered as the same item. The
// result has 0 as its id, unlike that of FindItemInMaster.
ItemSearchResult cltPersonInfoManager::FindSameItemInMaster(
    CharSlot slot, const cltItem& item, bool compareCounts) const
{
    return SearchMaster(*this, slot, false,
        [&](auto& items) { return items.FindSameItemFrom(item, compareCounts, cltPItemInfo::kWornSlots); });
}

// `count` is written only on a hit, so the caller must give it a value beforehand.
ItemSearchResult cltPersonInfoManager::FindSameItemInMasterWithCount(
    CharSlot slot, const cltItem& item, bool compareCounts, int32_t& count) const
{
    const ItemSearchResult found = FindSameItemInMaster(slot, item, compareCounts);
    // A hit proves that the master and his container exist, which is why neither is checked again
    // here.
    if (found.IsFound())
        count = GetSolInfo(slot, 0)->GetItemInfo()->GetCountAt(item.unique, found.position);
    return found;
}

// Differs from SearchSquad in that an unused member or one without items is passed over and the
// search goes on behind him. A `unique` of 0 or less ends the loop before its first turn.
ItemSearchResult cltPersonInfoManager::FindItemInSquad(CharSlot slot, int16_t unique) const
{
    for (int32_t place = 0; unique > 0 && place < GetSquadSize(slot); place++)
    {
        const cltSolInfo& sol = *GetSolInfo(slot, place);
        const int32_t position = sol.IsUsed() && sol.HasCharItem() ? sol.GetItemInfo()->FindFirstByUnique(unique) : -1;
        if (position >= 0)
            return Found(place, position);
    }
    return {};
}

ItemSearchResult cltPersonInfoManager::FindItemKindInSquad(CharSlot slot, int32_t kind) const
{
    return SearchSquad(*this, slot, [&](auto& items) { return items.FindItemByKind(kind); });
}

ItemSearchResult cltPersonInfoManager::FindItemWithCountInSquad(CharSlot slot, const cltItem& item) const
{
    return SearchSquad(*this, slot, [&](auto& items) { return items.FindItemWithCount(item); });
}

// To walk through all matches, hand each result back as `start` until one comes that is not found.
ItemSearchResult cltPersonInfoManager::FindItemTypeInSquadFrom(
    CharSlot slot, ItemClass itemClass, const ItemSearchResult* start) const
{
    return SearchSquadFrom(
        *this, slot, start, [&](auto& items, int32_t after) { return items.FindItemByTypeAfter(itemClass, after); });
}

ItemSearchResult cltPersonInfoManager::FindItemInSquadFrom(
    CharSlot slot, int16_t unique, const ItemSearchResult* start) const
{
    return SearchSquadFrom(
        *this, slot, start, [&](auto& items, int32_t after) { return items.FindItemByUniqueAfter(unique, after); });
}

// `count` belongs to the one position found, not to the whole squad, and keeps its old value when
// nothing is found.
ItemSearchResult cltPersonInfoManager::FindItemInSquadFromWithCount(
    CharSlot slot, int16_t unique, const ItemSearchResult* start, int32_t& count) const
{
    const ItemSearchResult found = FindItemInSquadFrom(slot, unique, start);
    if (found.IsFound())
        count = GetSolInfo(slot, found.place)->GetItemInfo()->GetCountAt(unique, found.position);
    return found;
}

// `start` goes to the container as it is, so the caller chooses whether worn slots take part. A
// place of kSquad or more gives an empty result without a lookup.
ItemSearchResult cltPersonInfoManager::FindSameItemInSol(
    CharSlot slot, int32_t place, const cltItem& item, bool compareCounts, int32_t start) const
{
    const cltSolInfo* const sol = place < cltPersonInfo::kSquad ? GetSolInfo(slot, place) : nullptr;
    const int32_t position =
        sol && sol->HasCharItem() ? sol->GetItemInfo()->FindSameItemFrom(item, compareCounts, start) : -1;
    return position < 0 ? ItemSearchResult() : Found(place, position);
}

// Only names a place and position; the item itself is not moved. Members are tried in order, and
// each is asked for a stack first and an empty slot second, so an empty slot at place 1 wins over
// a stack at place 3. As places end at 8, a `skipPlace` of 255 skips nobody.
ItemSearchResult cltPersonInfoManager::PlaceItemInSquad(CharSlot slot, const cltItem& item, uint8_t skipPlace) const
{
    const bool stackable = item.IsWithoutGrade();
    for (int32_t place = 0; place < GetSquadSize(slot); place++)
    {
        const cltSolInfo& sol = *GetSolInfo(slot, place);
        if (place == skipPlace || !sol.IsUsed() || !sol.HasCharItem())
            continue;
        int16_t position = -1;
        if (sol.GetItemInfo()->FindStackSlot(stackable, &item, &position))
            return Found(place, position);
        // Worn slots are left out, so an item never lands among the equipment.
        for (int32_t i = cltPItemInfo::kWornSlots; i < sol.GetItemInfo()->GetCount(); i++)
            if (sol.GetItemInfo()->GetRecord(i)->IsEmpty())
                return Found(place, i);
    }
    return {};
}

// Without a usable master the answer is true, so that callers see no room rather than a container
// that is not there.
bool cltPersonInfoManager::IsMasterInventoryFull(CharSlot slot) const
{
    const cltSolInfo* const master = GetSolInfo(slot, 0);
    return !master || !master->IsUsed() || !master->HasCharItem() || master->GetItemInfo()->IsCarriedFull();
}

ItemSearchResult cltPersonInfoManager::FindItemForUse(CharSlot slot, const ItemSearchResult* start,
    ItemTypeFlag typeBits, uint32_t filterFlags, int32_t highGrade, int32_t lowGrade) const
{
    // Bits of `filterFlags`, which add up: 3 asks for Unbroken and WithLevel together, and 0
    // filters nothing.
    enum Filter
    {
        Unbroken = 1,
        WithLevel = 2,
        Bound = 4,
        WithSockets = 0x10,
        Sealable = 0x20,
    };
    const auto& manager = pclLogic->GetItemManager();
    const cltSolInfo* const master = GetSolInfo(slot, 0);
    // The grade range is checked before any item: 3 to 16 is searched, while 3 to 10 and 6 to 16
    // give an empty result at once.
    if (lowGrade > highGrade || highGrade < 16 || lowGrade > 5 || !master || !master->HasCharItem())
        return {};

    // The seal list must accept the item in either case. A sealed one then passes, while an
    // ordinary one also needs the NeverMaterial flag or must lack Tradeable.
    const auto isSealable = [&](const cltItem& item)
    {
        return manager.GetSealList().Accepts(item.unique) &&
               (item.state == cltItem::Sealed ||
                   (item.state == cltItem::Ordinary &&
                       (manager.HasItemTypeFlag(item.unique, cltItemTypeInfo::NeverMaterial) ||
                           !manager.HasItemInfoFlag(item.unique, cltItemInfo::Tradeable))));
    };
    const bool isBroken = HasAny(typeBits, cltItemTypeInfo::ByVariant); // furniture, too, which has no level
    const cltPItemInfo& items = *master->GetItemInfo();
    // Only the position of `start` counts, as this search never leaves the master. A hit at 12
    // goes on at 13, and the maximum below keeps even an early start out of the worn slots.
    const int32_t first = start && start->IsFound() ? start->position + 1 : 0;
    for (int32_t i = std::max(first, cltPItemInfo::kWornSlots); i < items.GetCount(); i++)
    {
        const cltItem& item = *items.GetRecord(i);
        const cltItemInfo* const info = item.unique > 0 ? manager.GetItemInfo(item) : nullptr;
        // A null `info` stops the chain first, as later tests read it. Each filter rejects only if
        // its bit is set. Unbroken turns away a durability below 0, so 0 still passes, as does an
        // item whose maximum is 0. WithLevel reads the rule number instead of the level when
        // `typeBits` holds ByVariant.
        if (info && !(filterFlags & Unbroken && item.maxDurability > 0 && item.durability < 0) &&
            !(filterFlags & Bound && item.state != cltItem::Bound) &&
            !(filterFlags & WithLevel && (isBroken ? info->GetRuleNumber() : info->GetLevel()) <= 0) &&
            !(filterFlags & WithSockets && info->GetEnchantGroup() <= 0) &&
            !(filterFlags & Sealable && !isSealable(item)) && item.grade >= lowGrade && item.grade <= highGrade &&
            manager.HasItemTypeFlag(item.unique, typeBits | cltItemTypeInfo::Graded))
            return Found(0, i);
    }
    return {};
}
