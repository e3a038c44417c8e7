/*
 * Reads the star stones and their side tables at construction, then answers questions about
 * bonuses, fit, levels and fusion results. Stones are keyed by unique, and queries on a single
 * stone go through Find, with 0, false or null for an unknown one. The DATA section has to be read
 * before EFFECT, since the stones decide which effects are shown. The composition rows arrive
 * separately through SetCompositionRows; while there are none, both fusion results are -1.
 */
#include "game/starstone/cltStarStoneManager.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "game/char/Lookups.h"

#include <algorithm>
#include <iterator>

static constexpr const char16_t* kStoneTable = u"Item/StarStoneData.ndt";

cltStarStoneManager::cltStarStoneManager()
{
    LoadStones();
    LoadResets();
}

// Anything but "1" or "true" in whatever letter case gives 0, an empty cell included.
static uint8_t ParseFlag(std::u16string_view cell) { return EqualNoCase(cell, u"true") || cell == u"1"; }

void cltStarStoneManager::LoadStones()
{
    StarStoneRecord stone;
    std::u16string_view flags[3];
    int32_t bonuses[25];
    bool used[StarStoneRecord::kBonuses] = {};
    // The table has bonus columns for slots 1 to 25 only, so no stone could mark these three as
    // used. Presetting them keeps their effects shown.
    used[0] = used[26] = used[27] = true;
    const auto addStone = [&]
    {
        stone.flagA = ParseFlag(flags[0]);
        stone.flagB = ParseFlag(flags[1]);
        stone.flagC = ParseFlag(flags[2]);
        // Column n of the 25 goes to slot n, counted from 1; slots 0, 26 and 27 stay 0.
        std::ranges::copy(bonuses, stone.bonuses + 1);
        // A later row with the same unique replaces the earlier one, while the sections below keep
        // the first row of a key.
        stones[stone.unique] = stone;
        // Only stones whose item has the Collection flag make a bonus slot count as used, so an
        // effect found on other stones alone is stored but not shown.
        if (pclLogic->GetItemManager().HasItemInfoFlag(stone.unique, cltItemInfo::Collection))
            for (int32_t slot = 1; slot <= 25; slot++)
                used[slot] |= stone.bonuses[slot] != 0;
    };
    ReadSection(kStoneTable, nullptr, u"DATA", addStone, stone.index, stone.unique, kSkipCell, stone.rank, stone.value,
        flags[0], flags[1], stone.cost, flags[2], stone.number, stone.minLevel, stone.maxLevel, stone.category,
        bonuses);

    int32_t key, value;
    ReadSection(
        kStoneTable, nullptr, u"EFFECT",
        [&] {
            // The range check comes before used[key] and guards the index. A key outside 0 to 27
            // is still stored, with shown false.
            effects.try_emplace(key, Effect{ value, key >= 0 && key < StarStoneRecord::kBonuses && used[key] });
        },
        key, kSkipCell, value);
    ReadSection(
        kStoneTable, nullptr, u"TYPE", [&] { types.try_emplace(key, value); }, key, kSkipCell, value);
    ReadSection(
        kStoneTable, nullptr, u"RANK", [&] { ranks.try_emplace(key, value); }, key, kSkipCell, kSkipCell, value);
    ReadSection(
        kStoneTable, nullptr, u"EQUIPMENTTYPE", [&] { equipmentTypes.try_emplace(key, value); }, key, kSkipCell, value);
}

void cltStarStoneManager::LoadResets()
{
    SocketReset row;
    ReadSection(
        u"Item/StarStoneInitItemTable.ndt", nullptr, u"Data", [&] { resets.push_back(row); }, row.fromLevel,
        row.toLevel, row.items[0], row.counts[0], row.items[1], row.counts[1], row.items[2], row.counts[2]);
}

const StarStoneRecord* cltStarStoneManager::Find(int32_t unique) const
{
    const auto found = stones.find(unique);
    return found == stones.end() ? nullptr : &found->second;
}

bool cltStarStoneManager::GetStarStoneData(int32_t unique, StarStoneRecord& out) const
{
    const StarStoneRecord* const stone = Find(unique);
    if (stone)
        out = *stone;
    return stone;
}

int32_t cltStarStoneManager::GetBonusValue(int32_t unique, int32_t slot) const
{
    const StarStoneRecord* const stone = Find(unique);
    return stone && slot >= 0 && slot < StarStoneRecord::kBonuses ? stone->bonuses[slot] : 0;
}

int32_t cltStarStoneManager::SumSocketBonus(const cltItem* item, int32_t slot) const
{
    int32_t sum = 0;
    // A null item ends the loop at once and gives 0. slotValue is taken as a stone's unique only
    // where the slot is a filled socket; other slots are passed over.
    for (int32_t i = 0; item && i < cltItem::kSlotCount; i++)
        if (item->slotKind[i] == cltItem::kFilledSocket)
            sum += GetBonusValue(item->slotValue[i], slot);
    return sum;
}

int32_t cltStarStoneManager::GetEquipmentCategory(int32_t unique) const
{
    const StarStoneRecord* const stone = Find(unique);
    return stone ? stone->category : 0;
}

uint8_t cltStarStoneManager::GetFlagA(int32_t unique) const
{
    const StarStoneRecord* const stone = Find(unique);
    return stone ? stone->flagA : uint8_t(0);
}

