/*
 * Ties the game's objects to the doodads that show them. Place enters an object in a field's list
 * and notes the current world; Show asks that world for a doodad, and Update fits out its model
 * whenever a new one appears. State, rotation, lift and display mode are kept in the object, so
 * Hide and Show can make the doodad anew at any time. The doodad is remembered by its number and
 * looked up for each use, as it may be gone by then.
 */
#include "engine/world/NObject.h"

#include "core/Log.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "engine/render/ModelLoading.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "scenegraph/NiForEachController.h"

#include <algorithm>
#include <climits>
#include <numbers>

using namespace OBJSYS;

// --- Fields ----------------------------------------------------------------------------------------------------------

void NField::SetCapacity(size_t count) { capacity = std::max(count == 0 ? kUsualCapacity : count, objects.size()); }

// Relies on ~NObject taking the object out of this list; that shortens the list and ends the loop.
// Taking the last one first spares moving the others.
void NField::Clear()
{
    while (!objects.empty())
        GetObjectManager().Destroy(objects.back());
    capacity = kUsualCapacity;
}

// --- Objects ---------------------------------------------------------------------------------------------------------

NObject::NObject(const ObjectDefinition& definition, std::unique_ptr<UserData> data)
    : definition(definition), data(std::move(data))
{
    // Runs when the other members have their first values, so a behaviour may look at the object,
    // which is on no field yet. A name that matches no registered kind leaves the behaviour null.
    Registered<ObjectBehaviorKind>::ForEach(
        [this](const ObjectBehaviorKind& kind)
        {
            if (this->definition.behavior == kind.name)
                behavior = kind.make(*this);
        });
}

NObject::~NObject()
{
    // Told first, while the field and the doodad can still be asked for. An object destroyed on a
    // field does not report kObjectRemoved as well.
    Tell(kObjectDestroyed);
    if (field)
    {
        std::erase(field->objects, this);
        Hide();
    }
    if (NObjectManager& manager = GetObjectManager(); manager.target == this)
        manager.target = nullptr;
    if (GetWorld())
        GetWorld()->RemoveFogRevealerObject(this);
}

// There is one listener for each event: a new one replaces and destroys the former, and null ends
// the reports.
void NObject::SetListener(ObjectEvent event, std::unique_ptr<ObjectListener> listener)
{
    listeners[event] = std::move(listener);
}

void NObject::Tell(ObjectEvent event)
{
    if (listeners[event])
        listeners[event]->OnObjectEvent(this);
}

bool NObject::Place(NField& newField, int32_t x, int32_t y)
{
    // Tested before the object leaves its old field, so a refused one stays where it was.
    if (newField.objects.size() >= newField.capacity)
    {
        LogWarning("object %d: the field holds %d already", definition.id, newField.objects.size());
        return false;
    }
    if (field)
        Remove();
    field = &newField;
    field->objects.push_back(this);
    world = GetCurrentWorldIndex();
    cellX = x;
    cellY = y;
    Show();
    Tell(kObjectPlaced);
    return true;
}

bool NObject::Remove()
{
    if (!field)
        return false;
    // The listener still finds the field through GetField, as it is cleared only afterwards.
    Tell(kObjectRemoved);
    std::erase(field->objects, this);
    field = nullptr;
    Hide();
    return true;
}

// --- What shows of them ----------------------------------------------------------------------------------------------

NWorldManager* NObject::GetWorld() const { return GetWorldManager(world); }

NDoodadInstObject* NObject::GetDoodad() const
{
    return doodadId && GetWorld() ? GetWorld()->GetDoodads().FindDoodad(doodadId) : nullptr;
}

void NObject::Show()
{
    // Without a world, a field or a valid state nothing is shown, and a doodad that is there
    // already is not made twice.
    if (!GetWorld() || !field || state >= definition.states.size() || GetDoodad())
        return;
    // A quarter turn lays the object along the other way.
    const float quarters = std::abs(rotation) / std::numbers::pi_v<float> * 2;
    // Half a turn is 2 quarters, which leaves 0 and is not across; one and three quarters leave 1
    // and are. An object of 3 by 1 cells at cell 12, 30 has its middle at 13.5, 30.5, and after a
    // quarter turn at 12.5, 31.5.
    const bool isAcross = std::abs(std::fmod(quarters, 2.f) - 1) < 0.002f;
    const auto width = float(isAcross ? definition.height : definition.width),
               height = float(isAcross ? definition.width : definition.height);
    const NiPoint3& origin = GetWorld()->GetTerrain().GetOrigin();

    DoodadDesc desc;
    desc.kind = uint32_t(definition.states[state].doodad);
    desc.x = origin.x + (float(cellX) + width / 2) * kCellSize;
    // Rows are counted towards smaller y, hence the minus. The height stays 0 here and is set by
    // Update once there is a model.
    desc.y = origin.y - (float(cellY) + height / 2) * kCellSize;
    desc.z = 0;
    desc.scale = GetDoodadScale(definition.states[state].doodad);
    NDoodadManager& doodads = GetWorld()->GetDoodads();
    // A battlefield's own map knows who may pass.
    const NDoodadInstObject* doodad = doodads.PlaceObject(desc, true, DoodadGround::Open);
    doodadId = doodad ? doodad->GetId() : 0;
    dressed = nullptr;
    if (doodad)
        doodads.SetInstanceValue(doodadId, uint32_t(displayMode));
    Update(0);
}

void NObject::Hide()
{
    if (GetDoodad())
        GetWorld()->GetDoodads().RemoveObjectById(doodadId);
    doodadId = 0;
    // Forgotten because a later model could lie at the same address and would then pass for one
    // already dressed.
    dressed = nullptr;
}

