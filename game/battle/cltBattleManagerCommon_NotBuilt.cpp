#include "game/battle/cltBattleManagerCommon.h"

#include "core/NotBuilt.h"

bool cltBattleManagerCommon::Decide_Magic(int32_t, int32_t, int32_t, int32_t, int32_t, ActionKey)
{
    return NOT_BUILT("decide magic");
}
