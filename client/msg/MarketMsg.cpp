// What players offer on the town's market.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/town/CFMarketDlg.h"
#include "game/town/MarketMessages.h"
#include "game/town/cltMarketManager.h"

// Files the orders of an answer in the market manager's price or search list, and hands page
// numbers to the market dialog if there is one.
ON_GAMEMSG(GAMEMSG_RESPONSE_MARKETORDER)
{
    const auto answer = msg.Body<MarketAnswer>();
    cltMarketManager& market = GetMarketManager();
    if (!answer)
        return;
    const auto list = answer->list == MarketQuestion::kPrices ? cltMarketManager::Price : cltMarketManager::Search;
    for (const MarketOrder& order : answer->orders)
        if (order.price > 0)
            market.AddOrder(order, list);
    // Set last, after the orders are in, and also when none was kept: an empty answer has arrived
    // too.
    market.GetOrders(list).arrived = true;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MARKETORDERPAGE)
{
    const auto page = msg.Body<MarketPage>();
    // Page 0 of 0 is shown as 1 of 1.
    if (auto* const market = page ? GetDialog<CFMarketDlg>() : nullptr)
        market->ShowPage(std::max<int32_t>(page->page, 1), std::max<int32_t>(page->pages, 1));
}
