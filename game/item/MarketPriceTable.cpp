#include "game/item/MarketPriceTable.h"

MarketPriceTable::MarketPriceTable(const cltItemManagerCommon&) {}
