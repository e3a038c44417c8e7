/*
 * Holds what objects in the scene share: a local and a world transform, attached properties, a
 * collision record and the starting points of the updates. Update walks the subtree through the
 * virtual UpdateDownward and then mends the bounds that depend on skinned meshes. UpdateProperties
 * and UpdateEffects first gather the state from the root down to the parent, so they can start at
 * any object. A world transform is built on the parent's, so the parent must be up to date first.
 */
#include "scenegraph/NiAVObject.h"

#include "platform/CodePage.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPropertyState.h"

#include <algorithm>

NiAVObject::NiAVObject() = default;

NiAVObject::NiAVObject(const NiAVObject&) = default;

NiAVObject::~NiAVObject()
{
    // The data points back without owning. SetCollisionData may have tied it to another object
    // since, and that tie must stay.
    if (collision && collision->object == this)
        collision->object = nullptr;
}

// Who names nothing means nobody, not one of the many objects without a name. Tables name objects in the code page of
// their makers; the names in models were that too, and are UTF-8 since they were read.
NiAVObject* NiAVObject::GetObjectByName(const NiFixedString& name)
{
    const std::string_view text = name.View();
    const bool isPlain = std::all_of(text.begin(), text.end(), [](char c) { return uint8_t(c) < 0x80; });
    return text.empty() ? nullptr : FindNamed(isPlain ? name : NiFixedString(platform::StoredText(text)));
}

void NiAVObject::AttachProperty(NiProperty* property)
{
    if (!property)
        return;
    // The reference is taken before the detach: if this very property is attached already, the
    // list may hold the last one.
    const NiPointer<NiProperty> added = property;
    DetachProperty(property->GetKind());
    properties.push_back(added);
}

void NiAVObject::DetachProperty(NiPropertyKind kind)
{
    std::erase_if(properties, [&](const auto& property) { return property->GetKind() == kind; });
}

NiProperty* NiAVObject::GetProperty(NiPropertyKind kind) const
{
    for (const auto& property : properties)
        if (property->GetKind() == kind)
            return property;
    return nullptr;
}

void NiAVObject::SetCollisionData(NiCollisionData* data)
{
    if (collision && collision->object == this)
        collision->object = nullptr;
    collision = data;
    if (data)
        data->object = this;
}

void NiAVObject::Update(NiMeshUpdateProcess& process)
{
    // A process can arrive with meshes from an update further up. Only those added from here on
    // are handled, and the resize at the end drops just these.
    const size_t before = process.skinned.size();
    UpdateDownward(process);

    // Bones can stand beside or behind the meshes they carry, so these meshes' bounds come last.
    for (size_t i = before; i < process.skinned.size(); i++)
    {
        NiMesh* mesh = process.skinned[i];
        mesh->UpdateNodeBound();
        // Climbs from the mesh up to and including this object, widening each bound on the way,
        // and never touches what lies above.
        for (NiAVObject* object = mesh; object != this;)
        {
            object = object->parent;
            if (!object)
                break;
            object->worldBound.Merge(mesh->worldBound);
        }
    }
    process.skinned.resize(before);
}

void NiAVObject::Update(float time)
{
    NiMeshUpdateProcess process(time);
    Update(process);
}

void NiAVObject::UpdateDownward(NiMeshUpdateProcess& process)
{
    // Controllers can change the local transform, so they run before the world transform is built
    // from it.
    if (GetControllers())
        UpdateControllers(process.GetTime());
    for (const auto& property : properties)
        if (property->GetControllers())
            property->Update(process.GetTime());
    UpdateWorldTransform();
}

void NiAVObject::UpdateWorldTransform() { world = parent ? parent->world * local : local; }

static NiPointer<NiPropertyState> Merged(
    const NiPointer<NiPropertyState>& state, std::span<const NiPointer<NiProperty>> properties)
{
    // Without properties of its own an object shares the parent's state. Otherwise it works on a
    // copy, since brothers use the same one.
    if (properties.empty())
        return state;
    NiPointer<NiPropertyState> merged = new NiPropertyState(*state);
    for (const auto& property : properties)
        merged->Set(property);
    return merged;
}

NiPointer<NiPropertyState> NiAVObject::MergeProperties(const NiPointer<NiPropertyState>& parentState) const
{
    return Merged(parentState, properties);
}

void NiAVObject::UpdateProperties()
{
    // The nearest ancestor comes first here, so taking from the back starts at the root and lets
    // nearer properties replace farther ones of the same kind.
    std::vector<const NiAVObject*> ancestors;
    for (const NiAVObject* above = parent; above; above = above->parent)
        ancestors.push_back(above);
    NiPointer<NiPropertyState> state = NiPropertyState::GetDefault();
    for (; !ancestors.empty(); ancestors.pop_back())
        state = ancestors.back()->MergeProperties(state);
    UpdatePropertiesDownward(state);
}

void NiAVObject::UpdateEffects()
{
    std::vector<const NiNode*> ancestors;
    for (const NiNode* above = parent; above; above = above->GetParent())
        ancestors.push_back(above);
    NiPointer<NiDynamicEffectState> state;
    for (; !ancestors.empty(); ancestors.pop_back())
        state = ancestors.back()->MergeEffects(state);
    UpdateEffectsDownward(state);
}

void NiAVObject::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    // The copy constructor took over the original's parent, but the clone hangs nowhere yet.
    parent = nullptr;
    for (auto& property : properties)
        property = cloning.Clone(property);
    collision = cloning.Clone(collision);
    if (collision)
        collision->object = this;
}

void NiAVObject::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(flags)(local.translation)(local.rotation)(local.scale);
    io.RefList(properties);
    io.Ref(collision);
}

void NiAVObject::OnLoaded()
{
    Super::OnLoaded();
    // Attaching them anew drops null entries and, of several of one kind, keeps the last.
    std::vector<NiPointer<NiProperty>> loaded = std::exchange(properties, {});
    for (const auto& property : loaded)
        AttachProperty(property);
    if (collision)
        collision->object = this;
    // Such a scale would spread through the world transforms of all below.
    if (!std::isfinite(local.scale))
        local.scale = 1;
}
