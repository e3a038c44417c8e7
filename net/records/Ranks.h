// What the boards of the hall of fame show, and the player's own results in competitions.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

// Gives the rows of the ranking boards and the player's own competition results as fixed layouts.
// The boards mark an empty row differently: rank 0 here and in TeamLeagueRank, level 0 in
// WeeklyRank, rank -1 in MaxLevelRank, so a test for one doesn't fit another. Units differ as
// well: points in time are 64-bit seconds, and durations are 32-bit milliseconds.
// CompetitionRecords joins a score for each type of competition with a list of single results.
struct LeagueRank
{
    int32_t unused0 = 0;
    int32_t rank = 0; // 0: nobody
    TextField<24> name;
    uint8_t level = 0, leagueClass = 0, unused58[2] = {};
    float winRate = 0; // percent
    TextField<20> guild;
    int32_t person = 0;
    int32_t won = 0, lost = 0, points = 0;
};
static_assert(sizeof(LeagueRank) == 120);

struct WeeklyRank
{
    TextField<24> name;
    uint8_t result = 0, unused49 = 0;
    uint16_t won = 0, lost = 0, victories = 0;
    // The class comes before the level here, the other way round than in LeagueRank.
    uint8_t leagueClass = 0, level = 0; // level 0: nobody
    TextField<20> guild, nation;
    TextField<23> server;
    int64_t time = 0; // seconds
};
// The texts end at 58 + 40 + 40 + 46 = 184, a multiple of eight, so time follows without a gap.
static_assert(sizeof(WeeklyRank) == 192);

struct TeamLeagueRank
{
    int32_t unused0 = 0;
    int32_t rank = 0; // 0: nobody
    TextField<24> name;
    uint8_t level = 0, unused57[7] = {};
    FullPersonId who;
    int32_t points = 0, unused76 = 0, victories = 0;
    TextField<20> guild, nation;
};
// who must take the eight bytes from 64 on for points to stand at 72 and the whole to be 164.
static_assert(sizeof(TeamLeagueRank) == 164);

// Kept as columns: names[i] and milliseconds[i] belong to the same party.
struct BattlefieldRanks // of a mission's parties
{
    static constexpr int32_t kParties = 100;

    TextField<24> names[kParties];
    int32_t milliseconds[kParties] = {};
    int32_t mission = 0;
};
static_assert(sizeof(BattlefieldRanks) == 5204);

struct BattlefieldRankQuestion // who was in that party
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BF_HALLOFFAMERANKDETAIL;

    int32_t mission = 0, position = 0;
};

struct FamePointRank
{
    TextField<24> name;
    int32_t points = 0, value = 0;
    TextField<20> guild;
    int32_t server = 0;
};
static_assert(sizeof(FamePointRank) == 100);

struct ServerFight
{
    int64_t unused0 = 0;
    int64_t start = 0, end = 0; // seconds
    int32_t server = 0, result = 0;
};
static_assert(sizeof(ServerFight) == 32);

struct BattleGroundRank
{
    int32_t unused0[2] = {};
    TextField<24> name;
    uint8_t level = 0, unused57[7] = {};
    int32_t values[4] = {};
    int32_t server = 0;
};
static_assert(sizeof(BattleGroundRank) == 84);

struct StageRank
{
    int32_t unused0[3] = {};
    TextField<24> name;
    int32_t level = 0, values[2] = {}, milliseconds = 0, unused76 = 0;
};
static_assert(sizeof(StageRank) == 80);

// Rank 0 is a real place here, while in LeagueRank it marks an empty row.
struct MaxLevelRank
{
    int32_t unused0 = 0;
    int32_t rank = -1; // from 0 on; -1: nobody
    int32_t unused8 = 0;
    TextField<24> name;
    int32_t level = 0, server = 0, scores[2] = {}, milliseconds = 0;
};
static_assert(sizeof(MaxLevelRank) == 80);

// --- The player's own results ---

struct CompetitionResult
{
    uint8_t type = 0, unused1[3] = {};
    int32_t unused4[2] = {};
    TextField<24> name;
    uint8_t count = 0, isWon = 0, detail = 0, unused63 = 0;
    int64_t time = 0; // seconds; 0: none
    uint8_t flag = 0, unused73[7] = {};
};
static_assert(offsetof(CompetitionResult, name) == 12 && offsetof(CompetitionResult, time) == 64);
static_assert(sizeof(CompetitionResult) == 80);

struct CompetitionScore
{
    int32_t won = 0, lost = 0, victories = 0;
};

struct CompetitionRecords
{
    static constexpr int32_t kResults = 99;
    // The numbers index scores directly, so the league's is scores[5]. kTypes follows kRelay and
    // is 12; a type of 12 or more has no score.
    enum Type // of a competition, as in its results
    {
        kLeague = 5,
        kTournament = 9,
        kRelay = 11,
        kTypes
    };

    CompetitionScore scores[kTypes];
    int64_t unused144 = 0;
    CompetitionResult results[kResults];
    // results has room for 99, so a loop up to count must not go beyond kResults.
    int32_t count = 0;
};
// 12 scores of 12 bytes make 144, unused144 leads to 152, and 99 results of 80 bytes bring count
// to 8072. A new highest type would raise kTypes and shift all of it.
static_assert(offsetof(CompetitionRecords, results) == 152 && offsetof(CompetitionRecords, count) == 8072);
