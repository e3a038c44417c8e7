/*
 * Turns short resource names into paths below one folder and asks one manager for each kind to
 * load them. Each Use method joins the folder, the kind's subfolder and the name in its stored
 * form, and returns an N3DCUse that unloads the resource when it goes away. The folder is read at
 * the moment of the call, so SetFolder belongs before the first use. All of this hangs on one
 * shared object that GetCharacterData makes on demand.
 */
#include "engine/char3d/CharacterData.h"

#include "core/Utf.h"
#include "engine/char3d/N3DCPresetData.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <algorithm>

static std::unique_ptr<CharacterData> characterData;

CharacterData& GetCharacterData()
{
    if (!characterData)
        characterData = std::make_unique<CharacterData>();
    return *characterData;
}

void DestroySharedCharacterData() { characterData.reset(); }

CharacterData::CharacterData()
    : actors(new N3DCManagerTemplate<N3DCActorData>), items(new N3DCManagerTemplate<N3DCItemData>),
      textures(new N3DCManagerTemplate<N3DCTexturingData>), effects(new N3DCManagerTemplate<N3DCEffectData>),
      presets(new N3DCManagerTemplate<N3DCPresetData>)
{
}

CharacterData::~CharacterData() = default;

bool CharacterData::SetFolder(const char* path)
{
    // The new folder is kept even when the answer is false.
    folder = path;
    std::replace(folder.begin(), folder.end(), '/', '\\');
    // "Data/NChar3D" becomes "Data\NChar3D\", so the paths below can be joined without a check.
    if (!folder.ends_with('\\'))
        folder += '\\';
    return platform::FolderExists(ToUtf16(folder));
}

N3DCUse<N3DCActorData> CharacterData::UseActor(const std::string& name, int32_t loadType)
{
    return UseActor(name, name, loadType);
}

N3DCUse<N3DCActorData> CharacterData::UseActor(const std::string& in, const std::string& name, int32_t loadType)
{
    return { *actors, folder + "Char\\" + platform::StoredText(in) + '\\' + platform::StoredText(name), loadType };
}

N3DCUse<N3DCItemData> CharacterData::UseItem(const std::string& name, int32_t loadType)
{
    return { *items, folder + "Item\\" + platform::StoredText(name), loadType };
}

N3DCUse<N3DCTexturingData> CharacterData::UseTexture(const std::string& name, int32_t loadType)
{
    return { *textures, folder + "Texture\\" + platform::StoredText(name), loadType };
}

N3DCUse<N3DCEffectData> CharacterData::UseEffect(const std::string& name, int32_t loadType)
{
    return { *effects, folder + "Effect\\" + platform::StoredText(name), loadType };
}

NiPointer<N3DCEffectData> CharacterData::FindEffect(const std::string& name) const
{
    return effects->FindData(platform::StoredText(name));
}

N3DCUse<N3DCPresetData> CharacterData::UsePreset(const std::string& name, int32_t loadType)
{
    const std::string path = folder + "Preset\\" + platform::StoredText(name);
    const std::u16string file = ToUtf16(path + ".xml");
    if (!platform::IsFileToCome(file, true) && !platform::FileExists(file)) // the loader waits for it, not the picture
        return {};
    return { *presets, path, loadType };
}

std::string CharacterData::ResolveModelName(const std::string& name)
{
    const std::string preset = platform::StoredText(name);
    // Only names that were resolved are remembered; a name without a model is looked for on disk
    // again at the next call.
    if (const auto known = modelNames.find(preset); known != modelNames.end())
        return known->second;
    std::string model;
    // The preset's XML comes first. When reading it fails, "Guard" still resolves to itself if
    // "Char\Guard\Guard.kfm" exists.
    if (!N3DCPresetData::ReadModelName((folder + "Preset\\" + preset + ".xml").c_str(), model) &&
        platform::FileExists(ToUtf16(folder + "Char\\" + preset + '\\' + preset + ".kfm")))
        model = preset;
    if (!model.empty())
        modelNames[preset] = model;
    return model;
}
