/*
 * Holds a character's items in two lists and answers questions about them. In the first list the
 * places below kWornSlots are worn and the rest are carried; most searches run through FindFrom
 * and give a slot, or -1 for none. Dress turns the worn places into a look, with the help of
 * GetLookParts, which the derived classes answer according to the character's kind. Their CopyFrom
 * methods decide how much of another list is taken over.
 */
#include "game/item/cltPItemInfo.h"

#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/ReservationTable.h"
#include "game/char/cltCharAppearance.h"
#include "game/item/cltPItemInfo_Client_Master.h"
#include "game/item/cltPItemInfo_Client_SolNPC.h"
#include "game/item/cltPNPCItemInfo.h"
#include "game/item/cltPSolItemInfo.h"

#include <algorithm>

void cltPItemInfo::Clear()
{
    std::fill_n(records, count, cltItem());
    std::fill_n(second, secondCount, cltItem());
}

void cltPItemInfo::CopyRecords(const cltPItemInfo& source, int32_t number)
{
    // Bounded by both lists, so neither is overrun. Slots beyond the copied number keep their
    // items. The number limits only the first list; the second is copied as far as both reach.
    std::copy_n(source.records, std::min({ number, count, source.count }), records);
    std::copy_n(source.second, std::min(secondCount, source.secondCount), second);
}

// The base of the searches: it skips empty slots before the test, so a test sees only real items.
// A negative start means 0, and a start past the end finds nothing.
template <class Test>
int32_t cltPItemInfo::FindFrom(int32_t start, Test test) const
{
    for (int32_t slot = std::max(start, 0); slot < count; slot++)
        if (records[slot].unique > 0 && test(records[slot]))
            return slot;
    return -1;
}

bool cltPItemInfo::IsWearing(int32_t unique) const
{
    // Empty places hold no positive unique, so without the first check a unique of 0 would count
    // as worn.
    return unique > 0 && std::any_of(records, records + kWornSlots, [&](auto& item) { return item.unique == unique; });
}

bool cltPItemInfo::IsWornEmpty() const
{
    return std::none_of(records, records + kWornSlots, [](auto& item) { return item.unique > 0; });
}

bool cltPItemInfo::IsCarriedFull() const
{
    // Also true for a list that has no carried places at all.
    return std::all_of(records + kWornSlots, records + count, [](auto& item) { return item.unique > 0; });
}

bool cltPItemInfo::IsSecondListEmpty() const
{
    return std::none_of(second, second + secondCount, [](auto& item) { return item.unique > 0; });
}

bool cltPItemInfo::FindStackSlot(
    bool stackable, const cltItem* item, int16_t* slot, cltItem* copy, const ReservationTable* pending) const
{
    if (!stackable || !item)
        return false;
    for (int32_t i = kWornSlots; i < count; i++)
    {
        // Pieces already promised to this slot take up room too: a stack of 90 with 5 promised
        // accepts 10 more only if kMaxCount is at least 105. The slot and the copy are written
        // only on success.
        const int32_t promised = pending ? pending->Sum(0, uint8_t(i), item->unique) : 0;
        if (records[i].unique != item->unique || records[i].count + item->count + promised > cltItem::kMaxCount)
            continue;
        *slot = int16_t(i);
        if (copy)
            *copy = records[i];
        return true;
    }
    return false;
}

bool cltPItemInfo::AddItem(const cltItem& item)
{
    int16_t slot;
    // Joining an existing stack comes first and happens on either side; only taking a new slot is
    // left to the server.
    if (FindStackSlot(item.IsWithoutGrade(), &item, &slot))
    {
        records[slot].Merge(item);
        return true;
    }
    if (!pclLogic->IsServerSide())
        return false; // the server places it and tells where
    const auto free = std::find_if(records + kWornSlots, records + count, [](auto& held) { return held.unique <= 0; });
    return free != records + count && free->Merge(item);
}

bool cltPItemInfo::FindFirstSpecialSlot(int16_t* slot, cltItem* copy) const
{
    // Looks at no more than the first two carried places.
    for (int16_t i = kWornSlots; i < kWornSlots + 2 && i < count; i++)
        if (records[i].unique != 0)
        {
            *slot = i;
            *copy = records[i];
            return true;
        }
    return false;
}

int32_t cltPItemInfo::FindSameItem(const cltItem& item, bool compareCounts) const
{
    // Starts at 0 and so includes the worn places, unlike most searches here.
    return FindFrom(0, [&](auto& held) { return held.IsSameItem(&item, compareCounts, false); });
}

int32_t cltPItemInfo::FindSameItemFrom(const cltItem& item, bool compareCounts, int32_t start) const
{
    // Only -1 means the first carried slot; a start of 0 includes the worn places.
    return FindFrom(
        start == -1 ? kWornSlots : start, [&](auto& held) { return held.IsSameItem(&item, compareCounts, false); });
}

int32_t cltPItemInfo::FindSameItemInSecondList(const cltItem& item, bool compareCounts) const
{
    for (int32_t i = 0; i < secondCount; i++)
        if (second[i].unique > 0 && second[i].IsSameItem(&item, compareCounts, false))
            return i;
    return -1;
}

