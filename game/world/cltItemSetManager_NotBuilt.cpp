/*
 * Answers through NOT_BUILT; the caller's text buffer is not written here.
 */
#include "game/world/cltItemSetManager.h"

#include "core/NotBuilt.h"

bool cltItemSetManager::MakeSetItemExplanation(int32_t, char16_t*, int32_t) const
{
    return NOT_BUILT("make Set Item Explanation");
}
