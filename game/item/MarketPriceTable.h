// The price that each item last went for, as far as the server told, and what coins are worth.
#pragma once

#include "core/ItemKind.h"
#include "core/Lifetime.h"
#include "game/item/PriceRecord.h"

#include <array>
#include <vector>

class cltItemInfo;
class cltItemManagerCommon;

bool IsMadeByHand(const cltItemInfo& info); // gear, whose price counts only when it is told directly

class MarketPriceTable
{
public:
    explicit MarketPriceTable(const cltItemManagerCommon& items);

    PriceRecord* Find(ItemKind kind); // null for an unknown item
    // A direct price counts as it is; others change the average by no more than a step.
    void Update(int32_t unique, int64_t price, int32_t count, bool direct, int32_t variant);

    void LoadCoinTables(const char16_t* world); // by its name
    int32_t GetCoinPrice(int32_t unique, int32_t saleFlag) const;

private:
    int64_t GetInterest(int32_t years, int64_t price) const;
    void ForgetPrices();

    struct Tier
    {
        int32_t years = 0; // up to this many
        float rate = 0;
    };
    struct Coin
    {
        int32_t unique = 0;
        int64_t price = 0;
        int32_t fixed = 0;
    };
    const cltItemManagerCommon& items;
    std::vector<PriceRecord> records; // by the item's slot
    std::array<Tier, 3> tiers;
    std::array<Coin, 5> coins;
    bool coinsLoaded = false;
    Lives ofConnection{ LivesFor::Connection, [this] { ForgetPrices(); } };
};
