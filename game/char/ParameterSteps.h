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

// What the options of worn items add (ParameterSteps::Option), and what a corps does (ParameterSteps::Corps).
enum ItemOption : int32_t
{
    kOptionDefence = 1,
    kOptionInt,
    kOptionVit,
    kOptionCritical,
    kOptionStr,
    kOptionDex,
    kOptionAttack,
    kOptionMagicDefence,
    kOptionSeriesHit = 11,
    kOptionActivePower,
};
enum CorpsGain : int32_t
{
    kCorpsMaxLife = 1,
    kCorpsMaxMana,
    kCorpsCritical,
    kCorpsSeriesHit = 5,
    kCorpsAttack,
    kCorpsAttackPercent,
    kCorpsActivePower = 16,
    kCorpsStr, // then DEX, VIT and INT
    kCorpsDefence = 21,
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
    void ApplyBattlefieldRates();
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
    int32_t Cut(int32_t effect) const;           // a tenth for special members
    int32_t AfterPenalties(int32_t value) const; // each takes a twentieth
    // On a battlefield heroes and mercenaries follow its revision; of a ghost a part is left, in percent.
    int32_t ToBattlefield(int32_t value, int32_t revision, int32_t ofGhost) const;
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
