#pragma once

#include "demo/server/Peer.h"
#include "game/quest/PersonQuestProgress.h"

struct BegunQuests
{
    std::map<int32_t, QuestProgressEntry> entries; // by quest
};

void TellQuests(GamePeer& player, uint16_t answer); // how far he is with all
