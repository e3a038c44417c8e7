/*
 * GetPicture makes no picture; it only passes its name to NOT_BUILT and returns the result.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NSpeedTreeShot.h"

NiNode* NSpeedTreeShot::GetPicture() { return NOT_BUILT("NSpeedTreeShot::GetPicture"); }
