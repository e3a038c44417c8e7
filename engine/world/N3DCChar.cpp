/*
 * Holds one character's scene nodes and fills them in steps. CheckLoading is made to be called
 * repeatedly: it waits for preset, data and actor in turn, then Build hangs the model below the
 * nodes made in the constructor and dresses it from the preset. Changes asked for meanwhile wait
 * in commands, which ProcessCommands runs in order once loading has ended. A rider and its mount
 * point at each other, so RideOn, GetOff and the destructor keep both sides in step.
 */
#include "engine/world/N3DCChar.h"

#include "core/Format.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/NMeshUpdateProcessPool.h"
#include "engine/render/NDistCulling.h"
#include "engine/world/GridUnits.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/N3DCCharManager.h"
#include "engine/world/N3DLog.h"
#include "engine/world/VolumeDisplay.h"
#include "scenegraph/NiMeshUpdateProcess.h"

#include <algorithm>

static constexpr float kCollisionRadius = 14; // in model units

N3DCChar::N3DCChar(N3DCCharManager& manager, int32_t handle)
    : manager(manager), handle(handle), transformNode(new NiNode), attachmentNode(new NiNode), iconNode(new NiNode),
      adjustmentNode(new NiSwitchNode)
{
    transformNode->SetName("TransformNode");
    adjustmentNode->SetName("AdjustmentNode");
    attachmentNode->SetName("AttachmentNode");
    iconNode->SetName("IconNode");
    transformNode->AttachChild(adjustmentNode);
    adjustmentNode->AttachChild(attachmentNode);
    adjustmentNode->AttachChild(iconNode);
    // The scale sits below transformNode, whose position thus stays in world units: a model 72
    // units tall stands 1.8 high in the world.
    adjustmentNode->SetScale(kModelScale);
}

N3DCChar::~N3DCChar()
{
    if (appearance)
        appearance->SetCharacter(nullptr);
    GetOff();
    // GetOff takes the rider out of this very list, so the loop asks for the last one anew instead
    // of iterating.
    while (!riders.empty())
        riders.back()->GetOff();
    if (transformNode->GetParent())
        transformNode->GetParent()->DetachChild(transformNode);
    // Build made this object the actor's callback object; an actor that outlives the character
    // must not call it.
    if (actor && actor->IsLoaded())
        actor->GetActor().SetCallbackObject(nullptr);
}

// A preset's actor data goes before the character's own, even when the preset has none.
N3DCActorData* N3DCChar::GetActorData() const { return preset ? preset->actor.Get() : actorData.Get(); }

// --- Building --------------------------------------------------------------------------------------------------------

void N3DCChar::CheckLoading()
{
    if (loadState != kLoading || (preset && preset->GetLoadState() == kLoading))
        return;
    N3DCActorData* data = GetActorData();
    if (!data || data->GetLoadState() == kLoadFailed)
    {
        loadState = kLoadFailed;
        GetN3DLog().WriteError("the character %s cannot be loaded", data ? data->GetName() : "without data");
        return;
    }
    // Still loading: nothing changes, and the next call looks again.
    if (!data->IsLoaded())
        return;
    // Made once; later calls just look at its state. The load may also run at once, in which case
    // the checks below let this same call go on to Build.
    if (!actor)
    {
        actor = new N3DCActorInstance(*data);
        GetBackgroundLoader().LoadOrQueue(*actor, data->GetName().c_str(), kLoadAsSwitched);
    }
    if (actor->GetLoadState() == kLoadFailed)
    {
        loadState = kLoadFailed;
        GetN3DLog().WriteError("the model of the character %s cannot be loaded", data->GetName());
    }
    if (!actor->IsLoaded())
        return;
    // Set before Build and the event, so that code run from them already sees a loaded character.
    loadState = kLoaded;
    Build();
    OnEvent("OnCreated");
}

