// The lottery of the pandora box: its board, what its moves cost, and what was won.
#pragma once

#include "core/SysTime.h"

#include <cstddef>
#include <cstdint>

struct PandoraBoard // GAMEMSG_RESPONSE_PANDORABOX_UPDATE
{
    static constexpr int32_t kCells = 12;

    int32_t items[kCells] = {};
    int32_t counts[kCells] = {};
    int32_t grades[kCells] = {};
    int32_t special[kCells] = {};
    uint8_t announced[kCells] = {};
    SysTime periodStart;
};
static_assert(offsetof(PandoraBoard, periodStart) == 204);

struct PandoraCostRow // GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO: up to 20
{
    int32_t item = 0; // that pays
    int32_t unused4 = 0;
    int32_t shuffle = 0;
    int32_t challenge = 0;
    int32_t highChallenge = 0;
};
static_assert(sizeof(PandoraCostRow) == 20);
