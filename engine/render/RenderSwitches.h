// What the options decide about drawing, and what the machine can draw. Main thread; a change reaches an object with
// its next draw.
#pragma once

void SetShadowsEnabled(bool on);
bool GetShadowsEnabled();
void SetSoftShadows(bool on);
bool GetSoftShadows();
void SetBlobShadows(bool on);
bool GetBlobShadows();
void SetFogEnabled(bool on);
bool GetFogEnabled();
bool GetOutlineGlowEnabled();
bool SupportsShaderModel2();
bool IsDepthTextureSupported();
