/*
 * Answers the reward rate through NOT_BUILT, whichever dungeon is asked for.
 */
#include "game/world/cltIndunRewardRateTable.h"

#include "core/NotBuilt.h"

int32_t cltIndunRewardRateTable::GetRate(int32_t) const { return NOT_BUILT("get Rate"); }
