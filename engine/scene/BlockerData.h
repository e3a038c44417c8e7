// Scenery that becomes see-through while it stands between the camera and a character. Models mark it by names: "#..."
// (not
// "##...") with one fixed transparency, "$..." fading with the distance.
#pragma once

#include "engine/Forward.h"

class NBlockerData;

// The distances and transparencies of the second kind; false when the file is missing or broken.
bool LoadHousingWallSettings();
void UpdateHousingWallAlpha(float distance); // from the camera to the character, every frame
float GetHousingWallAlpha();

bool TagBlockers(NiNode* model);           // answers whether anything was marked
void TagSmoothBlockers(NiAVObject* model); // all of it

NBlockerData* GetBlockerData(NiAVObject* object); // null: none, or the look-up is off
void SetBlockerLookUp(bool on);
