// What the server keeps of a player's part in its events, and what a tour asks it to do at once.
#pragma once

#include "demo/server/Peer.h"
#include "net/records/DailyBingo.h"
#include "net/records/PandoraBox.h"

struct PlayerEvents
{
    int32_t attended = 4;
    bool cameToday = false, hasGift = false;
    BingoCard card;
    PandoraBoard prizes;
    int32_t boards = 0; // so many there were

    std::vector<cltItem> challenge; // what he has drawn and not chosen from

    bool isCounted = false;       // the time that he stays
    float stayed = 0;             // seconds
    uint32_t told = 0, taken = 0; // gifts for staying, a bit each
    bool hasBread = false, hasHourGift = false;
};
PlayerEvents& EventsOf(GamePeer& player);

void OpenAllGames(GamePeer& player);             // not only today's
void CountStay(GamePeer& player, float already); // seconds: the longer, the better
void GiveAtTheHour(GamePeer& player);
void BringBread(GamePeer& player);
