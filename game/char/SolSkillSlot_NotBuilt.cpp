/*
 * Answers the slot lookup with NOT_BUILT alone, without reading the slots.
 */
#include "game/char/SolSkillSlot.h"

#include "core/NotBuilt.h"

int32_t GetSkillSlotLevel(const SolSkillSlot (&)[5], int32_t) { return NOT_BUILT("get skill slot level"); }
