// What a building of the player's side can do, at the mouse.
#pragma once

#include <cstdint>

void OpenBuildingMenu(int32_t team, int32_t number);
