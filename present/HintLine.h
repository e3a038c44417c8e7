// Hints for beginners: a line over the game, rarely enough not to be a nuisance.
#pragma once

#include <cstdint>

void ShowHint(int32_t text);        // of the global texts
void ShowHintOfFall(int32_t place); // to a beginner: one of his squad, or an enemy (-1), has fallen
