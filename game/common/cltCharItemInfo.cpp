/*
 * Fills, trims and searches the fixed lists of what a kind of monster drops and wears. The Add
 * methods take the first free row and return false when there is none; a free row is known by
 * unique 0, or by a negative group or slot. The Remove methods close the gap, and FindDropEntry
 * searches plain rows, groups and extras in that order.
 */
#include "game/common/cltCharItemInfo.h"

#include "game/common/cltCommonLogic.h"
#include "game/item/MonsterItemGroup.h"
#include "game/item/cltItemManagerClient.h"

#include <algorithm>

// Takes an entry out and moves the later ones down.
template <class T, size_t N>
static bool Remove(T (&entries)[N], int32_t position)
{
    if (position < 0 || position >= int32_t(N))
        return false;
    // Copying forwards is right for this overlap, since the target lies before the source.
    // Removing position 2 of 7 moves 3 to 6 down to 2 to 5; the last row is then reset, or it
    // would stand there twice.
    std::copy(entries + position + 1, entries + N, entries + position);
    entries[N - 1] = {};
    return true;
}

// Equal uniques are not refused; FindDropEntry then finds the first of them.
bool cltCharItemInfo::AddItemRow(int32_t unique, int32_t rate, int32_t max, int32_t min)
{
    const auto free = std::ranges::find(items, 0, &DropEntry::unique);
    if (free == std::end(items))
        return false;
    *free = { unique, rate, max, min };
    return true;
}

// The quest and its limit come last as arguments but first in the row.
bool cltCharItemInfo::AddExtraRow(
    int32_t unique, int32_t rate, int32_t max, int32_t min, int32_t quest, int32_t maxItems)
{
    const auto free = std::ranges::find_if(extras, [](const Extra& extra) { return extra.drop.unique == 0; });
    if (free == std::end(extras))
        return false;
    *free = { quest, maxItems, { unique, rate, max, min } };
    return true;
}

// A group may stand in the list only once, so adding it again fails even if the rate differs.
bool cltCharItemInfo::AddGroupPair(int32_t group, int32_t rate)
{
    const auto free = std::ranges::find_if(groups, [](const Group& pair) { return pair.group < 0; });
    if (free == std::end(groups) || std::ranges::find(groups, group, &Group::group) != std::end(groups))
        return false;
    *free = { group, rate };
    return true;
}

bool cltCharItemInfo::AddEquipment(int32_t slot, int32_t unique, int32_t rank)
{
    // Only slots 0 to 14, 23 and 24 are accepted, and each may be filled once.
    const bool isSlot = (slot >= 0 && slot <= 14) || slot == 23 || slot == 24;
    if (!isSlot || unique <= 0 || rank < 0 ||
        std::ranges::find(equipments, slot, &Equipment::slot) != std::end(equipments))
        return false;
    const auto free = std::ranges::find_if(equipments, [](const Equipment& e) { return e.slot < 0 && e.unique <= 0; });
    if (free == std::end(equipments))
        return false;
    *free = { slot, unique, rank };
    return true;
}

bool cltCharItemInfo::RemoveGroupPair(int32_t position) { return Remove(groups, position); }

bool cltCharItemInfo::RemoveEquipment(int32_t position) { return Remove(equipments, position); }

// A free row within the range is returned as well, with group -1; null only means a bad position.
const cltCharItemInfo::Group* cltCharItemInfo::GetGroupPair(int32_t position) const
{
    return position >= 0 && position < kGroups ? &groups[position] : nullptr;
}

int32_t cltCharItemInfo::SumItemRates() const
{
    int32_t sum = 0;
    for (const DropEntry& item : items)
        sum += item.unique ? item.rate : 0;
    return sum;
}

int32_t cltCharItemInfo::SumGroupRates() const
{
    int32_t sum = 0;
    for (const Group& pair : groups)
        sum += pair.group >= 0 ? pair.rate : 0;
    return sum;
}

// Picks the band with the highest level not above the monster's: of bands 1, 10 and 20, level 15
// gets 10. Among equal levels the later band wins, and bands of level 0 or less are skipped.
const MonsterItemGroup::Band* FindDropBand(const MonsterItemGroup* group, int32_t level)
{
    const MonsterItemGroup::Band* found = nullptr;
    if (group && level > 0)
        for (const auto& band : group->bands)
            if (band.level > 0 && band.level <= level && (!found || band.level >= found->level))
                found = &band;
    return found;
}

// The outputs are written only on success, and `pair` only for a group drop, so look at the result
// first, then at `where`.
const DropEntry* cltCharItemInfo::FindDropEntry(int32_t unique, int32_t level, int32_t& where, int32_t& pair) const
{
    if (unique <= 0)
        return nullptr;
    const auto item = std::ranges::find(items, unique, &DropEntry::unique);
    if (item != std::end(items))
    {
        where = 0;
        return item;
    }
    for (int32_t i = 0; i < kGroups; i++)
    {
        // Free rows and unknown groups both end as null here, which FindDropBand answers with no
        // band.
        const auto* const group =
            groups[i].group >= 0 ? pclLogic->GetItemManager().GetGroupItemProbability(groups[i].group) : nullptr;
        if (const auto* const band = FindDropBand(group, level))
            for (const auto& drop : band->drops)
                if (drop.unique == unique)
                {
                    where = 2;
                    pair = i;
                    return &drop;
                }
    }
    const auto extra = std::ranges::find_if(extras, [&](const Extra& e) { return e.drop.unique == unique; });
    if (extra == std::end(extras))
        return nullptr;
    where = 1;
    return &extra->drop;
}

// Assigning a fresh object restores the field defaults, such as group -1 and slot -1; filling with
// zeros would make those rows look taken.
void cltCharItemInfo::InitLists() { *this = {}; }

void cltCharItemInfo::ClearDrops() { std::ranges::fill(items, DropEntry()); }

void cltCharItemInfo::ClearQuests() { std::ranges::fill(extras, Extra()); }

void cltCharItemInfo::ClearGroups() { std::ranges::fill(groups, Group()); }
