// Points of many kinds, as what is sold for them tells them apart.
#pragma once

#include "demo/server/Peer.h"

struct BattleGroundExchange;
struct BattleGroundRewardsRequest;
struct MileageBuffRequest;

struct Points
{
    std::array<int32_t, 8> amounts{ 0, 120, 45 }; // the guild's, of battles, of fishing, … 6 riding, 7 deposits
};

// Who sells for points of a kind; Old Quentin takes all others.
struct PointShop
{
    uint8_t firstKind, lastKind;
    void (*show)(GamePeer& player, const BattleGroundRewardsRequest& request);
    void (*sell)(GamePeer& player, const BattleGroundExchange& wish);
};

void SellHelp(GamePeer& player, const MileageBuffRequest& request); // for those of recommendation
