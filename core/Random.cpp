/*
 * A linear congruential generator, one state for each thread, which starts at 1 where nobody
 * seeds; RandomBelow joins two draws into 30 bits.
 */
#include "core/Random.h"

static thread_local uint32_t state = 1;

void SeedRandom(uint32_t seed) { state = seed; }

int32_t Random()
{
    state = state * 1103515245 + 12345;
    return state >> 16 & kRandomMax;
}

int32_t RandomBelow(int32_t count)
{
    if (count < 1)
        return 0;
    const uint32_t wide = uint32_t(Random()) << 15 | uint32_t(Random());
    // wide is below 2 to the power of 30, so the shifted product stays below count.
    return int32_t(uint64_t(wide) * uint32_t(count) >> 30);
}

float RandomBetween(float low, float high) { return low + (high - low) * float(Random()) / float(kRandomMax); }
