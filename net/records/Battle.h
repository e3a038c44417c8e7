// A turn battle on the wire: GAMEMSG_RESPONSE_BATTLEROOMINFO describes the room, GAMEMSG_RESPONSE_BATTLEROOMTURNINFO
// gives the turn to a side, orders go out as kRequestBattleOrder and come back as GAMEMSG_RESPONSE_BATTLEORDER, and
// cltBattleActionInfo records tell what they did.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/League.h"

#include <cstddef>
#include <cstdint>

inline constexpr uint16_t kRequestBattleGiveUpTurn = 3874; // BattleTurnEndRequest
inline constexpr uint16_t kRequestBattleReady = 3898;
inline constexpr uint16_t kRequestBattleRoomQuit = 3911; // int32 0
inline constexpr uint16_t kRequestBattleOrder = 3913;
inline constexpr uint16_t kRequestActOnFallen = 3915; // int32 squad slot
inline constexpr uint16_t kRequestAutoBattle = 3919;  // int32 0
inline constexpr uint16_t kRequestBattleTurnEnd = 3923;

struct BattleReadyRequest
{
    int32_t value0 = 0;
    int32_t roomValue = 0; // BattleRoomBlock::answer
};

struct BattleTurnEndRequest
{
    int16_t turn = 0;
};

enum BattleOrderKind : int16_t
{
    kBattleAttack = 1,
    kBattleMove = 2,
    kBattleTake = 3, // what a fallen enemy leaves
    kBattleMagic = 4,
    kBattleDefend = 5,
    kBattleState = 6,
    kBattleFlee = 8,
    kBattleHanded = 9, // to the figure, without an order
};

struct BattleActionKey // game/battle/ActionKey.h
{
    int32_t number = 0;
    int16_t a = 0, b = 0;
};

struct BattleOrderRequest
{
    int16_t kind = 0;
    ShortCharId charId;
    int16_t sol = 0;
    ShortCharId targetChar;
    int16_t targetSol = 0;
    int16_t spare = 0;
    BattleActionKey key;
    int16_t value = 0; // a magic's order, or the place to go to
    int16_t spare2 = 0;
};
static_assert(offsetof(BattleOrderRequest, key) == 12);
static_assert(sizeof(BattleOrderRequest) == 24);

struct BattleOrderInfo // GAMEMSG_RESPONSE_BATTLEORDER
{
    int16_t kind = 0;
    ShortCharId charId;
    int16_t sol = 0;
    ShortCharId targetChar;
    int16_t targetSol = 0;
    uint8_t valueA = 0;
    uint8_t spare = 0;
    uint8_t valueB = 0; // of a magic: somebody was hit
    uint8_t spare2[3] = {};
    BattleActionKey key;
    int32_t valueC = 0; // place, order of the magic, state
    int32_t valueD = 0;
};
static_assert(offsetof(BattleOrderInfo, valueB) == 12);
static_assert(offsetof(BattleOrderInfo, key) == 16);
static_assert(sizeof(BattleOrderInfo) == 32);

struct BattleSolRecord // one member of a squad
{
    int16_t kind = 0;
    TextField<23> name;
    uint8_t unused48[2] = {};
    uint8_t level = 0;
    uint8_t unused51 = 0;
    int32_t life = 0;
    int32_t mana = 0;
    uint8_t position = 0;    // in the formation
    uint8_t sizePercent = 0; // of one kind
    int32_t vitExtra = 0;    // that his things give, which only their owner knows
    int32_t value68 = 0;
    int32_t skin = 0;
    uint8_t noBonus = 0;
};
static_assert(offsetof(BattleSolRecord, level) == 50);
static_assert(offsetof(BattleSolRecord, life) == 52);
static_assert(offsetof(BattleSolRecord, vitExtra) == 64);
static_assert(offsetof(BattleSolRecord, skin) == 72);
static_assert(sizeof(BattleSolRecord) == 80);

struct BattleChallenge // the player has reached whom he attacks on the road
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHARCOLL;

    CharId target;
    int32_t serialNum = 0, value8 = 0; // the target's
    int32_t value12 = 1;
};
static_assert(sizeof(BattleChallenge) == 16);

