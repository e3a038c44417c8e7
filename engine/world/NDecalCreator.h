// Lays flat models on a surface: the ground, or a floor.
#pragma once

#include "engine/Forward.h"

#include <vector>

class NDecalCreator
{
public:
    virtual ~NDecalCreator() = default;

    // Every mesh below a node with "DECAL" in its name follows the surfaces from now on.
    static bool ConvertToDecalGeometry(NiAVObject* model, const std::vector<NDecalCreator*>& creators);

    void ClearFrameFlag() { isNew = false; }
    bool IsNew() const { return isNew; } // since the last frame: what lies there is laid anew

private:
    bool isNew = true;
};
