/*
 * Defines NCharManager's calls for animation, item effects, indicators, free objects and world
 * effects without doing their work. Arguments are ignored, and NOT_BUILT gets a short phrase that
 * names the feature, shared by the calls that belong together. Functions with a result pass on
 * what NOT_BUILT returns. Many of the signatures are also defined in NCharManager_Effects.cpp, so
 * a program can link one of the two files but not both; a signature changed there has to be
 * changed here as well.
 */
#include "core/NotBuilt.h"
#include "engine/world/NCharManager.h"
#include "scenegraph/NiPoint3.h"

void NCharManager::SetCharAnimationFrame(Char3DKey, int32_t) { NOT_BUILT("a frame of a movement"); }
void NCharManager::SetCharAnimationSpeed(Char3DKey, float) { NOT_BUILT("the speed of one character"); }
void NCharManager::SetNamedPartValue(Char3DKey, const char*, int32_t, int32_t) { NOT_BUILT("values of a part"); }
void NCharManager::SetEffectIndex(N3DCEffectIndex*) { NOT_BUILT("item effects"); }
bool NCharManager::AttachIndexedEffect(Char3DKey, const char*, int32_t, int32_t) { return NOT_BUILT("item effects"); }
void NCharManager::DetachIndexedEffect(Char3DKey, const char*, int32_t) { NOT_BUILT("item effects"); }
bool NCharManager::RegisterCharEffect(int32_t, const char*, const NiPoint3&, uint32_t)
{
    return NOT_BUILT("numbered effects");
}
void NCharManager::UnregisterCharEffect(int32_t) { NOT_BUILT("numbered effects"); }
void NCharManager::SetCharEffectParams(int32_t, float, float) { NOT_BUILT("numbered effects"); }
bool NCharManager::RegisterCharModel(int32_t, const char*, const NiPoint3&, uint32_t)
{
    return NOT_BUILT("numbered models");
}
void NCharManager::ShowIndicator(Char3DKey, int32_t, bool) { NOT_BUILT("indicators"); }
void NCharManager::ShowIndicatorAtNode(Char3DKey, int32_t, const char*, bool) { NOT_BUILT("indicators"); }
void NCharManager::SetIndicatorPosition(Char3DKey, int32_t, const NiPoint3&) { NOT_BUILT("indicators"); }
void NCharManager::SetIndicatorScale(Char3DKey, int32_t, float) { NOT_BUILT("indicators"); }
void NCharManager::SetIndicatorRotation(Char3DKey, int32_t, float, const NiPoint3&) { NOT_BUILT("indicators"); }
void NCharManager::RemoveAllIndicators(Char3DKey) { NOT_BUILT("indicators"); }
void NCharManager::ShowFreeObject(Char3DKey, int32_t, bool) { NOT_BUILT("free objects"); }
void NCharManager::ShowFreeObjectAtNode(Char3DKey, int32_t, const char*, bool) { NOT_BUILT("free objects"); }
void NCharManager::RemoveAllFreeObjects(Char3DKey) { NOT_BUILT("free objects"); }
// The result of NOT_BUILT has to convert to a model pointer here and to bool in the functions
// around it.
NModelBirthAndDeath* NCharManager::SpawnEffectAt(const NiPoint3&, int32_t) { return NOT_BUILT("effects of the world"); }
bool NCharManager::RemoveWorldModel(NModelBirthAndDeath*) { return NOT_BUILT("effects of the world"); }
