// A step of a trade between two players, on its way from the dialog to the server.
#pragma once

#include "core/WhoIds.h"
#include "game/item/PickedItem.h"

struct PrivateTradeOrder
{
    enum Code : uint16_t
    {
        kCancel = 5000,
        kAddItem = 5001,
        kClearList = 5002,
        kRemoveItem = 5003,
        kSetPrice = 5004,
        kAccept = 5050,
        kTakeBack = 5055,
    };

    uint16_t code = 0;
    CharId partner;
    uint16_t tradeKeys[2] = {};
    PickedItem offered;
    int16_t slots[2] = {};
    int16_t counts[2] = {};
    int64_t money = 0;
    cltItem item;
};
