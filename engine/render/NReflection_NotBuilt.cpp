/*
 * Defines the reflection calls with no drawing behind them: each hands the same words to
 * NOT_BUILT, and AddTarget returns its result.
 */
#include "core/NotBuilt.h"
#include "engine/render/NReflection.h"

bool NReflection::AddTarget(NiMesh&, int32_t, int32_t) { return NOT_BUILT("reflections on water"); }
void NReflection::RemoveTarget(NiMesh&) { NOT_BUILT("reflections on water"); }
void NReflection::Render(const NiCamera&, const std::function<void(const NiCamera&)>&)
{
    NOT_BUILT("reflections on water");
}
