// What the model of everybody who moves has besides his shape.
#pragma once

#include "scenegraph/NiNode.h"
#include "scenegraph/NiPointer.h"

namespace demo
{
    NiPointer<NiNode> MakeMark(const char* name, const NiPoint3& place); // a place that the program asks for by name
    void AddOutline(NiNode& root, const NiPoint3& middle, const NiPoint3& half); // by it the mouse finds him
}
