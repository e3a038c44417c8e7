// Each thread that updates scene objects has an update process of its own.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class MeshUpdateProcessPool
{
public:
    NiMeshUpdateProcess& GetProcess(uint32_t threadId);
    void FinishDeferred();
};

MeshUpdateProcessPool& GetMeshUpdateProcessPool();
void DestroyMeshUpdateProcessPool();
