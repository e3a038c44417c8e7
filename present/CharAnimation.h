// A movement of a figure in the world, and the trails that it asks of the weapons in its hands.
#pragma once

#include "engine/Char3DKey.h"

class NCharManager;

void PlayCharAnimation(NCharManager& chars, Char3DKey model, int32_t kind, int32_t sequence, bool hasTrails);
