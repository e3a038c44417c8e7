/*
 * Works out the numbers of one member, from stats to defence, attack, life and mana, out of his
 * record, his kind, his worn items and his corps. The constructor settles once how he counts
 * (special type, reduced rules, capped level), and the steps then write their results into the
 * shared box. SumStats has to come first, because the later steps read the shown stats and the
 * hero buff it leaves behind. SetAttackRanges needs what SetAttack stored, and the Apply and Add
 * steps raise values that the Set steps have put there. Sums run in 64 bits and are clamped on
 * their way into the box.
 */
#include "game/char/ParameterSteps.h"

#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltPvPBalanceInfo.h"
#include "game/battlefield/BFRateTables.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltSolInfo.h"
#include "game/community/cltCorpsManager.h"
#include "game/dungeon/cltPopStageBuffTable.h"
#include "game/item/EquipmentSums.h"
#include "game/item/ItemCollectState.h"
#include "game/item/StarStoneTexts.h"
#include "game/item/cltPItemInfo.h"

#include <cmath>

// The order is relied on beyond the tables below: SumStats adds these numbers to GivenStr,
// kCorpsStr and the kind's Str and MtStr columns, and uses them as indexes into the record's
// arrays.
enum Stat
{
    Str,
    Dex,
    Vit,
    Int,
    kStats
};
using Member = int32_t cltParametaBox::*;
// Defence, critical, base attack, life and mana are reckoned from the shown stats.
static constexpr Member kShown[kStats] = { &cltParametaBox::shownStr, &cltParametaBox::shownDex,
    &cltParametaBox::shownVit, &cltParametaBox::shownInt };
static constexpr Member kItem[kStats] = { &cltParametaBox::itemStr, &cltParametaBox::itemDex, &cltParametaBox::itemVit,
    &cltParametaBox::itemInt };
// SetAttack hands these to the item damage sums. Unlike the shown ones they start at 1 or more.
static constexpr Member kEffective[kStats] = { &cltParametaBox::str, &cltParametaBox::dex, &cltParametaBox::vit,
    &cltParametaBox::intelligence };

// Columns of the hero buffs, which are percentages but for power, points and life.
enum HeroBuffValue
{
    // Counts in whole hundreds: ApplyHeroBuff divides by 100 first, so 250 adds twice the life and
    // 99 adds nothing.
    kBuffLife,
    kBuffAttack,
    kBuffDefence,
    kBuffMagicDefence,
    kBuffCritical,
    kBuffInt,
    kBuffBonusA,
    kBuffBonusB,
    // The first of three neighbouring columns, 8 to 10, that SetCriticalAndPower copies into the
    // record.
    kBuffPower,
};

static void Add(int32_t& value, int64_t added) { value = ToInt32(value + added); }
// The share is cut towards zero before it is added: 250 with 7 percent gains 17 and becomes 267. A
// negative percentage lowers the value.
static void AddPercent(int32_t& value, int64_t percent) { Add(value, int64_t(value) * percent / 100); }

// The box, the member and the kind are held by reference and must outlive this object. The owner
// may be null, so whoever uses him checks first. The scale reads type, which works because type is
// declared before it.
ParameterSteps::ParameterSteps(cltParametaBox& box, cltSolInfo& sol, const cltKindInfo& kind)
    : box(box), sol(sol), record(sol.GetRecord()), kind(kind), worn(sol.GetItemInfo()->GetWorn()),
      owner(FindCharacter(pclLogic->GetCharManager().GetSlotById(record.ownerUnique))),
      type(sol.IsSpecialType() ? record.memberType : 0),
      isHero(IsHeroKindIndex(record.kind)), scale{ .mode = type != 0, .group = type }
{
    // Must be settled before the level, whose cap depends on it. A member of level 170 counts as
    // 140 under the reduced rules and as 170 otherwise; type 2 counts as 120 whatever his level.
    reduced = type != 0 || (record.modes[0] == 1 && record.modes[1] == 9);
    level = type == 2 ? 120 : std::min<int32_t>(record.level, reduced ? 140 : 200);
}

