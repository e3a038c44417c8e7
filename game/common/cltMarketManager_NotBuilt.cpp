#include "core/NotBuilt.h"
#include "game/common/cltMarketManager.h"

bool cltMarketManager::AddOrder(const MarketOrder&, List) { return NOT_BUILT("market"); }

bool cltMarketManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("market"); }
