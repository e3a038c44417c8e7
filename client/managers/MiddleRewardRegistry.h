// Rewards in the middle of a quest, by the step that gives them.
#pragma once

#include <cstdint>

class MiddleRewardRegistry
{
public:
    void Register(int32_t step, int32_t item, int32_t npcKind); // item from 1, kind 0..7999
};
