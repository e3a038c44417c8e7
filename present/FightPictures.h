// Pictures that belong to a fight's own world: numbers, bars, bullets. Their owners keep them below a root and have it
// drawn after the world.
#pragma once

#include "engine/Char3DKey.h"
#include "engine/Forward.h"
#include "game/battle/ActionKey.h"
#include "scenegraph/NiPoint3.h"

#include <cstdint>

uint32_t GetFightWorld(); // of turn battles, or the battlefield while the player is there

// Fighters, by their number in their own kind of battle.
Char3DKey FindFighter(uint32_t world, int32_t number);  // none: he is not there
bool FindFighterPlace(int32_t number, NiPoint3& place); // in the fight that runs
void ShowHitResults(ActionKey key, int32_t target);     // a blow has arrived

void DrawInWorld(uint32_t world, NiNode* root);
NiTexture* FindPicture(const char* path); // loaded once
