// The notices on the diary's board.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct DiaryEventMode // GAMEMSG_RESPONSE_KZDIARY_EVENTMODE
{
    uint8_t on = 0, unused1[3] = {};
    float rate = 0; // by which experience is multiplied
};
static_assert(sizeof(DiaryEventMode) == 8);

struct DiaryNotice // GAMEMSG_RESPONSE_KZDIARY_BALLINFO: a count of 8 bytes, then these
{
    static constexpr int32_t kMost = 20;

    TextField<30> title;
    TextField<256> text;
    uint8_t unused572[4] = {};
    int64_t start = 0, end = 0; // seconds since 1970
    TextField<128> link;
};
static_assert(sizeof(DiaryNotice) == 848);
