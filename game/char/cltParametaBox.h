// The values that follow from a squad member's level, points, equipment and bonuses. Built on the stack where a value
// is needed:
//
//     cltParametaBox box;
//     box.Set(member);
//     if (box.Action())
//         ShowLife(member->GetLife(), box.maxLife);
#pragma once

#include "core/Idle.h"
#include "core/ItemKind.h"

#include <cstdint>

enum class AttackClass : int32_t;
class cltKindInfo;
class cltSolInfo;
struct HeroBuffInfo;

class cltParametaBox
{
public:
    void Init() { *this = cltParametaBox(); }
    void Set(cltSolInfo* member);
    bool Action();

    int32_t GetMinAttack() const;
    int32_t GetMaxAttack() const;
    int32_t GetEscapeRate() const;
    int64_t GetNextLevelExp() const;
    int64_t GetLevelExp() const;
    int32_t RollActivePower(int32_t add) const;
    void AddMaxLife(int32_t value); // never beyond the largest number
    void SetAttackType(AttackClass attackClass, ItemKind weapon, int32_t kind);

    // Five times the points that the player gave.
    int32_t GetSolBonusA() const; // VIT
    int32_t GetSolBonusB() const; // INT
    int32_t GetSolBonusC() const; // DEX
    int32_t GetSolBonusD() const; // STR
    int32_t GetVitWithItems() const { return GetSolBonusA() + itemVit; }

    // Set by the battlefield before Action.
    float battlefieldAttackRate = 0, battlefieldDefenceRate = 0, battlefieldLifeRate = 0;

    int32_t shownStr = 0, shownDex = 0, shownVit = 0, shownInt = 0;
    int32_t itemStr = 0, itemDex = 0, itemVit = 0, itemInt = 0;
    int32_t str = 0, dex = 0, vit = 0, intelligence = 0;
    int32_t maxLife = 0, maxMana = 0;
    Idle<int32_t> baseMaxLife, baseMaxMana;
    int32_t attackDefence = 0, defence = 0;         // against hits, and as shown
    int32_t magicDefenceBase = 0, magicDefence = 0; // shown with 200 more
    int32_t criticalBase = 0, hitCritical = 0, critical = 0;
    Idle<int32_t> criticalColumn;
    int32_t seriesHit = 0, hitRate = 0;
    int32_t baseAttack[3] = {}; // by strength, dexterity, intelligence
    int32_t itemAttackLow = 0, itemAttackHigh = 0;
    struct Range
    {
        int32_t low = 0, high = 0;
    };
    Range attack[3]; // of the attack classes 1; 2 and 3; 4
    int32_t attackRange = 0;
    int32_t attackType = 0;
    AttackClass attackClass{};
    int32_t itemEscapeRate = 0; // in tenths
    Idle<int32_t> resist[8], itemResist[8];
    int32_t activePower = 0, activePowerLow = 0, activePowerHigh = 0;
    Idle<int32_t> levelValues[2];
    int32_t bonusA = 0, bonusB = 0;
    struct HeroBonus // how much of the above the hero buff added
    {
        int32_t life = 0, attack = 0, attackDefence = 0, defence = 0, magicDefence = 0;
        int32_t intelligence = 0, hitCritical = 0, critical = 0;
    } heroBonus;

private:
    friend struct ParameterSteps;

    int32_t GetAttackSlot(bool report) const; // of the attack type, in `attack`; -1 none

    cltSolInfo* member = nullptr;
    const cltKindInfo* kind = nullptr;
};
