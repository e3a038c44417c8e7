// Small steps over scenes that the presentation code shares.
#pragma once

#include "scenegraph/NiPoint3.h"

class NiAVObject;
class NiMaterial;
class NiMesh;
class NiTimeController;

// Starts empty: test any before using low and high, since 0 to 0 could also be a real range.
struct ControllerRange
{
    float low = 0, high = 0;
    bool any = false;
};

void CollectControllerRange(NiAVObject* object, ControllerRange& range);
void SetControllerActive(NiTimeController* controller, bool on);
void ApplyMaterialToScene(NiAVObject* object, NiMaterial* material, NiMaterial* skinned);
// The array reference makes the compiler refuse any count but four.
NiMesh* BuildCornerQuad(const NiPoint3 (&corners)[4]);
void MoveCameraByKeys();
