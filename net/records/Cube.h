// The cube turns a thing of the bag into one of eight others.
#pragma once

#include "net/records/EquipExchange.h"

struct CubeSearchRequest // GAMEMSG_REQUEST_CUBESYSTEM_AUTOSEARCH
{
    ItemEntryBytes cube, from; // which may stand in the house; the search goes on at that slot
    int32_t mode = 0, unused = 0;
};
static_assert(sizeof(CubeSearchRequest) == 168);

struct CubeTurnRequest // GAMEMSG_REQUEST_CUBESYSTEM_SYNTHESIS
{
    BagEntry item;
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

struct CubeTest // GAMEMSG_RESPONSE_CUBESYSTEM_GM_CUBETEST_RESULT
{
    struct Result
    {
        int32_t item = 0, parameter = 0, count = 0, grade = 0;
        int32_t unused16 = 0;
        int32_t told = 0; // how many were announced for each
        uint8_t isDeleted = 0, unused25[3] = {};
    };
    static_assert(sizeof(Result) == 28);

    int32_t item = 0, other = 0;
    int32_t tests = 0;
    Result results[CubeFound::kSections];
    int32_t picks[CubeFound::kSections] = {};
};
static_assert(offsetof(CubeTest, picks) == 236);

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
