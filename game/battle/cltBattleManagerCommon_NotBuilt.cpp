/*
 * Decide_Magic ignores its arguments and returns what NOT_BUILT gives.
 */
#include "core/NotBuilt.h"
#include "game/battle/cltBattleManagerCommon.h"

bool cltBattleManagerCommon::Decide_Magic(int32_t, int32_t, int32_t, int32_t, int32_t, ActionKey)
{
    return NOT_BUILT("decide magic");
}
