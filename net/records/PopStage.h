// The stages that a party climbs, as the server tells of them.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct PopStageNews // GAMEMSG_RESPONSE_PSSTATUS
{
    enum Status : int16_t
    {
        kClosed = 0,
        kApplied = 1,
        kWaits = 2,
        kBegins = 3,
        kOpen = 4,
        kLeaves = 5,
        kLeavesToo = 6,
        kEnded = 7,
        kEndedToo = 8,
    };

    // A plain number rather than a Status, so a value that the enum does not list is kept as it
    // came.
    int16_t status = 0;
    uint8_t unused2[2] = {};
    int32_t milliseconds = 0;
    int16_t reason = 0; // 2: nobody came
};
// The fields end at byte 10; two bytes of padding follow, because milliseconds aligns the record
// to four.
static_assert(sizeof(PopStageNews) == 12);

struct PopStageBoard // GAMEMSG_RESPONSE_PSDASHBOARD
{
    int32_t contributions[3] = {};
    TextField<24> names[3];
};
static_assert(sizeof(PopStageBoard) == 156);

struct PopStageAlarm // GAMEMSG_RESPONSE_PSALARM
{
    enum Kind : int32_t
    {
        kPartyFound = 3,
        kStageCleared = 5,
        kLastStageCleared = 6,
    };

    int32_t stage = 0;
    int32_t kind = 0;
};

struct PopStageResult // GAMEMSG_RESPONSE_PSBATTLERESULT; arrays go by member of the party
{
    int32_t playTime = 0; // milliseconds
    int32_t stages = 0;
    int32_t bosses = 0;
    int32_t coins = 0;
    int32_t unused16[3] = {};
    int32_t graph1[3] = {};
    int64_t graph2[3] = {}, graph3[3] = {};
    int32_t graph4[3] = {}, graph5[3] = {};
    int32_t memberStages[3] = {};
    int32_t rewards[3] = {};
    TextField<24> names[3];
};
// The four counts and unused16 take 28 bytes and graph1 ends at 40, a multiple of eight, so the
// 64-bit graphs follow without a gap. Three names of 48 bytes then run from 136 to 280.
static_assert(offsetof(PopStageResult, names) == 136 && sizeof(PopStageResult) == 280);
