// The cube turns a thing of the bag into one of eight others.
#pragma once

#include "net/records/EquipExchange.h"

struct CubeSearchRequest // GAMEMSG_REQUEST_CUBESYSTEM_AUTOSEARCH
{
    ItemEntryBytes cube, from; // the search goes on at that slot
    int32_t mode = 0, unused = 0;
};
static_assert(sizeof(CubeSearchRequest) == 168);

struct CubeTurnRequest // GAMEMSG_REQUEST_CUBESYSTEM_SYNTHESIS
{
    ItemEntryBytes item;
    int32_t mode = 0, unused = 0;
};
static_assert(sizeof(CubeTurnRequest) == 88);

struct CubeResultRequest // GAMEMSG_REQUEST_CUBESYSTEM_RESULT: the light has come to rest
{
    ItemBytes result;
    int32_t mode = 0, unused = 0;
};
static_assert(sizeof(CubeResultRequest) == 64);

struct CubeFound // GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH
{
    static constexpr int32_t kSections = 8;
    ItemEntryBytes item;
    int32_t uniques[kSections] = {}; // what it may become
    int32_t counts[kSections] = {};
    int32_t grades[kSections] = {};
};
static_assert(sizeof(CubeFound) == 176);

struct CubeEnd // GAMEMSG_RESPONSE_CUBESYSTEM_RESULT
{
    enum Notice : int32_t
    {
        Became = 0,
        Got = 1,
    };
    uint8_t isUsedUp = 0, unused1[3] = {};
    int32_t from = 0, to = 0;
    int32_t count = 0;
    int32_t notice = Became;
};
static_assert(sizeof(CubeEnd) == 20);
