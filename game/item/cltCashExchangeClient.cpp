/*
 * Stores what the cash exchange's messages bring and answers which goods can be traded. Orders
 * pass a validity test on their way in, so the lists hold only those that were valid then.
 * SetGoods replaces two sets of item numbers, which MayBeSold, IsTradeable and IsTraded combine
 * with the flags of the items.
 */
#include "game/item/cltCashExchangeClient.h"

#include "game/char/Lookups.h"

#include <algorithm>

static std::vector<CashExchangeOrder> ValidOnes(std::span<const CashExchangeOrder> orders)
{
    std::vector<CashExchangeOrder> valid;
    std::ranges::copy_if(orders, std::back_inserter(valid), &CashExchangeOrder::IsValid);
    return valid;
}

void cltCashExchangeClient::SetOwnOrders(std::span<const CashExchangeOrder> orders) { ownOrders = ValidOnes(orders); }
void cltCashExchangeClient::SetPage(std::span<const CashExchangeOrder> orders) { page = ValidOnes(orders); }

void cltCashExchangeClient::AddOwnOrder(const CashExchangeOrder& order)
{
    if (order.IsValid())
        ownOrders.push_back(order);
}

// Removes the first order with this id; an unknown id changes nothing.
void cltCashExchangeClient::RemoveOwnOrder(int64_t id)
{
    if (const auto found = std::ranges::find(ownOrders, id, &CashExchangeOrder::id); found != ownOrders.end())
        ownOrders.erase(found);
}

void cltCashExchangeClient::SetSold(const ExchangeSold& list)
{
    sold.clear();
    // The message has a fixed number of entries; those with a negative key or an invalid order are
    // skipped.
    for (int32_t i = 0; i < ExchangeSold::kEntries; i++)
        if (list.keys[i] >= 0 && list.orders[i].IsValid())
            sold.push_back({ list.keys[i], list.orders[i] });
}

void cltCashExchangeClient::SetBalance(int64_t coins)
{
    // A negative amount is ignored and the last balance stays.
    if (coins >= 0)
        balance = coins;
}

void cltCashExchangeClient::SetGoods(const ExchangeGoods& goods)
{
    const auto uniques = [](std::span<const int64_t> values)
    {
        std::set<int32_t> set;
        for (const int64_t value : values)
            if (const int32_t unique = int32_t(value & 0xFFFF))
                set.insert(unique);
        return set;
    };
    alsoTradeable = uniques(goods.alsoTradeable);
    barred = uniques(goods.barred);
}

// Being barred outweighs both the server's extra list and the item's own flag.
bool cltCashExchangeClient::MayBeSold(int32_t unique) const
{
    const cltItemInfo* const info = unique > 0 ? FindItemInfo({ unique }) : nullptr;
    return info && !barred.contains(unique) &&
           (alsoTradeable.contains(unique) || info->HasFlag(cltItemInfo::CashExchange));
}

// Wider than MayBeSold by what the seal list accepts, but barred things stay out here too.
bool cltCashExchangeClient::IsTradeable(int32_t unique) const
{
    return MayBeSold(unique) || (unique > 0 && FindItemInfo({ unique }) && !barred.contains(unique) &&
                                    pclLogic->GetItemManager().GetSealList().Accepts(unique));
}

// One extra item of the same class is enough to make the type count as traded; the barred set is
// not consulted.
bool cltCashExchangeClient::IsTraded(const cltItemTypeInfo& type) const
{
    const auto isOfIt = [&](int32_t unique)
    {
        const cltItemInfo* const info = FindItemInfo({ unique });
        return info && info->GetClass() == type.GetClass();
    };
    return type.HasFlag(cltItemTypeInfo::CashExchange) || std::ranges::any_of(alsoTradeable, isOfIt);
}
