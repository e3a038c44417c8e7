// A battle on one of the demo's battlefields, as its rules share it: who and what is there, and whose turn it is.
#pragma once

#include "core/Geometry.h"
#include "demo/Foreign.h"
#include "demo/world/Battlefield.h"
#include "net/records/BattleField.h"

#include <span>
#include <vector>

class GamePeer;

enum FieldTeam : int32_t
{
    kPlayerTeam = 0,
    kFoeTeam = 1,
};

struct FieldThing // it stands there
{
    int32_t kind, team, slot;
    Rect cells;
    int32_t max = 300, life = 300;

    bool IsTrap() const { return kind == demo::kFieldNet || kind == demo::kFieldEmbers; } // one walks over it
};

struct FieldCraftPlace // what the squad has besides itself
{
    int32_t kind;
    Point cell;
};

struct FieldFoe // beside the wolves
{
    int32_t kind, level;
    Point cell;
    int32_t size = 1;
    std::span<const int16_t> spells = {}; // numbers of demo::GetSpells
};

struct FieldPlan // a field that the board offers
{
    Given<int32_t> room;
    int32_t raid, map, nameText;
    const char16_t* title;
    int32_t mission, missionText; // 0: none
    const demo::FieldMeeting& meeting;
    int32_t foes;
    bool foesStay; // they do not leave their place
    std::span<const FieldThing> things;
    std::span<const FieldCraftPlace> crafts;
    std::span<const FieldFoe> others = {};
};

struct FieldFighter
{
    int32_t index = 0, kind = 0, level = 1, life = 0, max = 0, squadSlot = 0;
    Point cell;
    int32_t size = 1; // cells a side
    bool isFoe = false, done = false, onGuard = false;
    bool isHidden = false; // the player has lost him from sight
    bool isSummoned = false;
    int32_t ship = 0; // that carries him
    std::span<const int16_t> spells = {};
    size_t cast = 0;

    Rect GetCells() const { return { cell.x, cell.y, cell.x + size, cell.y + size }; }
    bool IsOfSquad() const { return !isFoe && squadSlot < 9; }
};

struct FieldBattle
{
    const FieldPlan* plan = nullptr;
    std::vector<FieldFighter> fighters; // by their index, from 1 on
    std::vector<FieldThing> things;
    int32_t turn = 0, turnTeam = kPlayerTeam, kills = 0;
    float pause = 0; // seconds until the foes go on, or the room closes
    size_t next = 0; // of the foes
    bool begun = false, over = false, won = false, offered = false;
    bool isWatched = false;           // others fight, by themselves; the player looks on
    int32_t work = -1, workTurns = 0; // of the shepherds' hut
    int32_t madeIn = 0;               // turns until the yard is through; 0: it rests
    FieldThing trapInWork{ .kind = 0, .team = 0, .slot = 0, .cells = {}, .life = 0 };
    int32_t trapper = 0; // who lays it
    BFUpgradeNews attained;
    size_t prize = 0;  // that is rolled for
    int32_t roll = -1; // of the player; -1: he has not rolled yet

    FieldFighter* Find(int32_t index); // null: he is not there any more
    FieldThing* FindThing(int32_t team, int32_t slot);
    bool IsFree(const Rect& cells, int32_t but = 0) const; // of everybody else
    bool IsAlive(bool foes) const;
};

FieldBattle* FieldOf(GamePeer& player); // null: he is on the road
void ShowFighter(GamePeer& player, const FieldFighter& fighter);
void TellOwnList(GamePeer& player, const FieldBattle& field);
void TellOrder(GamePeer& player, BFOrderKind kind, const FieldFighter& actor, int32_t target, Point cell,
    BattleActionKey key, int32_t value = 0);
BattleActionKey NextKey(); // of what the server begins by itself

// --- Ships, engines and what makes them (FieldCrafts.cpp) ---
void AddCraft(FieldBattle& field, int32_t kind, Point cell);
bool TakeCraftOrder(GamePeer& player, FieldBattle& field, FieldFighter& actor, const BFOrderRequest& order);
void UseYard(GamePeer& player, FieldBattle& field, const BFObjectActionRequest& request);
void GoOnMaking(GamePeer& player, FieldBattle& field); // a turn of the player has begun
void StrikeThing(GamePeer& player, FieldBattle& field, const BFObjectActionRequest& request);

// --- Traps (FieldTraps.cpp) ---
void GiveTrapThings(GamePeer& player);
bool TakeTrapOrder(GamePeer& player, FieldBattle& field, FieldFighter& actor, const BFOrderRequest& order);
void GoOnTrapping(GamePeer& player, FieldBattle& field); // a turn of the player has begun
const FieldThing* SpringTrap(GamePeer& player, FieldBattle& field, const FieldFighter& victim); // null: he is on none
