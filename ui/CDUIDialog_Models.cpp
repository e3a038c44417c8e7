/*
 * Gives a dialog its 3D models, held in a DialogScene that is made only when something is first
 * put into it. Setters go through Scene(), which creates it, while removal, queries and drawing
 * test the pointer and leave a dialog without models as it is. A background model and the
 * background texture take turns: setting one hides the texture, clearing it brings the texture
 * back.
 */
#include "game/cltClient.h"
#include "present/cltShapeManager.h"
#include "present/cltUIModelViewer.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/DialogScene.h"

DialogScene& CDUIDialog::Scene()
{
    if (!scene)
        scene = std::make_unique<DialogScene>();
    return *scene;
}

void CDUIDialog::Attach3DObject(NiAVObject* object)
{
    if (object)
        Scene().Attach(*object);
}

void CDUIDialog::Detach3DObject(NiAVObject* object)
{
    if (object && scene)
        scene->Detach(*object);
}

void CDUIDialog::SetNodePosition(NiAVObject* object, int32_t nodeX, int32_t nodeY)
{
    if (object)
        DialogScene::Place(*object, { nodeX, nodeY });
}

// The models stand where the dialog does, unless told otherwise; they move along with it.
void CDUIDialog::SetModelPosition(int32_t modelX, int32_t modelY) { Scene().offset = { modelX - x, modelY - y }; }

void CDUIDialog::MoveModelBy(int32_t dx, int32_t dy)
{
    Scene().offset = { scene->offset.x + dx, scene->offset.y + dy };
}

void CDUIDialog::SetModelViewport(Rect rect, bool on)
{
    Scene().viewport = rect;
    scene->clipped = on;
}

void CDUIDialog::SetNifBG(int32_t model)
{
    // A negative number or an unknown path changes nothing; it does not clear the present
    // background.
    const char* const path = model >= 0 && resourceManager ? resourceManager->GetLoginNifPath(model) : nullptr;
    if (!path || (scene && scene->GetBackgroundNumber() == model))
        return;
    // The old model goes first, so a failed load leaves the dialog without one and with its
    // texture shown again.
    ClearNifBG();
    if (!Scene().LoadBackground(path, model))
        return;
    SetOptionFlag(DLG_OPTION_RENDER3D_BEFORECONTROL, true);
    HideBackgroundTexture();
}

void CDUIDialog::ClearNifBG()
{
    if (!HasNifBG())
        return;
    scene->RemoveBackground();
    SetOptionFlag(DLG_OPTION_RENDER3D_BEFORECONTROL, false);
    ShowBackgroundTexture();
}

bool CDUIDialog::HasNifBG() const { return scene && scene->HasBackground(); }

bool CDUIDialog::RenderGameBryo()
{
    cltUIModelViewer* const viewer = pclClient->GetShapeManager().GetViewer();
    const bool hasViews = viewer && viewer->HasViewsOf(dialogId);
    if ((!scene && !hasViews) || !resourceManager)
        return false;
    // The batch is closed only once it is known that there may be something to draw.
    resourceManager->GetBatch().Close();
    const bool drawn = scene && scene->Draw({ x, y });
    if (hasViews)
        viewer->DrawViewsOf(dialogId);
    return drawn || hasViews;
}
