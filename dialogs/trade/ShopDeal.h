// Buying from another player's shop, and selling to one that buys: what the visit and the search have in common.
#pragma once

#include "game/item/PickedItem.h"
#include "game/item/cltItem.h"

#include <functional>

class CDialogInterface;

struct ShopWare // one slot of a shop
{
    int32_t owner = 0; // person id
    int32_t slot = 0;
    cltItem item; // with the count that is offered or wanted
    int64_t price = 0;
};

// Asks the player, twice when it is dear, and sends the request.
void AskToBuy(CDialogInterface& dialog, const ShopWare& ware, int32_t count);
void AskToSell(CDialogInterface& dialog, const ShopWare& ware, int32_t count, const PickedItem& own);
