/*
 * Defines the distributor's calls and its create and destroy functions as bodies that only report
 * their own name through NOT_BUILT. No step is run and no time is kept.
 */
#include "core/NotBuilt.h"
#include "engine/world/NProcessDistributor.h"

// The pointer is neither stored nor deleted, so the step stays with the caller.
void NProcessDistributor::AddBeforeRenderStep(NProcessUpdater*)
{
    NOT_BUILT("NProcessDistributor::AddBeforeRenderStep");
}
void NProcessDistributor::AddAfterRenderStep(NProcessUpdater*) { NOT_BUILT("NProcessDistributor::AddAfterRenderStep"); }
void NProcessDistributor::SetFrameTime(float) { NOT_BUILT("NProcessDistributor::SetFrameTime"); }
void NProcessDistributor::UpdateBeforeRender() { NOT_BUILT("NProcessDistributor::UpdateBeforeRender"); }
void NProcessDistributor::UpdateAfterRender() { NOT_BUILT("NProcessDistributor::UpdateAfterRender"); }
// The answer comes from NOT_BUILT, not from any clock.
bool NProcessDistributor::IsTooEarly() { return NOT_BUILT("NProcessDistributor::IsTooEarly"); }
bool NProcessDistributor::ShouldRender() { return NOT_BUILT("NProcessDistributor::ShouldRender"); }
void NProcessDistributor::SetRoundRate(float) { NOT_BUILT("NProcessDistributor::SetRoundRate"); }
void NProcessDistributor::SetRoundPeriod(float) { NOT_BUILT("NProcessDistributor::SetRoundPeriod"); }
void CreateProcessDistributor() { NOT_BUILT("CreateProcessDistributor"); }
void DestroyProcessDistributor() { NOT_BUILT("DestroyProcessDistributor"); }
