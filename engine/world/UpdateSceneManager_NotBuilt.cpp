/*
 * Answers Submit, WaitAll and GetThreadCount with NOT_BUILT and the method's name; no worker is
 * involved.
 */
#include "core/NotBuilt.h"
#include "engine/world/UpdateSceneManager.h"

int32_t N3D::UpdateSceneManager::Submit(int32_t, ITask*) { return NOT_BUILT("N3D::UpdateSceneManager::Submit"); }
void N3D::UpdateSceneManager::WaitAll() { NOT_BUILT("N3D::UpdateSceneManager::WaitAll"); }
int32_t N3D::UpdateSceneManager::GetThreadCount() { return NOT_BUILT("N3D::UpdateSceneManager::GetThreadCount"); }
