/*
 * Works out a squad member's fighting values in two stages. Set clears the box and binds it to a
 * member and its kind; Action then runs the ParameterSteps in a fixed order, while items above the
 * member's effective level are taken off. The getters read what the steps left in the box and add
 * bonuses that depend on the moment, such as the owner's battle room or item collection. Before
 * Action they find only zeros in the fields that the steps fill.
 */
#include "game/char/cltParametaBox.h"

#include "base/NProfiler.h"
#include "base/ShowMessageBoxF.h"
#include "core/Random.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltPvPBalanceInfo.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/ParameterSteps.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/ItemCollectState.h"
#include "game/item/cltPItemInfo.h"

// May give null, so callers test the owner before they use it.
static cltCharCommon* FindOwner(const SolRecord& record)
{
    return FindCharacter(pclLogic->GetCharManager().GetSlotById(record.ownerUnique));
}

// Items that the member is not yet grown for do not count: they are away as long as this lives.
class WornWithinLevel
{
public:
    // An item of exactly the member's level stays on, and so does one without item info. The swap
    // leaves a default item in the worn slot, which the destructor needs to find empty.
    WornWithinLevel(cltPItemInfo& items, int32_t level) : worn(items.GetWorn())
    {
        for (int32_t i = 0; i < cltPItemInfo::kWornSlots; i++)
        {
            const cltItemInfo* const info = worn[i].unique > 0 ? FindItemInfo(worn[i]) : nullptr;
            if (info && info->GetLevel() > level)
                std::swap(away[i], worn[i]);
        }
    }
    // Puts an item back only where the slot is still empty, so that something put on in the
    // meantime is not overwritten.
    ~WornWithinLevel()
    {
        for (int32_t i = 0; i < cltPItemInfo::kWornSlots; i++)
            if (away[i].unique > 0 && worn[i].IsEmpty())
                worn[i] = away[i];
    }
    WornWithinLevel(const WornWithinLevel&) = delete;
    WornWithinLevel& operator=(const WornWithinLevel&) = delete;

private:
    // Points into the member's own container, which must outlive this object.
    cltItem* const worn;
    cltItem away[cltPItemInfo::kWornSlots];
};

// Init wipes every field, the battlefield rates included, so those have to be set after this call
// and before Action. A null member leaves the box as it was, with its former member.
void cltParametaBox::Set(cltSolInfo* newMember)
{
    if (!newMember)
        return;
    Init();
    member = newMember;
    kind = FindKindInfo(member->GetKind());
}

bool cltParametaBox::Action()
{
    PROFILE("cltParametaBox::Action");

    if (!member)
        return false;
    // Outside 1 to 7999 the box gets a fallback kind, but no values are computed and the caller is
    // told so.
    if (member->GetKind() < 1 || member->GetKind() > 7999)
    {
        kind = FindKindInfo(KindIndexHash::FindIndex(u"KIND_DEERF1"));
        return false;
    }
    if (!kind || !member->HasCharItem())
        return false;

    const cltCharCommon* const owner = FindOwner(member->GetRecord());
    const cltPersonInfoChild* const person = owner ? owner->GetPersonInfo() : nullptr;
    // Has to stay alive until the last step has run: its destructor puts the items back, and a
    // step after that would count them again. Without a person the plain level decides.
    const WornWithinLevel counted(
        *member->GetItemInfo(), person ? person->GetEffectiveLevel(*member) : member->GetLevel());

    // The steps share the box and build on each other. AddRoomEffects, for one, reads the maximum
    // attack and both defences, so it must follow the steps that fill them.
    ParameterSteps steps(*this, *member, *kind);
    steps.SumStats();
    steps.SetDefence();
    steps.SetMagicDefence();
    steps.SetCriticalAndPower();
    steps.SetAttack();
    steps.SetLifeAndMana();
    steps.SetAttackRanges();
    steps.ApplyHeroBuff();
    steps.ApplyBattlefieldRates();
    steps.AddEquipmentEffects();
    if (!member->GetRecord().noBonus)
        steps.ApplySpecialization();
    steps.AddLightningBonus();
    steps.AddRoomEffects();
    steps.AddCollectionBonus();
    steps.AddMemberBonus();
    return true;
}

