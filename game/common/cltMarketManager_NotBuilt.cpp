#include "core/NotBuilt.h"
#include "game/common/cltMarketManager.h"

void cltMarketManager::RefreshBuyDialog(bool) { NOT_BUILT("purchase part of the market dialog"); }
