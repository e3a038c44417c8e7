// The body of the demo's people as distances from any point to it, and its colours.
#pragma once

#include "demo/models/Figure.h"
#include "demo/models/Paint.h"

namespace demo
{
    constexpr float kNarrower = 0.9f; // by this much a woman's shoulder is nearer to the middle
    float Leg(const NiPoint3& place); // the left one, as all that people have two of
    float Arm(const FigureLook& look, const NiPoint3& place);
    float Skull(const FigureLook& look, const NiPoint3& place);
    float Torso(const FigureLook& look, const NiPoint3& place);
    float Hat(const FigureLook& look, const NiPoint3& place);
    float Hair(const FigureLook& look, const NiPoint3& place); // with the hat
    float Whole(const FigureLook& look, const NiPoint3& place);

    NiColor LegColor(const FigureLook& look, const NiPoint3& place);
    NiColor ArmColor(const FigureLook& look, const NiPoint3& place);
    NiColor TorsoColor(const FigureLook& look, const NiPoint3& place);
    NiColor SkinColor(const FigureLook& look, const NiPoint3& place);
    NiColor HairColor(const FigureLook& look, const NiPoint3& place);

    // Head and shoulders on a clear ground; the width is in the model's units, the turn in radians from the front.
    platform::Image PaintPortrait(const FigureLook& look, int32_t size, float width = 17, float turn = 0.45f);
}
