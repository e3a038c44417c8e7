/*
 * Checks which offers a cltCashExchangeClient keeps from a page or a sold list, that removing an
 * own order takes just that one, and that a negative balance leaves the last one standing.
 */
#include "game/item/cltCashExchangeClient.h"

#include <gtest/gtest.h>

#include <algorithm>

static CashExchangeOrder Offer(int64_t id, int64_t gold, int16_t unique, int16_t count)
{
    CashExchangeOrder order{ .id = id, .price = 10, .gold = gold };
    order.item.unique = unique;
    order.item.count = count;
    return order;
}

TEST(CashExchange, KeepsWhatIsAnOffer)
{
    const struct
    {
        CashExchangeOrder order;
        // An offer needs a number and either gold alone or a thing with a count. Offer 5 has a
        // thing but no count, offer 6 has nothing to give.
        bool isKept;
    } cases[] = {
        { Offer(1, 500, 0, 0), true },
        { Offer(2, 0, 201, 3), true },
        { Offer(0, 500, 0, 0), false },   // no number
        { Offer(4, 500, 201, 3), false }, // gold and a thing
        { Offer(5, 0, 201, 0), false },
        { Offer(6, 0, 0, 0), false },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.order.id);
        cltCashExchangeClient exchange;
        exchange.SetPage({ &c.order, 1 });
        EXPECT_EQ(exchange.GetPage().size(), size_t(c.isKept));
        ExchangeSold sold;
        // A key of -1 marks an empty place: both places get the same order, yet at most the one
        // with key 0 is kept.
        std::ranges::fill(sold.keys, -1);
        sold.orders[0] = sold.orders[1] = c.order; // the second has a key
        sold.keys[1] = 0;
        exchange.SetSold(sold);
        EXPECT_EQ(exchange.GetSold().size(), size_t(c.isKept));
    }
}

TEST(CashExchange, ForgetsOneOfferAndNoBadBalance)
{
    cltCashExchangeClient exchange;
    const CashExchangeOrder own[] = { Offer(1, 500, 0, 0), Offer(2, 0, 201, 3) };
    exchange.SetOwnOrders(own);
    // No own order has number 7, so this must change nothing.
    exchange.RemoveOwnOrder(7);
    exchange.RemoveOwnOrder(1);
    ASSERT_EQ(exchange.GetOwnOrders().size(), 1U);
    EXPECT_EQ(exchange.GetOwnOrders()[0].id, 2);
    exchange.SetBalance(30);
    exchange.SetBalance(-1);
    EXPECT_EQ(exchange.GetBalance(), 30);
}
