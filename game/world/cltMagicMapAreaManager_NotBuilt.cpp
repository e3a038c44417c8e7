/*
 * Answers the area lookup and both effect texts through NOT_BUILT. The magic's number is not read,
 * so it makes no difference here.
 */
#include "game/world/cltMagicMapAreaManager.h"

#include "core/NotBuilt.h"

const MagicMapArea* cltMagicMapAreaManager::FindMagicMapArea(int32_t) const { return NOT_BUILT("find Magic Map Area"); }
const char16_t* cltMagicMapAreaManager::GetFirstEffectText(int32_t) const { return NOT_BUILT("get First Effect Text"); }
const char16_t* cltMagicMapAreaManager::GetSecondEffectText(int32_t) const
{
    return NOT_BUILT("get Second Effect Text");
}
