/*
 * Keeps an object's list of materials and which one is active, and holds the property and effect
 * states handed down from its parents. Materials are found by name, and the active one is an index
 * into the list, with -1 for none. Looking up a material by name may be put off until
 * GetActiveMaterial needs it.
 */
#include "scenegraph/NiRenderObject.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMaterial.h"
#include "scenegraph/NiPropertyState.h"

#include <algorithm>

NiRenderObject::NiRenderObject() = default;

NiRenderObject::NiRenderObject(const NiRenderObject&) = default;

NiRenderObject::~NiRenderObject() = default;

static auto FindEntry(auto& materials, const NiFixedString& name)
{
    return std::find_if(materials.begin(), materials.end(), [&](const auto& entry) { return entry.name == name; });
}

bool NiRenderObject::HasMaterial(const NiFixedString& name) const
{
    return FindEntry(materials, name) != materials.end();
}

void NiRenderObject::AddMaterial(NiMaterial* material)
{
    // Names stay unique: if one is already listed, the old entry is kept.
    if (material && !HasMaterial(material->GetName()))
        materials.push_back({ material->GetName(), -1, material });
}

void NiRenderObject::AddMaterial(const NiFixedString& name)
{
    if (!name.IsEmpty() && !HasMaterial(name))
        materials.push_back({ name, -1, NiMaterial::GetMaterial(name) });
}

bool NiRenderObject::SetActiveMaterial(const NiFixedString& name)
{
    const auto found = FindEntry(materials, name);
    if (found == materials.end())
        return false;
    // An index stays right when push_back moves the list's storage, where an iterator would not.
    activeMaterial = int32_t(found - materials.begin());
    return true;
}

void NiRenderObject::ApplyMaterial(NiMaterial* material)
{
    // Cleared first, so passing null leaves no material active.
    activeMaterial = -1;
    if (!material)
        return;
    AddMaterial(material);
    SetActiveMaterial(material->GetName());
}

void NiRenderObject::ApplyMaterial(const NiFixedString& name)
{
    // An empty name is never added, so the search below fails and nothing is active.
    activeMaterial = -1;
    AddMaterial(name);
    SetActiveMaterial(name);
}

const NiFixedString& NiRenderObject::GetActiveMaterialName() const
{
    // Static because the method returns a reference, which must outlive the call.
    static const NiFixedString none;
    return activeMaterial < 0 ? none : materials[size_t(activeMaterial)].name;
}

NiMaterial* NiRenderObject::GetActiveMaterial()
{
    if (activeMaterial < 0)
        return nullptr;
    MaterialEntry& entry = materials[size_t(activeMaterial)];
    // Entries read from a file have only a name. A lookup that gave null is tried again on the
    // next call.
    if (!entry.material)
        entry.material = NiMaterial::GetMaterial(entry.name);
    return entry.material;
}

void NiRenderObject::UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState)
{
    // The object's own properties are merged into the parent's state, whereas effects below are
    // taken over unchanged.
    propertyState = MergeProperties(parentState);
}

void NiRenderObject::UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState)
{
    effectState = parentState;
}

void NiRenderObject::OnVisible(NiCullingProcess& process) { process.Append(*this); }

void NiRenderObject::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    propertyState = nullptr; // still the source's; the clone's comes with its first UpdateProperties
    effectState = nullptr;
}

void NiRenderObject::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint32_t count = uint32_t(materials.size());
    io(count);
    if (io.IsReading())
    {
        // Refuses an impossible count before the list is sized by it: 80 bytes left allow at most
        // 10 entries.
        if (count > io.GetBytesLeft() / 8)
            return io.Fail("too many materials");
        materials.assign(count, {});
    }
    // All names come first, then all extras, so the two loops cannot be joined.
    for (MaterialEntry& entry : materials)
        io(entry.name);
    for (MaterialEntry& entry : materials)
        io(entry.extra);
    io(activeMaterial);
    // An index outside the list read with it would break the getters, so it falls back to none.
    if (activeMaterial < -1 || activeMaterial >= int32_t(materials.size()))
        activeMaterial = -1;
    // Only holds its place in the layout: false is written, and a value read is dropped.
    bool needsUpdate = false;
    io(needsUpdate);
}
