// Arrows on the ground that show where a character will go, with another mark at the end.
#pragma once

#include "scenegraph/NiNode.h"

// Colour: 0 red, 1 green, 2 blue. Null without points.
NiPointer<NiNode> CreateRouteMark(std::span<const NiPoint3> points, int32_t colour, float spacing);
void ReleaseRouteMarkModels();
