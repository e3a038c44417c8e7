#include "core/NotBuilt.h"
#include "game/common/cltStrategyManager.h"

int32_t cltStrategyManager::AppendMonsterKinds(int32_t, int32_t, int32_t*, int32_t*, int32_t, int32_t) const
{
    return NOT_BUILT("monsters of an instance dungeon's troop");
}
