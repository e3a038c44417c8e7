// The Lanterns, the guild that takes everybody.
#pragma once

#include "demo/Foreign.h"

#include <cstdint>
#include <string>

class GamePeer;
struct GuildRecord;

inline constexpr Given<GuildId> kLanterns{ 7 }, kMillers{ 8 }, kLongRoad{ 9 };
inline constexpr int32_t kMillersPeople = 31;

bool IsInLanterns(const GamePeer& player);
GuildRecord& GetLanterns();
std::u16string GetLanternsMaster();
int32_t CountLanterns();
bool LeadsLanterns(const GamePeer& player);
void LeadGuild(GamePeer& player);  // he becomes its master
void TellLevels(GamePeer& player); // what the next one takes, for corps, people and nations
