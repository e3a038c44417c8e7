// The Lanterns, the guild that takes everybody.
#pragma once

#include <cstdint>
#include <string>

class GamePeer;
struct GuildRecord;

constexpr int32_t kMillersPeople = 31; // of the guild beside them

bool IsInLanterns(const GamePeer& player);
GuildRecord& GetLanterns();
std::u16string GetLanternsMaster();
int32_t CountLanterns();
bool LeadsLanterns(const GamePeer& player);
void LeadGuild(GamePeer& player);  // he becomes its master
void TellLevels(GamePeer& player); // what the next one takes, for corps, people and nations
