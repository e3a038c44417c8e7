/*
 * GetStageValue ignores its four arguments and returns what NOT_BUILT yields.
 */
#include "game/world/cltPopStageBuffTable.h"

#include "core/NotBuilt.h"

int32_t cltPopStageBuffTable::GetStageValue(int32_t, const cltSolInfo*, const cltCharCommon*, bool) const
{
    return NOT_BUILT("the stage in which a character fights");
}
