// All that a world, or a dialog with a model view, needs for its characters: their data, their manager, their root
// node.
#pragma once

#include "engine/Forward.h"

#include <cstdint>
#include <string>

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

private:
    NWorldManager* world;
};

void DestroySharedCharacterData();
