// What shopkeepers sell, and the price that the server last told.
#pragma once

#include "core/Lifetime.h"
#include "game/item/NPCShop.h"

#include <cstdint>
#include <span>
#include <vector>

class cltItemManagerCommon;

class cltNPCItemInfo
{
public:
    static constexpr int32_t kShops = 30, kProducts = 20;

    explicit cltNPCItemInfo(cltItemManagerCommon* items);

    void Create();                                 // puts goods and prices into the shops
    int64_t GetProductPrice(int32_t unique) const; // the last one told; -1 for another item
    int32_t GetProductVariant() const { return cachedVariant; }
    int64_t FindTradePrice(int32_t unique) const; // of the server's table, which only a server has: 0
    void SetCachedPrice(int32_t unique, int32_t variant, int64_t price);
    NPCShop* FindShop(int32_t npcKind);

private:
    struct Offer
    {
        int32_t unique, price, grade;
    };
    struct Shop
    {
        NPCShop goods;
        std::span<const Offer> offers;
    };
    struct TradePrice
    {
        int32_t unique, variant, price;
    };
    static const Offer kDrugStore[];

    bool RegisterShop(int32_t npcKind, std::span<const Offer> offers);
    std::vector<TradePrice> ReadTradePrices() const;

    cltItemManagerCommon* items;
    std::vector<Shop> shops;
    int32_t cachedUnique = 0, cachedVariant = 0;
    int64_t cachedPrice = 0;
    Lives ofConnection{ LivesFor::Connection, cachedUnique, cachedVariant, cachedPrice };
};
