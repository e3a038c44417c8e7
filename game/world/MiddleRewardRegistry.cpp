/*
 * Collects valid entries in call order, duplicates included.
 */
#include "game/world/MiddleRewardRegistry.h"

void MiddleRewardRegistry::Register(int32_t step, int32_t item, int32_t npcKind)
{
    // Anything out of range is dropped silently; kind 0 is valid.
    if (step > 0 && item > 0 && npcKind >= 0 && npcKind < 8000)
        entries.push_back({ step, item, npcKind });
}
