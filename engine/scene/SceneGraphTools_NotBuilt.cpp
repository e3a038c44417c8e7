/*
 * Two scene helpers that do no work: each hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/scene/SceneGraphTools.h"
#include "scenegraph/NiPoint3.h"

NiAVObject* FindNodeWithName(NiAVObject*, const char*) { return NOT_BUILT("FindNodeWithName"); }
NiPoint3 GetModelSize(NiAVObject*, bool, bool, NiPoint3*) { return NOT_BUILT("GetModelSize"); }
