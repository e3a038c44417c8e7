/*
 * Holds what stays the same over many draws: camera matrices, viewport, target stack, depth bias
 * and range, scissor and clip plane. The setters here call Flush before they change anything, so
 * queued objects are drawn under the values they were queued with. Targets lie on a stack, and an
 * empty stack means the window's target. The viewport in pixels is worked out from the camera and
 * the size of the current target, so set the camera after BeginTarget.
 */
#include "scenegraph/NiRenderer.h"

#include "platform/Canvas.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiStandardMaterial.h"

#include <algorithm>

namespace gpu = platform::gpu;

NiRenderer* NiRenderer::current = nullptr;

NiRenderer::NiRenderer()
    : boneRing(gpu::BufferKind::Uniform, 1 << 20), placeRing(gpu::BufferKind::Vertex, 1 << 18),
      standardMaterial(&NiStandardMaterial::Get())
{
    current = this;
    // What meshes lack: white, and a normal that points up.
    gpu::SetMissingInput(uint8_t(NiShaderProgram::GetLocation("Color")), 1, 1, 1, 1);
    gpu::SetMissingInput(uint8_t(NiShaderProgram::GetLocation("Normal")), 0, 0, 1, 0);
}

NiRenderer::~NiRenderer()
{
    // A renderer made later may have taken the place, and its pointer must stay.
    if (current == this)
        current = nullptr;
}

// --- Camera ---

void NiRenderer::SetCamera(const NiCamera* value)
{
    Flush();
    camera = value;
    if (!camera)
        return;
    // These are copies: a camera that moves has no effect until it is set again. After a null
    // camera the last matrices stay in use.
    view = camera->GetView();
    projection = camera->GetProjection();
    frustum = camera->GetFrustum();
    viewport = camera->GetViewport();
    viewProjection = view * projection;
    inverseView = view.Inverse();
    UpdateTarget();
}

void NiRenderer::SetScreenCamera()
{
    Flush();
    camera = nullptr;
    view = inverseView = {};
    projection = {};
    // Maps 0 to 1 onto -1 to 1 and turns y over: x = 0.25 gives 0.25 * 2 - 1 = -0.5, and y = 0
    // gives 1, the top edge.
    projection.m[0][0] = 2;
    projection.m[1][1] = -2;
    projection.m[3][0] = -1;
    projection.m[3][1] = 1;
    viewProjection = projection;
    frustum = {};
    viewport = {};
    UpdateTarget();
}

void NiRenderer::UpdateTarget()
{
    const Size size = GetTargetSize();
    // The camera's fractions count from the bottom, pixels from the top: top 1 and bottom 0.5 on a
    // target 600 high give the rows 0 to 300.
    gpu::SetViewport(
        { int32_t(viewport.left * float(size.width)), int32_t((1 - viewport.top) * float(size.height)),
            int32_t(viewport.right * float(size.width)), int32_t((1 - viewport.bottom) * float(size.height)) },
        nearestDepth, farthestDepth);
}

// --- Drawing ---

void NiRenderer::SetOverride(NiMaterial* rigid, NiMaterial* skinned)
{
    Flush();
    overrides[0] = rigid;
    overrides[1] = skinned;
}

void NiRenderer::CullAndDraw(
    const NiCamera& camera, NiAVObject& scene, NiCullingProcess& culling, NiVisibleArray& visible)
{
    // The list is not handed to the culling process here, so the process must have been made to
    // collect into this same one. Drawing uses the camera last given to SetCamera, not this
    // argument.
    visible.RemoveAll();
    culling.Cull(camera, scene);
    if (current)
        current->Draw(visible);
}

// --- Targets ---

static void UseTarget(const NiRenderTargetGroup* group) { gpu::SetTarget(group ? group->GetGpuTarget() : nullptr); }

void NiRenderer::BeginTarget(NiRenderTargetGroup* group, uint32_t clear)
{
    Flush();
    platform::GetCanvas().Flush();
    targets.push_back(group);
    UseTarget(group);
    Clear(clear);
}

void NiRenderer::EndTarget()
{
    Flush();
    if (targets.empty())
        return;
    targets.pop_back();
    UseTarget(GetCurrentTarget());
}

NiRenderTargetGroup* NiRenderer::GetCurrentTarget() const { return targets.empty() ? nullptr : targets.back().Get(); }

Size NiRenderer::GetTargetSize() const
{
    const NiRenderTargetGroup* group = GetCurrentTarget();
    return group ? Size{ group->GetWidth(), group->GetHeight() } : GetDefaultTargetSize();
}

Size NiRenderer::GetDefaultTargetSize() const { return { gpu::MainTarget().Width(), gpu::MainTarget().Height() }; }

void NiRenderer::Clear(uint32_t clear)
{
    if (!clear)
        return;
    Flush();
    // The added half rounds to the nearest step: 0.5 * 255 + 0.5 = 128.
    const auto part = [](float value) { return Color(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
    gpu::Clear(
        clear, part(background.a) << 24 | part(background.r) << 16 | part(background.g) << 8 | part(background.b));
}

platform::Image NiRenderer::Capture() const { return gpu::ReadTarget(gpu::MainTarget()); }

// --- State ---

void NiRenderer::SetDepthBias(float bias, float slope)
{
    Flush();
    depthBias = bias;
    slopeBias = slope;
}

void NiRenderer::SetDepthRange(float nearest, float farthest)
{
    Flush();
    nearestDepth = nearest;
    farthestDepth = farthest;
    UpdateTarget();
}

void NiRenderer::SetScissor(const Rect* area)
{
    Flush();
    gpu::SetScissor(area);
}

void NiRenderer::SetClipPlane(const NiPlane* plane)
{
    Flush();
    clipping = plane != nullptr;
    if (!plane)
        return;
    // A plane goes the other way than points do: through the inverse matrix.
    const NiMatrix4 inverse = viewProjection.Inverse();
    // Uses the camera of this moment, so the plane must be set again after the camera changes.
    const float world[4] = { plane->normal.x, plane->normal.y, plane->normal.z, -plane->constant };
    float clip[4] = {};
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 4; column++)
            clip[row] += inverse.m[row][column] * world[column];
    gpu::SetClipPlane(clip);
}

bool NiRenderer::PurgeTexture(NiTexture*) { return true; } // the card's copy goes with its last owner
