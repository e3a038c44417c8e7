/*
 * One skill slot of a squad member, packed into four bytes because SolRecord embeds five.
 */
#pragma once

#include "core/SkillId.h"

#include <cstdint>

struct SolSkillSlot
{
    ShortSkillId skill;
    uint8_t level = 0;
    uint8_t useInBattle = 1;
};
static_assert(sizeof(SolSkillSlot) == 4);

int32_t GetSkillSlotLevel(const SolSkillSlot (&slots)[5], SkillId skill); // -1 when absent
