/*
 * Appends valid entries in call order; quest 0 passes, duplicates stay.
 */
#include "game/dungeon/MiddleRewardRegistry.h"

void MiddleRewardRegistry::Register(int32_t step, int32_t item, int32_t quest)
{
    if (step > 0 && item > 0 && quest >= 0)
        entries.push_back({ step, item, quest });
}