// Nodes "TBS_<key>_…" take one of the state's files of that key, by chance.
void NObject::DressModel(NiAVObject& model)
{
    constexpr std::string_view kMark = "TBS_";
    const DoodadKind* kind =
        GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(definition.states[state].doodad) : nullptr;
    // The nodes are gathered first and given their files afterwards, so that the tree does not
    // change while it is walked.
    std::vector<std::pair<NiNode*, std::string>> wanted;
    NiForEach(&model,
        [&](NiAVObject& object)
        {
            const std::string_view name = object.GetName().View();
            auto* node = NiCast<NiNode>(&object);
            if (!node || !kind || !name.starts_with(kMark))
                return;
            // "TBS_fire_01" gives the key "fire". Without a second underscore the rest of the name
            // is the key, as substr stops at the end.
            const std::string key(name.substr(kMark.size(), name.find('_', kMark.size()) - kMark.size()));
            const auto files = definition.states[state].effects.find(key);
            if (files == definition.states[state].effects.end() || files->second.empty())
                return;
            const std::string& chosen =
                files->second[(files->second.size() - 1) * size_t(Random()) / size_t(kRandomMax)];
            // Variants lie in the folder of the kind's own model: "tower\base.nif" and the choice
            // "fire.nif" give "NModel\tower\fire.nif". An empty choice leaves the node bare.
            const std::string path = ToUtf8(kind->modelPath);
            if (!chosen.empty())
                wanted.emplace_back(node, "NModel\\" + path.substr(0, path.find_last_of("\\/") + 1) + chosen);
        });
    for (const auto& [node, path] : wanted)
        if (const NiPointer<NiAVObject> variant = LoadNif(path.c_str()))
            node->AttachChild(variant);
}

// Choosing the present state again also makes the doodad anew. A null or unknown name changes
// nothing.
bool NObject::SelectState(const char* name)
{
    const auto& states = definition.states;
    const auto found = std::find_if(
        states.begin(), states.end(), [&](const ObjectState& other) { return name && other.name == name; });
    if (found == states.end())
        return false;
    Hide();
    state = size_t(found - states.begin());
    Show();
    return true;
}

// The doodad is made anew because a turn can move the middle of the object's cells. On no field
// the value is only kept for the next Show.
void NObject::SetRotation(float radians)
{
    rotation = radians;
    Hide();
    Show();
}

// If the model has not come yet, the mode is kept and Update applies it later.
void NObject::SetDisplayMode(int32_t mode)
{
    displayMode = mode;
    if (NDoodadInstObject* const doodad = GetDoodad(); doodad && doodad->GetModel())
        GetWorld()->GetDoodads().ChangeDoodadTeamColor(*doodad, mode);
}

void NObject::SetLift(float height)
{
    lift = std::max(height, 0.f);
    if (NDoodadInstObject* doodad = GetDoodad())
        doodad->SetHeight(GetWorld()->GetTerrain().GetPathGridHeight(doodad->GetDesc().x, doodad->GetDesc().y) + lift);
}

static void SetRunning(NiAVObject& model, bool on)
{
    NiForEachController(&model, [on](NiTimeController& run) { on ? run.Start() : run.Stop(); });
}

// Replaces a shake under way. The time runs down in Update, and only while there is a model.
void NObject::StartShake(float seconds)
{
    shakesForEver = seconds < 0;
    shakeLeft = seconds;
}

// Its model comes and goes with the ground below it; each gets what belongs to it.
void NObject::Update(float delta)
{
    NDoodadInstObject* doodad = GetDoodad();
    NiAVObject* model = doodad ? doodad->GetModel() : nullptr;
    if (!model)
        return;
    const DoodadDesc& desc = doodad->GetDesc();
    const float ground = GetWorld()->GetTerrain().GetPathGridHeight(desc.x, desc.y);
    // A new model has none of the object's settings. The variants are attached first, so that the
    // controllers, properties and effects handled below include theirs.
    if (model != dressed)
    {
        DressModel(*model);
        SetRunning(*model, definition.states[state].autoPlay);
        dressed = model;
        GetWorld()->GetDoodads().ChangeDoodadTeamColor(*doodad, displayMode);
        doodad->SetRotation(0, 0, rotation);
        doodad->SetHeight(ground + lift);
        model->UpdateProperties();
        model->UpdateEffects();
        model->Update(0);
    }
    if (!shakesForEver && shakeLeft <= 0)
        return;
    shakeLeft -= delta;
    shakesLeft = !shakesLeft;
    // The last step uses no offset and puts the model back in its place: a shake of 0.5 seconds
    // with steps of 0.2 ends at the third. Before that it jumps by up to 0.099 to alternating
    // sides.
    const bool isOver = !shakesForEver && shakeLeft <= 0;
    const float aside = isOver ? 0 : float(Random() % 100) * (shakesLeft ? -0.001f : 0.001f);
    model->SetTranslate(desc.x + aside, desc.y, ground + lift);
    model->Update(0);
}

// Gives the resting place with its lift, without the offset of a shake. False, with the values
// untouched, while no doodad is shown.
bool NObject::GetPosition(float& x, float& y, float& z) const
{
    const NDoodadInstObject* doodad = GetDoodad();
    if (!doodad)
        return false;
    x = doodad->GetDesc().x;
    y = doodad->GetDesc().y;
    z = GetWorld()->GetTerrain().GetPathGridHeight(x, y) + lift;
    return true;
}

void NObject::GetScreenPosition(int32_t& x, int32_t& y) const
{
    NiPoint3 place;
    // The point asked for lies 1 above the object's position.
    if (!GetPosition(place.x, place.y, place.z) || !GetWorld()->WorldToScreen(place + NiPoint3{ 0, 0, 1 }, x, y))
        x = y = INT_MIN;
}