int32_t cltPItemInfo::FindItemByUnique(int32_t unique, int32_t variant) const
{
    // A negative variant matches every variant.
    return FindFrom(
        kWornSlots, [&](auto& held) { return held.unique == unique && (variant < 0 || held.variant == variant); });
}

int32_t cltPItemInfo::FindItemByUniqueAfter(int32_t unique, int32_t slot) const
{
    // To walk through all matches, begin with -1 and pass each result back in; the lower bound
    // keeps worn items out.
    return FindFrom(std::max(slot + 1, kWornSlots), [&](auto& held) { return held.unique == unique; });
}

// A unique below 1 gives 0, not the -1 of a search without a find.
int32_t cltPItemInfo::FindFirstByUnique(int32_t unique) const { return unique < 1 ? 0 : FindItemByUnique(unique); }

int32_t cltPItemInfo::FindItemByKind(int32_t useKind) const
{
    return FindFrom(kWornSlots,
        [&](auto& held)
        {
            const auto* const info = FindItemInfo(held);
            return info && info->GetKind() == useKind;
        });
}

int32_t cltPItemInfo::FindItemWithCount(const cltItem& item) const
{
    // One stack must hold the whole count; smaller stacks are not added up.
    return FindFrom(kWornSlots, [&](auto& held) { return held.unique == item.unique && held.count >= item.count; });
}

int32_t cltPItemInfo::FindItemByType(ItemClass itemClass, int32_t variant) const
{
    return FindFrom(kWornSlots,
        [&](auto& held)
        {
            return itemClass != ItemClass::None && held.GetTypeIndex() == itemClass &&
                   (variant < 0 || held.variant == variant);
        });
}

int32_t cltPItemInfo::FindItemByTypeAfter(ItemClass itemClass, int32_t slot) const
{
    return FindFrom(std::max(slot + 1, kWornSlots),
        [&](auto& held) { return itemClass != ItemClass::None && held.GetTypeIndex() == itemClass; });
}

int32_t cltPItemInfo::FindItemByGroupAfter(int32_t* unique, int32_t subKind, int32_t slot) const
{
    const int32_t found = FindFrom(std::max(slot + 1, kWornSlots),
        [&](auto& held)
        {
            const auto* const info = FindItemInfo(held);
            return info && info->GetSubKind() == subKind;
        });
    // The unique is only an output: it does not narrow the search, and it stays as it was when
    // nothing is found.
    if (found >= 0)
        *unique = records[found].unique;
    return found;
}

int32_t cltPItemInfo::FindItemByGroup(int32_t* unique, int32_t subKind) const
{
    return FindItemByGroupAfter(unique, subKind, -1);
}

int32_t cltPItemInfo::GetCountAt(int32_t unique, int32_t slot) const
{
    // Gives 0 for a worn slot, a slot out of range or another item, so CountItems can add it up
    // without checks of its own.
    return unique > 0 && slot >= kWornSlots && slot < count && records[slot].unique == unique ? records[slot].count : 0;
}

int32_t cltPItemInfo::CountItems(int32_t unique) const
{
    int32_t sum = 0;
    for (int32_t slot = kWornSlots; slot < count; slot++)
        sum += GetCountAt(unique, slot);
    return sum;
}

void cltPItemInfo::SummarizeItems(ItemSummary& out, int32_t unique, int32_t variant, int32_t subValue) const
{
    out = ItemSummary();
    out.unique = unique;
    out.variantFilter = int16_t(variant);
    out.subValueFilter = int16_t(subValue);
    if (unique < 1)
        return;
    const bool graded = pclLogic->GetItemManager().HasItemTypeFlag(unique, cltItemTypeInfo::Graded);
    int32_t largest = 0, smallest = 0;
    for (int32_t slot = kWornSlots; slot < count; slot++)
    {
        const cltItem& item = records[slot];
        if (item.unique != unique || (variant >= 0 && item.variant != variant) ||
            (subValue >= 0 && item.subValue != subValue))
            continue;
        // Graded items are ranked by their subValue, others by the size of the stack. Stacks of 5,
        // 20 and 3 make the second the largest, the third the smallest and the count 28. On a tie
        // the earlier slot stays.
        const int32_t value = graded ? item.subValue : item.count;
        // 255 stands for no slot yet, so the first match sets both the largest and the smallest,
        // whatever its value.
        const bool first = out.firstSlot == 255;
        if (first)
            out.firstSlot = uint8_t(slot);
        if (first || value > largest)
            largest = value, out.largestSlot = uint8_t(slot);
        if (first || value < smallest)
            smallest = value, out.smallestSlot = uint8_t(slot);
        out.count += item.count;
        out.subValues += item.subValue;
    }
}

