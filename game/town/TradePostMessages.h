// What the village's trading and barter posts have.
#pragma once

#include "game/town/cltBaterPostManager.h"
#include "game/town/cltVillageInfo.h"

struct TradingPostNews // GAMEMSG_RESPONSE_TRADINGPOST_INFO
{
    int32_t village = 0, unused4 = 0;
    TradingPostRow rows[cltVillageInfo::kTradingRows];
};
static_assert(sizeof(TradingPostNews) == 776);

struct BarterPostNews // GAMEMSG_RESPONSE_BATERPOST_INFO
{
    int32_t village = 0, unused4 = 0;
    BarterEntry entries[cltBaterPostManager::kMaxEntries];
};
