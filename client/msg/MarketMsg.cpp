// What players offer on the town's market.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/town/CFMarketDlg.h"
#include "game/common/MarketMessages.h"
#include "game/common/cltMarketManager.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_MARKETORDER(const cltMsg& msg)
{
    const auto answer = msg.Body<MarketAnswer>();
    cltMarketManager* const market = GetMarketManager();
    if (!answer || !market)
        return;
    const auto list = answer->list == MarketQuestion::kPrices ? cltMarketManager::Price : cltMarketManager::Search;
    for (const MarketOrder& order : answer->orders)
        if (order.price > 0)
            market->AddOrder(order, list);
    market->GetOrders(list).arrived = true;
}
ON_GAMEMSG(GAMEMSG_RESPONSE_MARKETORDER);

void cltClient::DoMsg_GAMEMSG_RESPONSE_MARKETORDERPAGE(const cltMsg& msg)
{
    const auto page = msg.Body<MarketPage>();
    if (auto* const market = page ? GetDialog<CFMarketDlg>() : nullptr)
        market->ShowPage(std::max<int32_t>(page->page, 1), std::max<int32_t>(page->pages, 1));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_MARKETORDERPAGE);
