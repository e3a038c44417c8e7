// What roams the hills round the village, and what happens to those who come too near.
#pragma once

#include "core/Registered.h"
#include "demo/server/Fight.h"
#include "demo/server/Peer.h"
#include "game/item/cltItem.h"

#include <array>
#include <memory>
#include <set>

class cltMsg;
struct AllCharInfoPart2;
struct FieldBattle;
struct SolRecord;

struct PlayerBattles // of one player
{
    explicit PlayerBattles(const GamePeer& player); // whoever goes with him from the beginning

    Squad squad;
    bool fightsAlone = false;     // it needs no orders
    Squad watched;                // of another player
    std::array<Fighter, 30> hall; // who waits at home
    std::unique_ptr<Fight> fight; // null: he is on the road
    std::shared_ptr<FieldBattle> field;
    std::set<CharId> beaten;    // packs
    std::set<int32_t> learnt;   // kinds that his book does not hold yet
    CharId avoided;             // one that he has fled: until he is away from it
    std::vector<cltItem> booty; // that wait to be taken
};

inline PlayerBattles& BattlesOf(GamePeer& player) { return StateOf<PlayerBattles>(player); }
SolRecord DescribeMember(const Fighter& member);
void TellSquad(GamePeer& player, AllCharInfoPart2& person);
void ShowMonsters(GamePeer& player);
void StartBattle(GamePeer& player, size_t pack); // as if he had met it
void LeaveBooty(GamePeer& player, int32_t unique, int32_t count);
// Nothing while he fights. A stage is one of those that a party climbs. Without an end he fights on the road.
void StartBattle(GamePeer& player, CharId enemy, Squad enemies, Fight::End end = nullptr, int32_t stage = 0);
bool Restore(GamePeer& player, int32_t place); // one of his company; false: he needs nothing
bool Heal(GamePeer& player, int32_t place, int32_t life);

// Who counts what happens on the road hears of each fight there that was won or lost.
struct RoadFight
{
    void (*hear)(GamePeer& player, CharId enemy, bool isWon);
    std::string_view name;
};
#define ON_ROAD_FIGHT(function) static const Registered<RoadFight> road_##function({ &function, #function })
