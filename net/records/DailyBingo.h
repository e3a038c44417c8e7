// The day's bingo: a card of five times five gifts, opened one by one for missions.
#pragma once

#include "net/GameRequest.h"

#include <cstdint>

struct BingoMission
{
    enum State : int32_t
    {
        kRunning = 0,
        kDone = 1, // a cell can be opened
        kClaimed = 2,
    };

    int32_t type = 0, key = 0, goal = 0, progress = 0;
    int32_t state = kRunning;
    int32_t text = 0; // more words about it
};

struct BingoCard // GAMEMSG_RESPONSE_DAILYBINGOINFO
{
    static constexpr int32_t kCells = 25;

    int32_t kinds[kCells] = {};
    int32_t counts[kCells] = {};
    uint32_t opened = 0; // cells, as bits
    uint32_t extras = 0; // claimed
    uint32_t lines = 0;  // complete
    int32_t state = 0;   // 2: finished
    BingoMission mission;
};

struct BingoCell // GAMEMSG_RESPONSE_DAILYBINGOREWARD: one was opened
{
    uint32_t opened = 0;
    int32_t cell = 0;
    uint32_t lines = 0;
    int32_t lineCount = 0;
};

struct BingoExtra // GAMEMSG_RESPONSE_DAILYBINGOEXTRAREWARD
{
    uint32_t claimed = 0;
    int32_t extra = 0;
};

struct BingoNewMission // GAMEMSG_RESPONSE_DAILYBINGOMITEMUSE
{
    int32_t type = 0, key = 0, goal = 0, text = 0;
    uint8_t on = 0;
};

struct BingoProgress // GAMEMSG_RESPONSE_DAILYBINGOMISSIONCOUNT
{
    int32_t type = 0, progress = 0, state = 0;
};

struct OpenBingoCell
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_DAILYBINGOREWARD;
    uint32_t opened = 0, lines = 0;
};

struct ClaimBingoExtra
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_DAILYBINGOEXTRAREWARD;
    uint32_t claimed = 0;
    int32_t extra = 0;
};
