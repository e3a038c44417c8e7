/*
 * Keeps loaded models in a map by number and puts them on the owner dialog on request. LoadModel
 * enters a model hidden; ShowModel and HideModel then attach or detach its node and flip the shown
 * flag, which keeps either from acting twice. A number that was not loaded is passed over in
 * silence. Placing, showing and hiding also need SetOwner first.
 */
#include "ui/DialogModelSet.h"

#include "core/Utf.h"
#include "engine/render/ModelLoading.h"
#include "scenegraph/NiForEachController.h"
#include "ui/CDUIDialog.h"

struct DialogModelSet::Model
{
    NiPointer<NiAVObject> node;
    bool shown = false;
};

DialogModelSet::DialogModelSet() = default;
DialogModelSet::~DialogModelSet() = default;

DialogModelSet::Model* DialogModelSet::Find(int32_t id) const
{
    const auto found = models.find(id);
    return found == models.end() ? nullptr : found->second.get();
}

bool DialogModelSet::LoadModel(int32_t id, const char16_t* path, float scale, float speed)
{
    // A number that is taken keeps its first model, and the call gives false.
    if (HasModel(id) || !path)
        return false;
    NiPointer<NiAVObject> node = LoadNif(ToUtf8(path).c_str());
    if (!NiCast<NiNode>(node.Get()))
        return false;
    node->SetScale(scale);
    node->UpdateProperties();
    node->Update(0);
    models[id] = std::make_unique<Model>(Model{ std::move(node) });
    // SetSpeed looks the model up in the map, so it must follow the insertion. At 1 the
    // controllers keep the frequency they were loaded with.
    if (speed != 1)
        SetSpeed(id, speed);
    return true;
}

void DialogModelSet::PlaceModel(int32_t id, int32_t x, int32_t y)
{
    const Model* const model = Find(id);
    // A shown model is not moved: place it before ShowModel.
    if (owner && model && !model->shown)
        owner->SetNodePosition(model->node, x, y);
}

void DialogModelSet::TurnModel(int32_t id, float yaw)
{
    if (const Model* const model = Find(id))
        model->node->SetRotate(yaw, { 0, 1, 0 });
}

void DialogModelSet::ShowModel(int32_t id)
{
    Model* const model = Find(id);
    if (!owner || !model || model->shown)
        return;
    owner->Attach3DObject(model->node);
    NiForEachController(model->node, [](NiTimeController& controller) { controller.Start(); });
    model->shown = true;
}

void DialogModelSet::PlayModel(int32_t id)
{
    // Without this, ShowModel would return early for a model that is already shown and restart
    // nothing.
    HideModel(id);
    ShowModel(id);
}

void DialogModelSet::SetSpeed(int32_t id, float speed)
{
    if (const Model* const model = Find(id))
        NiForEachController(model->node, [=](NiTimeController& controller) { controller.SetFrequency(speed); });
}

void DialogModelSet::HoldModel(int32_t id, float share)
{
    const Model* const model = Find(id);
    if (!model)
        return;
    NiForEachController(model->node,
        [=](NiTimeController& controller)
        {
            const float from = controller.GetBeginKeyTime(), to = controller.GetEndKeyTime();
            // At frequency 0 the clock no longer moves the key time and the phase alone sets it:
            // keys from 2 to 6 with share 0.25 hold at 3.
            controller.SetFrequency(0);
            controller.SetPhase(from + (to - from) * share);
        });
}

void DialogModelSet::HideModel(int32_t id)
{
    Model* const model = Find(id);
    if (!owner || !model || !model->shown)
        return;
    NiForEachController(model->node, [](NiTimeController& controller) { controller.Stop(); });
    owner->Detach3DObject(model->node);
    model->shown = false;
}

void DialogModelSet::HideAll()
{
    for (const auto& [id, model] : models)
        HideModel(id);
}
