#include "game/world/cltSolSkinManager.h"

#include "core/NotBuilt.h"

const SolSkin* cltSolSkinManager::GetSkinInfo(int32_t) const { return NOT_BUILT("get Skin Info"); }
bool cltSolSkinManager::CanWearSkin(int32_t, int32_t) const { return NOT_BUILT("can Wear Skin"); }
void cltSolSkinManager::RemoveSkin(int32_t) { NOT_BUILT("remove Skin"); }
int32_t cltSolSkinManager::GetSkinValue(int32_t, int32_t) const { return NOT_BUILT("get Skin Value"); }
void cltSolSkinManager::GetSkinList(const cltPersonInfoChild*, int32_t, std::vector<int32_t>&) const
{
    NOT_BUILT("get Skin List");
}
int32_t cltSolSkinManager::GetOptionCount(int32_t) const { return NOT_BUILT("get Option Count"); }
int64_t cltSolSkinManager::GetOptionCost(int32_t, int32_t) const { return NOT_BUILT("get Option Cost"); }
