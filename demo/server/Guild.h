// The Lanterns, the guild that takes everybody.
#pragma once

#include <cstdint>

class GamePeer;

constexpr int32_t kMillersPeople = 31; // of the guild beside them

bool IsInLanterns(const GamePeer& player);
void LeadGuild(GamePeer& player);  // he becomes its master
void TellLevels(GamePeer& player); // what the next one takes, for corps, people and nations
