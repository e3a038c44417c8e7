// The eight directions as the tables write them.
#pragma once

#include <cstdint>

int32_t ParseDirection(const char16_t* keyword); // "BOTTOM" 0 … "BOTTOMRIGHT" 7; 0 when unknown
const char16_t* DirectionName(int32_t direction);
