// What a player has in the games beside the village's daily life, as their rules keep it.
#pragma once

#include "demo/world/StarStones.h"

#include <array>

class GamePeer;

struct PlayerContents
{
    bool watchesScene = false;                                           // nobody speaks to him then
    std::array<int32_t, demo::kStoneKinds * demo::kStoneRanks> stones{}; // in his book
};

PlayerContents& ContentsOf(GamePeer& player);
