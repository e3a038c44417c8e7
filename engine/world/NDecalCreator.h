// Lets flat models lie on a surface: the ground, or a floor.
//
//     NDecalCreator::ConvertToDecalGeometry(marker, world->GetDecalCreators());
#pragma once

#include "engine/Forward.h"

#include <vector>

class NDecalCreator
{
public:
    virtual ~NDecalCreator() = default;

    // The surface there; false where it ends.
    virtual bool GetHeight(float x, float y, float& height) const = 0;

    // Every mesh below a node with "DECAL" in its name lies on the highest of the surfaces from now on, wherever the
    // model goes. The surfaces must live as long as it does.
    static bool ConvertToDecalGeometry(NiAVObject* model, const std::vector<NDecalCreator*>& surfaces);

    void ClearFrameFlag() { isNew = false; }
    bool IsNew() const { return isNew; } // since the last frame: what lies there is laid anew

private:
    bool isNew = true;
};
