// The nation's warehouse, as the server tells it page by page.
#pragma once

#include "core/WhoIds.h"
#include "game/item/cltItem.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct NationStorePage // GAMEMSG_RESPONSE_NATIONALWAREHOUSE_UPDATEPAGE
{
    static constexpr int32_t kSlots = 60;
    struct Slot
    {
        int32_t unused0[2] = {};
        PackedTime deposited;
    };
    struct People
    {
        TextField<24> from, by; // of whom a thing comes, and who laid it down
    };
    Slot slots[kSlots];
    cltItem items[kSlots];
    People people[kSlots];
    uint8_t unused10080[16] = {};
};
static_assert(sizeof(NationStorePage) == 10'096 && offsetof(NationStorePage, items) == 960);

struct NationStorePageRequest // GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATEPAGE
{
    NationId nation;
    int32_t page = 0;
};

struct NationStoreRecall // GAMEMSG_REQUEST_NATIONALWAREHOUSE_RECALLITEM
{
    NationId nation;
    int32_t unused4 = 0, slot = 0, page = 0;
    cltItem item;
};
static_assert(sizeof(NationStoreRecall) == 72);

struct NationStoreRecalled // GAMEMSG_RESPONSE_NATIONALWAREHOUSE_RECALLITEM
{
    int32_t slot = 0, page = 0;
    int16_t unique = 0;
};
