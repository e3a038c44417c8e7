// The training hall: rounds of beasts against an hour's clock.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>

class GamePeer;

struct TrainingRun
{
    int32_t round = 0;     // 0: he does not fight
    int32_t points = 0;    // of all rounds
    int32_t fallen = 0;    // likewise
    float seconds = 0;     // since it began
    float next = 0;        // seconds until the next round; 0: none waits
    int32_t best = 0;      // points of his best run
    int32_t purchases = 5; // that are left before the next run
};
