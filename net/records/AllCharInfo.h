// All that the server knows of the own character, in three messages: GAMEMSG_RESPONSE_ALLCHARINFO_PART1 to _PART3.
#pragma once

#include "core/SkillId.h"
#include "net/TextField.h"
#include "net/records/PersonState.h"

#include <cstddef>
#include <cstdint>

struct AllCharInfoPart1 // what the person owns and has earned
{
    int64_t money = 0;
    int64_t bankMoney = 0;
    int32_t battlePoints[2] = {};
    int32_t counters[9] = {}; // by cltPersonInfo::Counter
    int16_t stamina = 0;
    uint8_t unused62[2] = {};
    MarketBlock market;
    uint8_t unused1088[3008] = {};
};
static_assert(sizeof(AllCharInfoPart1) == 4096);

struct SquadSkill
{
    ShortSkillId skill; // none: an empty place
    uint8_t level = 0;
    uint8_t useInBattle = 1;
};

struct SquadRecord
{
    int32_t value0 = 0;
    int32_t value4 = 0;
    int32_t kind = 0; // 0: an empty place
    TextField<24> name;
    uint8_t unused60[8] = {};
    int16_t level = 0;
    uint8_t unused70[6] = {};
    int32_t life = 0;
    int32_t mana = 0;
    uint8_t unused84[16] = {};
    SquadSkill skills[5];
    uint8_t unused120[40] = {};
    uint8_t position = 0;
    uint8_t unused161[815] = {};
};
static_assert(offsetof(SquadRecord, kind) == 8);
static_assert(offsetof(SquadRecord, level) == 68);
static_assert(offsetof(SquadRecord, life) == 76);
static_assert(offsetof(SquadRecord, position) == 160);
static_assert(sizeof(SquadRecord) == 976);

struct AllCharInfoPart2
{
    std::byte status[48] = {};       // cltCharStatus
    std::byte collection[4520] = {}; // cltDictionaryBook
    uint8_t unused4568[776] = {};
    int32_t tutorialStep = 0;
    int32_t autoBattles = 0; // that he may still have
    int32_t squadValues[12] = {};
    SquadRecord squad[9];
    int32_t value14184 = 0;
};
static_assert(offsetof(AllCharInfoPart2, tutorialStep) == 5344);
static_assert(offsetof(AllCharInfoPart2, squad) == 5400);
static_assert(sizeof(AllCharInfoPart2) == 14188);

struct AllCharInfoSkills // behind it
{
    std::byte heroSpecs[74] = {};  // cltHeroSpecialization
    std::byte gageSkills[84] = {}; // cltBattleGageSlots
};
static_assert(sizeof(AllCharInfoSkills) == 158);

struct AllCharInfoPart3
{
    static constexpr size_t kItemSize = 56; // of cltItem

    uint8_t bag[105 * kItemSize] = {};
    uint8_t quickBar[10 * kItemSize] = {};
    uint8_t members[9][25 * kItemSize] = {};
};
static_assert(offsetof(AllCharInfoPart3, members) == 6440);
static_assert(sizeof(AllCharInfoPart3) == 19'040);
