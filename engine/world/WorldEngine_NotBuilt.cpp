/*
 * Defines SetSilhouetteSwitch with a body that ignores its argument and only invokes NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/world/WorldEngine.h"

void SetSilhouetteSwitch(bool) { NOT_BUILT("silhouettes of hidden characters"); }
