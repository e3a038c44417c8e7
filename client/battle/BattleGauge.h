// The player's gauge for the skill that a long fight earns him; battles of both sorts fill it.
#pragma once

#include <cstdint>

void FillBattleGauge(int32_t points);
void EmptyBattleGauge(int32_t skill); // it has been used