bool cltStarStoneManager::IsLevelAllowed(int32_t unique, int32_t level) const
{
    const StarStoneRecord* const stone = Find(unique);
    // A limit of 0 is open: minimum 30 with maximum 0 admits level 30 and above. Both limits are
    // inclusive.
    return stone && (!stone->minLevel || level >= stone->minLevel) && (!stone->maxLevel || level <= stone->maxLevel);
}

using enum ItemClass;

// This depends on the order of ItemClass: a class inserted between Helmet and Orb would count as
// armour and change what category 2 accepts.
static bool IsArmour(ItemClass itemClass) { return itemClass >= Helmet && itemClass <= Orb; }
static bool IsJewellery(ItemClass itemClass)
{
    return itemClass == Necklace || itemClass == Ring || itemClass == Earring || itemClass == Bracelet;
}

bool cltStarStoneManager::IsSocketableType(ItemClass itemClass) const
{
    return IsWeapon(itemClass) || IsArmour(itemClass) || IsJewellery(itemClass);
}

bool cltStarStoneManager::CanSocketInto(int32_t unique, ItemClass itemClass) const
{
    // The item class of each category from 4 on.
    static constexpr ItemClass single[] = { Sword, Spear, Axe, Bow, Gun, Staff, Orb, Cannon, Guitar, Saw, Whip, Shield,
        Helmet, Armor, Pants, Glove, Boots, Necklace, Ring, Earring, Bracelet, Knuckle };
    const StarStoneRecord* const stone = Find(unique);
    if (!stone)
        return false;
    switch (const int32_t category = stone->category)
    {
        case 0: return true;
        case 1: return IsWeapon(itemClass);
        case 2: return IsArmour(itemClass);
        case 3: return IsJewellery(itemClass);
        // The 22 entries cover categories 4 to 25, from Sword at 4 to Knuckle at 25. The order of
        // the array is therefore part of the table's format, and a category outside 0 to 25 fits
        // nothing.
        default: return category >= 4 && category < 4 + int32_t(std::size(single)) && single[category - 4] == itemClass;
    }
}

int32_t cltStarStoneManager::FindKeyByIndex(int32_t index) const
{
    // Searches the index column, not the map key, so it may pass over all the stones. If two share
    // an index, the lower unique wins, as the map is sorted by it.
    const auto found = std::ranges::find_if(stones, [&](const auto& stone) { return stone.second.index == index; });
    return found == stones.end() ? -1 : found->first;
}

int32_t cltStarStoneManager::FindInBook(int32_t book, int32_t entry) const
{
    constexpr int32_t places = 320;
    // Each book holds 320 places in one running index: book 18, entry 5 is (18 - 17) * 320 + 5 =
    // 325. The entry check keeps an entry from running over into the next book.
    return book >= kFirstBook && book <= kLastBook && entry >= 0 && entry < places
               ? FindKeyByIndex((book - kFirstBook) * places + entry)
               : -1;
}

const StarStoneRecord* cltStarStoneManager::GetRecordAt(int32_t position) const
{
    // Positions follow ascending unique. The map is walked from its start, so a loop over all
    // positions costs quadratic time.
    return position >= 0 && size_t(position) < stones.size() ? &std::next(stones.begin(), position)->second : nullptr;
}

// A missing key gives a default value, 0 or a hidden Effect, and adds nothing to the map.
template <class Map>
static auto FindValue(const Map& map, int32_t key)
{
    const auto found = map.find(key);
    return found == map.end() ? typename Map::mapped_type() : found->second;
}

int32_t cltStarStoneManager::GetEffectValue(int32_t slot) const { return FindValue(effects, slot).value; }
bool cltStarStoneManager::IsEffectShown(int32_t slot) const { return FindValue(effects, slot).shown; }
int32_t cltStarStoneManager::GetRankValue(int32_t rank) const { return FindValue(ranks, rank); }
int32_t cltStarStoneManager::GetTypeText(int32_t type) const { return FindValue(types, type); }
int32_t cltStarStoneManager::GetEquipmentTypeValue(ItemClass itemClass) const
{
    return FindValue(equipmentTypes, int32_t(itemClass));
}

const cltStarStoneManager::SocketReset* cltStarStoneManager::FindSocketReset(int32_t level) const
{
    // Both ends of the range are included, and where ranges overlap the first row in table order
    // wins.
    const auto found = std::ranges::find_if(
        resets, [&](const SocketReset& row) { return row.fromLevel <= level && level <= row.toLevel; });
    return found == resets.end() ? nullptr : &*found;
}

// Adds up the chosen column, max or min, for the rank of each stone, then takes the highest rank
// whose threshold the sum reaches. With thresholds 10 and 30 for ranks 1 and 2, and values 10 and
// 20, two stones of rank 1 make 20 and give rank 1; one of each rank makes 30 and gives rank 2.
int32_t cltStarStoneManager::RankOf(std::span<const uint16_t> uniques, int32_t CompositionRow::*value) const
{
    int32_t sum = 0, best = -1;
    // A unique listed twice counts twice; unknown stones and those without a positive rank add
    // nothing.
    for (const uint16_t unique : uniques)
        if (const StarStoneRecord* const stone = Find(unique); stone && stone->rank > 0)
            for (const CompositionRow& row : composition)
                sum += row.rank == stone->rank ? row.*value : 0;
    // All rows are compared, so they may come in any order.
    for (const CompositionRow& row : composition)
        if (row.threshold <= sum)
            best = std::max(best, row.rank);
    return best;
}
