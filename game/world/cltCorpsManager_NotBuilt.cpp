/*
 * GetCorpsBonus reads none of its four arguments and returns what NOT_BUILT yields.
 */
#include "game/world/cltCorpsManager.h"

#include "core/NotBuilt.h"

int32_t cltCorpsManager::GetCorpsBonus(const cltCharCommon*, const cltSolInfo&, int32_t, bool) const
{
    return NOT_BUILT("corps bonus");
}
