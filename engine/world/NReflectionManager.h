// What still water mirrors.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class NReflectionManager
{
public:
    bool AddTarget(uint32_t key, NiMesh* mesh, int32_t mapKind, int32_t slot);
    void RemoveTarget(NiMesh* mesh);
    void SetTargetsFlag(int32_t flag);
    void Render(NiRenderer* renderer);
};

void RegisterReflectionLibrary();