int32_t ParameterSteps::Option(int32_t option) const { return SumEquipOption(worn, option, isHero, record.memberType); }

int32_t ParameterSteps::Sum(int32_t equipValue) const { return SumEquipValue(worn, equipValue, scale); }

int32_t ParameterSteps::Corps(int32_t index) const
{
    // A negative bonus counts as 0, so a corps cannot lower a value.
    return std::max(0, pclLogic->GetCorpsManager().GetCorpsBonus(owner, sol, index, reduced));
}

int32_t ParameterSteps::Given(SolRecord::Given source) const
{
    // Special members get a fifth of what was given, 47 becoming 9. The two item attack values
    // come through whole, since SetAttack scales them together with the item damage.
    const bool isWhole = source == SolRecord::GivenItemAttackLow || source == SolRecord::GivenItemAttackHigh;
    return type == 0 || isWhole ? record.given[source] : record.given[source] / 5;
}

int32_t ParameterSteps::Cut(int32_t effect) const
{
    const float sum = sol.GetEquipEffectSum(effect);
    return int32_t(type == 0 ? sum : sum / 10);
}

int32_t ParameterSteps::AfterPenalties(int32_t value) const
{
    // Counting stops at 17 penalties, so at least 15 percent is left: three turn 1000 into 850,
    // twenty turn it into 150.
    return Percent(value, 100 - 5 * std::clamp(record.penaltyCount, 0, 17));
}

int32_t ParameterSteps::ToBattlefield(int32_t value, int32_t revision, int32_t ofGhost) const
{
    // Whoever is no battlefield unit, or neither hero nor mercenary, keeps the value untouched.
    if (!record.battlefieldUnit || !(isHero || kind.HasAtbFlag(KindFlag::SOL)))
        return value;
    // The revision comes first, then the ghost's part, then the penalties: 1000 with a revision of
    // 10, 30 percent for a ghost and two penalties goes to 1100, 330 and 297.
    AddPercent(value, GetUnitRevision(record.battlefieldRevision, revision));
    return AfterPenalties(record.battlefieldGhost ? Percent(value, ofGhost) : value);
}

const MagicAttribute* ParameterSteps::FindLightning() const
{
    return pclLogic->GetMagicManager().GetAttribute(kLightningMagic, sol.GetGrade(), record.memberType, 0, 6);
}

// --- Stats -----------------------------------------------------------------------------------------------------------

