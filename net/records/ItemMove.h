// Moving an item, or exchanging it with another: the body of all such requests.
#pragma once

#include <cstddef>
#include <cstdint>

enum ItemMoveKind : uint8_t // what is stored goes through the bag
{
    kWithinCarried = 0,
    kFromQuickBar = 1, // into the bag
    kWithinQuickBar = 2,
    kIntoQuickBar = 3, // out of the bag
    kFromExtraBag = 4,
    kWithinExtraBag = 5,
    kFromExtraBagIntoQuickBar = 6,
    kIntoExtraBag = 7,
    kFromQuickBarIntoExtraBag = 8,
    kFromStorage = 9,
    kIntoStorage = 10,
    kWithinStorage = 11,
};

struct ItemMoveInfo
{
    int16_t sourceSlot = 0;
    uint8_t sourceMember = 0;
    uint8_t unused3 = 0;
    int16_t targetSlot = 0;
    uint8_t targetMember = 0;
    uint8_t unused7 = 0;
    int16_t count = 0;
    uint8_t moveKind = kWithinCarried;
    uint8_t unused11 = 0;
    uint16_t unique = 0;
    uint8_t unused14[2] = {};
    uint32_t value16 = 0;
    uint8_t unused20[4] = {};
    uint64_t serial = 0;
    uint16_t variant = 0;
    uint8_t unused34[2] = {};
    int32_t period = 0;
    int32_t parameters[4] = {};
};
static_assert(offsetof(ItemMoveInfo, serial) == 24);
static_assert(offsetof(ItemMoveInfo, parameters) == 40);
static_assert(sizeof(ItemMoveInfo) == 56);
