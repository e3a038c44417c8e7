// Each thread that updates scene objects has an update process of its own.
#pragma once

#include "engine/Forward.h"

class NMeshUpdateProcessPool
{
public:
    NiMeshUpdateProcess& GetProcess(); // the calling thread's
    void FinishDeferred();             // the work that it put off
};

NMeshUpdateProcessPool& GetMeshUpdateProcessPool();
