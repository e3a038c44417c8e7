/*
 * Defines the three bound getters as stubs that measure nothing and pass their own names to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/N3DCGEChar.h"
#include "scenegraph/NiPoint3.h"

float N3DCGEChar::GetBoundWidth() { return NOT_BUILT("N3DCGEChar::GetBoundWidth"); }
float N3DCGEChar::GetBoundHeight() { return NOT_BUILT("N3DCGEChar::GetBoundHeight"); }
NiPoint3 N3DCGEChar::GetBoundCenter() { return NOT_BUILT("N3DCGEChar::GetBoundCenter"); }
