/*
 * Turns the market orders that have arrived into list rows, sorted by price, with the market's own
 * offer put in where its price belongs. The rows are first gathered in vectors and then handed to
 * the list, because the own offer's place is known only after the others are sorted.
 */
#include "dialogs/town/MarketList.h"

#include "base/NamedText.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/item/cltNPCItemInfo.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/DialogForm.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <numeric>

int64_t GetMarketsOwnPrice(int32_t unique)
{
    return std::max<int64_t>(pclClient->GetNPCItemInfo().GetProductPrice(unique), 0);
}

static CDUIListBoxItem MakeRow(const std::u16string& name, int64_t price, const std::u16string& count, int32_t offer)
{
    CDUIListBoxItem row;
    row.SetColumnTextAndValue(0, name, offer);
    SetMoney(row, 1, price);
    // Offer 0 gives 3 and the market's own, -2, gives 1.
    row.SetColumnTextAndValue(2, count, offer - kMarketsOwn + 1); // for the refill: never 0
    return row;
}

bool FillMarketList(CDUIListBox& list, MarketOrderList& orders, const MarketFilter& filter)
{
    constexpr int32_t kUnlimited = 702, kNothing = 3456, kOffered = 4774, kSold = 4106, kGold = 229;
    constexpr int64_t kTooDear = 10'000'000'000'000;
    if (!orders.arrived)
        return false;
    // Each answer is used once: further calls return false until the flag is set again.
    orders.arrived = false;

    std::vector<CDUIListBoxItem> rows;
    std::vector<int64_t> prices;
    std::vector<bool> sold;
    // The three vectors run in parallel, so a row, its price and its mark must go in at the same
    // place.
    const auto add = [&](size_t place, const CDUIListBoxItem& row, int64_t price, bool isSold)
    {
        rows.insert(rows.begin() + std::ptrdiff_t(place), row);
        prices.insert(prices.begin() + std::ptrdiff_t(place), price);
        sold.insert(sold.begin() + std::ptrdiff_t(place), isSold);
    };
    // Sorts indices and leaves the orders alone, since an offer's number is its position there.
    // Equal prices keep their order.
    std::vector<int32_t> sorted(orders.orders.size());
    std::iota(sorted.begin(), sorted.end(), 0);
    std::ranges::stable_sort(sorted, {}, [&](int32_t offer) { return orders.orders[size_t(offer)].price; });
    for (const int32_t offer : sorted)
    {
        const MarketOrder& order = orders.orders[size_t(offer)];
        if (order.item.unique != filter.unique) // the answer to an earlier question
            continue;
        const std::u16string name = FullName(order.item);
        if (order.price < kTooDear && !name.empty() && (filter.variant < 0 || order.item.variant == filter.variant))
            add(rows.size(), MakeRow(name, order.price, Format(u"%d", order.count), offer), order.price, order.isSold);
    }
    if (const int64_t own = GetMarketsOwnPrice(filter.unique))
    {
        cltItem item;
        item.SetNew(filter.unique);
        item.variant = int16_t(filter.variant >= 0 ? filter.variant : pclClient->GetNPCItemInfo().GetProductVariant());
        // Behind offers of the same price: with 100, 200, 200, 300 and an own price of 200 the
        // place is 3.
        const size_t place = size_t(std::ranges::upper_bound(prices, own) - prices.begin());
        CDUIListBoxItem row = MakeRow(FullName(item), own, InterfaceText(kUnlimited).Get(), kMarketsOwn);
        if (place == rows.size() && !filter.withMarks)
            SetMoney(row, 1, own, InterfaceText(kGold).Get());
        add(place, row, own, false);
    }

    // The column with the never-zero value is 2, or 3 once the marks stand in front.
    const ListRefill refill(list, 2 + filter.withMarks);
    for (size_t i = 0; i < rows.size(); i++)
    {
        if (filter.withMarks)
        {
            auto& columns = rows[i].columns;
            // Brings the fourth column to the front: name, price and count move from 0, 1, 2 to 1,
            // 2, 3. The offer's number is then copied from column 1 back to column 0, where
            // callers look for it.
            std::rotate(columns.begin(), columns.begin() + 3, columns.begin() + 4);
            rows[i].SetColumnTextAndValue(0, InterfaceText(sold[i] ? kSold : kOffered).Get(), columns[1].userValue);
        }
        list.AddItem(rows[i]);
    }
    if (rows.empty())
    {
        CDUIListBoxItem row;
        row.SetColumnText(filter.withMarks, TextMgrText(kNothing).Get());
        // Keeps the notice from being taken for offer 0.
        row.SetUserValue(0, kNoOffer);
        list.AddItem(row);
    }
    return true;
}
