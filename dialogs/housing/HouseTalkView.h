// How the player sees somebody of the house with whom he talks: from close by, between two bars.
#pragma once

#include "core/WindowId.h"

#include <cstdint>

void BeginHouseTalk(WindowId dialog, int32_t slot); // ends any other talk
void EndHouseTalk();
