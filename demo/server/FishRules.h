// A day without work: gestures, fishing, ways to other maps.
#pragma once

#include "demo/server/Peer.h"

int32_t GestureOf(const GamePeer& player);        // that he makes; 0: none
void StandUp(const GamePeer& player);             // before he is told anything
void LearnCraft(GamePeer& player, int32_t skill); // by doing it once
void WalkOn(GamePeer& player, int32_t gate);      // to the map behind it; 0: he stands in none
