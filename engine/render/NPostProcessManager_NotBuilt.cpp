/*
 * Defines frame calls and bloom settings with no drawing behind them: each hands its own name to
 * NOT_BUILT and returns nothing.
 */
#include "core/NotBuilt.h"
#include "engine/render/NPostProcessManager.h"

void NPostProcessManager::OnRenderFrameStart(float) { NOT_BUILT("NPostProcessManager::OnRenderFrameStart"); }
void NPostProcessManager::OnRenderFrameEnd(float) { NOT_BUILT("NPostProcessManager::OnRenderFrameEnd"); }
void NPostProcessManager::SetBrightPassThreshold(float) { NOT_BUILT("NPostProcessManager::SetBrightPassThreshold"); }
void NPostProcessManager::SetBrightPassOffset(float) { NOT_BUILT("NPostProcessManager::SetBrightPassOffset"); }
void NPostProcessManager::SetBloomScale(float) { NOT_BUILT("NPostProcessManager::SetBloomScale"); }
