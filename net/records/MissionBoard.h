// The diary's board: sixteen missions in a square. Each complete row, column or diagonal earns its prize.
#pragma once

#include <cstddef>
#include <cstdint>

struct MissionBoard
{
    static constexpr int32_t kCells = 16, kLines = 10;

    struct Cell
    {
        int32_t mission = 0;
        int32_t unused4 = 0;
        int32_t goal = 0, done = 0;
        int32_t unused16[2] = {};
        int32_t picture = 0;         // a row of the table of pictures
        int32_t text = 0, title = 0; // tool tips
        uint8_t isClear = 0;
        uint8_t unused37[3] = {};
    };
    struct Line // 0..3 rows, 4 the falling diagonal, 5..8 columns, 9 the rising one
    {
        int32_t unused0 = 0;
        int32_t prize = 0;
        int16_t unique = 0, count = 0;
        uint8_t isComplete = 0, isTaken = 0;
        uint8_t unused14[2] = {};
    };

    int32_t unused0 = 0;
    uint8_t isClear = 0, hasBonus = 0; // the bonus was taken
    uint8_t unused6[2] = {};
    Cell cells[kCells];
    Line lines[kLines];
};
static_assert(sizeof(MissionBoard) == 808);

struct MissionBoardNews // GAMEMSG_RESPONSE_BINGOSYSTEM_BINGOBOARD_OPEN
{
    MissionBoard board;
    uint8_t isRefresh = 0; // the board is not opened for it
};

// Each is asked first, with 0, and answered with a price or a prize; the player's word comes as 1.
struct MissionBoardReset // GAMEMSG_REQUEST_BINGOSYSTEM_INITIALIZE_BINGOBOARD
{
    uint8_t isAgreed = 0;
};
struct MissionBoardStep // …_MISSION_INITIALIZE with a mission, …_REWARDITEM with a prize
{
    int32_t id = 0;
    uint8_t isAgreed = 0;
    uint8_t unused5[3] = {};
};
struct MissionBoardPrice // GAMEMSG_RESPONSE_BINGOSYSTEM_INITIALIZE_BINGOBOARD, …_MISSION_INITIALIZE
{
    int32_t unique = 0, count = 0;
};
struct MissionBoardPrize // GAMEMSG_RESPONSE_BINGOSYSTEM_REWARDITEM
{
    int32_t id = 0, unique = 0, count = 0;
};
