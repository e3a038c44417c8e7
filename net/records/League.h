// The league: when one can apply, who fights whom, how it goes on.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct LeagueStatus // GAMEMSG_RESPONSE_LG3STATUS
{
    int16_t status = 0, unused2 = 0;
    int32_t milliseconds = 0; // that it lasts, or until the next league
    int16_t tellsEnd = 0;
    uint8_t flags = 0, isSecond = 0;
};
static_assert(sizeof(LeagueStatus) == 12);

struct LeagueLimits // GAMEMSG_RESPONSE_LG3LIMIT
{
    int32_t leagueClass = 9;  // 9: for all
    int32_t closesBefore = 0; // the end of the matches, in milliseconds
    int32_t classes = 0, rewards = 0;
    uint8_t automatic = 0, unused17[3] = {}; // battles may be left to the squad
};

struct LeagueMatch // GAMEMSG_RESPONSE_LG3MATCHINFO; a name "NULL": nobody
{
    TextField<24> first, second;
    uint8_t firstClass = 0, secondClass = 0;
    int16_t map = 0;
    uint8_t unused100[2] = {}, isObserved = 0, unused103 = 0;
    int32_t matches = 0; // that were fought so far
};
static_assert(sizeof(LeagueMatch) == 108);

struct LeagueFight // one line of the table
{
    TextField<24> first, second;
    int16_t id = 0, key = 0;
    uint8_t firstClass = 0, secondClass = 0;
    int16_t result = 0; // 0 the first has won, 1 the second, 2 nobody, 3 it is to come
    int16_t map = 0, isRunning = 0;
    int32_t unused108 = 0;
};
static_assert(sizeof(LeagueFight) == 112);

struct LeagueFights // GAMEMSG_RESPONSE_LG3FIGHTERINFO
{
    static constexpr int32_t kRows = 20;

    LeagueFight fights[kRows];
    int32_t lastPage = 0, page = 0;
};

struct LeagueWins // GAMEMSG_RESPONSE_LG3CONTINUEWIN
{
    TextField<24> name;
    int32_t leagueClass = 0, wins = 0;
    uint8_t unused56[12] = {}, tellsChat = 0, celebrates = 0;
};
static_assert(sizeof(LeagueWins) == 72);

struct LeagueRecord
{
    static constexpr int32_t kResults = 20;

    uint8_t leagueClass = 0, unused1[3] = {};
    int32_t count = 0;            // of all fights
    uint8_t isWon[kResults] = {}; // the last ones
};
static_assert(sizeof(LeagueRecord) == 28);

struct LeagueClassNews // GAMEMSG_RESPONSE_SETLEAGUECLASS, …BATTLE
{
    int32_t league = 0; // 0..4
    LeagueRecord record;
    int32_t isGood = 0; // he has won, or risen
};
