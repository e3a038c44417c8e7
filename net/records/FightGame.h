// The fight game: eight fighters meet, match by match, and the players bet on them.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct FightGameFighterInfo // eight are GAMEMSG_RESPONSE_FIGHTGAME_FIGHTER
{
    int32_t kind = 0;
    int32_t rank = 8;
    int32_t position = 0; // in the bracket: 0 the winner, 1 and 2 in the final, 3 … 6, 7 … 14
    uint8_t isShown = 0;  // in colour
    uint8_t isFighting = 0;
    uint8_t unused14[2] = {};
};
static_assert(sizeof(FightGameFighterInfo) == 16);

enum FightGameType : int32_t // what one bets on
{
    kBetWinner = 0,
    kBetFirstTwo = 1, // in this order
    kBetPair = 2,     // in any order
    kBetTypes = 3,
};

struct FightGameOdds
{
    int16_t first = 0, second = 0;      // kinds; 0: nobody
    uint32_t poolLow = 0, poolHigh = 0; // what was bet on them
    int64_t Pool() const { return int64_t(uint64_t(poolHigh) << 32 | poolLow); }
};
static_assert(sizeof(FightGameOdds) == 12);

struct FightGameList // GAMEMSG_RESPONSE_FIGHTGMAE_BATTINGINFO
{
    static constexpr int32_t kRows = 8;

    int32_t type = 0, pages = 1, page = 0, unused12 = 0;
    FightGameOdds rows[kRows];
    uint32_t totalLow = 0, totalHigh = 0;
    int32_t commission = 0; // percent
    int64_t Total() const { return int64_t(uint64_t(totalHigh) << 32 | totalLow); }
};
static_assert(offsetof(FightGameList, totalLow) == 112);

struct FightGameBet // one of the player's
{
    int32_t type = 0, first = 0, second = 0, unused12 = 0;
    int64_t amount = 0;
    int32_t odds = 0; // hundredths
    uint8_t isSettled = 0, unused29[3] = {};
};
static_assert(offsetof(FightGameBet, isSettled) == 28 && sizeof(FightGameBet) == 32);

struct FightGameBets // GAMEMSG_RESPONSE_FIGHTGAME_MYINFO
{
    static constexpr int32_t kBets = 10;

    int32_t unused0[2] = {};
    FightGameBet bets[kBets];
};

struct FightGameMapEntry // where they fight
{
    int32_t id = -1; // -1: nowhere
    TextField<50> name;
    int32_t state = 0; // 0 to come, 1 they fight, 2 over
};
static_assert(sizeof(FightGameMapEntry) == 108);

struct FightGameNews // GAMEMSG_RESPONSE_FIGHTGAME_INFO
{
    static constexpr int32_t kPlaces = 5;

    int32_t state = 0;        // 2: one can bet
    int32_t round = 0;        // how many are in it: 8, 4, 2
    int32_t milliseconds = 0; // until the next match
    int32_t places = 0;
    FightGameMapEntry place[kPlaces];
};

struct FightGameNotice // GAMEMSG_RESPONSE_FIGHTGMAE_MSG
{
    int32_t code = 0, first = 0, second = 0, unused12 = 0;
    int64_t value = 0;
};

struct FightGameResult // GAMEMSG_RESPONSE_FIGHTGAME_NOTIFYBATTING
{
    int32_t type = 0, first = 0, second = 0, unused12 = 0;
    int64_t odds = 0; // hundredths
};

struct FightGameBestReward // GAMEMSG_RESPONSE_FIGHTGAME_BESTREWARD
{
    TextField<24> name;
    int32_t type = 0, first = 0, second = 0;
    uint32_t amountLow = 0, amountHigh = 0;
};
static_assert(sizeof(FightGameBestReward) == 68);

// --- Requests ---

struct FightGameBetRequest // GAMEMSG_REQUEST_FIGHGAME_ADDBATTING
{
    int32_t type = 0, first = 0, second = 0, unused12 = 0;
    int64_t amount = 0;
    int32_t filter = 0, page = 0; // of the list that he sees
    uint8_t isRemote = 0, unused33[7] = {};
};
static_assert(sizeof(FightGameBetRequest) == 40);

struct FightGameListRequest // GAMEMSG_REQUEST_FIGHGAME_BATTINGINFO
{
    int32_t type = 0, page = 0;
    int32_t filter = 0; // only with this fighter; 0: all
};
