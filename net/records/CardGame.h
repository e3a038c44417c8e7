// Games of chance at the fair: cards that are drawn in three rounds, the slot machine, and the package's board.
#pragma once

#include <cstdint>

struct CardGameRound // GAMEMSG_RESPONSE_CARDGACHA_PROCESS
{
    static constexpr int32_t kRounds = 3;
    enum Step : int32_t
    {
        kResult = 1, // what the cards hold
        kGo = 2,     // they are turned
    };
    int32_t step = kResult;
    int32_t roundsLeft = 0;
    int32_t won[kRounds] = {}, decoys[kRounds] = {}; // items
    int32_t wonCounts[kRounds] = {}, decoyCounts[kRounds] = {};
    int32_t wonLevels[kRounds] = {}, decoyLevels[kRounds] = {};
    uint8_t wonIsRare[kRounds] = {}, decoyIsRare[kRounds] = {};
};
static_assert(sizeof(CardGameRound) == 88);

struct PackagePrize // GAMEMSG_RESPONSE_PACKAGECASHPACK_GETITEM
{
    int32_t unique = 0, cell = 0;
};

struct SlotMachineHead // GAMEMSG_RESPONSE_SLOTMACHINE_INFO; symbols follow
{
    int32_t machine = 0, coin = 0, coins = 0, symbols = 0;
};

struct SlotMachineSymbol
{
    int32_t unique = 0, grade = 5, count = 0;
};

struct SlotMachineStop // GAMEMSG_RESPONSE_SLOTMACHINE_STOP
{
    int32_t result = 0, unique = 0, unused = 0, count = 0;
};

struct SlotMachineResult // GAMEMSG_RESPONSE_SLOTMACHINE_RESULT
{
    uint8_t unused[12] = {};
    uint8_t isJackpot = 0;
};