void N3DCChar::Build()
{
    NiNode* model = actor->GetModel();
    actor->GetActor().SetCallbackObject(this);
    // Attached before the steps below, because FindNode and CollectLodNodes search under
    // attachmentNode.
    attachmentNode->AttachChild(model);
    CollectLodNodes();
    BuildCollisionRoot();
    if (preset)
    {
        for (const N3DCPresetData::Sequence& sequence : preset->sequences)
            actor->GetActor().RegisterCallback(NiActorManager::Event::EndOfSequence, sequence.id);
        SetScale(preset->scale);
        for (const N3DCPresetData::Part& part : preset->parts)
        {
            // An empty target keeps the part's own model; its texture is applied either way, after
            // the change of model.
            if (!part.target.empty())
                ChangePartModel(part.code.c_str(), part.target.c_str());
            ApplyPartTexture(part.texturing.Get(), part.code.c_str());
        }
        itemScaleFactor = preset->itemScale;
        for (const N3DCPresetData::Item& item : preset->items)
        {
            AttachItem(item.data.Get(), item.charNode.c_str(), item.itemNode.c_str());
            ApplyNodeTexture(item.texturing.Get(), item.charNode.c_str());
            SetItemScale(item.charNode.c_str(), item.scale);
        }
        if (preset->cullingDistanceScale != 1)
            SetCullingDistance(model, preset->cullingDistanceScale, false);
        preset->ApplyMaterials(model);
        // Pieces that items hold get the preset's materials in a pass of their own, after the
        // items were attached above.
        for (const auto& [node, item] : items)
            for (size_t piece = 0; piece < N3DCItemData::kPieces; piece++)
                if (NiAVObject* const held = item->GetModel(piece))
                    preset->ApplyMaterials(held);
    }
    // Done once at the end, so that it takes in whatever was attached above.
    transformNode->UpdateProperties();
    transformNode->UpdateEffects();
    transformNode->Update(GetMeshUpdateProcessPool().GetProcess());
    OnBuilt();
}

// Nodes "LOD0", "LOD1" … below "LODROOT" are the model in ever less detail; without them it has one level.
void N3DCChar::CollectLodNodes()
{
    NiPointer<NiAVObject> target;
    NiForEach(attachmentNode.Get(),
        [&](NiAVObject& object)
        {
            auto* node = NiCast<NiNode>(&object);
            const std::string_view name = object.GetName().View();
            if (object.GetName().EqualsNoCase("LODTARGET")) // whatever it is
                target = &object;
            // Names need a character after "LOD", and a level must be an NiNode. The target is
            // passed over here because its name begins with "LOD" too.
            if (!node || target == &object || name.size() < 4 || !NiFixedString(name.substr(0, 3)).EqualsNoCase("LOD"))
                return;
            if (object.GetName().EqualsNoCase("LODROOT"))
                lodRoot = NiCast<NiSwitchNode>(node);
            else if (const int32_t level = std::atoi(std::string(name.substr(3)).c_str()); level >= 0 && level < 16)
            {
                // Levels may come in any order: "LOD2" met first makes 3 slots, and those for 0
                // and 1 stay null until their nodes are met. Of two nodes for one level the later
                // stays.
                lodNodes.resize(std::max(lodNodes.size(), size_t(level) + 1));
                lodNodes[size_t(level)] = node;
            }
        });
    // Detached after the walk, since doing it inside would change the children being walked.
    if (target && target->GetParent())
        target->GetParent()->DetachChild(target);
    // Gives the list at least one entry, so a model without levels is its own level 0.
    if (lodNodes.empty())
        lodNodes.push_back(attachmentNode);
}

void N3DCChar::BuildCollisionRoot()
{
    collisionRoot = new NiNode;
    collisionRoot->SetName("Collision Root Node");
    const NiPointer<NiCollisionData> data = new NiCollisionData;
    data->SetPropagation(NiCollisionData::Propagation::Never);
    data->SetMode(NiCollisionData::Mode::BoundingSphere);
    // In model units, as the node hangs below the scaled model. If the radius stays 14, that is
    // 0.35 in the world at character scale 1, and the centre lies 28 units up, or 0.7.
    const float radius = GetCharCollisionRadius(kCollisionRadius);
    data->SetVolume(NiBoundingVolume::Capsule({ 0, 0, radius * 2 }, { 0, 0, 1 }, radius, radius));
    collisionRoot->SetCollisionData(data);
    ShowVolumes(*collisionRoot, VolumeKind::Collision);
    actor->GetModel()->AttachChild(collisionRoot);
}

// --- Scene -----------------------------------------------------------------------------------------------------------

NiAVObject* N3DCChar::FindNode(const char* name) const
{
    return name ? attachmentNode->GetObjectByName(name) : nullptr;
}

bool N3DCChar::GetNodePosition(const char* name, NiPoint3& out) const
{
    const NiAVObject* node = FindNode(name);
    // Without the node the caller still gets a usable place, the character's own; the answer tells
    // which of the two it is.
    out = node ? node->GetWorldTranslate() : transformNode->GetWorldTranslate();
    return node != nullptr;
}

// Nodes attached after Build miss its final update, so they get the same three steps by
// themselves.
void N3DCChar::OnNodeAttached(NiAVObject* node)
{
    if (!node)
        return;
    node->UpdateProperties();
    node->UpdateEffects();
    node->Update(GetMeshUpdateProcessPool().GetProcess());
}

