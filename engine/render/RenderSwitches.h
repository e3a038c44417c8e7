// What the options decide about drawing, and what the machine can draw.
#pragma once

void SetShadowsEnabled(bool on);
bool GetShadowsEnabled();
void SetSoftShadows(bool on);
void SetBlobShadows(bool on);
bool GetBlobShadows();
void SetFogEnabled(bool on);
bool SupportsShaderModel2();
bool IsDepthTextureSupported();
