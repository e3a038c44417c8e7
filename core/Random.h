// Random numbers of 15 bits: callers divide by 32767 and expect to reach 1. One sequence a thread.
#pragma once

#include <cstdint>

constexpr int32_t kRandomMax = 0x7FFF;

void SeedRandom(uint32_t seed);
int32_t Random();                           // 0 … kRandomMax
int32_t RandomBelow(int32_t count);         // 0 … count - 1; 0 when count is below 1
float RandomBetween(float low, float high); // both ends can come
