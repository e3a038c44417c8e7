// How the player sees somebody of the house with whom he talks: from close by, between two bars.
#pragma once

#include <cstdint>

void BeginHouseTalk(int32_t dialog, int32_t slot); // ends any other talk
void EndHouseTalk();
