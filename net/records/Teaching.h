// Asks a teacher for the next level. Players teach each other too.
#pragma once

#include <cstdint>

struct MakeSkillRequest
{
    static constexpr uint16_t kType = 2848;

    int32_t unused0 = 0;
    uint8_t skill = 0;
    uint8_t unused5[3] = {};
    int32_t teacher = 0; // his kind
};
static_assert(sizeof(MakeSkillRequest) == 12);

struct LifeSkillRequest
{
    static constexpr uint16_t kType = 4273;

    uint8_t skill = 0;
    uint8_t unused1[3] = {};
    int32_t teacher = 0;
};
static_assert(sizeof(LifeSkillRequest) == 8);

// --- A player teaches another ---

struct PupilSkills // GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO
{
    int32_t pupil = 0;
    int32_t levels[50] = {};
    int32_t value204 = 0;
};
static_assert(sizeof(PupilSkills) == 208);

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
    char16_t name[24] = {};
};
static_assert(sizeof(TeachingOffer) == 64);
