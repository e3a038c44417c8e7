// Which material items belong to an item: to repair, enchant and strengthen it, to craft one like it.
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "game/item/WeaponChangeTable.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>

// Rows stand in rising order of maxLevel, and the searches rely on it: the first row that reaches
// the item's level is the lowest material that will do.
struct LevelMaterial
{
    int32_t unique;
    int32_t maxLevel; // of the items that it serves
};
// The open limit of the last row means that a search by level finds a row whatever the level is.
static constexpr LevelMaterial kRepair[] = { { 28000, 30 }, { 28001, 60 }, { 28002, 100 }, { 28012, 120 },
    { 28014, 140 }, { 28015, INT32_MAX } };
static constexpr LevelMaterial kListA[] = { { 21564, 30 }, { 21565, 60 }, { 21566, 100 }, { 21567, 120 },
    { 21568, 140 }, { 21579, 160 }, { 21595, INT32_MAX } };
// Two rows may share a limit, and then both are offered. Items above level 180 get nothing from
// this list.
static constexpr LevelMaterial kListB[] = { { 21569, 30 }, { 21570, 60 }, { 21571, 100 }, { 21572, 120 },
    { 21573, 140 }, { 21580, 160 }, { 21594, 180 }, { 21608, 180 } };
static constexpr LevelMaterial kListC[] = { { 21574, 30 }, { 21575, 60 }, { 21576, 100 }, { 21577, 120 },
    { 21578, 140 }, { 21581, 160 }, { 21593, 180 }, { 21607, 180 }, { 21586, 300 }, { 21609, 300 } };
static constexpr int32_t kHighMaterials[] = { 28014, 28015 };

static bool IsRepairable(const cltItemInfo* info) { return info && info->GetRuleNumber() > 0; }

// The two ranges depend on the order of the ItemClass values, so a class inserted between their
// ends becomes equipment here without further notice.
static bool IsEquipmentClass(ItemClass itemClass)
{
    using enum ItemClass;
    return (itemClass >= Sword && itemClass <= Orb) || (itemClass >= Necklace && itemClass <= Whip) ||
           itemClass == Earring || itemClass == Bracelet || itemClass == Knuckle;
}

// Looks only at the master of the player's own person, not at the rest of the squad as DoesCarry
// does. With no own person the answer is no.
static bool DoesMasterCarry(int32_t unique)
{
    const cltPersonInfoChild* const own = FindOwnPerson();
    const cltPItemInfo* const items = own ? own->GetMaster().GetItemInfo() : nullptr;
    return items && items->FindItemByUnique(unique) >= 0;
}

static bool DoesCarry(const cltPersonInfoChild& person, int32_t unique)
{
    // The search wants to report where the item lies; both results are dropped, since only the yes
    // or no counts.
    uint8_t place;
    int16_t position;
    return person.FindItemInSquad(int16_t(unique), place, position);
}

int32_t cltItemManagerCommon::GetRepairMaterial(int32_t unique) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!IsRepairable(info))
        return 0;
    // Level 30 gives 28000, level 31 gives 28001 and level 141 gives 28015.
    return std::ranges::find_if(kRepair, [&](const LevelMaterial& m) { return info->GetLevel() <= m.maxLevel; })
        ->unique;
}

// A material made for higher levels is accepted too: an item of level 45 takes 28001 and every
// later row, but not 28000.
bool cltItemManagerCommon::IsRepairMaterialFor(int32_t unique, int32_t material) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    const auto row = std::ranges::find(kRepair, material, &LevelMaterial::unique);
    return IsRepairable(info) && row != std::end(kRepair) && info->GetLevel() <= row->maxLevel;
}

int32_t cltItemManagerCommon::FindCarriedRepairMaterial(int32_t unique, const cltPersonInfoChild& person) const
{
    // Goes from the lowest row up, so the cheapest level of material that fits is used before a
    // higher one. The result is 0 when none is carried.
    for (const LevelMaterial& material : kRepair)
        if (IsRepairMaterialFor(unique, material.unique) && DoesCarry(person, material.unique))
            return material.unique;
    return 0;
}

