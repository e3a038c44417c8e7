// Points of many kinds, as what is sold for them tells them apart.
#pragma once

#include "demo/server/Peer.h"

struct MileageBuffRequest;

struct Points
{
    std::array<int32_t, 8> amounts{ 0, 120, 45 }; // the guild's, of battles, of fishing, … 6 riding, 7 deposits
};

void SellHelp(GamePeer& player, const MileageBuffRequest& request); // for those of recommendation
