/*
 * Loads effect models into numbered slots and keeps them in two tables that are made on first use.
 * LoadEffect checks the slot and leaves the model to LoadEffectModel, which picks the loader by
 * file extension, marks the meshes and attaches a sound of the same name.
 */
#include "engine/char3d/NCharEffectManager.h"

#include "engine/audio/SceneSound.h"
#include "engine/render/ModelLoading.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiMesh.h"

static std::unique_ptr<NCharEffectManager> mainTable, secondTable;

// The slot count matters only when the table is made. After a shutdown the next request makes a
// new, empty one.
static NCharEffectManager& Table(std::unique_ptr<NCharEffectManager>& table, int32_t slots)
{
    if (!table)
        table = std::make_unique<NCharEffectManager>(slots);
    return *table;
}

NCharEffectManager& GetMainCharEffectTable() { return Table(mainTable, 1000); }
NCharEffectManager& GetSecondCharEffectTable() { return Table(secondTable, 32); }

// References to the tables and pointers from GetEffect are dead after this.
void ShutdownCharEffectTables()
{
    mainTable.reset();
    secondTable.reset();
}

static void CastNoShadow(NiAVObject* model)
{
    NiForEach(model,
        [](NiAVObject& object)
        {
            if (NiCast<NiMesh>(&object))
                object.AddExtraData("NoShadow", new NiBooleanExtraData(true));
        });
}

static NiPointer<NModelBirthAndDeath> LoadEffectModel(const std::string& path)
{
    const size_t dot = path.find_last_of('.');
    // "ring.nif" is paired with "ring.AC". A path without a dot has an empty extension and ends in
    // null.
    const std::string sound = path.substr(0, dot) + ".AC";
    const NiFixedString extension(dot == path.npos ? "" : path.substr(dot + 1));
    if (extension.EqualsNoCase("kfm"))
    {
        const NiPointer<NiActorManager> actor = LoadActorManager(path.c_str());
        if (!actor)
            return nullptr;
        CastNoShadow(actor->GetRoot());
        const NiPointer<NModelBirthAndDeath> effect = CreateKfmModel(actor);
        AttachSoundNifToEffect(sound.c_str(), actor);
        return effect;
    }
    const NiPointer<NiAVObject> model = extension.EqualsNoCase("nif") ? LoadNif(path.c_str()) : nullptr;
    if (!model)
        return nullptr;
    CastNoShadow(model);
    AttachSoundNif(sound.c_str(), model);
    return CreateNifModel(model);
}

bool NCharEffectManager::LoadEffect(int32_t slot, const char* path, const NiPoint3& offset, uint32_t flags)
{
    if (slot < 0 || slot >= slots)
        return false;
    const auto [entry, isNew] = effects.try_emplace(slot);
    // A taken slot is tried again only if its file may have turned up since; otherwise the new
    // path, offset and flags are ignored.
    if (!isNew && !entry->second.file.MayHaveCome())
        return true;
    entry->second.model = LoadEffectModel(path);
    // A failed load keeps its entry, so GetEffect then returns an effect whose model is null.
    entry->second.file.Set(!entry->second.model);
    entry->second.offset = offset;
    entry->second.flags = flags;
    return entry->second.model != nullptr;
}

// The pointer holds until the slot is removed or the table goes; filling other slots does not move
// map entries.
NCharEffect* NCharEffectManager::GetEffect(int32_t slot)
{
    const auto found = effects.find(slot);
    return found == effects.end() ? nullptr : &found->second;
}
