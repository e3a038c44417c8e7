/*
 * Bodies for Update and Clear that only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NEffectManager.h"

void NEffectManager::Update(NiMeshUpdateProcess&) { NOT_BUILT("NEffectManager::Update"); }
void NEffectManager::Clear() { NOT_BUILT("NEffectManager::Clear"); }
