// Duels with the other players, and their results.
#pragma once

#include "core/Registered.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Peer.h"
#include "net/records/Ranks.h"

struct DuelBook
{
    std::vector<CompetitionResult> results; // of all that were his
};

void Duel(GamePeer& player, const OtherPlayer& other, int32_t level = 0); // begins at once; 0: equals
void WatchDuel(GamePeer& player, const OtherPlayer& first, const OtherPlayer& second);

// Whose match it was hears how it ended; a duel belongs to one at most.
struct DuelEnd
{
    void (*hear)(GamePeer& player, const OtherPlayer& other, bool isWon);
};
#define ON_DUEL_END(function) static const Registered<DuelEnd> end_##function({ &function })
