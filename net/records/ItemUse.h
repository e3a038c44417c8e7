// What comes of using special items.
#pragma once

#include "core/WhoIds.h"
#include "net/records/ItemUpdate.h"

struct PremiumItem // GAMEMSG_RESPONSE_PREMIUM_INFO
{
    int32_t slot;
    int32_t unused4;
    ItemBytes item;
};

struct ItemEffect // GAMEMSG_RESPONSE_ITEMEFFECT
{
    CharId charId;
    int32_t member, effect;
};

struct StonePoint // GAMEMSG_RESPONSE_USEATLASSTONE
{
    int32_t index, kind, points;
};

struct TreasureNews // GAMEMSG_RESPONSE_TREASUREMSG
{
    int32_t kind; // 0: with its place
    int16_t map, x, y, unused10;
    uint8_t unused12[4];
    int64_t seconds; // that are left
};
static_assert(sizeof(TreasureNews) == 24);

#pragma pack(push, 1)
struct SocketPiece // where it lies, and what it was
{
    uint8_t member;
    uint8_t unused1[15];
    int16_t slot;
    uint8_t unused18[6];
    ItemBytes before;
};
static_assert(offsetof(SocketPiece, slot) == 16 && sizeof(SocketPiece) == 80);

struct ItemSockets // GAMEMSG_RESPONSE_ITEM_SOCKET
{
    uint8_t unused0[8];
    SocketPiece piece;
    uint8_t kinds[3];
    uint8_t unused91;
    int16_t levels;
    int16_t values[3];
};
static_assert(sizeof(ItemSockets) == 100);

struct MovedSockets // GAMEMSG_RESPONSE_ITEM_SOCKET_EXTRACT
{
    int32_t result = 0;
    uint8_t unused4[4] = {};
    SocketPiece first = {}, second = {}; // the one that has sockets now has got them
    uint8_t firstKinds[4] = {};          // three of them: some servers begin with the second place
    int16_t firstLevels = 0;
    int16_t firstValues[3] = {};
    uint8_t secondKinds[3] = {};
    uint8_t unused183 = 0;
    int16_t secondLevels = 0;
    int16_t secondValues[3] = {};
};
static_assert(sizeof(MovedSockets) == 192);

struct DictionaryNews // GAMEMSG_RESPONSE_USEDICTIONARYITEM
{
    uint8_t book, unused1[3];
    int32_t entry;
    int32_t low, high;
    uint16_t count;
};
#pragma pack(pop)
