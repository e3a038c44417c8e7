// The effects that a world keeps up to date.
#pragma once

#include "engine/Forward.h"

class NEffectManager
{
public:
    void Update(NiMeshUpdateProcess& process);
    void Clear();
};