struct BattleMemberRecord // a participant with his squad; charId 0: an empty place
{
    struct Held // what a member shows besides his armour; all zero: nothing is said
    {
        int16_t weapon = 0, secondWeapon = 0;
        int16_t hat = 0, body = 0, face = 0, mount = 0;
        int16_t value12 = 0;
        int16_t grades[7] = {};
        bool operator==(const Held&) const = default;
    };

    CharId charId;
    int32_t values4[2] = {};
    int32_t team = 0;      // 0, 1
    LeagueRecord league;   // what watchers read of him
    uint8_t look[48] = {}; // cltCharAppearance
    BattleSolRecord squad[12];
    Held held[9];
    uint8_t unused1304[416] = {};
};
static_assert(offsetof(BattleMemberRecord, look) == 44);
static_assert(offsetof(BattleMemberRecord, squad) == 92);
static_assert(sizeof(BattleMemberRecord) == 1720);

struct BattleRoomRecord // GAMEMSG_RESPONSE_BATTLEROOMINFO
{
    uint8_t observer = 0;
    uint8_t unused1 = 0;
    int16_t values2[2] = {};
    int16_t unused6 = 0;

    // cltBattleRoomSettings
    int32_t battleKind = 1;
    int8_t solValue = 0;
    uint8_t value5 = 9, value6 = 0, unused15 = 0;
    int32_t settings[8] = {}; // the second is a stage's number
    int32_t answer = 0;       // goes back with the ready request

    int16_t mapValues[3] = {};
    int16_t mapType = 0;
    int32_t values60[2] = {};
    BattleMemberRecord members[6];
    int32_t noticeCount = 0, noticeValue = 0;
};
static_assert(offsetof(BattleRoomRecord, battleKind) == 8);
static_assert(offsetof(BattleRoomRecord, answer) == 8 + 40);
static_assert(offsetof(BattleRoomRecord, mapValues) == 8 + 44);
static_assert(offsetof(BattleRoomRecord, members) == 8 + 60);
static_assert(sizeof(BattleRoomRecord) == 10'396);

struct ObservedPlayer // GAMEMSG_RESPONSE_BATTLEOBSERVERPLAYERNAME
{
    TextField<24> name;
    uint8_t side = 0, unused49[3] = {};
    CharId character;
};
static_assert(offsetof(ObservedPlayer, character) == 52);

struct BattleNewPlayer // GAMEMSG_RESPONSE_BATTLENEWPLAYERINFO
{
    int32_t side = 0; // 0..5
    BattleMemberRecord member;
};

struct BattleTurnInfo // GAMEMSG_RESPONSE_BATTLEROOMTURNINFO
{
    int16_t team = 0;
    int16_t number = 0;
    uint16_t toAct[6] = {}; // by side: a bit for each member who may still act
    int32_t seconds = 0;    // for the turn; 0: as before
};
static_assert(sizeof(BattleTurnInfo) == 20);

struct BattleSolState // GAMEMSG_RESPONSE_BATTLECHARINFO: twelve for each of six sides
{
    int32_t kind = 0;
    uint8_t position = 0;
    uint8_t unused5[3] = {};
    int32_t life = 0;
    int16_t level = 0;
    uint8_t unused14[6] = {};
    uint32_t status[12] = {}; // StatusFlags
};
static_assert(offsetof(BattleSolState, level) == 12);
static_assert(offsetof(BattleSolState, status) == 20);
static_assert(sizeof(BattleSolState) == 68);

struct BattleReady // GAMEMSG_RESPONSE_BATTLEREADY
{
    int32_t state = 0; // 0 others are waited for, 1 it begins
};

struct BattleRoomQuit // GAMEMSG_RESPONSE_BATTLEROOMQUIT
{
    CharId charId;
};

struct BattleSolChange // GAMEMSG_RESPONSE_BATTLEONESOLINFO, GAMEMSG_RESPONSE_BATTLEROOMCHARINFO
{
    CharId charId;
    int32_t slot = 0;
    BattleSolRecord sol;
};
static_assert(sizeof(BattleSolChange) == 88);