bool cltPItemInfo::HasWornBelowDurability(int32_t threshold) const
{
    return std::any_of(records, records + kWornSlots,
        [&](auto& item)
        {
            // A negative threshold asks for any wear at all: 99 of 100 matches. With a threshold
            // of 10, 10 matches and 11 does not. Items whose maximum is 0 never count.
            return item.unique > 0 && item.maxDurability > 0 &&
                   (threshold < 0 ? item.durability < item.maxDurability : item.durability <= threshold);
        });
}

void cltPItemInfo::Dress(cltCharAppearance& look, int32_t kind) const
{
    ArmourLook armour;
    WeaponLook weapons;
    LookGrades grades;
    // Both calls fill the same grades: the weapons take places 1 and 2, the armour 3 to 7. Place 0
    // is not used, hence the shift by one below. If the kind is refused, the values of the fresh
    // structs go into the look and replace what was there.
    GetLookParts(kind, &armour, &grades);
    GetWeaponLook(0, kind, &weapons, &grades);
    // The order of these pointers is the order of the slots in TakeArmour; the next list follows
    // GetWeaponLook in the same way.
    int16_t* const armourParts[] = { &look.helmet, &look.armour, &look.trousers, &look.gloves, &look.boots };
    for (size_t i = 0; i < std::size(armourParts); i++)
        *armourParts[i] = int16_t(armour.uniques[i]);
    int16_t* const weaponParts[] = { &look.weapon, &look.secondWeapon, &look.hat, &look.body, &look.face, &look.mount };
    for (size_t i = 0; i < std::size(weaponParts); i++)
        *weaponParts[i] = int16_t(weapons.uniques[i]);
    for (size_t i = 0; i < std::size(look.grades); i++)
        look.grades[i] = int16_t(grades.grades[i + 1]);
}

const cltItem* cltPItemInfo::GetSummonItem() const
{
    // Only the second worn place is looked at, and another class of item there does not count.
    return records[1].unique > 0 && records[1].GetTypeIndex() == ItemClass::Summon ? &records[1] : nullptr;
}

void cltPItemInfo::TakeArmour(ArmourLook* look, LookGrades* grades) const
{
    for (int32_t i = 0; i < 5; i++)
    {
        // Slots 2 to 6 become parts 0 to 4, and their grades go to places 3 to 7.
        look->uniques[i] = uint16_t(records[2 + i].unique);
        if (grades)
            grades->grades[3 + i] = records[2 + i].grade;
    }
}

void cltPItemInfo::GetWeaponLook(int32_t, int32_t kind, WeaponLook* look, LookGrades* grades) const
{
    if (!look || !grades)
        return;
    *look = WeaponLook();
    // The look has already been reset, so a refused kind leaves it empty, while the grades stay
    // untouched.
    if (!IsHeroKindIndex(kind) && !IsSolKindIndex(kind))
        return;
    static constexpr int32_t shown[] = { 0, 1, 7, 8, 9 };
    for (int32_t i = 0; i < 5; i++)
        look->uniques[i] = uint16_t(records[shown[i]].unique);
    grades->grades[1] = records[0].grade;
    grades->grades[2] = records[1].grade;
    // The sixth part comes from slot 14 and is shown for hero kinds only.
    if (IsHeroKindIndex(kind) && records[14].unique > 0)
        look->uniques[5] = uint16_t(records[14].unique);
}

// The master's

void cltPItemInfo_Client_Master::CopyFrom(const cltPItemInfo* source)
{
    // The cast gives null for a null source as well as for a list of another class; in both cases
    // nothing is copied.
    if (dynamic_cast<const cltPItemInfo_Client_Master*>(source))
        CopyRecords(*source, kMasterSlots);
}

bool cltPItemInfo_Client_Master::HasAnyItem() const
{
    return std::any_of(main, main + kMasterSlots, [](auto& item) { return item.unique > 0; });
}

void cltPItemInfo_Client_Master::GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const
{
    if (look && IsHeroKindIndex(kind))
        TakeArmour(look, grades);
}

// The others'

void cltPItemInfo_Client_SolNPC::CopyFrom(const cltPItemInfo* source)
{
    if (dynamic_cast<const cltPItemInfo_Client_SolNPC*>(source))
        CopyRecords(*source, kSolSlots);
}

void cltPItemInfo_Client_SolNPC::GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const
{
    // Besides hero kinds, defence kinds wear visible armour here, but only if the kind is known.
    // Otherwise look and grades are left alone.
    if (look && (IsHeroKindIndex(kind) || IsDefenceKind(kind)) && FindKindInfo(kind))
        TakeArmour(look, grades);
}

void cltPNPCItemInfo::CopyFrom(const cltPItemInfo* source)
{
    // A list of the same class is taken over up to kSolSlots, any other only in its worn places,
    // so the carried items here stay.
    if (source)
        CopyRecords(*source, dynamic_cast<const cltPNPCItemInfo*>(source) ? kSolSlots : kWornSlots);
}

void cltPSolItemInfo::CopyFrom(const cltPItemInfo* source)
{
    if (source)
        CopyRecords(*source, kWornSlots);
}

void cltPSolItemInfo::GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const
{
    if (look && IsHeroKindIndex(kind))
        TakeArmour(look, grades);
}
