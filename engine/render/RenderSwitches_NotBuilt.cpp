/*
 * Gives these switches bodies that only pass their own name to NOT_BUILT: the setters ignore their
 * argument, and the getters answer with whatever the macro yields.
 */
#include "core/NotBuilt.h"
#include "engine/render/RenderSwitches.h"

void SetShadowsEnabled(bool) { NOT_BUILT("SetShadowsEnabled"); }
bool GetShadowsEnabled() { return NOT_BUILT("GetShadowsEnabled"); }
void SetSoftShadows(bool) { NOT_BUILT("SetSoftShadows"); }
void SetBlobShadows(bool) { NOT_BUILT("SetBlobShadows"); }
bool GetBlobShadows() { return NOT_BUILT("GetBlobShadows"); }
void SetFogEnabled(bool) { NOT_BUILT("SetFogEnabled"); }
bool SupportsShaderModel2() { return NOT_BUILT("SupportsShaderModel2"); }
bool IsDepthTextureSupported() { return NOT_BUILT("IsDepthTextureSupported"); }
