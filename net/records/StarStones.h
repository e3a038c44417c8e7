// Star stones: sockets in things, the book, and fusing. A stone's place in the book is
// GAMEMSG_REQUEST_SETDICTIONARYINFO's.
#pragma once

#include "net/records/EquipExchange.h"

struct StarStoneCount // what the book has now
{
    uint8_t book = 0, unused1[3] = {};
    int32_t entry = 0;
    uint32_t low = 0, high = 0; // the word of flags that holds it
    int16_t count = 0, unused18 = 0;
};
static_assert(offsetof(StarStoneCount, count) == 16 && sizeof(StarStoneCount) == 20);

struct StarStoneSocketsOpened // GAMEMSG_RESPONSE_STARSTONE_SETSOCKETHOLE
{
    int32_t result = 0; // 1: done; likewise below
    int32_t unused4 = 0;
    ItemEntryBytes item;
};
static_assert(sizeof(StarStoneSocketsOpened) == 88);

struct StarStoneResetRequest // GAMEMSG_REQUEST_STARSTONE_INITSOCKETHOLE
{
    BagEntry target, material;
};
static_assert(sizeof(StarStoneResetRequest) == 160);

struct StarStoneSocketsReset // GAMEMSG_RESPONSE_STARSTONE_INITSOCKETHOLE
{
    ItemEntryBytes item;
    int32_t result = 0;
};
static_assert(sizeof(StarStoneSocketsReset) == 84);

struct StarStoneInsertRequest // GAMEMSG_REQUEST_STARSTONE_INSERT_STONE
{
    BagEntry target;
    int16_t stones[3] = {}; // 0: the socket stays as it is
    int16_t unused86 = 0;
};
static_assert(sizeof(StarStoneInsertRequest) == 88);

struct StarStoneInserted // GAMEMSG_RESPONSE_STARSTONE_INSERT_STONE
{
    ItemEntryBytes item;
    int32_t result = 0;
    StarStoneCount used[3]; // entry -1: none
};

struct StarStoneComposeRequest // GAMEMSG_REQUEST_STARSTONE_COMPOSITION
{
    static constexpr int32_t kStones = 5;

    int64_t cost = 0;
    int32_t stones[kStones] = {}; // 0: none
    int32_t unused28 = 0;
};
static_assert(sizeof(StarStoneComposeRequest) == 32);

struct StarStoneComposed // GAMEMSG_RESPONSE_STARSTONE_COMPOSITION
{
    int32_t result = 0;
    int32_t isRare = 0; // it comes by letter
    StarStoneCount used[StarStoneComposeRequest::kStones];
    StarStoneCount made;
};

struct StarStoneBookChange // GAMEMSG_RESPONSE_STARSTONE_DICTIONARY_UPDATE
{
    int32_t result = 0;
    int32_t registers = 0; // else taken out
    int32_t moved = 0;     // how many
    StarStoneCount stone;
};

struct StarStoneValues // GAMEMSG_RESPONSE_STARSTONE_COMPOSITION_VALUE_SYNC
{
    static constexpr int32_t kRows = 10;

    int32_t rows[kRows][5] = {}; // rank, threshold, what it adds at most and at least, unused
};
