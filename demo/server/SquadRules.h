// What rules do with the squad of a player.
#pragma once

#include "demo/server/Fight.h"
#include "net/records/SolHall.h"

Fighter* FindMember(GamePeer& player, int32_t place); // null in a fight
void TellSquadAnew(GamePeer& player);                 // all nine places
void TellMember(GamePeer& player, int32_t place, uint8_t news = 0);
int32_t Join(GamePeer& player, Fighter member); // his place; -1: the squad is full
WaitingSol DescribeWaiting(const Fighter& waiting);
void TellHallPlace(GamePeer& player, int32_t index);
void TellHallDetails(GamePeer& player, int32_t news, int32_t index, const Fighter& waiting, const WaitingSol& place);
