// Pictures that belong to a fight's own world: numbers, bars, bullets. Their owners keep them below a root and have it
// drawn after the world.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

uint32_t GetFightWorld(); // of turn battles, or the battlefield while the player is there
void DrawInWorld(uint32_t world, NiNode* root);
NiTexture* FindPicture(const char* path); // loaded once
