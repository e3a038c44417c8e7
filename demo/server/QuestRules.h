#pragma once

#include "net/GameMsg.h"

#include <cstdint>

class GamePeer;

void TellQuests(GamePeer& player, uint16_t answer = GAMEMSG_RESPONSE_PERSON_QUEST); // how far he is, at his entry
void CountKills(GamePeer& player, int32_t kind, int32_t count);                     // he has beaten so many
