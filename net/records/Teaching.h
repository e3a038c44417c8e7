// Asks a teacher for the next level. Players teach each other too.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct MakeSkillRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INCMAKESKILLLEVEL;

    int32_t player = 0; // who teaches; else 0, and
    uint8_t skill = 0;
    uint8_t unused5[3] = {};
    int32_t teacher = 0; // … the kind of a townsman
};
static_assert(sizeof(MakeSkillRequest) == 12);

struct LifeSkillRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INCLIFESKILLLEVEL;

    uint8_t skill = 0;
    uint8_t unused1[3] = {};
    int32_t teacher = 0;
};
static_assert(sizeof(LifeSkillRequest) == 8);

// --- A player teaches another ---

enum TeachingSubject : int32_t
{
    kTeachCraft = 0,
    kTeachMonster = 1,
    kTeachNothing = 2, // not chosen yet
};

struct Pupil
{
    CharId id;
    PersonId personId; // of who is not on the map
    int32_t server = 0;
};

struct PupilRequest // what he knows
{
    static constexpr uint16_t kType = 2849;

    uint8_t subject = kTeachCraft;
    uint8_t unused1[3] = {};
    Pupil pupil;
};
static_assert(sizeof(PupilRequest) == 16);

struct PupilSkills // GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO
{
    static constexpr int32_t kSkills = 50;

    CharId pupil;
    int32_t levels[kSkills] = {}; // -1: he knows nothing of it
    PersonId personId;
};
static_assert(sizeof(PupilSkills) == 208);

struct PupilMonsters // GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO
{
    CharId pupil;
    uint32_t known[4][100] = {}; // a cltMonsterBook
};

struct TeachingRequest
{
    static constexpr uint16_t kType = 2852;

    int32_t subject = kTeachCraft;
    CharId pupil;
    PersonId personId;
    int32_t what = 0; // make skill, or kind of monster
    int32_t level = 0;
    int32_t server = 0;
};
static_assert(sizeof(TeachingRequest) == 24);

struct TeachingOffer // GAMEMSG_RESPONSE_INSTRUCTACCEPT
{
    enum Kind : int32_t
    {
        kCraft = 0,
        kMonster = 1,
        kCraftTaught = 2, // the pupil has accepted, or not
        kMonsterTaught = 3,
        kCraftRefused = 4,
        kMonsterRefused = 5,
        kCraftKnown = 6,
        kMonsterKnown = 7,
    };

    int32_t kind = kCraft;
    int32_t subject = 0; // make skill, or kind of monster
    int32_t level = 0;
    int32_t teacher = 0;
    TextField<24> name;
};
static_assert(sizeof(TeachingOffer) == 64);

// --- The pupil answers; a craft that he accepts is a MakeSkillRequest ---

struct LearnMonsterRequest
{
    static constexpr uint16_t kType = 2861;

    int32_t teacher = 0;
    int32_t kind = 0;
    uint8_t level = 0;
    uint8_t unused9[3] = {};
};
static_assert(sizeof(LearnMonsterRequest) == 12);

struct TeachingRefusal
{
    static constexpr uint16_t kType = 2854;

    uint8_t subject = kTeachCraft;
    uint8_t unused1[3] = {};
    int32_t what = 0;
    int32_t teacher = 0;
};
static_assert(sizeof(TeachingRefusal) == 12);
