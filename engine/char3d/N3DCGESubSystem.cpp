/*
 * Gives access to characters through integer handles: most calls look the handle up in the
 * manager, then act on the character or fall back to a neutral result when the lookup finds none.
 * Effects are kept by name in one map, and AttachEffect accepts only those that LoadEffectData has
 * put there and that have finished loading. Update runs the characters first and the item effects
 * after them.
 */
#include "engine/char3d/N3DCGESubSystem.h"

#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DSettings.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "scenegraph/NiMeshUpdateProcess.h"

bool N3DCGESubSystem::SetDataPath(const char* folder) { return GetCharacterData().SetFolder(folder); }

int32_t N3DCGESubSystem::CreateChar(const char* name, int32_t loadType, bool frustumTest)
{
    // The preset goes first, so a name known as both preset and actor gives the preset.
    N3DCGEChar* made = manager.CreateCharFromPreset(GetCharacterData().UsePreset(name, loadType), frustumTest);
    if (!made)
        made = manager.CreateCharFromActor(GetCharacterData().UseActor(name, loadType), frustumTest);
    return made ? made->GetHandle() : -1;
}

void N3DCGESubSystem::Update(NiMeshUpdateProcess& process)
{
    const NWorldManager* world = manager.GetWorld();
    // The camera is null without a world or with the frustum setting off.
    manager.ManagedFullUpdate(
        process, world && N3DSettings::IsFrustumCullUpdate() ? world->GetCamera().GetCamera() : nullptr);
    // Comes after the characters, so that waiting item effects see the load state this frame has
    // left them in.
    itemEffects.Update(process.GetTime());
}

bool N3DCGESubSystem::LoadEffectData(const char* name, int32_t loadType)
{
    // Indexing creates an empty entry for a new name. A failed load leaves it empty, so the next
    // call tries again.
    auto& effect = effects[name];
    if (!effect)
        effect = GetCharacterData().UseEffect(name, loadType);
    // True means only that there is data to wait for; IsEffectDataLoaded tells when it is usable.
    return bool(effect);
}

bool N3DCGESubSystem::IsEffectDataLoaded(const char* name)
{
    const auto found = effects.find(name);
    return found != effects.end() && found->second && found->second->IsLoaded();
}

bool N3DCGESubSystem::AttachEffect(int32_t handle, const char* effect, const char* node, float size)
{
    constexpr int32_t forEver = 0;
    N3DCGEChar* character = manager.FindChar(handle);
    if (!character || !IsEffectDataLoaded(effect))
        return false;
    // The check above has proved that the entry exists, so indexing adds nothing here. Entries are
    // never erased, which keeps the raw pointer good for a request that runs later.
    N3DCEffectData* const data = effects[effect].Get();
    // The names are copied into strings because the request may run after the caller's pointers
    // are gone. The effect's name doubles as the key it is attached under.
    return character->Request(true, [=, key = std::string(effect), place = std::string(node)](float)
        { return character->AttachEffect(data, place.c_str(), key.c_str(), forEver, size); });
}

std::string N3DCGESubSystem::ResolveModelName(const char* preset)
{
    return GetCharacterData().ResolveModelName(preset);
}

int32_t N3DCGESubSystem::GetCharState(int32_t handle)
{
    const N3DCGEChar* character = manager.FindChar(handle);
    return character ? character->GetLoadState() : kNotLoaded;
}

NiNode* N3DCGESubSystem::GetCharRootNode(int32_t handle)
{
    const N3DCGEChar* character = manager.FindChar(handle);
    return character ? character->GetTransformNode() : nullptr;
}

bool N3DCGESubSystem::HasCharPart(int32_t handle, const char* part, const char* entry)
{
    const N3DCGEChar* character = manager.FindChar(handle);
    // Readiness is tested before the actor data is touched, and a null entry is passed on as an
    // empty string.
    return character && character->IsReady() && character->GetActorData()->HasPart(part, entry ? entry : "");
}

bool N3DCGESubSystem::HasCharNode(int32_t handle, const char* node)
{
    const N3DCGEChar* character = manager.FindChar(handle);
    return character && character->FindNode(node);
}

bool N3DCGESubSystem::GetCharNodePosition(int32_t handle, const char* node, NiPoint3& out)
{
    const N3DCGEChar* character = manager.FindChar(handle);
    if (character && character->GetNodePosition(node, out))
        return true;
    // The point is written even on failure: the character's centre if only the node is missing, a
    // default point if the handle is unknown.
    out = character ? character->GetBoundCenter() : NiPoint3();
    return false;
}

bool N3DCGESubSystem::GetCharBounds(int32_t handle, NiPoint3& upper, NiPoint3& lower)
{
    const N3DCGEChar* character = manager.FindChar(handle);
    if (!character)
        return false;
    const NiPoint3 centre = character->GetBoundCenter();
    const float side = character->GetBoundWidth() / 2, height = character->GetBoundHeight() / 2;
    // The upper corner has the smaller x and y but the larger z, and the width serves for both
    // horizontal axes. With centre (10, 20, 5), width 4 and height 6, upper is (8, 18, 8) and
    // lower is (12, 22, 2).
    upper = centre + NiPoint3{ -side, -side, height };
    lower = centre + NiPoint3{ side, side, -height };
    return true;
}

bool N3DCGESubSystem::SetTargetAnimation(int32_t handle, int32_t sequence, float rate)
{
    N3DCGEChar* character = manager.FindChar(handle);
    return character && character->SetAnimation(sequence, rate);
}

void N3DCGESubSystem::SetCharYaw(int32_t handle, float radians, bool atOnce)
{
    if (N3DCGEChar* character = manager.FindChar(handle))
        character->SetTargetYaw(radians, atOnce);
}

void N3DCGESubSystem::SetAlpha(int32_t handle, float alpha)
{
    if (N3DCGEChar* character = manager.FindChar(handle))
        character->SetAlpha(alpha);
}

void N3DCGESubSystem::UpdateAppearanceInfo(int32_t handle, N3DCAppearanceInfo* info)
{
    if (N3DCGEChar* character = manager.FindChar(handle))
        character->UpdateAppearanceInfo(info);
}
