/*
 * Works out where an item is worn, what a slot is called and which skills the worn items grant.
 * One switch from class to slots serves both the choice of a slot for a new item and the test
 * whether an item may sit in a given slot, so a change there moves both. The skill bonuses are
 * separate: they walk some of the worn slots and add entries to the member, and they read the
 * member's equip effect sums, which must be current before the call.
 */
#include "game/battle/CMagicMgr.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/item/cltPItemInfo.h"

// The worn slots 0..14: two hands, helmet, armour, trousers, gloves, boots, cap, decoration, dress, neck, two rings,
// charm, mount. Second earrings, rings and bracelets go to another slot when the first is taken.
struct SlotRule
{
    int8_t slot;
    // A value of -1 means the class has just one slot.
    int8_t second = -1;
};

static SlotRule FindSlotRule(ItemClass itemClass)
{
    using enum ItemClass;
    switch (itemClass)
    {
        case Sword:
        case Spear:
        case Axe:
        case Bow:
        case Gun:
        case Staff:
        case Cannon:
        case Guitar:
        case Saw:
        case Whip:
        case Knuckle: return { 0 };
        case Mech:
        case Shield:
        case Orb:
        case Arrow:
        case Bullet:
        case Ball:
        case Summon:
        case Music:
        case GuardStone: return { 1 };
        case Helmet: return { 2 };
        case Armor: return { 3 };
        case Pants: return { 4 };
        case Glove: return { 5 };
        case Boots: return { 6 };
        case Cap: return { 7 };
        case Decoration: return { 8 };
        case Dress: return { 9 };
        case Necklace: return { 10 };
        case Ring: return { 11, 12 };
        case Charm: return { 13 };
        case Ride: return { 14 };
        case Earring: return { 7, 8 };
        case Bracelet: return { 9, 14 };
        default: return { -1 };
    }
}

// Returns -1 for an unknown member or a class that is not worn. The second slot is proposed
// without a look at what it holds: with rings in both 11 and 12 the answer is 12, so that one gets
// replaced.
int32_t cltItemManagerCommon::GetEquipSlotOfClass(ItemClass itemClass, int32_t, const cltSolInfo* member) const
{
    const cltPItemInfo* const worn = member ? member->GetItemInfo() : nullptr;
    const SlotRule rule = FindSlotRule(itemClass);
    if (!worn || rule.slot < 0)
        return -1;
    return rule.second >= 0 && worn->GetRecord(rule.slot)->unique > 0 ? rule.second : rule.slot;
}

int32_t cltItemManagerCommon::GetEquipSlotOfItem(
    ItemClass itemClass, const cltPersonInfoChild& person, int32_t member) const
{
    return GetEquipSlotOfClass(itemClass, 0, person.GetSol(member));
}

bool cltItemManagerCommon::IsEquipableAt(const cltItem* item, int32_t slot) const
{
    const auto* const info = item ? GetItemInfo(*item) : nullptr;
    const ItemClass itemClass = info ? info->GetClass() : ItemClass::None;
    if (itemClass == ItemClass::None || !info->usable)
        return false;
    // Beyond the worn slots the class no longer matters, only that the item is usable.
    if (slot > 14)
        return true;
    if (slot == 0)
        return HasItemTypeFlag(item->unique, cltItemTypeInfo::FirstEquipSlot);
    // Mounts may run out, so they are checked against the current time. A bracelet in slot 14
    // falls through to the class rule below.
    if (slot == 14 && itemClass == ItemClass::Ride)
        return item->IsUsableAt(pclLogic->GetCurDateTime());
    const SlotRule rule = FindSlotRule(itemClass);
    // The test for slot > 0 keeps a negative slot from matching the -1 of an unused rule. A sword
    // is the one class let into the other hand besides its own.
    return slot > 0 && (rule.slot == slot || rule.second == slot || (slot == 1 && itemClass == ItemClass::Sword));
}

const char16_t* cltItemManagerCommon::GetEquipSlotName(int32_t slot) const
{
    using enum ItemClass;
    static constexpr ItemClass classes[] = { Helmet, Armor, Pants, Glove, Boots, Cap, Decoration, Dress,
        Necklace }; // slots 2..10 are named after theirs
    if (slot >= 2 && slot <= 10)
    {
        const auto* const type = GetItemType(classes[slot - 2]);
        return type ? type->GetName() : nullptr;
    }
    switch (slot)
    {
        case 0:
        // Text numbers run on without a gap: 97 and 98 for the hands, 99 to 102 for slots 11 to
        // 14, 103 and 104 for slots 23 and 24.
        case 1: return GetText_TextMgr(97 + slot);
        case 11:
        case 12:
        case 13:
        case 14: return GetText_TextMgr(99 + slot - 11);
        case 23:
        case 24: return GetText_TextMgr(103 + slot - 23);
        default: return nullptr;
    }
}

void cltItemManagerCommon::ApplyEquipSkillBonuses(const cltItem* fifteen, cltSolInfo& member) const
{
    const auto& magics = pclLogic->GetMagicManager();
    if (!fifteen)
        return;
    for (const int32_t slot : { 0, 1, 8, 14, 7, 9, 11, 12 })
    {
        const cltItem& item = fifteen[slot];
        const auto* const info = item.unique > 0 ? GetItemInfo(item) : nullptr;
        if (!info || item.ReadExtraValue4() <= 0)
            continue;
        const cltItemInfo::Skill& skill = info->GetSkill();
        const int32_t type = member.GetMemberType(), mode = member.GetRecord().modes[0];
        // The magic must have an entry both at the member's own grade and at the grade the item
        // grants; otherwise the item adds nothing.
        const auto* const own = magics.GetAttribute(skill.magic, member.GetGrade(), type, mode);
        const auto* const granted = magics.GetAttribute(skill.magic, skill.grade, type, mode);
        if (!own || own->IsEmpty() || !granted || granted->IsEmpty())
            continue;
        // The division comes last and drops the fraction: one grade above plain with a step of 15
        // gives 15 / 10 = 1, two grades give 3.
        int32_t level = (item.grade - cltItem::kPlainGrade) * skill.levelStep / 10;
        if (slot == 8)
            level += int32_t(member.GetEquipEffectSum(59));
        else if (slot == 14)
            level += int32_t(member.GetEquipEffectSum(58));
        // For member type 2 the grade, the effect sums and the base level are all discarded.
        level = type == 2 ? 1 : level + skill.baseLevel;
        member.AddBonusEntry({ skill.magic, own->secondMagic, level, granted->GetLevelValue(level), 100 }, 1);
    }
}
