// Old mounts or decorations fill a gauge; what comes of it is drawn by the server.
#pragma once

#include "net/records/EquipExchange.h"

struct RotationRegister // GAMEMSG_REQUEST_ITEMROTATION_REGIST
{
    int32_t mode = 0, unused4 = 0;
    BagEntry items[5];
};
static_assert(sizeof(RotationRegister) == 408);

struct RotationChoice // GAMEMSG_REQUEST_ITEMROTATION_SELECTITEM
{
    int32_t mode = 0;
    int32_t takes = 0; // else he gives it up
};

struct RotationOpened // GAMEMSG_RESPONSE_ITEMROTATION_OPENUI
{
    struct Range // grades
    {
        int32_t lowest = 0, highest = 0;
    };
    int32_t unused0 = 0;
    int32_t points = 0;
    ItemBytes result;
    uint8_t hasBonus = 0, unused65[3] = {};
    int32_t stages[4] = {}, thresholds[4] = {};
    int32_t rates[5][5] = {};        // points of a thing, by its quality and grade
    Range ranges[4], bonusRanges[4]; // by stage
};
static_assert(sizeof(RotationOpened) == 264);

struct RotationRegistered // GAMEMSG_RESPONSE_ITEMROTATION_REGIST
{
    int32_t unused0 = 0;
    int32_t points = 0, busy = 0;
    uint8_t hasBonus = 0, isJackpot = 0;
};
static_assert(sizeof(RotationRegistered) == 16);

struct RotationResult // GAMEMSG_RESPONSE_ITEMROTATION_SYNTHESIZE
{
    int32_t unused0 = 0, unused4 = 0;
    ItemBytes result;
    int32_t usedPoints = 0;
};
static_assert(sizeof(RotationResult) == 68);

struct RotationTaken // GAMEMSG_RESPONSE_ITEMROTATION_SELECTITEM
{
    int32_t unused0 = 0;
    int32_t points = 0, busy = 0, unused12 = 0;
    int16_t unique = 0, count = 0; // 0: he gave it up
};
static_assert(sizeof(RotationTaken) == 20);

struct RotationSeason // GAMEMSG_RESPONSE_ITEMROTATION_SEASONITEM
{
    uint8_t isFirst = 0, unused1[7] = {};
    ItemBytes items[5];
};
static_assert(sizeof(RotationSeason) == 288);

struct RotationMaterials // GAMEMSG_RESPONSE_ITEMROTATION_CASHMATERIAL
{
    uint8_t isFirst = 0, unused1[3] = {};
    int32_t modes[5] = {}; // 2: both; -1: nothing here
    int32_t uniques[5] = {};
};
static_assert(sizeof(RotationMaterials) == 44);
