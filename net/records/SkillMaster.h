// A player repairs something for another: what both sides and the server tell each other.
#pragma once

#include "net/records/EquipExchange.h"

struct MasterPairing // GAMEMSG_RESPONSE_SETSKILLMASTERREPAIR; the master's name follows
{
    int32_t role;
    int32_t keyC, keyA, keyB;
    int16_t level;
};

struct MasterKeys
{
    int32_t first = 0, second = 0, unused = 0;
};

struct MasterItemQuestion // GAMEMSG_REQUEST_ISSKILLMASTERITEM
{
    BagEntry item;
    int32_t first = 0, second = 0;
    int32_t place = 0; // 0 the item, 1 its material
};

#pragma pack(push, 1)
struct MasterItemAnswer // GAMEMSG_RESPONSE_ISSKILLMASTERITEM
{
    ItemEntryBytes item;
    int32_t value;
    int32_t place;
    int64_t price;
};

struct MasterItemShown // GAMEMSG_RESPONSE_ADDITEMSKILLMASTERREPAIR
{
    ItemBytes item;
    int32_t unused;
    int32_t place;
    int64_t price;
};

struct MasterRepairResult // GAMEMSG_RESPONSE_SKILLMASTERREPAIRCOMPLETE
{
    uint8_t result, unused1[3];
    int32_t item, material, count;
    int16_t durability;
};
#pragma pack(pop)

struct MasterItemAdded // GAMEMSG_REQUEST_ADDITEMSKILLMASTERREPAIR
{
    ItemBytes item;
    int32_t value = 0;
    int32_t place = 0;
};

struct MasterRepairOrder // GAMEMSG_REQUEST_SKILLMASTERREPAIR
{
    int32_t kind = 1;
    int32_t first = 0, second = 0;
    int32_t unused12 = 0;
    ItemBytes item;
    SquadPlace32 member;
    BagPlace32 slot;
    int16_t material = 0, carried = 0;
    int32_t count = 0;
    SquadPlace32 materialMember;
    BagPlace32 materialSlot;
};
static_assert(sizeof(MasterRepairOrder) == 96);
