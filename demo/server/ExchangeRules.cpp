// The cash exchange. What a player offers leaves his bag at once; somebody buys it after a while, and he collects the
// coins, less the fee.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/ItemMall.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "game/trade/CashExchangeMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"

#include <algorithm>

namespace
{
    // Sent to the client by TellBalance and tested again by TakeOffer, so what is shown as
    // tradeable and what is accepted stay the same.
    constexpr int64_t kGoods[] = { 201, 202, 301, 302, 303, 304, 323, 324 };
    // A row sells either gold or things. The price of gold is for the whole lot, that of things
    // for one piece: twenty of 202 at 4 cost 80.
    constexpr struct
    {
        int64_t price, gold;
        int32_t unique, count;
    } kMarket[] = { { 10, 1'000, 0, 0 }, { 45, 5'000, 0, 0 }, { 80, 10'000, 0, 0 }, { 4, 0, 202, 20 },
        { 1, 0, 201, 50 }, { 2, 0, 302, 40 }, { 30, 0, 324, 2 }, { 12, 0, 323, 3 } };

    // Each player has his own exchange. TakeOffer adds to offers, SellOffers runs their time down,
    // and GiveBack or PayOut removes them. An offer does not enter market; it sells by its
    // countdown alone.
    struct CashExchange
    {
        struct Offer
        {
            CashExchangeOrder order;
            float left = 0; // seconds until somebody buys it; 0: it is sold
        };

        CashExchange()
        {
            for (const auto& offer : kMarket)
            {
                // The rows of the market get the numbers 1 to 8, so the player's first offer
                // becomes 9.
                CashExchangeOrder order{
                    .id = GiveNumber<int64_t>(++lastId), .price = offer.price, .gold = offer.gold
                };
                if (offer.unique)
                    order.item = MakeThing(offer.unique, offer.count);
                market.push_back(order);
            }
        }

        std::vector<CashExchangeOrder> market;
        std::vector<Offer> offers;
        int64_t lastId = 0;
        int64_t coins = 150; // that are good here
    };

    void TellSold(GamePeer& player)
    {
        ExchangeSold answer;
        // A key of -1 marks an entry with no order; the loop below overwrites as many as there are
        // sold offers.
        std::ranges::fill(answer.keys, -1);
        int32_t place = 0;
        for (const CashExchange::Offer& offer : StateOf<CashExchange>(player).offers)
            if (offer.left <= 0 && place < ExchangeSold::kEntries)
            {
                answer.keys[place] = int32_t(offer.order.id);
                answer.orders[place++] = offer.order;
            }
        player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_MYSELLLIST, answer);
    }

    int64_t PriceOf(const CashExchangeOrder& order) { return order.price * (order.IsOfItem() ? order.item.count : 1); }
}

static void TellBalance(GamePeer& player)
{
    ExchangeGoods goods;
    std::ranges::copy(kGoods, goods.alsoTradeable);
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGEDATA, goods);
    player.Send(
        GAMEMSG_RESPONSE_CASHEXCHANGE_CASHINFO, ExchangeBalance{ .balance = StateOf<CashExchange>(player).coins });
}
ON_REQUEST(GAMEMSG_REQUEST_CASHEXCHANGE_CASHINFO, TellBalance);

static void ListMarket(GamePeer& player, const ExchangePageRequest& request)
{
    ExchangePage answer;
    auto* next = answer.orders;
    // Goes through the whole market but stops writing when the page is full; further matches are
    // left out.
    for (const CashExchangeOrder& order : StateOf<CashExchange>(player).market)
        if (order.item.unique == request.unique && next != std::end(answer.orders))
            *next++ = order;
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_INFO, answer);
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_ORDERPAGE, ExchangePageNumber());
}
ON_REQUEST(ExchangePageRequest::kType, ListMarket);

static void BuyOrder(GamePeer& player, const ExchangePurchase& purchase)
{
    auto& coins = StateOf<CashExchange>(player).coins;
    std::vector<CashExchangeOrder>& market = StateOf<CashExchange>(player).market;
    const auto order = std::ranges::find(market, purchase.order.id, &CashExchangeOrder::id);
    if (order == market.end())
        return;
    // Gold is bought whole, so its count is 1 whatever the request says.
    const int16_t count = order->IsOfItem() ? purchase.order.item.count : int16_t(1);
    const int64_t price = order->price * count;
    GamePeer::Bag bag = player.bag;
    // All tests come before any change, and PutInto fills only the copied bag. The price comes
    // from the stored order, not from the request: 5 pieces at 4 need 20 coins.
    if (count < 1 || price > coins ||
        (order->IsOfItem() && (count > order->item.count || !PutInto(bag, MakeThing(order->item.unique, count)))))
        return;
    coins -= price;
    if (order->IsOfGold())
        ChangeMoney(player, order->gold);
    else
        SetBag(player, bag, kGiven);
    // Buying 5 of 20 leaves an order of 15. An order with nothing left is erased, after which the
    // iterator must not be used.
    order->item.count = int16_t(order->item.count - count);
    if (order->item.count < 1)
        market.erase(order);
    player.Send(
        GAMEMSG_RESPONSE_CASHEXCHANGE_INFOUPDATE, ExchangeNews{ .kind = ExchangeNews::kBought, .value = coins });
}
ON_REQUEST(ExchangePurchase::kType, BuyOrder);

static void ListOwn(GamePeer& player)
{
    ExchangeOwnOrders answer;
    auto* next = answer.orders;
    // An offer with time left is still for sale; the sold ones are listed by TellSold instead.
    for (const CashExchange::Offer& offer : StateOf<CashExchange>(player).offers)
        if (offer.left > 0 && next != std::end(answer.orders))
            *next++ = offer.order;
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_MYORDERINFO, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_CASHEXCHANGE_MYORDERINFO, ListOwn);

