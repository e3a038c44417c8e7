/*
 * The five camera methods of a battle share a single NOT_BUILT label, so the label alone does not
 * tell which was called. KeepsCamera returns the macro's result as its answer.
 */
#include "client/present/cltBattleCharManager.h"

#include "core/NotBuilt.h"

void cltBattleCharManager::SetCameraShot(int32_t, int32_t, int32_t) { NOT_BUILT("camera shots of a battle"); }
void cltBattleCharManager::StartCameraShot(int32_t, int32_t) { NOT_BUILT("camera shots of a battle"); }
void cltBattleCharManager::OnBulletNear(int32_t) { NOT_BUILT("camera shots of a battle"); }
bool cltBattleCharManager::KeepsCamera(int32_t) const { return NOT_BUILT("camera shots of a battle"); }
void cltBattleCharManager::EndCameraHold() { NOT_BUILT("camera shots of a battle"); }
