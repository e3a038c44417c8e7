// What the server keeps of how a player stands with others: who brought him, who guides him, whom he voted for.
#pragma once

#include "demo/server/LoopbackServer.h"
#include "net/records/NationWar.h"

#include <string>
#include <vector>

struct Acquaintances
{
    std::u16string recommender;                             // empty: he has named nobody
    bool isQuestionOpen = false;                            // who it is
    std::vector<std::pair<std::u16string, int32_t>> points; // where they came from; below 0: spent
    int32_t mentor = 0;                                     // person; 0: none
    bool isListed = false;                                  // he looks for one
    float answersIn = 0;                                    // seconds, whom he asked; 0: he asked nobody
    int32_t asked = 0;
    NationWarState war;
    float warLeft = 0; // seconds; 0: there is peace
    bool hasVoted = false;
    std::vector<PersonId> shunned;         // who may not write to him
    std::vector<AccountTraveller> arrived; // mercenaries whom another hero has sent
};

inline constexpr std::u16string_view kOtherWorld = u"Farshore"; // one can only move there

struct MileageBuffRequest;
struct OtherPlayer;

Acquaintances& AcquaintancesOf(GamePeer& player);

void AskForRecommender(GamePeer& player, const OtherPlayer&);
void SellHelp(GamePeer& player, const MileageBuffRequest& request); // for points of recommendation
void OfferLesson(GamePeer& player, const OtherPlayer& teacher);
void BeginNationWar(GamePeer& player, const OtherPlayer&);
void OpenElection(GamePeer& player, const OtherPlayer&);
void ShowWayToOtherWorlds(GamePeer& player, const OtherPlayer&);
