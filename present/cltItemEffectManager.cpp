/*
 * Builds a numbered list of effects and a table that leads from an item's class and level to one
 * of those numbers. An effect's number is its place in the list, and the characters of the worlds
 * know it by the same number through a shared index. The constructor has to fill the list first,
 * since both the index and the rank tables, which name effects by text, are made from it.
 */
#include "present/cltItemEffectManager.h"

#include "base/ReadTable.h"
#include "core/Utf.h"
#include "engine/char3d/N3DCEffectIndex.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"

#include <algorithm>

cltItemEffectManager::cltItemEffectManager()
{
    FillEntries();
    ShareWithWorlds();
    ReadRanks();
}

// The order is the numbering: 0 to 11 stand here, 12 to 59 are the weapons, 60 is kSetArmour and
// 61 the last. The total has to stay kEffects, which GetEffect takes as its limit.
void cltItemEffectManager::FillEntries()
{
    entries = {
        { "GN_DEFAULT", "", "ROOT" },
        { "GN_FLOOR_EMPTY", "GENERAL|FLOOR_EMPTY", "ROOT" },
        { "GN_FLOOR_EXIST", "GENERAL|FLOOR_EXIST", "ROOT" },
        { "GN_FLOOR_SELECT", "GENERAL|FLOOR_SELECT", "ROOT", 1 },
        { "GN_HAIR_S1", "GENERAL|HAIR_S1", "HEADDM1" },
        { "GN_ARMOR_S1", "GENERAL|ARMOR_S1", "BODYDM1" },
        { "GN_PANTS_S1", "GENERAL|PANTS_S1", "CENTERDM1" },
        { "GN_RARMDM_S1", "GENERAL|RARMDM_S1", "R_ARMDM1" },
        { "GN_LARMDM_S1", "GENERAL|LARMDM_S1", "L_ARMDM1" },
        { "GN_RKNEEDM_S1", "GENERAL|RKNEEDM_S1", "R_KNEEDM1" },
        { "GN_LKNEEDM_S1", "GENERAL|LKNEEDM_S1", "L_KNEEDM1" },
        { "EV_DEFAULT", "", "ROOT" },
    };
    // Four grades for each weapon: EV_WPN_BOW3 gets 12 + 1 * 4 + 2 = 18. A weapon put in the
    // middle would shift all numbers behind it.
    for (const char* weapon : { "AXE", "BOW", "CAN", "GTR", "GUN", "SAW", "SPR", "STF", "SWD", "SHD", "WHIP", "KNU" })
        for (char grade = '1'; grade <= '4'; grade++)
        {
            const std::string name = std::string("WPN_") + weapon + grade;
            entries.push_back({ "EV_" + name, "ITEM|" + name, "DM" });
        }
    entries.push_back({ "ITEMSET_ARMOR", "GENERAL|SetItemBuff_01", "BODYDM1" });
    entries.push_back({ "PT_DEFAULT", "", "ROOT" });
}

N3DCEffectIndex& cltItemEffectManager::GetIndex()
{
    // Static, so the pointer that the worlds are given stays good when a manager goes.
    static N3DCEffectIndex index;
    return index;
}

// The characters' models are given an effect by its number.
void cltItemEffectManager::ShareWithWorlds()
{
    N3DCEffectIndex& index = GetIndex();
    for (size_t i = 0; i < entries.size(); i++)
        index.SetEntry(int32_t(i), entries[i].key.c_str());
    // Worlds that do not exist at this moment are passed over.
    for (const uint32_t world : { kFieldWorld, kBattleWorld, kBattlefieldWorld })
        if (NWorldManager* const manager = GetWorldManager(world))
            manager->GetChars().SetEffectIndex(&index);
}

void cltItemEffectManager::ReadRanks()
{
    using enum ItemClass;
    // Ranks that no row fills stay at 0, which is GN_DEFAULT and has no key, so GetEffect gives
    // null for it.
    for (const ItemClass itemClass : { Sword, Spear, Axe, Bow, Gun, Staff, Cannon, Helmet, Armor, Glove, Pants, Boots,
             Shield, Guitar, Saw, Whip, Knuckle })
        ranks[itemClass] = {};
    int32_t rank = 0, value = 0;
    char cells[12][32] = {};
    // Called for each row, with rank and cells holding that row's values. An unknown name or
    // "NULL" becomes 0 instead of -1; rows with a rank outside the table are dropped.
    const auto store = [&](ItemClass itemClass, const char* name)
    {
        if (rank >= 0 && rank < kRanks)
            ranks[itemClass][size_t(rank)] = std::max(FindEffectIndex(name), 0);
    };
    ReadTable(
        u"Item/WeaponEffectRankInfo.ndt", nullptr,
        [&]
        {
            // In the order of the table's columns, which has Cannon before Staff.
            constexpr ItemClass types[] = { Sword, Spear, Axe, Bow, Gun, Cannon, Staff, Shield, Guitar, Saw, Whip,
                Knuckle };
            for (size_t i = 0; i < std::size(types); i++)
                store(types[i], cells[i]);
        },
        rank, cells[0], cells[1], cells[2], cells[3], cells[4], cells[5], cells[6], cells[7], cells[8], cells[9],
        cells[10], cells[11]);
    ReadTable(
        u"Item/ArmourEffectRankInfo.ndt", nullptr,
        [&]
        {
            constexpr ItemClass types[] = { Helmet, Armor, Pants, Glove, Boots };
            constexpr size_t columns[] = { 0, 1, 2, 3, 5 }; // 4 and 6 name second effects, which nothing shows
            for (size_t i = 0; i < std::size(types); i++)
                store(types[i], cells[columns[i]]);
        },
        rank, value, cells[0], cells[1], cells[2], cells[3], cells[4], cells[5], cells[6]);
}

int32_t cltItemEffectManager::GetEffectForRank(ItemClass itemClass, int32_t level) const
{
    const auto found = ranks.find(itemClass);
    // Level 5 is rank 0 and level 16 is rank 11, the last; levels 4 and 17 give -1.
    const int32_t rank = level - kFirstLevel;
    return found != ranks.end() && rank >= 0 && rank < kRanks ? found->second[size_t(rank)] : -1;
}

const ItemEffectEntry* cltItemEffectManager::GetEffect(int32_t number) const
{
    const bool exists = number >= 0 && number < kEffects && entries[size_t(number)].IsUsable();
    return exists ? &entries[size_t(number)] : nullptr;
}

int32_t cltItemEffectManager::FindEffectIndex(const char* name) const
{
    if (!name || !*name || std::string_view(name) == "NULL")
        return -1;
    const auto found = std::find_if(entries.begin(), entries.end(), [&](auto& entry) { return entry.name == name; });
    return found == entries.end() ? -1 : int32_t(found - entries.begin());
}

// Unlike GetEffect, it also returns entries without a key, so the caller has to ask IsUsable.
const ItemEffectEntry* cltItemEffectManager::FindEffectByName(const char16_t* name) const
{
    const int32_t number = name ? FindEffectIndex(ToUtf8(name).c_str()) : -1;
    return number < 0 ? nullptr : &entries[size_t(number)];
}