void ParameterSteps::SumStats()
{
    static constexpr int32_t equipValues[kStats] = { equip::Strength, equip::Dexterity, equip::Vitality,
        equip::Intelligence };
    // The option numbers do not follow the order of Stat (INT is 2, STR is 5), so they need a
    // table, whereas the given values and corps gains are reached by adding the index.
    static constexpr int32_t options[kStats] = { kOptionStr, kOptionDex, kOptionVit, kOptionInt };
    const bool helper = IsHelperKind(record.kind);
    for (int32_t i = 0; i < kStats; i++)
    {
        int32_t& item = box.*kItem[i];
        item = ToInt32(int64_t(Sum(equipValues[i])) + Option(options[i]) +
                       Given(SolRecord::Given(SolRecord::GivenStr + i)) + Corps(kCorpsStr + i));
        const int32_t ofKind =
            kind.GetColumn(cltKindInfo::Column((type == 2 ? cltKindInfo::MtStr : cltKindInfo::Str) + i));
        // For type 2 only 3 percent of the item sum counts, 200 giving 6, and allotted points are
        // left out. For the others each allotted point is worth 5.
        const int64_t sum =
            type == 2 ? int64_t(item) * 3 / 100 + ofKind + record.statExtras[i]
                      : int64_t(record.allotted[i]) * 5 + record.statPoints[i] + record.statExtras[i] + ofKind + item;
        // The floor of 1 holds for the effective stat alone. The shown one can be zero or
        // negative, so later divisions by it need their own guard.
        box.*kEffective[i] = std::max(1, ToInt32(sum));
        const int64_t shown = sum + (i == Vit && type != 2 ? record.shownVitExtra : 0);
        // A helper's shown stats, vitality excepted, are simply his level times the kind's stat:
        // level 50 with 3 gives 150.
        box.*kShown[i] = ToInt32(helper && i != Vit ? int64_t(record.level) * kind.GetStat(i) : shown);
    }

    // Stays null without a hero kind or when bonuses are barred. SetCriticalAndPower and
    // ApplyHeroBuff depend on this lookup.
    if (IsHeroKindIndex(record.heroKind) && !record.noBonus)
        heroBuff = pclLogic->GetAttackTypeInfoManager().FindHeroBuff(reduced, kind.GetWeaponType(), record.heroKind);
    if (const int32_t percent = heroBuff ? heroBuff->values[kBuffInt] : 0; percent > 0)
    {
        // The bonus is taken from the intelligence before it is raised and kept apart; the shown
        // value gains the percentage of its own amount.
        box.heroBonus.intelligence = Percent(box.intelligence, percent);
        AddPercent(box.shownInt, percent);
        Add(box.intelligence, box.heroBonus.intelligence);
    }

    if (isHero)
    {
        const auto& skills = pclLogic->GetHeroSpecialization();
        // One skill bonus per stat, in the order of Stat.
        const int32_t bonuses[kStats] = { skills.GetSprSub150Bonus(&sol), skills.GetDefSumBonus(&sol),
            skills.GetDef170Bonus(&sol), skills.GetStfAtk150Bonus(&sol) };
        for (int32_t i = 0; i < kStats; i++)
        {
            Add(box.*kShown[i], bonuses[i]);
            Add(box.*kEffective[i], bonuses[i]);
        }
    }

    box.SetAttackType(kind.GetAttackClass(), worn[0], record.kind);
    const float ratio = GetCollectionRatio(type);
    // The collection's numbers for STR, DEX, VIT and INT; there intelligence comes before
    // dexterity.
    static constexpr int32_t statistics[kStats] = { 2, 4, 5, 3 };
    // Owner, bar and ratio stand in the loop condition, so the owner is not dereferenced when he
    // is null.
    for (int32_t i = 0; owner && !record.noBonus && ratio > 0 && i < kStats; i++)
    {
        // Both bonuses are added before the ratio and cut once: 3 and 3 at a ratio of 0.5 give 3,
        // where AddCollectionBonus, cutting each, would give 2.
        const int32_t bonus = int32_t(ratio * float(GetCollectionBonus(*owner, kind, false, statistics[i]) +
                                                    GetCollectionBonus(*owner, kind, true, statistics[i])));
        Add(box.*kShown[i], bonus);
        Add(box.*kEffective[i], bonus);
    }

    // Growth ends at level 102. At level 50 the inner divisions give 1 and 2, so the values are 50
    // * 101 + 23 = 5073 and 50 * 102 + 32 = 5132.
    const int32_t x = std::min(level, 102);
    box.levelValues[0] = x * (x * 3 / 100 + 100) + 23;
    box.levelValues[1] = x * (x * 4 / 100 + 100) + 32;
}

// --- Defence ---------------------------------------------------------------------------------------------------------

