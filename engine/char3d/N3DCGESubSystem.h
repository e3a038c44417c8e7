// All that a world, or a dialog with a model view, needs for its characters.
#pragma once

#include "engine/char3d/N3DCIndexedEffectManager.h"
#include "engine/world/N3DCCharManager.h"

#include <string>

class N3DCAppearanceInfo;
class NWorldManager;

class N3DCGESubSystem
{
public:
    explicit N3DCGESubSystem(NWorldManager* world) : manager(world) {} // null: none
    void Init() {}
    bool SetDataPath(const char* folder); // false without the folder

    // By preset, else by model; -1: there is neither.
    int32_t CreateChar(const char* name, int32_t loadType, bool frustumTest);
    void Update(NiMeshUpdateProcess& process);
    N3DCCharManager& GetCharManager() { return manager; }
    N3DCIndexedEffectManager& GetItemEffects() { return itemEffects; }
    NiNode* GetCharManagerRoot() { return manager.GetRoot(); }

    bool LoadEffectData(const char* name, int32_t loadType); // kept until the end
    bool IsEffectDataLoaded(const char* name);
    // Round the character, as soon as it is ready; false while the effect is not loaded.
    bool AttachEffect(int32_t handle, const char* effect, const char* node, float size);
    std::string ResolveModelName(const char* preset); // empty when unknown

    // By handle. An unknown character gives false, zero or null.
    int32_t GetCharState(int32_t handle);
    NiNode* GetCharRootNode(int32_t handle);
    bool HasCharPart(int32_t handle, const char* part, const char* entry = nullptr);
    bool HasCharNode(int32_t handle, const char* node);
    bool GetCharNodePosition(int32_t handle, const char* node, NiPoint3& out); // false: the character's centre
    bool GetCharBounds(int32_t handle, NiPoint3& upper, NiPoint3& lower);
    bool SetTargetAnimation(int32_t handle, int32_t sequence, float rate);
    void SetCharYaw(int32_t handle, float radians, bool atOnce);
    void SetAlpha(int32_t handle, float alpha);
    void UpdateAppearanceInfo(int32_t handle, N3DCAppearanceInfo* info);

private:
    N3DCCharManager manager;
    N3DCIndexedEffectManager itemEffects{ manager };
    std::map<std::string, N3DCUse<N3DCEffectData>> effects;
};
