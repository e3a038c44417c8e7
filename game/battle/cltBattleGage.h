// How a character fills his battle gauge by fighting. When it is full, his special skill fires.
#pragma once

#include <cstdint>

class cltCharCommon;

inline constexpr int32_t kFullGage = 10'000;

// What `points` add to the gauge of a character who has beaten someone of that level.
int32_t ComputeGageGain(cltCharCommon& character, int32_t points, int32_t targetLevel);
void AddGage(cltCharCommon& character, int32_t points);
