/*
 * Gives the functions for blockers bodies that do nothing with their arguments and only hand their
 * own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/scene/BlockerData.h"

bool LoadHousingWallSettings() { return NOT_BUILT("LoadHousingWallSettings"); }
void UpdateHousingWallAlpha(float) { NOT_BUILT("UpdateHousingWallAlpha"); }
void TagSmoothBlockers(NiAVObject*) { NOT_BUILT("TagSmoothBlockers"); }
void TagBlockers(NiNode*) { NOT_BUILT("TagBlockers"); }
NBlockerData* GetBlockerData(NiAVObject*) { return NOT_BUILT("GetBlockerData"); }
