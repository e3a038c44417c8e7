/*
 * Gives the shared scene steps bodies that only call NOT_BUILT. Objects, materials and controllers
 * passed in are not touched, and a ControllerRange keeps its earlier contents.
 */
#include "client/present/SceneHelpers.h"

#include "core/NotBuilt.h"

void CollectControllerRange(NiAVObject*, ControllerRange&) { NOT_BUILT("collect controller range"); }

void SetControllerActive(NiTimeController*, bool) { NOT_BUILT("set controller active"); }

void ApplyMaterialToScene(NiAVObject*, NiMaterial*, NiMaterial*) { NOT_BUILT("apply material to scene"); }

NiMesh* BuildCornerQuad(const NiPoint3 (&)[4]) { return NOT_BUILT("build corner quad"); }

void MoveCameraByKeys() { NOT_BUILT("move camera by keys"); }
