// A character's look as the game wants it: part models and textures, items on nodes, sizes. Names that were never
// registered are ignored.
#pragma once

#include <cstdint>

class N3DCGESubSystem;

class N3DCAppearanceInfo
{
public:
    void AddSubSystem(N3DCGESubSystem* subSystem);
    void RegisterPart(const char* part);
    void RegisterSlot(const char* slot);
    void SetPartModel(const char* part, const char* model);
    void SetItem(const char* slot, const char* item, const char* extra);
    void ClearItem(const char* slot);
    void SetPartTexture(const char* part, const char* texture);
    void ClearPartTexture(const char* part);
    void SetOverallScale(float scale);
    void SetItemScale(const char* slot, float scale);
    void SetItemScaleFactor(float factor);
    int32_t GetRevision() const { return revision; } // grows with each application

private:
    int32_t revision = 0;
};

N3DCAppearanceInfo* CreateAppearanceInfo();
