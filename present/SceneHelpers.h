// Small steps over scenes that the presentation code shares.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiTimeController.h"

#include <cfloat>
#include <cstdint>

class NiAVObject;
class NiMaterial;
class NiMesh;
class NiNode;
class NiTexture;
struct NiPoint3;

// The key times of all controllers below an object, and what to set in them on the way.
struct ControllerRange
{
    int32_t cycle = -1;  // NiTimeController::Cycle; -1 leaves it
    int32_t active = -1; // 0 or 1; -1 leaves it
    NiTimeController* first = nullptr;
    float begin = FLT_MAX, end = 0;
};

void CollectControllerRange(NiAVObject* object, ControllerRange& range);
// All below it, from their beginning; unset: at the next update.
void StartControllers(NiAVObject* object, float time = NiTimeController::kUnsetTime);
void StopControllers(NiAVObject* object); // where they are
void SetControllerActive(NiTimeController* controller, bool on);
// Meshes with bones get the second one, or keep theirs when it is null.
void ApplyMaterialToScene(NiAVObject* object, NiMaterial* material, NiMaterial* skinned);

// Four corners: left top, right top, left bottom, right bottom, seen from either side, without depth; the texture is
// set afterwards.
NiPointer<NiMesh> BuildCornerQuad(const NiPoint3 (&corners)[4]);

// Pictures in the world: bright, blended, seen from both sides.
struct PictureLook
{
    bool depthTest = true;
};
void ApplyPictureLook(NiAVObject& object, NiTexture* texture, PictureLook look = {});

void MoveCameraByKeys(); // while direction keys are held
