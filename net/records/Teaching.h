// Asks a teacher for the next level.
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