// Names the first high material whatever the item's level, while IsHighRepairMaterial accepts
// either of the two.
int32_t cltItemManagerCommon::GetHighRepairMaterial(int32_t unique) const
{
    return IsRepairable(GetItemInfo({ unique })) ? kHighMaterials[0] : 0;
}

bool cltItemManagerCommon::IsHighRepairMaterial(int32_t unique, int32_t material) const
{
    return IsRepairable(GetItemInfo({ unique })) &&
           std::ranges::find(kHighMaterials, material) != std::end(kHighMaterials);
}

int32_t cltItemManagerCommon::FindCarriedHighRepairMaterial(int32_t unique, const cltPersonInfoChild& person) const
{
    for (const int32_t material : kHighMaterials)
        if (IsHighRepairMaterial(unique, material) && DoesCarry(person, material))
            return material;
    return 0;
}

// The materials that serve items of that level, lowest first.
static int32_t ListMaterials(std::span<const LevelMaterial> list, int32_t level, int32_t max, int32_t* out)
{
    // For level 150 and list A this writes 21579 and 21595 and returns 2. A level of 0 or less
    // matches nothing, and max cuts off the highest materials first.
    int32_t count = 0;
    for (const LevelMaterial& material : list)
        if (level > 0 && level <= material.maxLevel && count < max)
            out[count++] = material.unique;
    return count;
}

int32_t cltItemManagerCommon::GetLevelMaterialsA(int32_t unique, int32_t max, int32_t* out) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    // Cloth is let in here although it is not equipment for the other lists.
    const bool fits = info && (IsEquipmentClass(info->GetClass()) || info->GetClass() == ItemClass::Cloth);
    return fits ? ListMaterials(kListA, info->GetLevel(), max, out) : 0;
}

int32_t cltItemManagerCommon::GetLevelMaterialsB(int32_t unique, int32_t max, int32_t* out) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    return info && IsEquipmentClass(info->GetClass()) ? ListMaterials(kListB, info->GetLevel(), max, out) : 0;
}

// What the master does not carry is replaced by what he does, as far as the list has come.
int32_t cltItemManagerCommon::GetLevelMaterialsC(int32_t unique, int32_t max, int32_t* out) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!IsRepairable(info) || !IsEquipmentClass(info->GetClass()))
        return 0;
    const int32_t count = ListMaterials(kListC, info->GetLevel(), max, out);
    int32_t carried = 0;
    // Entries ahead of the first carried material become 0, and the count stays the same. If only
    // the second of three is carried, the result is 0, second, second, so callers must expect
    // zeros and repeats.
    for (int32_t i = 0; i < count; i++)
        out[i] = carried = DoesMasterCarry(out[i]) ? out[i] : carried;
    return count;
}

int32_t cltItemManagerCommon::GetGradeStep(const cltItem* item) const
{
    // Grades up to 5 give 1, grade 6 gives 2 and grade 7 gives 3. No item also counts as 1.
    return item && item->grade > 4 ? item->grade - 4 : 1;
}

int32_t cltItemManagerCommon::GetRepairCount(const cltItem* item) const
{
    if (!item || !IsRepairable(GetItemInfo(*item)))
        return 0;
    // A crafted item costs a fixed 10, before its durability is looked at.
    if (item->state == cltItem::Crafted)
        return 10;
    const int32_t missing = item->maxDurability - item->durability;
    // One unit restores up to 10 points, rounded up: 1 to 10 missing points need 1 unit, 11 need
    // 2.
    return missing > 0 ? (missing - 1) / 10 + 1 : 0;
}

int32_t cltItemManagerCommon::GetKitItemForClass(int32_t unique) const
{
    // Indexed by the number of the item class, with 0 for classes that have no kit; a change in
    // the order of ItemClass has to be repeated here.
    static constexpr int32_t kits[] = { 0, 22000, 22010, 22020, 22030, 22040, 22060, 22050, 22070, 22090, 22080, 22120,
        22130, 22140, 22100, 22110, 22170, 22180, 22190, 0, 0, 0, 0, 0, 22160, 22150, 0, 0, 0, 22200, 22210, 0, 0, 0, 0,
        0, 0, 0, 22220 };
    const cltItemInfo* const info = GetItemInfo({ unique });
    const auto itemClass = info ? size_t(info->GetClass()) : 0;
    if (!info || info->GetPrice() <= 0 || itemClass >= std::size(kits))
        return 0;
    const int32_t kit = kits[itemClass];
    // The number is handed out only if the item tables really hold it as a kit. Without a table
    // entry of that class the answer is 0.
    return GetItemTypeIndex(kit) == ItemClass::Kit ? kit : 0;
}

