// Updates many characters together on the worker threads.
#pragma once

#include "engine/Forward.h"

class N3DCChar;

class NCharGroupUpdater
{
public:
    void AddChar(N3DCChar* character);
    void RemoveChar(N3DCChar* character);
    void UpdateGroupUpdater(NiMeshUpdateProcess& process);
};
