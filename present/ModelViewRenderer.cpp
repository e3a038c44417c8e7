/*
 * Draws a scene through a camera of its own, either into a texture that is shown later or straight
 * into an area of the screen. The camera hangs on two nodes: rig gives the place and the turn
 * about the model, middle gives the shift, and the camera itself holds the distance. Both ways of
 * drawing go through Render, which lends the camera to the shared renderer and gives the former
 * ones back.
 */
#include "present/ModelViewRenderer.h"

#include "engine/render/NiFastAlphaAccumulator.h"
#include "platform/Canvas.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>

ModelViewRenderer::ModelViewRenderer(NiNode* scene, Size size, float fitScale)
    : scene(scene), rig(new NiNode), middle(new NiNode), camera(new NiCamera)
{
    // A texture needs at least one pixel each way, even while the view has no size yet.
    const NiPointer<NiRenderedTexture> picture =
        new NiRenderedTexture(std::max(size.width, 1), std::max(size.height, 1));
    target = NiRenderTargetGroup::Create(picture);

    const NiBound& bound = scene->GetWorldBound();
    const float aspect = float(size.width) / float(std::max(size.height, 1));
    NiFrustum frustum;
    frustum.left = -0.5f * aspect;
    frustum.right = 0.5f * aspect;
    frustum.nearPlane = 0.005f;
    camera->SetFrustum(frustum);
    rig->AttachChild(middle);
    middle->AttachChild(camera);
    PlaceRig(bound.center * 0.5f);
    // A radius of 2 with a fitScale of 1 gives a distance of 5; the floor of 0.1 keeps the camera
    // off the centre of an empty scene.
    SetDistance(2.5f * std::max(bound.radius, 0.1f) * fitScale);
}

void ModelViewRenderer::PlaceRig(const NiPoint3& place)
{
    rig->SetTranslate(place);
    rig->Update(0);
}

void ModelViewRenderer::SetTurn(const NiMatrix3& rotation)
{
    rig->SetRotate(rotation);
    rig->Update(0);
}

// Also sets the camera's rotation afresh, so an Aim made earlier is lost and has to be repeated
// afterwards.
void ModelViewRenderer::SetDistance(float distance)
{
    camera->SetTranslate(0, -distance, 0);
    // Along +y, with z up.
    camera->SetRotate(NiMatrix3::FromColumns({ 0, 1, 0 }, { 0, 0, 1 }, { 1, 0, 0 }));
    rig->Update(0);
}

void ModelViewRenderer::Aim(const NiPoint3& place) { camera->LookAt(place); }

// Adds to the earlier shifts, along the axes of the turned rig.
void ModelViewRenderer::Move(const NiPoint3& by)
{
    middle->SetTranslate(middle->GetTranslate() + by);
    rig->Update(0);
}

void ModelViewRenderer::Render()
{
    auto* renderer = NiRenderer::GetRenderer();
    const auto *cameraBefore = renderer->GetCamera(), *mainBefore = renderer->GetMainCamera();
    renderer->SetCamera(camera);
    renderer->SetMainCamera(camera); // trees choose their detail by it
    DrawSorted(*camera, *scene);
    renderer->SetMainCamera(mainBefore == cameraBefore ? nullptr : mainBefore);
    if (cameraBefore)
        renderer->SetCamera(cameraBefore);
}

void ModelViewRenderer::RenderToPicture()
{
    auto* renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    const NiColorA background = renderer->GetBackgroundColor();
    // Clears to transparent black, so that the picture can lie over other things; the shared
    // background colour is put back below.
    renderer->SetBackgroundColor({ 0, 0, 0, 0 });
    renderer->BeginTarget(target);
    Render();
    renderer->EndTarget();
    renderer->SetBackgroundColor(background);
    ready = true;
}

void ModelViewRenderer::RenderToScreen(const Rect& area)
{
    auto* renderer = NiRenderer::GetRenderer();
    if (!renderer)
        return;
    // What the canvas has gathered must reach the screen first, or it would be drawn over the
    // model.
    platform::GetCanvas().Flush();
    const Size screen = platform::GetCanvas().TargetSize();
    const auto x = [&](int32_t pixel) { return float(pixel) / float(std::max(screen.width, 1)); };
    // Viewport heights count from the bottom: pixel 150 of 600 becomes 0.75.
    const auto y = [&](int32_t pixel) { return 1 - float(pixel) / float(std::max(screen.height, 1)); };
    const NiViewport whole = camera->GetViewport();
    camera->SetViewport({ x(area.left), x(area.right), y(area.top), y(area.bottom) });
    renderer->SetScissor(&area);
    // Colours stay, so the model appears over what is there, while old depths cannot hide it.
    renderer->Clear(NiRenderer::kClearDepth);
    Render();
    renderer->SetScissor(nullptr);
    camera->SetViewport(whole);
}

void ModelViewRenderer::ShowPicture(const Rect& area) const
{
    auto* picture = ready ? target->GetTexture()->GetGpuTexture() : nullptr;
    if (picture)
        platform::GetCanvas().DrawImage(picture, { 0, 0, float(picture->Width()), float(picture->Height()) }, area);
}
