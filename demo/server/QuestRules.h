#pragma once

#include <cstdint>

class GamePeer;

void TellQuests(GamePeer& player);                              // how far he is, at his entry
void CountKills(GamePeer& player, int32_t kind, int32_t count); // he has beaten so many
