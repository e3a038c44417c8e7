// All that a world, or a dialog with a model view, needs for its characters: their data, their manager, their root
// node.
#pragma once

#include "engine/Forward.h"

#include <cstdint>
#include <string>

class N3DCAppearanceInfo;
class N3DCCharManager;
class NWorldManager;

class N3DCGESubSystem
{
public:
    explicit N3DCGESubSystem(NWorldManager* world); // null: none

    void Init();
    bool SetDataPath(const char* folder); // false without the folder
    int32_t CreateChar(const char* name, int32_t loadType, bool frustumTest);
    void Update(NiMeshUpdateProcess& process);
    N3DCCharManager* GetCharManager();
    NiNode* GetCharManagerRoot();
    bool LoadEffectData(const char* name, int32_t loadType);
    bool IsEffectDataLoaded(const char* name);
    std::string ResolveModelName(const char* preset); // empty when unknown

    // As NCharManager's, for the characters of this subsystem alone.
    int32_t GetCharState(int32_t handle);
    NiNode* GetCharRootNode(int32_t handle);
    bool HasCharPart(int32_t handle, const char* part, const char* entry = nullptr);
    bool HasCharNode(int32_t handle, const char* node);
    bool GetCharNodePosition(int32_t handle, const char* node, NiPoint3& out);
    bool GetCharBounds(int32_t handle, NiPoint3& upper, NiPoint3& lower);
    bool SetTargetAnimation(int32_t handle, int32_t sequence, float rate);
    void SetCharYaw(int32_t handle, float radians, bool atOnce);
    void SetAlpha(int32_t handle, float alpha);
    void UpdateAppearanceInfo(int32_t handle, N3DCAppearanceInfo* info);

private:
    NWorldManager* world;
};

void DestroySharedCharacterData();