void ParameterSteps::SetDefence()
{
    const int64_t items = int64_t(SumExtraValue1(worn, scale)) + Given(SolRecord::GivenDefence);
    const int64_t twice = int64_t(box.shownStr) * 2, ofKind = kind.GetColumn(cltKindInfo::AC);
    // The sum for type 2: 3 percent of the items, and the kind's own column in place of AC.
    const int64_t other = items * 3 / 100 + kind.GetColumn(cltKindInfo::MtAC) + record.defenceExtra + twice;
    const int64_t usual = int64_t(record.defenceBase) + record.defenceExtra + twice + ofKind + items;
    int64_t attacked = usual;
    if (type == 2)
        attacked = std::max<int64_t>(other, 5000) * 16 / 100;
    else if (type != 0)
    {
        // Types 1 and 3 go without the base defence and lose 0.7 percent per level: 10000 at level
        // 100 keeps 3000. From level 143 on the loss exceeds the whole, which the floor of 0 below
        // catches.
        attacked = items + record.defenceExtra + twice + ofKind;
        attacked -= std::max<int64_t>(0, attacked * record.level * 7 / 1000);
    }
    // Only this value passes through the battlefield rules, a ghost keeping 30 percent;
    // box.defence does not.
    box.attackDefence = ToBattlefield(ToInt32(std::max<int64_t>(0, attacked + Option(kOptionDefence))), 1, 30);
    box.defence = ToInt32((type == 2 ? other : usual) + Option(kOptionDefence));
}

void ParameterSteps::SetMagicDefence()
{
    // Special members approach 400 and reach 200 at an intelligence of 900. For the others it
    // grows with the square: 600 gives 180. The divisor is kept at 1 or more because the shown
    // stat may be negative.
    const int64_t ofInt = type != 0 ? int64_t(box.shownInt) * 400 / std::max<int64_t>(1, int64_t(box.shownInt) + 900)
                                    : int64_t(box.shownInt) * box.shownInt * 5 / 10'000;
    const int64_t items = int64_t(Sum(equip::MagicDefence)) + Given(SolRecord::GivenMagicDefence);
    box.magicDefenceBase = kind.GetColumn(cltKindInfo::MagicDef);
    const int64_t base = int64_t(record.magicDefenceExtra) + box.magicDefenceBase;
    // The battlefield is asked first, so there even a special member counts his items in full and
    // nothing of base or kind.
    const int64_t sum = record.battlefieldUnit ? items
                        : type == 2            ? items * 3 / 100 + kind.GetColumn(cltKindInfo::MtMdef)
                        : type != 0            ? items * 2 / 5 + base
                                               : items + base;
    box.magicDefence = ToInt32(sum + ofInt + Option(kOptionMagicDefence));
    if (record.battlefieldGhost)
        box.magicDefence = Percent(box.magicDefence, 30);

    for (int32_t i = 0; i < 8; i++)
    {
        // The eight resistances have consecutive equip numbers. The items' part is kept apart from
        // the sum with the record's.
        const int32_t ofItems = Sum(equip::Resistance + i);
        box.itemResist[i] = ofItems;
        box.resist[i] = ToInt32(int64_t(ofItems) + record.resistances[i]);
    }
}

