/*
 * Leaves SetEnabled to NOT_BUILT, which gets only the method's name.
 */
#include "core/NotBuilt.h"
#include "engine/render/SceneTrail.h"

void SceneTrail::SetEnabled(bool) { NOT_BUILT("SceneTrail::SetEnabled"); }
