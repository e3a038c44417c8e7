/*
 * Supplies bodies for four settings of NSpeedTreeManager and for GetSpeedTreeManager. They only
 * pass their own names to NOT_BUILT, so the arguments are dropped and no setting is kept.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NSpeedTreeManager.h"

void NSpeedTreeManager::SetQuality(int32_t) { NOT_BUILT("NSpeedTreeManager::SetQuality"); }
void NSpeedTreeManager::SetLodDistances(float, float) { NOT_BUILT("NSpeedTreeManager::SetLodDistances"); }
void NSpeedTreeManager::SetBillboardSupport(bool) { NOT_BUILT("NSpeedTreeManager::SetBillboardSupport"); }
void NSpeedTreeManager::SetDrawing(bool) { NOT_BUILT("NSpeedTreeManager::SetDrawing"); }
NSpeedTreeManager* GetSpeedTreeManager() { return NOT_BUILT("GetSpeedTreeManager"); }
