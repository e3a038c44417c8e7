// What a player has in the games beside the village's daily life, as their rules keep it.
#pragma once

#include "demo/server/Fight.h"
#include "demo/world/StarStones.h"
#include "game/char/cltSolSkinManager.h"
#include "net/records/FriendTeam.h"

#include <array>
#include <map>
#include <vector>

class GamePeer;

struct StageClimb // with a party
{
    enum Phase
    {
        kIdle,
        kSearches, // for a party
        kRests,
        kFights,
    };
    Phase phase = kIdle;
    float left = 0, time = 0; // seconds
    int32_t stage = 0, cleared = 0;
};

struct JarVisit
{
    int32_t floor = -1; // -1: he is not in the jar
    int32_t stage = 0;  // from 0
    int32_t turns = 0;  // that he was told of
    int32_t points = 0, exp = 0, potions = 0;
    float rest = 0;                                   // seconds until the next stage; 0: none waits
    int32_t best = 0, bestStage = 0;                  // points that count for his rank
    std::map<int32_t, std::array<int32_t, 3>> counts; // of each area: visits, stages, beasts
};

struct PlayerContents
{
    bool watchesScene = false; // nobody speaks to him then
    std::vector<Fighter> corpsHall;
    int32_t hallLevel = 1, corpsState = 0, waitingKind = 0;
    int32_t corps = 3; // that he has chosen; 3: none
    std::map<int32_t, int32_t> towerVisits;
    std::map<int32_t, int32_t> looks; // what he shows instead of what he wears
    std::map<int32_t, int32_t> keys;  // how many, by their place in the book
    std::vector<OwnedSkin> skins;     // for his mercenaries
    StageClimb climb;
    JarVisit jar;
    std::vector<TicketRecord> tickets;
    std::vector<FriendTeamMember> team; // that he leads
    int32_t teamStatus = 0;
    uint8_t quickHuntsFor = 1;        // whom they make stronger: FastHuntReward::place
    int32_t balloon = 0;              // his guild's points
    int32_t milesWaiting = 60;        // at the milestone
    std::map<int32_t, int32_t> votes; // that he has given, by candidate
    std::array<int32_t, demo::kStoneKinds * demo::kStoneRanks> stones{}; // in his book
};

PlayerContents& ContentsOf(GamePeer& player);
