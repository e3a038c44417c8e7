/*
 * Adds up what the fifteen worn places give, with a weighing that depends on the value asked for.
 * SumEquipValue picks the places that count and lets WeighSecondHand reduce the share of place 1.
 * SumSkillLevels joins the member's magic level, the option sum, the equipment sum and the stones
 * in sockets. The item pointer must lead to all fifteen places or be null, which gives 0.
 */
#include "game/item/EquipmentSums.h"

#include "game/battle/cltPvPBalanceInfo.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltSolInfo.h"
#include "game/item/StarStoneTexts.h"
#include "game/item/cltPItemInfo.h"

static constexpr int32_t kWorn = cltItemManagerCommon::kWornSlots;

int32_t SumEquipOption(const cltItem* fifteen, int32_t kind, int32_t soldierFlag, int32_t balanceKey)
{
    const int32_t rate = cltPvPBalanceInfo::GetValue(balanceKey, soldierFlag ? 0 : 1);
    if (!fifteen || rate <= 0 || kind < 1 || kind > 20)
        return 0;
    int32_t total = 0;
    for (int32_t i = 0; i < kWorn; i++)
        total += fifteen[i].GetOptionAmount(kind);
    // The rate counts in ten-thousandths and the fraction is cut off: a total of 30 at a rate of
    // 5000 gives 15.
    return int32_t(float(rate) / 10'000 * float(total));
}

int32_t SumSkillLevels(const cltSolInfo& member)
{
    constexpr int32_t skillOption = 10, skillStone = 17;
    const int32_t type = member.IsSpecialType() ? member.GetMemberType() : 0;
    const cltPItemInfo* const items = member.GetItemInfo();
    // For a special member with a type other than 0 only a fifth of the magic level counts, so 23
    // gives 4. Others divide by 1. This part remains even without item info.
    int32_t sum = member.GetRecord().magicLevel / (type ? 5 : 1);
    if (!items)
        return sum;
    const cltItem* const worn = items->GetWorn();
    int32_t stones = 0;
    for (int32_t i = 0; i < kWorn; i++)
        stones += worn[i].CountFilledSockets() > 0 ? GetStarStoneOptionAmount(worn[i], skillStone) : 0;
    sum += SumEquipOption(worn, skillOption, IsHeroKindIndex(member.GetKind()), member.GetMemberType());
    sum += SumEquipValue(worn, equip::SkillLevel, { .mode = type != 0, .group = type });
    // The half rounds to the nearest whole number: 3 from stones at a scale of 0.5 is 1.5 and adds
    // 2.
    return sum + int32_t(float(stones) * GetBalanceScale(member.GetMemberType()) + 0.5f);
}

// How the second hand counts: a second weapon adds a part, ammunition and called helpers follow rules of their own.
static int32_t WeighSecondHand(int32_t value, ItemClass itemClass, int32_t amount)
{
    using enum ItemClass;
    switch (value)
    {
        case equip::MinDamage:
        case equip::MaxDamage:
            // Summon is tested first because its number, 19, lies between Arrow, 16, and Music,
            // 20, which count in full. Whatever else is in that hand gives half, so 41 adds 20.
            return itemClass == Summon ? 0 : (itemClass >= Arrow && itemClass <= Music) ? amount : amount / 2;
        case equip::Intelligence:
        case equip::Dexterity:
        case equip::Vitality:
        case equip::Strength: return IsWeapon(itemClass) ? amount / 3 : amount;
        // A sword in the second hand adds nothing to the skill level.
        case equip::SkillLevel: return itemClass == Sword ? 0 : amount;
        default: return amount;
    }
}

int32_t SumEquipValue(const cltItem* fifteen, int32_t value, cltItem::Scale scale, cltItem::AttackRates rates)
{
    if (!fifteen)
        return 0;
    // Speed is not summed: place 14 answers alone if it holds an item, otherwise place 6 does.
    if (value == equip::Speed) // the mount's, else the boots'
        return fifteen[fifteen[14].unique > 0 ? 14 : 6].ReadEquipValue(value, scale, rates);

    // All places count unless the value belongs to the rings, places 11 and 12, or to the hands,
    // places 0 and 1.
    int32_t first = 0, last = kWorn - 1;
    if (value >= equip::Resistance && value < equip::OfHands) // the rings
        first = 11, last = 12;
    else if (value >= equip::OfHands && value < equip::ActivePower)
        last = 1;

    int32_t sum = 0;
    for (int32_t i = first; i <= last; i++)
    {
        // Place 13 gives nothing to the four attributes, but its other values still count.
        if (i == 13 && value >= equip::Intelligence && value <= equip::Strength)
            continue;
        const int32_t amount = fifteen[i].ReadEquipValue(value, scale, rates);
        sum += i == 1 ? WeighSecondHand(value, fifteen[i].GetTypeIndex(), amount) : amount;
    }
    return sum;
}

int32_t SumExtraValue1(const cltItem* fifteen, cltItem::Scale scale)
{
    int32_t sum = 0;
    for (int32_t i = 0; fifteen && i < kWorn; i++)
        sum += fifteen[i].ReadExtraValue1(scale);
    return sum;
}
