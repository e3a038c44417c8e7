/*
 * Gives the two area target functions bodies that only answer with NOT_BUILT.
 */
#include "game/battle/AttackArea.h"

#include "core/NotBuilt.h"

int32_t CollectAreaTargets(int32_t, cltPersonInfoChild*, int32_t, int32_t, const cltSolInfo*, int32_t)
{
    return NOT_BUILT("collect area targets");
}
bool PopAreaTarget(int32_t&, int32_t&) { return NOT_BUILT("pop area target"); }