bool N3DCChar::AttachNode(const char* parent, NiAVObject* node)
{
    auto* holder = NiCast<NiNode>(FindNode(parent));
    if (!holder || !node)
        return false;
    holder->AttachChild(node, true);
    OnNodeAttached(node);
    return true;
}

bool N3DCChar::DetachNodeFrom(const char* parent, NiAVObject* node)
{
    auto* holder = NiCast<NiNode>(FindNode(parent));
    if (holder && node)
        holder->DetachChild(node);
    // Tells whether the parent was found, not whether anything was detached: a null node still
    // gives true.
    return holder != nullptr;
}

// --- Place -----------------------------------------------------------------------------------------------------------

enum Locks : uint8_t
{
    kPositionLocked = 1,
    kScaleLocked = 2,
    kRotationLocked = 4,
};

void N3DCChar::SetPosition(const NiPoint3& position)
{
    if (locks & kPositionLocked)
        return;
    // The first position is remembered even while riding, but not while the position is locked.
    if (!lastPosition)
        lastPosition = position;
    // A rider's own node is not moved here. The one who leads passes the position on to the mount,
    // which may pass it on in turn; for other riders it has no effect.
    if (!mount)
        transformNode->SetTranslate(position);
    else if (leadsMount)
        mount->SetPosition(position);
}

void N3DCChar::SetRotation(float angle, const NiPoint3& axis)
{
    if (locks & kRotationLocked)
        return;
    if (!mount)
        transformNode->SetRotate(angle, axis);
    else if (leadsMount)
        mount->SetRotation(angle, axis);
}

void N3DCChar::SetScale(float scale)
{
    if (locks & kScaleLocked)
        return;
    transformNode->SetScale(scale);
    // Each item is set again to its own stored scale, now that the scale above it has changed.
    for (const auto& [node, item] : items) // they keep their size
        SetItemScale(node.c_str(), itemScales[node]);
}

void N3DCChar::RideOn(N3DCChar& newMount, const char* mountName, const char* ownName, bool leads)
{
    // Comes first, so a ride that is refused below still ends the old one.
    GetOff();
    // Walks up from the new mount: if A rides B, then B cannot ride A, as the walk from A arrives
    // at B. A ring would make SetPosition call itself without end.
    for (const N3DCChar* above = &newMount; above; above = above->mount)
        if (above == this)
            return; // nobody carries himself
    mountNode = newMount.FindNode(mountName);
    ridingNode = FindNode(ownName);
    if (!mountNode || !ridingNode)
        return;
    mount = &newMount;
    leadsMount = leads;
    // Lets the mount's destructor find its riders and put them off.
    mount->riders.push_back(this);
}

void N3DCChar::GetOff()
{
    mountNode = ridingNode = nullptr;
    if (mount)
        std::erase(mount->riders, this);
    mount = nullptr;
}

// --- Requests --------------------------------------------------------------------------------------------------------

bool N3DCChar::ProcessCommands(float time)
{
    bool any = false;
    while (!commands.empty())
    {
        Command& command = commands.front();
        // Set when the command first reaches the front. One first tried at 10.0 and run at 12.5 is
        // given 10.0.
        if (command.firstTried == NiTimeController::kUnsetTime)
            command.firstTried = time;
        if (loadState == kLoading || (command.needsModel && !IsShowingModel()))
            break;
        // Taken off the queue before it runs, so an action that changes the queue does not disturb
        // the command being run.
        const Command running = std::move(command);
        commands.pop_front();
        // After a failed load the commands are dropped without running, so the queue does not grow
        // for ever.
        if (loadState != kLoadFailed)
            running.action(running.firstTried);
        any = true;
    }
    // An appearance that could not be applied fully is tried again on each call.
    if (appearancePending)
        ApplyAppearance();
    return any;
}

void N3DCChar::UpdateAppearanceInfo(N3DCAppearanceInfo* info)
{
    if (!info)
        return;
    // The old info lets go of the character before the new one takes its place; the same info
    // given again skips this.
    if (appearance && appearance != info)
        appearance->SetCharacter(nullptr);
    appearance = info;
    info->SetCharacter(this);
    Request(false,
        [this](float)
        {
            // Reads appearance when it runs, not when it was asked for: after two updates in a row
            // both requests apply the newer info.
            ApplyAppearance();
            return true;
        });
}

void N3DCChar::ForgetAppearanceInfo(const N3DCAppearanceInfo* info)
{
    // An info that was already replaced must not clear its successor.
    if (appearance == info)
    {
        appearance = nullptr;
        appearancePending = false;
    }
}

// Stays pending while ApplyTo answers false; without an info nothing is pending.
void N3DCChar::ApplyAppearance() { appearancePending = appearance && !appearance->ApplyTo(*this); }
