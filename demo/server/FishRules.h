// What a player does with himself: gestures, fishing.
#pragma once

#include "demo/server/Peer.h"

int32_t GestureOf(const GamePeer& player); // that he makes; 0: none
void StandUp(const GamePeer& player);      // before he is told anything
