// How much room a model takes: the box round its meshes, without its shadow and without what only flies about it.
#pragma once

#include "scenegraph/NiAVObject.h"

#include <cfloat>

namespace DECSYS
{
    struct ModelBox
    {
        NiPoint3 low{ FLT_MAX, FLT_MAX, FLT_MAX }, high{ -FLT_MAX, -FLT_MAX, -FLT_MAX };
        bool IsEmpty() const { return low.x > high.x; }
    };

    // The transform leads from the world to the coordinates that are wanted.
    ModelBox MeasureModel(NiAVObject& root, const NiTransform& fromWorld = {});
    NiAVObject* FindBody(NiAVObject& root); // its first mesh that counts; null: none
}
