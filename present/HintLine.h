// Hints for beginners: a line over the game, rarely enough not to be a nuisance.
#pragma once

#include <cstdint>

void ShowHint(int32_t text); // of the global texts
// One of the squad, or an enemy (-1), has fallen; only who is of a low level gives one.
void ShowHintOfFall(int32_t place, int32_t level);