int32_t cltItemManagerCommon::GetBoxOfFoodItem(int32_t unique) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!info || info->GetKind() != 30)
        return 0;
    switch (info->GetSubKind())
    {
        case 4:
        case 5:
        case 6:
        // Sub-kinds 4 to 7 map to 19901 to 19904 in order; the two cases below run the other way
        // round, so they cannot join this formula.
        case 7: return 19901 + info->GetSubKind() - 4;
        case 9: return 19912;
        case 10: return 19911;
        default: return 0;
    }
}

int32_t cltItemManagerCommon::GetBoxOfBookItem(int32_t unique) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!info || info->GetKind() != 34)
        return 0;
    switch (info->GetSubKind())
    {
        case 41:
        case 42:
        // Sub-kinds 41 to 43 give 19908 to 19910, while 44 lies outside that run.
        case 43: return 19908 + info->GetSubKind() - 41;
        case 44: return 19451;
        default: return 0;
    }
}

int32_t cltItemManagerCommon::GetLinkedItemIfCarried(int32_t unique) const
{
    // Callers must tell three results apart: 0 for an unknown item, 9 for a linked item that the
    // master lacks, otherwise the linked item itself.
    constexpr int32_t notCarried = 9;
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!info)
        return 0;
    return DoesMasterCarry(info->GetLinkedItem()) ? info->GetLinkedItem() : notCarried;
}

int32_t cltItemManagerCommon::GetSpecialEnchantKind(int32_t unique) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    return info ? info->GetSpecialEnchantKind() : 0;
}

int32_t cltItemManagerCommon::GetSpecialEnchantKindOfItem(const cltItem* item) const
{
    return item ? GetSpecialEnchantKind(item->unique) : 0;
}

int32_t cltItemManagerCommon::GetSetId(int32_t unique) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    return info ? info->setId : 0;
}

int32_t cltItemManagerCommon::GetSpecialStrengthenValue(int32_t safeMode, int32_t unique, int32_t* out) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!IsRepairable(info) || !IsEquipmentClass(info->GetClass()) || info->GetClass() == ItemClass::Necklace)
        return 0;
    const std::vector<int32_t> stones = specialStrengthen->GetValuesOfGroup(safeMode == 1, info->GetRuleNumber());
    // The whole group is copied without a limit, so the caller's array must have room for the
    // largest group.
    std::ranges::copy(stones, out);
    return int32_t(stones.size());
}

int32_t cltItemManagerCommon::GetRideTableValue(int32_t unique, int32_t* out) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    if (!IsRepairable(info) || info->GetClass() != ItemClass::Ride)
        return 0;
    std::vector<int32_t> numbers;
    // The count is capped at kMaxMaterials, which is the room the caller has to provide.
    const int32_t count = std::min(rideTable->GetRideValues(info->GetRuleNumber(), numbers), kMaxMaterials);
    std::copy_n(numbers.begin(), count, out);
    return count;
}

bool cltItemManagerCommon::GetWeaponChangeValue(int32_t unique, int32_t* out) const
{
    const cltItemInfo* const info = GetItemInfo({ unique });
    const ItemClass itemClass = info ? info->GetClass() : ItemClass::None;
    if (!IsRepairable(info) || !IsEquipmentClass(itemClass) || itemClass == ItemClass::Necklace ||
        itemClass == ItemClass::Earring || itemClass == ItemClass::Bracelet)
        return false;
    // The caller's value is written only when a change exists; on false it keeps what it held.
    const int32_t value = weaponChange->GetChangeValue(info->GetRuleNumber());
    if (value > 0)
        *out = value;
    return value > 0;
}
