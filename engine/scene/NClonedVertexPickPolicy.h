// Tests a ray against the triangles of a mesh, for picking with the mouse.
#pragma once

#include "scenegraph/NiPick.h"

class NClonedVertexPickPolicy : public NiPick::PickObjectPolicy
{
public:
    bool FindIntersections(
        const NiPoint3& origin, const NiPoint3& direction, NiPick& pick, NiAVObject& object) override;
};
