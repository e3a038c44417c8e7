/*
 * SetEntry holds only the NOT_BUILT marker and stores no name.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/N3DCEffectIndex.h"

void N3DCEffectIndex::SetEntry(int32_t, const char*) { NOT_BUILT("N3DCEffectIndex::SetEntry"); }
