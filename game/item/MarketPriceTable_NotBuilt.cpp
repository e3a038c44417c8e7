#include "game/item/MarketPriceTable.h"

#include "core/NotBuilt.h"

void MarketPriceTable::LoadCoinTables(int32_t) { NOT_BUILT("load coin tables"); }
int32_t MarketPriceTable::GetCoinPrice(const cltItemManagerCommon*, int32_t, int32_t) const
{
    return NOT_BUILT("get coin price");
}
PriceRecord* MarketPriceTable::Find(int32_t, int32_t) { return NOT_BUILT("find"); }