// The weapon decides type and range only if it has an attack type of its own, and the kind is
// neither of type 128 nor in one of the two excepted families. Otherwise both come from the kind,
// with the near or far range chosen by the class. For an unknown kind only the class changes.
void cltParametaBox::SetAttackType(AttackClass newClass, ItemKind weapon, int32_t kindIndex)
{
    attackClass = newClass;
    const cltKindInfo* const info = FindKindInfo(kindIndex);
    if (!info)
        return;
    attackType = info->GetAttackType();
    const cltItemInfo* const item = weapon.unique > 0 ? FindItemInfo(weapon) : nullptr;
    if (item && item->GetEquipValue(equip::AttackType) > 0 && attackType != 128 && !IsKestroKind(kindIndex) &&
        !IsHippolyteFamilyKind(kindIndex))
    {
        attackType = item->GetEquipValue(equip::AttackType);
        attackRange = item->GetEquipValue(equip::AttackRange);
    }
    else
        attackRange =
            info->GetColumn(attackClass == AttackClass::Melee ? cltKindInfo::NearRange : cltKindInfo::FarRange);
}

// Ranged and bomb types share slot 1. Callers must test for -1 before they index `attack`; the two
// attack getters take 0 instead.
int32_t cltParametaBox::GetAttackSlot(bool report) const
{
    const AttackTypeInfo* const info = pclLogic->GetAttackTypeInfoManager().GetAttackTypeInfo(attackType);
    if (!info)
        return -1;
    switch (info->rangeClass)
    {
        case AttackTypeInfo::Melee: return 0;
        case AttackTypeInfo::Ranged:
        case AttackTypeInfo::Bomb: return 1;
        case AttackTypeInfo::Magic: return 2;
        default: break;
    }
    if (report)
        ShowMessageBoxF(u"F3s22df", u"Fds3fd:%d", info->rangeClass);
    return -1;
}

// --- Values for the moment of an attack ------------------------------------------------------------------------------

