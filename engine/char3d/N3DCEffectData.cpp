/*
 * Loads an effect once and hands out copies of it. Do_Load turns a KFM or NIF file into the
 * original, adds its sounds and sorts it by the marker objects inside. Spawn clones that original
 * for each use, and AttachAtMeshAnchor can hang the copy where a character's mesh stands.
 */
#include "engine/char3d/N3DCEffectData.h"

#include "core/Utf.h"
#include "engine/audio/SceneSound.h"
#include "engine/render/ModelLoading.h"
#include "platform/File.h"
#include "scenegraph/NiPSParticleSystem.h"

LoadState N3DCEffectData::Do_Load(const char* pathText)
{
    const std::string path = pathText;
    // A KFM file wins over a NIF file of the same name; if it fails to load, the NIF file is not
    // tried.
    if (platform::FileExists(ToUtf16(path + ".kfm")))
    {
        const NiPointer<NiActorManager> actor = LoadActorManager((path + ".kfm").c_str());
        if (!actor)
            return kLoadFailed;
        original = CreateKfmModel(actor);
        AttachSoundNifToEffect((path + ".ac").c_str(), actor);
    }
    else if (platform::FileExists(ToUtf16(path + ".nif")))
    {
        const NiPointer<NiAVObject> model = LoadNif((path + ".nif").c_str());
        original = CreateNifModel(model);
        AttachSoundNif((path + ".ac").c_str(), model);
    }
    if (!original)
        return kLoadFailed;
    // With both markers present, SCALABLE_E decides.
    kind = original->GetObjectByName("SCALABLE_E")   ? Kind::OnMeshes
           : original->GetObjectByName("PARTICLE_E") ? Kind::Particles
                                                     : Kind::Plain;
    return kLoaded;
}

NiPointer<NModelBirthAndDeath> N3DCEffectData::Spawn()
{
    const std::lock_guard guard(GetLock());
    return IsLoaded() ? NiClone(original.Get()) : nullptr;
}

static NiMesh* FirstMesh(NiAVObject* object)
{
    const auto* node = NiCast<NiNode>(object);
    // Particle systems are meshes by type too and are passed over; only direct children are looked
    // at.
    for (size_t i = 0; node && i < node->GetChildCount(); i++)
        if (auto* mesh = NiCast<NiMesh>(node->GetAt(i)); mesh && !NiCast<NiPSParticleSystem>(mesh))
            return mesh;
    return nullptr;
}

bool AttachAtMeshAnchor(NModelBirthAndDeath& effect, NiNode& target)
{
    const NiMesh* mesh = FirstMesh(&target);
    if (!mesh || !FirstMesh(effect.GetObjectByName("EV")))
        return false;
    // "Body" gives "Body_CEN". The anchor is looked for first, so later effects share it.
    const std::string name = std::string(target.GetName().View()) + "_CEN";
    NiPointer<NiNode> anchor = NiCast<NiNode>(target.GetObjectByName(name.c_str()));
    if (!anchor)
    {
        anchor = new NiNode;
        anchor->SetName(name.c_str());
        // The anchor hangs beside the mesh, so the mesh's local place fits it.
        anchor->SetTranslate(mesh->GetTranslate());
        anchor->SetRotate(mesh->GetRotate());
        target.AttachChild(anchor);
    }
    anchor->AttachChild(&effect);
    return true;
}
