/*
 * Keeps the drawing options and the shadow column in variables of this file, which the setters
 * write and the getters read without a lock; the questions about the machine go to the renderer.
 */
#include "engine/render/RenderSwitches.h"

#include "scenegraph/NiRenderer.h"

static bool shadows = true, softShadows = false, blobShadows = false, fog = true, outlineGlow = true;

void SetShadowsEnabled(bool on) { shadows = on; }

bool GetShadowsEnabled() { return shadows; }

static struct
{
    NiPoint3 middle, direction;
    // So wide that until the first SetShadowColumn practically everything counts as inside.
    float radius = 1e9f;
} shadowColumn;

void SetShadowColumn(const NiPoint3& middle, const NiPoint3& direction, float radius)
{
    shadowColumn = { middle, direction, radius };
}

bool IsInShadowColumn(const NiBound& bound)
{
    const NiPoint3 way = bound.center - shadowColumn.middle;
    // Takes away the part of the way along the rays, which needs a direction of length 1. With the
    // middle at 0, direction (0, 0, -1) and radius 10, a bound of radius 3 at (12, 0, 50) is 12
    // aside; 12 <= 13, so it is inside.
    const NiPoint3 aside = way - shadowColumn.direction * way.Dot(shadowColumn.direction);
    return aside.Length() <= shadowColumn.radius + bound.radius;
}

void SetSoftShadows(bool on) { softShadows = on; }

bool GetSoftShadows() { return softShadows; }

void SetBlobShadows(bool on) { blobShadows = on; }

bool GetBlobShadows() { return blobShadows; }

void SetFogEnabled(bool on) { fog = on; }

bool GetFogEnabled() { return fog; }

void SetOutlineGlowEnabled(bool on) { outlineGlow = on; }

bool GetOutlineGlowEnabled() { return outlineGlow; }

bool SupportsShaderModel2()
{
    const NiRenderer* renderer = NiRenderer::GetRenderer();
    return renderer && renderer->IsDirect3D9() && renderer->GetVertexShaderVersion() >= NiRenderer::MakeVersion(2, 0) &&
           renderer->GetPixelShaderVersion() >= NiRenderer::MakeVersion(2, 0);
}

bool IsDepthTextureSupported() { return NiRenderer::GetRenderer(); } // OpenGL 3.3 has them