float GetCollectionRatio(int32_t memberType) { return float(cltPvPBalanceInfo::GetValue(memberType, 2)) / 10'000; }

int32_t GetCollectionBonus(cltCharCommon& owner, const cltKindInfo& kind, bool ofClass, int32_t statistic)
{
    const ItemCollectState& collection = owner.GetItemCollection();
    return ofClass ? collection.GetBonus(kind.GetAttackClass(), statistic) : collection.GetBonusForAll(statistic);
}

// What the owner's master adds by his equipment: one effect counts in a battle, one in the rooms of a battlefield.
static float GetRoomEffect(
    const cltCharCommon* character, const cltSolInfo& member, int32_t inBattle, int32_t inRoom, bool withSet)
{
    // The battle room goes first: inside one, the battlefield effect is not looked at. Set values
    // count only there.
    const cltPersonInfoChild* const person = character ? character->GetPersonInfo() : nullptr;
    if (person && character->GetBattleRoomIndex() >= 0)
        return person->GetMaster().GetEquipEffectSum(inBattle) + float(withSet ? member.SumSetValue(inBattle) : 0);
    return person && character->GetBattlefieldIndex() >= 0 ? person->GetMaster().GetEquipEffectSum(inRoom) : 0;
}

// The percentages are added up and taken of the base alone, not of the flat extra. With a base of
// 200, 10 and 5 percent and 30 flat, that is 200 + 30 + 30 = 260. A sum of extras at or below zero
// leaves the base unchanged.
int32_t cltParametaBox::GetMinAttack() const
{
    const int32_t slot = GetAttackSlot(true), base = slot < 0 ? 0 : attack[slot].low;
    if (!member || member->GetRecord().noBonus)
        return base;
    cltCharCommon* const owner = FindOwner(member->GetRecord());
    const float percent = GetRoomEffect(owner, *member, 9, 10, true) + float(member->GetMemberBonus(1, 2));
    int64_t extra = member->GetMemberBonus(0, 2);
    if (const float ratio = GetCollectionRatio(member->GetMemberType()); ratio > 0 && owner && kind)
        extra += int64_t(
            ratio * float(GetCollectionBonus(*owner, *kind, false, 6) + GetCollectionBonus(*owner, *kind, true, 6)));
    if (percent > 0)
        extra = int64_t(double(percent) * base / 100 + double(extra));
    return extra > 0 ? ToInt32(base + extra) : base;
}

// Unlike in GetMinAttack, the percentages build on each other: 200 with 10 percent from the room
// is 220, 30 flat make it 250, and a member bonus of 20 percent gives 300.
int32_t cltParametaBox::GetMaxAttack() const
{
    const int32_t slot = GetAttackSlot(true);
    int64_t value = slot < 0 ? 0 : attack[slot].high;
    if (!member)
        return int32_t(value);
    if (const float percent = GetRoomEffect(FindOwnChar(), *member, 9, 10, true); percent > 0)
        value = int64_t(double(value) + double(percent) * double(value) / 100);
    // The room effect above still counts for a member without bonuses; collection and member
    // bonuses do not.
    if (member->GetRecord().noBonus)
        return ToInt32(value);
    cltCharCommon* const owner = FindOwner(member->GetRecord());
    if (const float ratio = GetCollectionRatio(member->GetMemberType()); ratio > 0 && owner && kind)
        value += int64_t(
            ratio * float(GetCollectionBonus(*owner, *kind, false, 7) + GetCollectionBonus(*owner, *kind, true, 7)));
    value += member->GetMemberBonus(0, 2);
    return ToInt32(int64_t(double(value) * member->GetMemberBonus(1, 2) * 0.01 + double(value)));
}

// Each share is cut to a whole number by itself: dexterity 95 gives 3, level 41 gives 20, and 27
// tenths from items give 2. The member's percentage comes last, so it also raises the collection
// and flat bonuses.
int32_t cltParametaBox::GetEscapeRate() const
{
    if (!member || !kind)
        return 0;
    const SolRecord& record = member->GetRecord();
    int64_t rate = int64_t(record.escapeBase) + dex / 30 + record.level / 2 + kind->GetColumn(cltKindInfo::Escape) +
                   itemEscapeRate / 10;
    cltCharCommon* const owner = FindOwner(record);
    if (record.noBonus || !owner)
        return ToInt32(rate);
    // A negative collection sum counts as zero here.
    if (const float ratio = GetCollectionRatio(record.memberType); ratio > 0)
        rate += std::max<int64_t>(0, int64_t(ratio * float(GetCollectionBonus(*owner, *kind, false, 11) +
                                                           GetCollectionBonus(*owner, *kind, true, 11))));
    rate += member->GetMemberBonus(0, 6);
    return ToInt32(rate + rate * member->GetMemberBonus(1, 6) / 100);
}

// Turns part of the maximum attack into defence: 10 percent of 1000 adds 100 to both values for
// type 0, and 20 for other types. A negative percentage takes away.
void ParameterSteps::AddRoomEffects()
{
    if (const float percent = sol.GetEquipEffectSum(51); percent != 0)
    {
        const int32_t added = int32_t(percent * float(box.GetMaxAttack()) / 100) / (type == 0 ? 1 : 5);
        box.attackDefence = ToInt32(int64_t(box.attackDefence) + added);
        box.defence = ToInt32(int64_t(box.defence) + added);
    }
    // Reads attackDefence after the addition above, so the order of the two blocks matters. With
    // 10 percent, an attackDefence of 500 lifts a defence of 300 to 350.
    if (const float percent = GetRoomEffect(FindOwnChar(), sol, 7, 8, true); percent > 0)
        box.defence = ToInt32(int64_t(box.defence + double(percent) * 0.01 * box.attackDefence));
}

// --- Experience, points and power ------------------------------------------------------------------------------------

int64_t cltParametaBox::GetNextLevelExp() const
{
    // Looks up the level after the member's own, GetLevelExp the own one; together they bound the
    // current level.
    return member && kind ? GetLevelUpExp(kind->GetExpTable(), member->GetLevel() + 1) : 0;
}

int64_t cltParametaBox::GetLevelExp() const
{
    return member && kind ? GetLevelUpExp(kind->GetExpTable(), member->GetLevel()) : 0;
}

int32_t cltParametaBox::RollActivePower(int32_t add) const
{
    // The upper limit is left out: 10 and 15 roll at most 14, before `add`. Equal limits give a
    // span of 1 and so the lower limit, where a span of 0 would divide by zero.
    return Random() % std::max(1, activePowerHigh - activePowerLow) + activePowerLow + add;
}

// Adds in 64 bits, so the sum cannot overflow before ToInt32 narrows it.
void cltParametaBox::AddMaxLife(int32_t value) { maxLife = ToInt32(int64_t(maxLife) + value); }

// The points lie in the order STR, DEX, VIT, INT, which is why the indices here run 2, 3, 1, 0.
int32_t cltParametaBox::GetSolBonusA() const { return member ? member->GetBonusPoint(2) * 5 : 0; }
int32_t cltParametaBox::GetSolBonusB() const { return member ? member->GetBonusPoint(3) * 5 : 0; }
int32_t cltParametaBox::GetSolBonusC() const { return member ? member->GetBonusPoint(1) * 5 : 0; }
int32_t cltParametaBox::GetSolBonusD() const { return member ? member->GetBonusPoint(0) * 5 : 0; }
