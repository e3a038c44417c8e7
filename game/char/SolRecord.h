// The data of one squad member as the server sends it. cltSolInfo holds one and gives the rules over it. Fields that
// nobody reads are named by their offset; the pointers of the sender's memory are never followed.
#pragma once

#include "core/WhoIds.h"
#include "game/char/SolSkillSlot.h"
#include "game/common/PackedTime.h"

#include <cstdint>

struct SolBonusEntry
{
    int32_t id = 0;
    int32_t magic = 0;
    int32_t value1 = 0, value2 = 0;
    int32_t chance = 0;
};
static_assert(sizeof(SolBonusEntry) == 20);

struct SolBonusList
{
    int32_t count = 0;
    SolBonusEntry entries[5];
};

struct SolRecord
{
    // What he has gained for good, in the order of its labels. Special members have a fifth of it, but for what adds to
    // the attack of their things.
    enum Given
    {
        GivenStr,
        GivenDex,
        GivenVit,
        GivenInt,
        GivenDefence,
        GivenMagicDefence,
        GivenCritical,
        GivenSeriesHit,
        GivenAttackLow,
        GivenAttackHigh,
        GivenItemAttackLow,
        GivenItemAttackHigh,
        GivenActivePower,
        kGiven
    };

    void EndName() { name[std::size(name) - 1] = u'\0'; } // of one that a message brought

    int64_t id = 0;
    int32_t kind = 0; // 0 or less: an empty place
    char16_t name[24] = {};
    uint32_t exp[2] = {};
    int16_t level = 1;
    int16_t skillPoints = 0;
    uint8_t learnedPoints = 0; // at most 60
    int32_t life = 14;
    int32_t mana = 11;
    uint32_t pointer84 = 0;
    int32_t value88 = 0;
    uint32_t pointer92 = 0;
    int32_t value96 = 0;
    SolSkillSlot skills[5];
    uint8_t bytes120[40] = {};
    uint8_t position = 0; // in the formation
    PackedTime birthday;
    uint8_t bonusPoints = 0;  // still to be given
    uint8_t allotted[4] = {}; // STR, DEX, VIT, INT; each point counts five
    PackedTime period;
    uint8_t slotKind = 0; // 1 and 2 are bound to the period
    uint8_t takePart = 0;
    uint8_t semiAuto = 0;
    int32_t skin = 0;
    uint8_t sizePercent = 0;    // of one kind
    int32_t statPoints[4] = {}; // STR, DEX, VIT, INT
    int32_t statExtras[4] = {};
    int32_t shownVitExtra = 0;
    int32_t defenceBase = 0, defenceExtra = 0;
    int32_t magicDefenceExtra = 0;
    int16_t values248[2] = {};
    int32_t resistances[8] = {};
    uint8_t attackPick = 0; // both attacks of the items are the low one (1) or the high one (2)
    CharId ownerUnique;
    int32_t heroKind = 0; // whose hero buff applies
    int32_t lightningKind = 0;
    uint8_t magicLevel = 0;
    int32_t given[kGiven] = {};
    SolBonusList bonusLists[2];
    int32_t memberType = 0; // 0 ordinary, 1..3 special
    int32_t modes[2] = {};
    uint8_t battlefieldUnit = 0;
    int32_t attackExtras[4] = {};
    int32_t attackLow = 0, attackHigh = 0;
    int32_t hitRate = 0, seriesHitExtra = 0, criticalExtra = 0;
    int32_t escapeBase = 0;
    int32_t penaltyCount = 0;
    int32_t values624[3] = {};
    int32_t setIds[18] = {}; // item sets worn, and what each adds
    int32_t setValues[18] = {};
    int32_t values780[18] = {};
    int16_t heroBuffPower[3] = {};
    int32_t battlefieldRevision = 0;
    int32_t value864 = 0;
    uint8_t battlefieldGhost = 0;
    int32_t value872 = 0;
    uint8_t noBonus = 0;
    int32_t value880 = 0;
    uint8_t value884 = 1;
    int32_t memberBonus[2][11] = {}; // flat, percent

    // What magics change, in the order of their pairs; news of small changes name one more, which nobody uses.
    static constexpr int32_t kBattleStats = 12;
    int32_t* GetBattleStat(int32_t stat)
    {
        int32_t* const stats[kBattleStats] = { &statExtras[0], &statExtras[1], &statExtras[2], &statExtras[3],
            &attackExtras[0], &defenceExtra, &magicDefenceExtra, &criticalExtra, &hitRate, &seriesHitExtra, &escapeBase,
            &values624[0] };
        return stat >= 0 && stat < kBattleStats ? stats[stat] : nullptr;
    }
};
static_assert(sizeof(SolRecord) == 976);
