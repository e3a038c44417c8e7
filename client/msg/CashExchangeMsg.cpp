// The cash exchange: the models learn what has changed, and the window shows it if it is open.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/trade/CFCashExchangeDlg.h"
#include "dialogs/trade/CFItemShopDlg.h"
#include "game/PlayerNews.h"
#include "game/item/cltCashExchangeClient.h"

// Answers are written to the exchange model first and the window is refreshed after that, so it
// redraws from the new state. Own orders, the current page and sold goods arrive as whole lists,
// while a sale or a withdrawal changes a single own order. Some news brings no list, only a reason
// to ask the server for one, and that is done only while the tab that shows it is open.
static void ShowBalance(int64_t balance)
{
    pclClient->GetCashExchange().SetBalance(balance);
    RefreshDialog<CFCashExchangeDlg>();
}

// While the player looks at what he has sold.
static void AskForSold()
{
    auto* const window = FindOpenDialog<CFCashExchangeDlg>();
    if (window && window->GetTab() == CFCashExchangeDlg::kCoins)
        window->RequestSold();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_CASHINFO)
{
    if (const auto news = msg.Body<ExchangeBalance>())
        ShowBalance(news->balance);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_UPDAECASH)
{
    if (const auto news = msg.Body<ExchangeCollected>())
        ShowBalance(news->balance);
    // Asked for even when the balance couldn't be read, as the two don't depend on each other.
    AskForSold();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_MYORDERINFO)
{
    if (const auto list = msg.Body<ExchangeOwnOrders>())
        GetCashExchange().SetOwnOrders(list->orders);
    // Also runs without a readable list; the window then shows what the model already held.
    RefreshDialog<CFCashExchangeDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_INFO)
{
    if (const auto list = msg.Body<ExchangePage>())
        GetCashExchange().SetPage(list->orders);
    RefreshDialog<CFCashExchangeDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_ORDERPAGE)
{
    const auto number = msg.Body<ExchangePageNumber>();
    // The page number goes to the window, not to the model.
    if (auto* const window = GetDialog<CFCashExchangeDlg>(); window && number)
        window->SetPage(number->page, number->last);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_SELL)
{
    if (const auto offered = msg.Body<ExchangeOffered>())
        GetCashExchange().AddOwnOrder(offered->order);
    RefreshDialog<CFCashExchangeDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_CANCLE)
{
    // Without a valid order the own ones stay as they are.
    if (const auto taken = msg.Body<ExchangeWithdrawal>(); taken && taken->order.IsValid())
        GetCashExchange().RemoveOwnOrder(taken->order.id);
    RefreshDialog<CFCashExchangeDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_MYSELLLIST)
{
    if (const auto list = msg.Body<ExchangeSold>())
        GetCashExchange().SetSold(*list);
    RefreshDialog<CFCashExchangeDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGE_INFOUPDATE)
{
    const auto news = msg.Body<ExchangeNews>();
    auto* const window = FindOpenDialog<CFCashExchangeDlg>();
    if (!news)
        return;
    // The kind decides what the value means. After a purchase or a change it is the new balance,
    // so 500 sets the balance to 500 and doesn't add 500; after a sale it is the id of the order
    // to remove.
    switch (news->kind)
    {
        case ExchangeNews::kBought:
            ShowBalance(news->value);
            if (window && window->GetTab() == CFCashExchangeDlg::kBuying)
                window->RequestPage();
            break;
        case ExchangeNews::kSold:
            GetCashExchange().RemoveOwnOrder(news->value);
            RefreshDialog<CFCashExchangeDlg>();
            break;
        case ExchangeNews::kChanged:
            ShowBalance(news->value);
            if (auto* const shop = GetDialog<CFItemShopDlg>())
                shop->AskForCash();
            break;
        case ExchangeNews::kCollect: AskForSold(); break;
        default: break;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CASHEXCHANGEDATA)
{
    if (const auto goods = msg.Body<ExchangeGoods>())
        GetCashExchange().SetGoods(*goods);
}
