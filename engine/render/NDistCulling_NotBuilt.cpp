/*
 * Defines distance culling functions with no culling behind them: each hands its own name to
 * NOT_BUILT, and GetCullingMode returns what that gives.
 */
#include "core/NotBuilt.h"
#include "engine/render/NDistCulling.h"

void NDistCulling::SetFadeRange(float, float) { NOT_BUILT("NDistCulling::SetFadeRange"); }
void SetCullingMode(int32_t) { NOT_BUILT("SetCullingMode"); }
int32_t GetCullingMode() { return NOT_BUILT("GetCullingMode"); }
void SetDistanceCullingEnabled(bool) { NOT_BUILT("SetDistanceCullingEnabled"); }
void SetCullingDistance(NiAVObject*, float, bool) { NOT_BUILT("SetCullingDistance"); }
void ReplaceCullingFunctors(NiAVObject*, float) { NOT_BUILT("ReplaceCullingFunctors"); }
