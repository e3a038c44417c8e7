// Keeps the doodads moving that move.
#pragma once

#include "engine/Forward.h"

class NDoodadUpdater
{
public:
    void Register(NiAVObject* model);
    void RefreshAll();
    void Update(NiMeshUpdateProcess& process);
};
