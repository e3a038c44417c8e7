/*
 * Loads a model under a node of its own and attaches that node to a window on first showing. Later
 * calls only move it, and without a model they do nothing.
 */
#include "dialogs/battlefield/MarkerModel.h"

#include "engine/render/ModelLoading.h"
#include "game/cltClient.h"
#include "ui/CDUIDialog.h"

#include <utility>

void MarkerModel::Load(const char* file, float size)
{
    const NiPointer<NiAVObject> model = LoadNif(file);
    node = nullptr;
    if (!model)
        return;
    node = new NiNode; // the window's size and turn leave the file's alone
    node->AttachChild(model);
    node->SetScale(size);
}

void MarkerModel::ShowAt(CDUIDialog& window, Point place)
{
    if (!node)
        return;
    // The flag keeps attaching and detaching in pairs, however often ShowAt or Hide is called.
    if (!std::exchange(shown, true))
        window.Attach3DObject(node);
    window.SetNodePosition(node, place.x, place.y);
}

void MarkerModel::Hide(CDUIDialog& window)
{
    if (std::exchange(shown, false))
        window.Detach3DObject(node);
}

void MarkerModel::Turn(float angle) const
{
    if (node)
        node->SetRotate(angle, { 0, 1, 0 });
}
