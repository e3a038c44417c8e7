/*
 * Defines the shadow map calls with no shadows behind them: each hands its own name to NOT_BUILT,
 * and those that return something, a pointer or a bool, return what that gives.
 */
#include "core/NotBuilt.h"
#include "engine/render/NShadowMap.h"

NShadowMap* NShadowMap::Create(NiLight*, int32_t, NCameraController*, NAtmosphereDome*, NiRenderer*, NiTexture*)
{
    return NOT_BUILT("NShadowMap::Create");
}
bool NShadowMap::AddCaster(NiAVObject*) { return NOT_BUILT("NShadowMap::AddCaster"); }
bool NShadowMap::AddReceiver(NiNode*, bool) { return NOT_BUILT("NShadowMap::AddReceiver"); }
bool NShadowMap::RemoveReceiver(NiNode*) { return NOT_BUILT("NShadowMap::RemoveReceiver"); }
void NShadowMap::SetSkipShadow(NiAVObject*, bool) { NOT_BUILT("NShadowMap::SetSkipShadow"); }
void NShadowMap::Render(NiCamera*, bool, bool, bool) { NOT_BUILT("NShadowMap::Render"); }
