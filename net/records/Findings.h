// What the player finds out: where treasures and people are, and how much he knows of a monster.
#pragma once

#include "core/WhoIds.h"

#include <cstddef>
#include <cstdint>

struct TreasurePlace // GAMEMSG_RESPONSE_USETREASUREITEM
{
    int64_t hidden = 0, other = 0; // seconds since 1970
    uint32_t packed = 0;           // x high, map low
    uint16_t y = 0;
};
static_assert(offsetof(TreasurePlace, packed) == 16 && sizeof(TreasurePlace) == 24);

struct TreasureTrouble // GAMEMSG_RESPONSE_TREASUREERROR
{
    uint32_t packed = 0;
    uint16_t y = 0;
    uint16_t unused6 = 0;
    int32_t kind = 0;
};
static_assert(sizeof(TreasureTrouble) == 12);

struct NpcPlace // GAMEMSG_RESPONSE_NPCPOSITION
{
    uint8_t isNear = 0; // a village, and not in it
    uint8_t unused1[3] = {};
    int32_t village = 0, nearVillage = 0;
    int32_t kind = 0;
    CharId charId;
};
static_assert(sizeof(NpcPlace) == 20);

struct MonsterFinding // GAMEMSG_RESPONSE_MONSTERINFOONE
{
    ShortCharId charId;
    uint8_t unused2[2] = {};
    int32_t kind = 0;
    uint8_t list = 0; // of the monster book
    uint8_t isComplete = 0;
};
static_assert(sizeof(MonsterFinding) == 12);
