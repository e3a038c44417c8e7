// Walking by held keys: 0x10 forward, 0x1 back, 0x4 left, 0x40 right.
#pragma once

#include "scenegraph/NiPoint3.h"

#include <cstdint>

uint32_t WithoutOppositeKeys(uint32_t bits);
int32_t FindKeyWalkAction(uint32_t bits); // of one who runs
NiPoint3 GetKeyWalkStep(uint32_t bits, float yaw, float length);
