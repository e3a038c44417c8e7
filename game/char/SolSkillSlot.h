#pragma once

#include <cstdint>

struct SolSkillSlot
{
    int16_t skill = 0;
    uint8_t level = 0;
    uint8_t useInBattle = 1;
};
static_assert(sizeof(SolSkillSlot) == 4);

int32_t GetSkillSlotLevel(const SolSkillSlot (&slots)[5], int32_t skill); // -1 when absent
