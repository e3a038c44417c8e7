// The weekly tournament, its relay between the servers, and the championship: when one can apply, who fights whom.
#pragma once

#include "net/TextField.h"
#include "net/records/ItemUpdate.h"

#include <cstddef>
#include <cstdint>

struct TournamentStatus // GAMEMSG_RESPONSE_WTMSTATUS, …ITSWTMSTATUS
{
    int32_t status = 0, round = 0;
    ItemBytes prize;          // the first one
    int32_t milliseconds = 0; // that it lasts
    uint8_t flags = 0;
};
static_assert(offsetof(TournamentStatus, milliseconds) == 64 && sizeof(TournamentStatus) == 72);

struct TournamentLimits // GAMEMSG_RESPONSE_WTMLIMIT, …ITSWTMLIMIT
{
    static constexpr int32_t kForAll = 9;

    int32_t limit = kForAll;
    int32_t lowestLevel = 0, highestLevel = 0;
    struct
    {
        int16_t unique = 0, count = 0;
    } prizes[2]; // the second and the third
    uint8_t goesByLevel = 0, leagueClass = 0;
    uint8_t isNineEach = 0, hasFixedSquads = 0;
    TextField<260> title; // empty: the usual one
};

struct ChampionshipStatus // GAMEMSG_RESPONSE_GNGWCSTATUS
{
    int32_t status = 0, round = 0, roundType = 0;
    int32_t milliseconds = 0;
    uint8_t flags = 0;
};
static_assert(sizeof(ChampionshipStatus) == 20);

struct TournamentMatch // GAMEMSG_RESPONSE_WTMMATCHINFO, …GNGWCMATCHINFO; a name "NULL": nobody
{
    TextField<24> first, second;
    uint8_t firstRank = 0, secondRank = 0;
    int16_t map = 0;
};
static_assert(sizeof(TournamentMatch) == 100);

struct TournamentOffer // to watch: GAMEMSG_RESPONSE_WTMOBSERVE, …GNGWCOBSERVE, …RESERVATIONOBSERVE
{
    TextField<24> first, second;
    int16_t match = 0;
};

struct TournamentFight // one line of the table
{
    TextField<24> first, second;
    int32_t id = 0;
    int16_t result = 0; // as in LeagueFight
    int16_t map = 0, isRunning = 0;
    uint8_t firstRank = 0, secondRank = 0;
};
static_assert(sizeof(TournamentFight) == 108);

struct TournamentFights // GAMEMSG_RESPONSE_GNGWCFIGHTERINFO
{
    static constexpr int32_t kRows = 18;

    TournamentFight fights[kRows];
    int32_t lastPage = 0, page = 0;
};
static_assert(offsetof(TournamentFights, lastPage) == 1944);

struct WeeklyFights // GAMEMSG_RESPONSE_WTMFIGHTERINFO
{
    TournamentFights table;
    struct
    {
        int32_t first = 0, second = 0;
    } servers[TournamentFights::kRows]; // from which they come
};

struct TournamentWinner // GAMEMSG_RESPONSE_WTMWINNERINFO
{
    TextField<24> title, guild, name; // "NULL": none
    ItemBytes prize;
    int16_t otherItem = 0, otherCount = 0;
};
