// The resources of all 3D characters, shared by every world and model view. Names are those of the files below the
// folder: "Char\Hero\Hero", "Item\Sword", "Texture\Face", "Effect\Flash", "Preset\Guard". Tables may give them in the
// edition's code page.
//
//     N3DCUse<N3DCItemData> sword = characterData.UseItem("Sword", kLoadInBackground);
//     if (sword && sword->IsLoaded()) …
#pragma once

#include "engine/char3d/N3DCActorData.h"
#include "engine/char3d/N3DCEffectData.h"
#include "engine/char3d/N3DCItemData.h"
#include "engine/char3d/N3DCManagerTemplate.h"
#include "engine/char3d/N3DCTexturingData.h"

class N3DCPresetData;

// One use of a resource, given back with this.
template <class T>
class N3DCUse
{
public:
    N3DCUse() = default;
    N3DCUse(N3DCManagerTemplate<T>& owner, const std::string& path, int32_t loadType)
    {
        if (owner.LoadData(path.c_str(), loadType))
        {
            manager = &owner;
            data = owner.FindData(path);
        }
    }
    N3DCUse(N3DCUse&& other) noexcept { *this = std::move(other); }
    N3DCUse& operator=(N3DCUse&& other) noexcept
    {
        std::swap(manager, other.manager);
        std::swap(data, other.data);
        return *this;
    }
    ~N3DCUse()
    {
        if (manager)
            manager->UnloadData(data->GetName());
    }

    T* Get() const { return data; } // null: there is no such resource
    T* operator->() const { return data; }
    explicit operator bool() const { return data != nullptr; }

private:
    NiPointer<N3DCManagerTemplate<T>> manager;
    NiPointer<T> data;
};

class CharacterData
{
public:
    CharacterData();
    ~CharacterData();

    bool SetFolder(const char* path); // false when it is not there

    N3DCUse<N3DCActorData> UseActor(const std::string& name, int32_t loadType);
    N3DCUse<N3DCActorData> UseActor(const std::string& folderName, const std::string& name, int32_t loadType);
    N3DCUse<N3DCItemData> UseItem(const std::string& name, int32_t loadType);
    N3DCUse<N3DCTexturingData> UseTexture(const std::string& name, int32_t loadType);
    N3DCUse<N3DCEffectData> UseEffect(const std::string& name, int32_t loadType);
    NiPointer<N3DCEffectData> FindEffect(const std::string& name) const; // null: nobody uses it
    N3DCUse<N3DCPresetData> UsePreset(const std::string& name, int32_t loadType);

    // The actor of a preset, or the name itself when there is an actor of that name; else empty.
    std::string ResolveModelName(const std::string& name);

private:
    std::string folder = "NChar3D\\";
    NiPointer<N3DCManagerTemplate<N3DCActorData>> actors;
    NiPointer<N3DCManagerTemplate<N3DCItemData>> items;
    NiPointer<N3DCManagerTemplate<N3DCTexturingData>> textures;
    NiPointer<N3DCManagerTemplate<N3DCEffectData>> effects;
    NiPointer<N3DCManagerTemplate<N3DCPresetData>> presets;
    std::map<std::string, std::string> modelNames;
};

CharacterData& GetCharacterData(); // made by the first who asks
void DestroySharedCharacterData(); // at the end of the program, after the last character