void ParameterSteps::SetCriticalAndPower()
{
    const int64_t extra = int64_t(Sum(equip::Critical)) + Given(SolRecord::GivenCritical) + record.criticalExtra;
    // Equals 40 - 5160 / DEX: 129 gives 0, 258 gives 20, less than 129 a negative number. Without
    // positive dexterity it is 0, which also avoids dividing by zero.
    const int32_t ofDex = box.shownDex > 0 ? ToInt32((int64_t(box.shownDex) * 40 - 5160) / box.shownDex) : 0;
    const int32_t ofKind = kind.GetColumn(cltKindInfo::Critical),
                  added = Option(kOptionCritical) + Corps(kCorpsCritical);
    // The same parts on two scales. With 20 of dexterity, 10 of the kind and 50 extra, the base is
    // 20 + 10 + 5 + 10 = 45, and the critical value below is 30 * 5 + 50 = 200 before options and
    // corps. Special members hit with 11/20 of the base, here 24.
    box.criticalBase = ToInt32(ofDex + ofKind + 5 + extra / 5);
    box.hitCritical = ToInt32(int64_t(box.criticalBase) * (type != 0 ? 11 : 20) / 20 + added);
    box.critical = ToInt32((int64_t(ofDex) + ofKind) * 5 + extra + added);
    box.criticalColumn = std::min(ofKind, 500);

    box.seriesHit = ToInt32(int64_t(Sum(equip::SeriesHit)) + record.seriesHitExtra + Option(kOptionSeriesHit) +
                            Corps(kCorpsSeriesHit) + Given(SolRecord::GivenSeriesHit));
    int32_t stones = 0;
    for (int32_t i = 0; i < cltPItemInfo::kWornSlots; i++)
        stones += worn[i].CountFilledSockets() > 0 ? GetStarStoneOptionAmount(worn[i], 18) : 0;
    // Adding 0.5 rounds a positive sum to the nearest whole number instead of cutting it.
    const int32_t scaled = stones ? int32_t(float(stones) * GetBalanceScale(record.memberType) + 0.5f) : 0;
    box.activePower = ToInt32(int64_t(Sum(equip::ActivePower)) + Option(kOptionActivePower) +
                              Given(SolRecord::GivenActivePower) + scaled + Corps(kCorpsActivePower));
    int32_t ofBuff = 0;
    if (heroBuff)
    {
        ofBuff = std::max(0, heroBuff->values[kBuffPower]);
        // This goes into the member's own record and not the box; negative columns are stored as
        // 0.
        for (int32_t i = 0; i < 3; i++)
            record.heroBuffPower[i] = int16_t(std::max(0, heroBuff->values[kBuffPower + i]));
    }
    // The range already contains activePower, so a later bonus to activePower has to be added to
    // both ends as well.
    box.activePowerLow = ToInt32(int64_t(kind.GetMinPower()) + ofBuff + box.activePower);
    box.activePowerHigh = ToInt32(int64_t(kind.GetMaxPower()) + ofBuff + box.activePower);
    box.itemEscapeRate = Sum(equip::EscapeRate);
}

// --- Attack ----------------------------------------------------------------------------------------------------------

void ParameterSteps::SetAttack()
{
    const cltItem::AttackRates stats = {
        .str = box.str, .intelligence = box.intelligence, .dex = box.dex, .vit = box.vit
    };
    int64_t low = int64_t(SumEquipValue(worn, equip::MinDamage, scale, stats)) + Given(SolRecord::GivenAttackLow) +
                  Given(SolRecord::GivenItemAttackLow);
    int64_t high = int64_t(SumEquipValue(worn, equip::MaxDamage, scale, stats)) + Given(SolRecord::GivenAttackHigh) +
                   Given(SolRecord::GivenItemAttackHigh);
    // 1 pins the damage to its lower end, 2 to its upper; any other number leaves the range.
    if (record.attackPick == 1)
        high = low;
    else if (record.attackPick == 2)
        low = high;
    if (type != 0)
    {
        // Taken before the loop, which overwrites low before high is reckoned; at least 1, as it
        // is a divisor. Of 300 and 500, low has a share of 37 percent and becomes 37 * 24 + 150 =
        // 1038, high 62 * 24 + 250 = 1738. Type 2 then keeps 3 percent, 31 and 52.
        const int64_t total = std::max<int64_t>(1, low + high);
        for (int64_t* const value : { &low, &high })
        {
            *value = *value * 100 / total * 2400 / 100 + *value / 2;
            *value = type == 2   ? *value * 3 / 100
                     : type == 1 ? *value * kind.GetColumn(cltKindInfo::AttackRate) / 1000 +
                                       kind.GetColumn(cltKindInfo::AttackOffset)
                                 : *value * kind.GetColumn(cltKindInfo::AttackRate3) / 1000 +
                                       kind.GetColumn(cltKindInfo::AttackOffset3);
        }
    }
    box.itemAttackLow = ToInt32(low);
    box.itemAttackHigh = ToInt32(high);

    const int64_t rate = kind.GetColumn(type == 3 ? cltKindInfo::StatRate3 : cltKindInfo::StatRate);
    const auto ofStat = [&](int64_t stat)
    {
        // A stat of 400 at level 100 gives 360 + 20 = 380. Reduced, with a rate of 800, it counts
        // as 320 and gives 192 + 16 = 208.
        return ToInt32(reduced ? level * (stat * rate / 1000) * 6 / 1000 + stat * rate / 20'000
                               : stat * level * 9 / 1000 + stat / 20);
    };
    const int64_t magic = box.shownInt;
    // Slot 0 goes by strength, except that whips under the reduced rules go by dexterity.
    box.baseAttack[0] = ofStat(reduced && kind.GetWeaponType() == WeaponType::Whip ? box.shownDex : box.shownStr);
    box.baseAttack[1] = ofStat(box.shownDex);
    // Magic starts from the whole intelligence, or from the level under the reduced rules, before
    // the share that grows with both.
    box.baseAttack[2] = ToInt32(reduced ? level + level * (magic * rate / 1000) * 6 / 1000 + magic * rate / 5000
                                        : magic + magic * level * 9 / 1000 + magic / 5);
    box.hitRate = record.hitRate;
}

