// The parts of a parameter box's calculation, in the order of their calls. They share what they find out about the
// member; the results stand in the box.
#pragma once

#include "game/char/SolRecord.h"
#include "game/char/cltParametaBox.h"
#include "game/item/cltItem.h"

#include <algorithm>

class cltCharCommon;
class cltKindInfo;
class cltSolInfo;
struct HeroBuffInfo;
struct MagicAttribute;

// Results that no 32 bits hold stay at the largest number.
constexpr int32_t ToInt32(int64_t value) { return int32_t(std::clamp<int64_t>(value, INT32_MIN, INT32_MAX)); }
constexpr int32_t Percent(int64_t value, int64_t percent) { return ToInt32(value * percent / 100); }

// What stands behind the unnamed columns of the attack table.
enum KindColumn
{
    kNearRange = 25,
    kFarRange = 26,
    kDefence = 29,
    kCritical = 30,
    kEscape = 31,
    kFirstStat = 38, // STR, DEX, VIT, INT
    kMagicDefence = 49,
    // Of the special member type 2, in place of the ordinary ones.
    kOtherFirstStat = 74,
    kOtherAttackLow = 78,
    kOtherAttackHigh = 79,
    kOtherDefence = 80,
    kOtherMagicDefence = 81,
    // Rates in thousandths, and what is added to their results.
    kStatRate = 84,
    kAttackRate = 85,
    kAttackOffset = 86,
    kLifeRate = 87,
    kLifeFactor = 88,
    kLifeFactor2 = 89,
    kLifeOffset2 = 90,
    kStatRate3 = 91,
    kAttackRate3 = 92,
    kAttackOffset3 = 93,
    kLifeRate3 = 94,
    kLifeFactor3 = 95,
};

// Equipment values (cltItemInfo::GetEquipValue) by their meaning.
enum ItemValue
{
    ItemActivePower = 28,
    ItemSeriesHit = 30,
    ItemCritical = 31,
};

struct ParameterSteps
{
    ParameterSteps(cltParametaBox& box, cltSolInfo& sol, const cltKindInfo& kind);

    void SumStats();
    void SetDefence();
    void SetMagicDefence();
    void SetCriticalAndPower();
    void SetAttack();
    void SetLifeAndMana();
    void SetAttackRanges();
    void ApplyHeroBuff();
    void ApplyBattlefield();
    void AddEquipmentEffects();
    void ApplySpecialization();
    void AddLightningBonus();
    void AddRoomEffects();
    void AddCollectionBonus();
    void AddMemberBonus();

    int32_t Option(int32_t kind) const; // sum of one option of the worn items
    int32_t Sum(int32_t equipValue) const;
    int32_t Corps(int32_t index) const;
    int32_t Given(SolRecord::Given source) const;
    int32_t Cut(int32_t effect) const; // a tenth for special members
    const MagicAttribute* FindLightning() const;
    cltParametaBox::Range* OwnAttack() const // of the attack type
    {
        const int32_t slot = box.GetAttackSlot(false);
        return slot < 0 ? nullptr : &box.attack[slot];
    }

    cltParametaBox& box;
    cltSolInfo& sol;
    SolRecord& record;
    const cltKindInfo& kind;
    const cltItem* worn;
    cltCharCommon* owner;
    const HeroBuffInfo* heroBuff = nullptr;
    int32_t type;  // of the member: 1..3 are special
    int32_t level; // as far as it counts
    bool reduced;  // fights by the rules against players
    bool isHero;
    cltItem::Scale scale;
};

float GetCollectionRatio(int32_t memberType);
// What the collection of a character adds to one statistic of a member, apart for all members and for his attack class.
int32_t GetCollectionBonus(cltCharCommon& owner, const cltKindInfo& kind, bool ofClass, int32_t statistic);