static void TakeOffer(GamePeer& player, const ExchangeOffer& request)
{
    constexpr int64_t minPrice = 10;
    constexpr float untilSold = 20;
    constexpr size_t maxOffers = 16;
    CashExchange& exchange = StateOf<CashExchange>(player);
    // The number is only tried here. lastId moves on once the offer is accepted, so a refused one
    // uses up no number.
    ExchangeOffered answer{
        .order = { .id = GiveNumber<int64_t>(exchange.lastId + 1), .price = request.price, .gold = request.gold }
    };
    // A reference into the answer, so the item filled in below reaches both the stored offer and
    // the reply.
    CashExchangeOrder& order = answer.order;
    GamePeer::Bag bag = player.bag;
    // Sold offers count towards the 16 until their coins are collected.
    if (request.price < minPrice || exchange.offers.size() >= maxOffers)
        return;
    // Gold goes first: if the request names both gold and a thing, the thing is ignored and stays
    // in the bag.
    if (request.gold > 0)
    {
        if (request.gold > player.money)
            return;
        ChangeMoney(player, -request.gold);
    }
    else
    {
        if (request.count < 1 || !std::ranges::count(kGoods, request.item.unique) ||
            !TakeOutOf(bag, request.slot, request.item, request.count))
            return;
        // Read from the player's bag, which is still unchanged because TakeOutOf worked on the
        // copy. So the offer keeps the thing as it was, and only the count is the offered one.
        // After SetBag the slot may be empty.
        order.item = player.bag[size_t(request.slot)];
        order.item.count = int16_t(request.count);
        // The order began with the requested gold, which may be negative on this path.
        order.gold = 0;
        SetBag(player, bag);
    }
    exchange.lastId++;
    exchange.offers.push_back({ order, untilSold });
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_SELL, answer);
}
ON_REQUEST(ExchangeOffer::kType, TakeOffer);

// Finds by number only; callers must test for the end and for left themselves. Adding or erasing
// an offer makes the iterator invalid.
static auto FindOffer(GamePeer& player, int64_t id)
{
    return std::ranges::find_if(
        StateOf<CashExchange>(player).offers, [=](const CashExchange::Offer& offer) { return offer.order.id == id; });
}

static void GiveBack(GamePeer& player, const ExchangeWithdrawal& request)
{
    const auto offer = FindOffer(player, request.order.id);
    GamePeer::Bag bag = player.bag;
    // A sold offer cannot be withdrawn any more, only collected. If the thing does not go into the
    // bag, the offer stays.
    if (offer == StateOf<CashExchange>(player).offers.end() || offer->left <= 0 ||
        (offer->order.IsOfItem() && !PutInto(bag, offer->order.item)))
        return;
    if (offer->order.IsOfGold())
        ChangeMoney(player, offer->order.gold);
    else
        SetBag(player, bag);
    // Copied before the erase, which ends the life of the order.
    const ExchangeWithdrawal answer{ .order = offer->order };
    StateOf<CashExchange>(player).offers.erase(offer);
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_CANCLE, answer);
}
ON_REQUEST(ExchangeWithdrawal::kType, GiveBack);

ON_REQUEST(GAMEMSG_REQUEST_CASHEXCHANGE_MYSELLLIST, TellSold);

static void PayOut(GamePeer& player, const ExchangeCollection& request)
{
    auto& coins = StateOf<CashExchange>(player).coins;
    const auto offer = FindOffer(player, request.order);
    if (offer == StateOf<CashExchange>(player).offers.end() || offer->left > 0)
        return;
    const int64_t price = PriceOf(offer->order);
    // Whole-number division rounds the fee down in the player's favour. At a fee of 5 percent, 3
    // pieces at 10 bring 30 - 150 / 100 = 29 coins.
    coins += price - price * ServerInfo().exchangeFeePercent / 100;
    StateOf<CashExchange>(player).offers.erase(offer);
    player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_UPDAECASH, ExchangeCollected{ .balance = coins });
}
ON_REQUEST(ExchangeCollection::kType, PayOut);

static void ChangeCoins(GamePeer& player, const ExchangeChange& request)
{
    auto& coins = StateOf<CashExchange>(player).coins;
    if (request.amount < 1 || request.amount > coins)
        return;
    coins -= request.amount;
    // One coin becomes one crystal.
    AddCrystals(player, int32_t(request.amount));
    player.Send(
        GAMEMSG_RESPONSE_CASHEXCHANGE_INFOUPDATE, ExchangeNews{ .kind = ExchangeNews::kChanged, .value = coins });
}
ON_REQUEST(ExchangeChange::kType, ChangeCoins);

static void SellOffers(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            for (CashExchange::Offer& offer : StateOf<CashExchange>(player).offers)
            {
                // Sold offers are passed over before their time is touched, so each sale is told
                // once. With 0.3 seconds left, a tick of 0.5 gives -0.2 and sends the news; the
                // next tick skips it.
                if (offer.left <= 0 || (offer.left -= seconds) > 0)
                    continue;
                player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_INFOUPDATE,
                    ExchangeNews{ .kind = ExchangeNews::kSold, .value = offer.order.id });
                player.Send(GAMEMSG_RESPONSE_CASHEXCHANGE_INFOUPDATE, ExchangeNews{ .kind = ExchangeNews::kCollect });
            }
        });
}
ON_TICK(SellOffers);
