// What the options decide about drawing, and what the machine can draw. Main thread; a change reaches an object with
// its next draw.
#pragma once

#include "scenegraph/NiBound.h"

void SetShadowsEnabled(bool on);
bool GetShadowsEnabled();
// Shadows are known in a column along the sun's rays alone; who stands outside need not look for them.
void SetShadowColumn(const NiPoint3& middle, const NiPoint3& direction, float radius);
bool IsInShadowColumn(const NiBound& bound);
void SetSoftShadows(bool on);
bool GetSoftShadows();
void SetBlobShadows(bool on);
bool GetBlobShadows();
void SetFogEnabled(bool on);
bool GetFogEnabled();
void SetOutlineGlowEnabled(bool on); // the lights round characters of a battlefield
bool GetOutlineGlowEnabled();
bool SupportsShaderModel2();
bool IsDepthTextureSupported();
