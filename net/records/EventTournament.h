// Tournaments of events: who takes part, and the shoot-out between two of them.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct EventApplication // GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO
{
    int8_t kind = 1, unused1[3] = {};
    int32_t starting = 0, waiting = 0; // players
    int32_t seconds = 0;               // that one can still apply; 0: it is over
};
static_assert(sizeof(EventApplication) == 16);

struct EventApplied // GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLY
{
    uint8_t isApplied = 0, unused1[3] = {};
    int32_t waiting = 0, seconds = 0;
    int8_t kind = 1;
};
static_assert(offsetof(EventApplied, kind) == 12);

struct EventRound // GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO
{
    int32_t seconds = 0;         // until it starts
    int8_t max = 0, current = 0; // rounds
    int8_t kind = 1, unused7 = 0;
    int32_t unused8 = 0;
    uint8_t isOver = 0;
};
static_assert(offsetof(EventRound, isOver) == 12);

struct EventEntrant
{
    static constexpr uint8_t kOut = 3;

    int32_t id = 0; // of his character; 0: nobody
    TextField<24> name;
    uint8_t stage = 0; // that he has reached
    uint8_t state = 0;
    uint8_t unused54[2] = {};
};
static_assert(sizeof(EventEntrant) == 56 && offsetof(EventEntrant, stage) == 52);

struct EventEntrants // GAMEMSG_RESPONSE_EVENTTOURNAMENT_USERINFO
{
    static constexpr int32_t kMax = 32;

    EventEntrant entrants[kMax];
    int8_t kind = 1;
};
static_assert(offsetof(EventEntrants, kind) == 1792);

struct ShootOutRoom // GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO
{
    static constexpr int8_t kOtherIsMissing = 3;

    int8_t room = -1, unused1[3] = {};
    int32_t players[2] = {}; // persons
    int8_t values12[6] = { 0, 0, -1, -1, 0, 0 };
    int8_t state = 0, unused19 = 0;
    int16_t value20 = -1;
    TextField<24> names[2];
    int16_t unused118 = 0;
};
static_assert(sizeof(ShootOutRoom) == 120 && offsetof(ShootOutRoom, names) == 22);

struct ShootOutTurn // GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START
{
    int32_t worth[5] = {}; // of each corner of the goal
    int8_t attacker = 0;
};
static_assert(offsetof(ShootOutTurn, attacker) == 20);

struct ShootOutResult // GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_TURNEND
{
    int32_t goals[2] = {};     // a bit for each shot
    int32_t scores[2] = {};    //
    int8_t directions[2] = {}; // the shot's and the leap's, by player
    int8_t winner = -1;        // -1: it goes on
    uint8_t isByCoin = 0;      // equal scores
    int32_t shots = 0;         // of both
};
static_assert(sizeof(ShootOutResult) == 24);

struct ShootOutEnd // GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_ROOMEND
{
    int8_t winner = -1;
};

struct TournamentStatistics // GAMEMSG_RESPONSE_EVENTTOURNAMENT_GMINFO: for game masters
{
    int32_t numbers[10] = {}, counts[10] = {};
};

struct ShootOutChoice
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_EVENTTOURNAMENT_SHOOT_GOALSELECT;

    int8_t room = -1, direction = 0;
};