void ParameterSteps::SetAttackRanges()
{
    const int64_t low =
        type == 2 ? kind.GetColumn(cltKindInfo::MtMinDmg) : int64_t(record.attackLow) + kind.GetMinDamage();
    const int64_t high =
        type == 2 ? kind.GetColumn(cltKindInfo::MtMaxDmg) : int64_t(record.attackHigh) + kind.GetMaxDamage();
    int64_t extras = Option(kOptionAttack);
    for (const int32_t extra : record.attackExtras)
        extras += extra;

    const bool helper = IsHelperKind(record.kind);
    const int32_t percent = Corps(kCorpsAttackPercent), flat = Corps(kCorpsAttack);
    const auto value = [&](int64_t base, int64_t ofKind, int64_t ofItems)
    {
        // For helpers items, extras and corps do not count.
        if (helper)
            return ToInt32(base + record.level * ofKind);
        // The corps percentage works on the sum, raised to at least 1, and the flat gain comes
        // after it: 500 with 10 percent and 5 flat is 555.
        const int64_t sum = std::max<int64_t>(1, base + ofKind + extras + ofItems);
        return ToInt32(sum * (100 + percent) / 100 + flat);
    };
    // Fills all three slots; the later bonuses look up the member's own through OwnAttack.
    for (int32_t i = 0; i < 3; i++)
        box.attack[i] = { value(box.baseAttack[i], low, box.itemAttackLow),
            value(box.baseAttack[i], high, box.itemAttackHigh) };
}

// --- Life and mana ---------------------------------------------------------------------------------------------------

// Monsters of the stages grow from stage to stage, whatever their level.
static int32_t LifeOnStage(const cltKindInfo& kind)
{
    constexpr int32_t lifeColumn = 0, usual = 1000;
    const auto [series, stage] = kind.GetStageValues();
    const int32_t life =
        pclLogic->GetPopStageBuff().GetValue(series, lifeColumn, stage, kind.HasAtbFlag(KindFlag::BOSS));
    // A table value below 1 gives way to 1000, so such a monster still has life.
    return life < 1 ? usual : life;
}

