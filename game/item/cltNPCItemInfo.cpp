/*
 * Sets up the shops in two steps and remembers one price. The constructor registers each
 * shopkeeper with a list of offers; Create must follow, as it turns the offers into items and lets
 * the trade table override their prices. Until then FindShop finds a shop without goods. The
 * remembered price is separate from the shops.
 */
#include "game/item/cltNPCItemInfo.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/common/Language.h"
#include "game/item/cltItemManagerCommon.h"

#include <algorithm>

// The columns are unique, price and grade. A shop keeps only a view of this table, so the table
// has to live as long as the shops.
const cltNPCItemInfo::Offer cltNPCItemInfo::kDrugStore[] = { { 20010, 1'500, 0 }, { 20011, 3'000, 0 },
    { 20012, 8'000, 0 }, { 2003, 16'000, 0 }, { 2046, 80'000, 0 }, { 2228, 150'000, 0 }, { 2040, 100, 0 },
    { 2050, 300, 0 }, { 2070, 100, 0 }, { 2080, 200, 0 }, { 2000, 300, 0 }, { 2012, 200, 0 }, { 6050, 500, 0 } };

cltNPCItemInfo::cltNPCItemInfo(cltItemManagerCommon* items) : items(items)
{
    constexpr int32_t kDruggist = 20;
    if (!items)
        ShowMessageBoxF(u"fd9jf", u"ds9j1");
    RegisterShop(kDruggist, kDrugStore);
}

bool cltNPCItemInfo::RegisterShop(int32_t npcKind, std::span<const Offer> offers)
{
    if (shops.size() >= size_t(kShops))
    {
        ShowMessageBoxF(u"fd38fd", u"fdf3dff");
        return false;
    }
    // Cut to kProducts, so that the index in Create ends at 19 at the latest.
    shops.push_back({ {}, offers.first(std::min<size_t>(offers.size(), kProducts)) });
    shops.back().goods.kind = npcKind;
    return true;
}

std::vector<cltNPCItemInfo::TradePrice> cltNPCItemInfo::ReadTradePrices() const
{
    constexpr size_t kMax = 1000;
    std::vector<TradePrice> prices;
    TradePrice row;
    const auto add = [&]
    {
        if (prices.size() < kMax)
            prices.push_back(row);
        else
            ShowMessageBoxF(
                u"cltNPCItemInfo::GetNPCTradeItem", u"OVERFLOW NPCTRADEITEMNUM > MAX_NPCTRADE_ITEM_INFO (=300) ");
        if (items && !items->GetItemInfo({ row.unique, row.variant }))
            ShowMessageBoxF(u"not ItemUniqueCode", u"UniqueCode:[%d]", row.unique);
    };
    ReadTable(
        LanguagePath(u"NPCTradeItem/NPCTradeItem.ndt"), nullptr, add, row.unique, row.variant, kSkipCell, row.price);
    return prices;
}

void cltNPCItemInfo::Create()
{
    const std::vector<TradePrice> prices = ReadTradePrices();
    for (Shop& shop : shops)
        for (size_t i = 0; i < shop.offers.size(); i++)
        {
            const Offer& offer = shop.offers[i];
            cltItem item;
            // An offer that yields no item leaves its place as it was; the later ones keep their
            // own index.
            if (!items || !items->MakeItem({ offer.unique }, offer.grade, 0, &item) || item.IsEmpty())
                continue;
            int32_t price = offer.price;
            for (const TradePrice& row : prices)
            {
                if (row.unique > 0 && row.price < 1)
                    ShowMessageBoxF(u"cltNPCItemInfo::Create", u"NPC Trade Price Error ");
                // Only the unique is compared, not the variant, and the first matching row wins.
                // Without a match the offer's own price stays.
                if (row.unique != item.unique)
                    continue;
                price = row.price;
                break;
            }
            shop.goods.products[i] = { item, price };
        }
}

NPCShop* cltNPCItemInfo::FindShop(int32_t npcKind)
{
    // The result points into the vector of shops, so registering another shop may invalidate it.
    const auto found = std::ranges::find_if(shops, [&](const Shop& shop) { return shop.goods.kind == npcKind; });
    return found == shops.end() ? nullptr : &found->goods;
}

int64_t cltNPCItemInfo::GetProductPrice(int32_t unique) const
{
    return unique > 0 && unique == cachedUnique ? cachedPrice : -1;
}

int64_t cltNPCItemInfo::FindTradePrice(int32_t) const { return 0; }

void cltNPCItemInfo::SetCachedPrice(int32_t unique, int32_t variant, int64_t price)
{
    // A negative price changes nothing, and 0 forgets the item. After (2000, 0, 300)
    // GetProductPrice gives 300 for 2000 and -1 for 2003; after a price of 0 it gives -1 for both.
    if (price < 0)
        return;
    cachedUnique = price ? unique : 0;
    cachedVariant = price ? variant : 0;
    cachedPrice = price;
}
