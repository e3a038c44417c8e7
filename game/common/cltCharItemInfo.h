// What a kind of monster drops and wears, as the server sends it. Rates are parts of 10,000.
#pragma once

#include "game/item/MonsterItemGroup.h"

#include <cstdint>

struct cltCharItemInfo
{
    static constexpr int32_t kItems = 20, kExtras = 7, kGroups = 7, kEquipments = 5;

    struct Extra // for a quest: at most so many while it runs
    {
        int32_t quest = 0;
        int32_t maxItems = 0;
        DropEntry drop;
    };
    struct Group
    {
        int32_t group = -1;
        int32_t rate = 0;
    };
    struct Equipment
    {
        int32_t slot = -1;
        int32_t unique = 0;
        int32_t rank = 5;
    };

    bool AddItemRow(int32_t unique, int32_t rate, int32_t max, int32_t min);
    bool AddExtraRow(int32_t unique, int32_t rate, int32_t max, int32_t min, int32_t quest, int32_t maxItems);
    bool AddGroupPair(int32_t group, int32_t rate);
    bool AddEquipment(int32_t slot, int32_t unique, int32_t rank);
    bool RemoveGroupPair(int32_t position);
    bool RemoveEquipment(int32_t position);
    const Group* GetGroupPair(int32_t position) const;
    int32_t SumItemRates() const;
    int32_t SumGroupRates() const;

    // Where an item drops for monsters of that level: 0 an item row, 1 an extra row, 2 by the group at `pair`.
    const DropEntry* FindDropEntry(int32_t unique, int32_t level, int32_t& where, int32_t& pair) const;

    void InitLists();
    void ClearDrops();
    void ClearQuests();
    void ClearGroups();

    DropEntry items[kItems];
    Extra extras[kExtras];
    Group groups[kGroups];
    Equipment equipments[kEquipments];
};
static_assert(sizeof(cltCharItemInfo) == 604);

// The drops of a group for monsters of that level; null when it has none.
const MonsterItemGroup::Band* FindDropBand(const MonsterItemGroup* group, int32_t level);
