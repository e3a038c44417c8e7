// The notices on the diary's board.
#pragma once

#include <cstdint>

struct DiaryNotice // GAMEMSG_RESPONSE_KZDIARY_BALLINFO: a count of 8 bytes, then these
{
    static constexpr int32_t kMost = 20;

    char16_t title[30] = {};
    char16_t text[256] = {};
    uint8_t unused572[4] = {};
    int64_t start = 0, end = 0; // seconds since 1970
    char16_t link[128] = {};
};
static_assert(sizeof(DiaryNotice) == 848);
