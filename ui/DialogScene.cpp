/*
 * Holds a dialog's models under one root node and draws them with a parallel camera that all
 * scenes share. Place sets a model relative to the dialog's corner, and Draw moves the root to
 * where that corner is on the screen, so models follow the dialog without being placed again. Both
 * negate the height, because pixels count downwards and the scene upwards.
 */
#include "ui/DialogScene.h"

#include "engine/render/ModelLoading.h"
#include "engine/render/NiFastAlphaAccumulator.h"
#include "engine/world/FrameClock.h"
#include "platform/Canvas.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiRenderer.h"
#include "ui/UiHost.h"

namespace
{
    constexpr float kDepth = 1000; // of the models, in front of the camera

    // Whoever moves these models goes by the same clock.
    float Now() { return float(GetFrameClock().GetTime()); }

    // A pixel is a unit, the middle of the screen the origin.
    const NiCamera& Camera()
    {
        static const NiPointer<NiCamera> camera = []
        {
            NiPointer<NiCamera> made = new NiCamera;
            made->LookAt({ 0, 1, 0 });
            made->SetLodAdjust(0); // its distance says nothing of how large a figure is seen
            return made;
        }();
        const Size screen = ui::ScreenSize();
        const float halfWidth = float(screen.width) / 2, halfHeight = float(screen.height) / 2;
        // Set on every call, as the camera is made only once and must follow the screen size.
        camera->SetFrustum({ -halfWidth, halfWidth, halfHeight, -halfHeight, 0.005f, 5000, true });
        return *camera;
    }
}

DialogScene::DialogScene() : root(new NiNode) {}

void DialogScene::Attach(NiAVObject& object)
{
    // Each attach clears the offset, also that of a background, so set it afterwards.
    offset = {};
    root->AttachChild(&object, true);
    root->Update(0);
    root->UpdateProperties();
    root->UpdateEffects();
}

void DialogScene::Detach(NiAVObject& object)
{
    root->DetachChild(&object);
    root->CompactChildren();
}

bool DialogScene::IsEmpty() const { return root->GetChildCount() == 0; }

void DialogScene::Place(NiAVObject& object, Point pixels)
{
    object.SetTranslate(float(pixels.x), kDepth, float(-pixels.y));
    object.Update(0);
}

bool DialogScene::LoadBackground(const char* path, int32_t number)
{
    // The old background goes first: a failed load leaves none, with number -1.
    RemoveBackground();
    background = LoadNif(path);
    if (!background)
        return false;
    constexpr int32_t border = 80;
    constexpr float unitsAPixel = 0.001302f * 5; // the backgrounds were drawn for 768 lines
    // On a screen of 768 lines this is 848 * 0.00651, about 5.52.
    background->SetScale(float(ui::ScreenSize().height + border) * unitsAPixel);
    Attach(*background);
    backgroundNumber = number;
    return true;
}

void DialogScene::RemoveBackground()
{
    if (background)
        Detach(*background);
    background = nullptr;
    backgroundNumber = -1;
}

bool DialogScene::Draw(Point corner)
{
    NiRenderer* const renderer = NiRenderer::GetRenderer();
    if (!renderer || IsEmpty())
        return false;
    // Canvas drawing has to be out before scissor, depth and camera change.
    platform::GetCanvas().Flush();

    const Size screen = ui::ScreenSize();
    // On 1024 x 768, corner (100, 50) without offset puts the root at -412 across and 334 up.
    root->SetTranslate(
        float(corner.x + offset.x - screen.width / 2), kDepth, float(screen.height / 2 - corner.y - offset.y));
    root->Update(Now());

    const Rect clip = { corner.x + viewport.left, corner.y + viewport.top, corner.x + viewport.right,
        corner.y + viewport.bottom };
    const NiCamera* const cameraBefore = renderer->GetCamera();
    const NiCamera& camera = Camera();
    renderer->SetScissor(clipped ? &clip : nullptr);
    renderer->Clear(NiRenderer::kClearDepth); // nothing of the world stands before a dialog
    renderer->SetCamera(&camera);
    DrawSorted(camera, *root);
    renderer->SetScissor(nullptr);
    // The camera from before is put back for later drawing; the scissor is just switched off.
    if (cameraBefore)
        renderer->SetCamera(cameraBefore);
    return true;
}
