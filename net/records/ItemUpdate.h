// What a character carries: all of it at once, or one item with the reason for its change.
#pragma once

#include "core/WhoIds.h"

#include <cstddef>
#include <cstdint>

struct ItemBytes // cltItem
{
    std::byte bytes[56] = {};
};

struct ItemUpdate // GAMEMSG_RESPONSE_PERSONITEMINFO
{
    ShortCharId charId; // 0: the player's own character
    uint8_t place = 0;  // of the squad; 9: the one whom the house sends hunting
    uint8_t unused3 = 0;
    int16_t position = 0;
    int16_t reason = 0;
    int16_t amount = 0; // gained; 0: nothing to tell
    uint8_t unused10[6] = {};
    ItemBytes item;
    int16_t extra = 0;
    uint8_t unused74[2] = {};
    int32_t money = 0;
    uint8_t secondList = 0;
    uint8_t isNew = 0;
};
static_assert(offsetof(ItemUpdate, item) == 16);
static_assert(offsetof(ItemUpdate, money) == 76);
static_assert(offsetof(ItemUpdate, isNew) == 81);

struct ExtraItemUpdate // GAMEMSG_RESPONSE_EXTRAITEMINFO
{
    ShortCharId charId;
    uint8_t list = 0; // 0..3
    uint8_t entry = 0;
    uint8_t unused4[4] = {};
    std::byte identity[16] = {}; // the first fields of cltItem
    uint8_t announce = 0;        // 2: tell the player
};
static_assert(offsetof(ExtraItemUpdate, announce) == 24);
