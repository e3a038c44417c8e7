// Scenery that becomes see-through while it stands between the camera and a character.
#pragma once

#include "engine/Forward.h"

class NBlockerData;

bool LoadHousingWallSettings();
void UpdateHousingWallAlpha(float distance);
void TagSmoothBlockers(NiAVObject* model);
void TagBlockers(NiNode* model);
NBlockerData* GetBlockerData(NiAVObject* object); // null: none