void ParameterSteps::SetLifeAndMana()
{
    const int64_t v = box.shownVit, i = box.shownInt, l = level;
    const auto special = [&](cltKindInfo::Column rate)
    {
        const int64_t d = v * kind.GetColumn(rate) / 1000;
        // Level 100 with d = 200 gives 3200 + 260 * 220 / 245 + 1400 = 4833. The cap keeps the
        // multiplication by the kind's factor within 64 bits.
        return std::min<int64_t>(l * 32 + (l + 3 * d / 10 + 100) * (l + 6 * d / 10) / 245 + 1400, INT32_MAX);
    };
    int64_t life = 0;
    switch (type)
    {
        case 1: life = special(cltKindInfo::LifeRate) * kind.GetColumn(cltKindInfo::LifeFactor) / 1000; break;
        case 2:
            life = special(cltKindInfo::LifeRate) * kind.GetColumn(cltKindInfo::LifeFactor2) / 1000 +
                   kind.GetColumn(cltKindInfo::LifeOffset2);
            break;
        case 3: life = special(cltKindInfo::LifeRate3) * kind.GetColumn(cltKindInfo::LifeFactor3) / 1000; break;
        default:
            // With a vitality of 200 at level 100 this is 560 * 300 / 100 + 5 = 1685.
            life = kind.HasAtbFlag(KindFlag::POP)
                       ? LifeOnStage(kind)
                       : std::min<int64_t>((v * 13 / 10 + 3 * l) * (v / 2 + l + 100) / 100 + 5, INT32_MAX - 1);
    }
    // The base is stored before the battlefield changes the maximum.
    box.baseMaxLife = box.maxLife = ToInt32(life);
    if (record.battlefieldUnit)
        box.maxLife = ToInt32(int64_t(double(box.maxLife) * (1 + box.battlefieldLifeRate)));
    // The last 0 leaves the ghost of a hero or mercenary without life.
    box.maxLife = ToBattlefield(box.maxLife, 0, 0);

    int64_t mana = (i * 7 / 10 + 3 * l) * (i / 2 + l + 100) / 100 + 5;
    if (type != 0)
    {
        // Replaces the ordinary mana: intelligence 200 at level 100 gives 2898 here, 1325 above.
        mana = (i * 7 / 10 + 2 * l) * (i * 3 / 10 + l + 100) / 222 + 2500;
        // Has five entries, so an attack class beyond them would read past the end.
        constexpr int32_t percents[] = { 100, 110, 120, 150, 120 }; // by AttackClass
        mana = mana * percents[size_t(box.attackClass)] / 100;
    }
    box.baseMaxMana = box.maxMana = ToInt32(mana);
}

// --- Bonuses ---------------------------------------------------------------------------------------------------------

void ParameterSteps::ApplyHeroBuff()
{
    if (!heroBuff)
        return;
    const int32_t(&values)[11] = heroBuff->values;
    const auto raise = [](int32_t& value, int64_t added, int32_t& kept)
    {
        kept = ToInt32(added);
        Add(value, added);
    };
    if (cltParametaBox::Range* const attack = OwnAttack())
    {
        // Low gains a percentage of high, and has to do so before high is raised: 100 to 200 with
        // 10 percent becomes 120 to 220, the width unchanged.
        Add(attack->low, Percent(attack->high, values[kBuffAttack]));
        raise(attack->high, Percent(attack->high, values[kBuffAttack]), box.heroBonus.attack);
    }
    raise(box.attackDefence, Percent(box.attackDefence, values[kBuffDefence]), box.heroBonus.attackDefence);
    raise(box.defence, Percent(box.defence, values[kBuffDefence]), box.heroBonus.defence);
    // Replaces what stands in the box instead of adding to it; zero or less leaves it.
    if (values[kBuffBonusA] > 0)
        box.bonusA = values[kBuffBonusA];
    if (values[kBuffBonusB] > 0)
        box.bonusB = values[kBuffBonusB];
    raise(box.hitCritical, Percent(box.hitCritical, values[kBuffCritical]), box.heroBonus.hitCritical);
    raise(box.critical, Percent(box.critical, values[kBuffCritical]), box.heroBonus.critical);
    raise(box.maxLife, int64_t(values[kBuffLife] / 100) * box.maxLife, box.heroBonus.life);
    raise(box.magicDefence, values[kBuffMagicDefence], box.heroBonus.magicDefence);
}

void ParameterSteps::ApplyBattlefieldRates()
{
    const bool unit = record.battlefieldUnit;
    for (cltParametaBox::Range& attack : box.attack)
        for (int32_t* const value : { &attack.low, &attack.high })
        {
            // The ghost's cut precedes rate and penalties: 1000 becomes 300, with a rate of 0.5 it
            // is 450, after two penalties 405.
            if (record.battlefieldGhost)
                *value = Percent(*value, 30);
            if (unit)
                *value = AfterPenalties(ToInt32(int64_t(double(*value) * (1 + box.battlefieldAttackRate))));
        }
    // Only the rate is applied, since SetDefence has already sent this value through
    // ToBattlefield.
    if (unit)
        box.attackDefence = ToInt32(int64_t(double(box.attackDefence) * (1 + box.battlefieldDefenceRate)));
}

