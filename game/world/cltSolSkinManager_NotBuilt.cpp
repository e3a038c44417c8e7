/*
 * Gives four methods of the skin manager bodies that hand a label to NOT_BUILT. GetSkinList would
 * answer through its vector, which it leaves unchanged, and the others return what NOT_BUILT
 * yields.
 */
#include "game/world/cltSolSkinManager.h"

#include "core/NotBuilt.h"

int32_t cltSolSkinManager::GetSkinValue(int32_t, int32_t) const { return NOT_BUILT("values of mercenaries' skins"); }
void cltSolSkinManager::GetSkinList(const cltPersonInfoChild*, int32_t, std::vector<int32_t>&) const
{
    NOT_BUILT("skins that a player owns");
}
int32_t cltSolSkinManager::GetOptionCount(int32_t) const { return NOT_BUILT("options of skins"); }
int64_t cltSolSkinManager::GetOptionCost(int32_t, int32_t) const { return NOT_BUILT("price of a skin's option"); }
