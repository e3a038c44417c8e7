// Offers of the cash exchange: the own ones, the page shown, and what can be sold.
#pragma once

#include "client/managers/CashExchangeOrder.h"

#include <cstdint>

#include <array>
#include <span>
#include <vector>

// Holds three separate lists, the own orders, the orders of the page and the entries for sale,
// along with a balance and two price tables. Lists grow by one entry per call, and the page and
// sell lists are emptied before they are filled anew.
class cltCashExchangeClient
{
public:
    using Uniques = std::array<int64_t, 32>;

    // Appends without looking for the same order, so adding it twice lists it twice.
    void AddOwnOrder(const CashExchangeOrder& order) { ownOrders.push_back(order); }
    void RemoveOwnOrder(int64_t id);
    void AddPageOrder(const CashExchangeOrder& order) { pageOrders.push_back(order); }
    void AddSellEntry(const CashExchangeSellEntry& entry) { sellList.push_back(entry); }
    const CashExchangeSellEntry* GetSellEntry(int32_t index) const;
    const CashExchangeSellEntry* FindSellEntry(int64_t orderId, int64_t listKey) const;
    void ClearPage() { pageOrders.clear(); }
    void ClearSellList() { sellList.clear(); }
    // The view is valid only until ownOrders changes.
    std::span<const CashExchangeOrder> GetOwnOrders() const { return ownOrders; }
    std::span<const CashExchangeOrder> GetPageOrders() const { return pageOrders; }

    int64_t GetBalance() const { return balance; }
    void SetBalance(int64_t amount) { balance = amount; }
    int64_t GetPreMarketValue() const;
    void SetPriceTables(const Uniques& alsoTradeable, const Uniques& barred);
    bool IsTradeable(int32_t unique) const;

private:
    std::vector<CashExchangeOrder> ownOrders, pageOrders;
    std::vector<CashExchangeSellEntry> sellList;
    int64_t balance = 0;
    // Both tables have a fixed 32 places and start filled with zeros.
    Uniques tradeable{}, notTradeable{};
};
