#pragma once

#include <cstdint>

class GamePeer;

void TellQuests(GamePeer& player, uint16_t answer);             // how far he is with all
void CountKills(GamePeer& player, int32_t kind, int32_t count); // he has beaten so many
