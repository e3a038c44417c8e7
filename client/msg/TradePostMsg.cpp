// The stock of the village's trading and barter posts.
#include "client/msg/ClientMsgMap.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/town/TradePostMessages.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"

// False while the player has no character. The village comes from the map he stands on now, so
// stock of a village he has left is dropped.
static bool IsHere(int32_t village)
{
    const cltCharClient* const self = FindOwnChar();
    return self && pclClient->GetMapManager().GetMapVillage(self->GetMapIndex()) == village;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TRADINGPOST_INFO)
{
    const auto news = msg.Body<TradingPostNews>();
    cltVillageInfo* const village =
        news && IsHere(news->village) ? GetVillageManager().GetVillageInfo(news->village) : nullptr;
    // A null village ends the loop before the first row, so an unreadable message or another
    // village's news changes nothing.
    for (int32_t row = 0; village && row < cltVillageInfo::kTradingRows; row++)
        *village->GetTradingRow(row) = news->rows[row];
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BATERPOST_INFO)
{
    constexpr int32_t fieldsBefore = 8;
    const auto village = msg.Body<int32_t>();
    // The village is tested before the records are read, so another village's entries never reach
    // the manager.
    if (village && IsHere(*village))
        GetBaterPostManager().SetServerEntries(msg.Records<BarterEntry>(fieldsBefore));
}
