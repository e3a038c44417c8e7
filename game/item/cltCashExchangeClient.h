// What the client knows of the cash exchange: the player's coins and offers, the page of the market that he looks at,
// and what he has sold.
#pragma once

#include "core/Lasting.h"
#include "game/trade/CashExchangeMessages.h"

#include <set>
#include <span>
#include <vector>

class cltItemTypeInfo;

class cltCashExchangeClient
{
public:
    struct Sold
    {
        int64_t key = -1;
        CashExchangeOrder order;
    };

    void SetOwnOrders(std::span<const CashExchangeOrder> orders);
    void AddOwnOrder(const CashExchangeOrder& order);
    void RemoveOwnOrder(int64_t id);
    void SetPage(std::span<const CashExchangeOrder> orders);
    void SetSold(const ExchangeSold& list);
    std::span<const CashExchangeOrder> GetOwnOrders() const { return ownOrders; }
    std::span<const CashExchangeOrder> GetPage() const { return page; }
    std::span<const Sold> GetSold() const { return sold; }

    int64_t GetBalance() const { return balance; }
    void SetBalance(int64_t coins);
    void SetGoods(const ExchangeGoods& goods);
    bool MayBeSold(int32_t unique) const;   // by the player
    bool IsTradeable(int32_t unique) const; // some things are only bought here
    bool IsTraded(const cltItemTypeInfo& type) const;

private:
    OfHero<std::vector<CashExchangeOrder>> ownOrders;
    OfHero<std::vector<CashExchangeOrder>> page;
    OfHero<std::vector<Sold>> sold;
    OfHero<int64_t> balance = 0;
    OfConnection<std::set<int32_t>> alsoTradeable;
    OfConnection<std::set<int32_t>> barred;
};
