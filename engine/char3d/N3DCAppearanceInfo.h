// A character's look as the game wants it: part models and textures, items on nodes, sizes. Handed to the character, it
// is applied as a whole once all that it names is loaded. Names that were never registered are ignored.
#pragma once

#include "engine/char3d/CharacterData.h"

#include <optional>

class N3DCChar;
class N3DCGESubSystem;

class N3DCAppearanceInfo
{
public:
    N3DCAppearanceInfo() = default;
    ~N3DCAppearanceInfo() { SetCharacter(nullptr); }
    N3DCAppearanceInfo(const N3DCAppearanceInfo&) = delete;
    N3DCAppearanceInfo& operator=(const N3DCAppearanceInfo&) = delete;

    void AddSubSystem(N3DCGESubSystem*) {} // all share their resources
    void RegisterPart(const char* part);
    void RegisterSlot(const char* slot);

    void SetPartModel(const char* part, const char* model) { Set(models, part, model); }
    void SetItem(const char* slot, const char* item, const char* extra) { Set(items, slot, item, extra); }
    void ClearItem(const char* slot) { Set(items, slot, ""); }
    void SetPartTexture(const char* part, const char* texture) { Set(textures, part, texture); }
    void ClearPartTexture(const char* part) { Set(textures, part, ""); }
    void SetOverallScale(float scale) { overallScale = scale; }
    void SetItemScale(const char* slot, float scale);
    void SetItemScaleFactor(float factor) { itemScaleFactor = factor; }
    int32_t GetRevision() const { return revision; } // grows with each application

    // --- The character's side ---
    void SetCharacter(N3DCChar* value); // one at a time
    bool ApplyTo(N3DCChar& character);  // false: something is still loading

private:
    struct Entry
    {
        std::string value, extra; // extra: the item's node that is held
        bool changed = false;
        bool isKnown = false; // what it was before anybody said anything is not
    };
    using Entries = std::map<std::string, Entry, std::less<>>;
    static void Set(Entries& entries, const char* name, const char* value, const char* extra = nullptr);

    N3DCChar* character = nullptr;
    Entries models, textures, items;
    std::map<std::string, std::optional<float>, std::less<>> itemScales;
    std::optional<float> overallScale, itemScaleFactor;
    // In use, by the part or slot that wants them.
    std::map<std::string, N3DCUse<N3DCTexturingData>> usedTextures;
    std::map<std::string, N3DCUse<N3DCItemData>> usedItems;
    int32_t revision = 0;
};

N3DCAppearanceInfo* CreateAppearanceInfo(); // the caller's own