void ParameterSteps::AddEquipmentEffects()
{
    box.AddMaxLife(Cut(18));
    box.AddMaxLife(Corps(kCorpsMaxLife));
    Add(box.maxMana, int64_t(Cut(37)) + Corps(kCorpsMaxMana));
}

void ParameterSteps::AddLightningBonus()
{
    const MagicAttribute* const magic = kind.GetWeaponType() == WeaponType::Whip ? FindLightning() : nullptr;
    // The bonus needs an entry found for the whip whose kind is the member's own.
    if (!magic || magic->kind != record.kind)
        return;
    const LightningBonus& bonus = GetLightningBonus(type != 0);
    if (cltParametaBox::Range* const attack = OwnAttack())
    {
        AddPercent(attack->low, bonus.attack);
        AddPercent(attack->high, bonus.attack);
    }
    AddPercent(box.attackDefence, bonus.defence);
    AddPercent(box.defence, bonus.defence);
    AddPercent(box.magicDefence, bonus.magicDefence);
    Add(box.activePowerLow, bonus.activePower);
    Add(box.activePowerHigh, bonus.activePower);
}

void ParameterSteps::AddCollectionBonus()
{
    const float ratio = GetCollectionRatio(type);
    if (!owner || record.noBonus || ratio <= 0)
        return;
    // Holds a reference, so the loop below writes straight into the box.
    struct Target
    {
        int32_t statistic;
        int32_t& value;
    };
    // Fields that share a number gain the same amount, which keeps both ends of the power range in
    // step with activePower.
    for (const Target& target : { Target{ 0, box.maxLife }, { 1, box.maxMana }, { 8, box.attackDefence },
             { 8, box.defence }, { 9, box.magicDefence }, { 10, box.hitCritical }, { 10, box.critical },
             { 13, box.seriesHit }, { 14, box.activePower }, { 14, box.activePowerLow }, { 14, box.activePowerHigh } })
        for (const bool ofClass : { false, true })
            Add(target.value, int64_t(ratio * float(GetCollectionBonus(*owner, kind, ofClass, target.statistic))));
}

void ParameterSteps::AddMemberBonus()
{
    if (!record.noBonus)
    {
        const auto raise = [&](int32_t& value, int32_t i)
        {
            // Points come before the percentage, which therefore covers them too: 1000 with 50
            // points and 10 percent is 1155.
            Add(value, sol.GetMemberBonus(0, i));
            AddPercent(value, sol.GetMemberBonus(1, i));
        };
        raise(box.seriesHit, 7);
        const int64_t flat = sol.GetMemberBonus(0, 8);
        // The gain is reckoned from activePower and given to both ends unchanged: 100 with 20
        // points and 10 percent gains 20 + 12 = 32.
        const int64_t power = flat + (box.activePower + flat) * sol.GetMemberBonus(1, 8) / 100;
        Add(box.activePowerLow, power);
        Add(box.activePowerHigh, power);
        Add(box.activePower, power);
        // The percentage works on the value moved up by 200: 100 with 10 percent goes from 300 to
        // 330 and ends at 130. At -200 or below nothing is added.
        if (int32_t shown = ToInt32(int64_t(box.magicDefence) + 200); shown > 0)
        {
            raise(shown, 4);
            box.magicDefence = shown - 200;
        }
        raise(box.defence, 3);
        raise(box.attackDefence, 3);
        raise(box.hitCritical, 5);
        raise(box.critical, 5);
        raise(box.maxLife, 0);
        raise(box.maxMana, 1);
    }
    // Stands outside the test for noBonus and after the percentages, so it is granted regardless
    // and is not multiplied.
    const int32_t defence = Corps(kCorpsDefence);
    Add(box.attackDefence, defence);
    Add(box.defence, defence);
}
