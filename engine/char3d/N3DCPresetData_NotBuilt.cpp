/*
 * Gives two methods of N3DCPresetData bodies that only invoke NOT_BUILT with their names.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/N3DCPresetData.h"

void N3DCPresetData::ApplyMaterials(N3DCActorData*) { NOT_BUILT("N3DCPresetData::ApplyMaterials"); }
bool N3DCPresetData::ReadChildren() { return NOT_BUILT("N3DCPresetData::ReadChildren"); }
