#include "game/item/MarketPriceTable.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/item/cltNPCItemInfo.h"

#include <algorithm>

static constexpr int64_t kMinPrice = 10;
static constexpr int32_t kFirstYear = 49; // of the game's calendar

MarketPriceTable::MarketPriceTable(const cltItemManagerCommon& items) : items(items) { ForgetPrices(); }

void MarketPriceTable::ForgetPrices()
{
    records.assign(1, {});
    for (int32_t slot = 1; const cltItemInfo* const info = items.GetItemInfoAt(slot); slot++)
        records.emplace_back().unique = int16_t(info->GetUnique());
}

PriceRecord* MarketPriceTable::Find(ItemKind kind)
{
    const int32_t slot = items.GetItemIndex(kind);
    return slot > 0 && size_t(slot) < records.size() ? &records[size_t(slot)] : nullptr;
}

bool IsMadeByHand(const cltItemInfo& info)
{
    const ItemClass itemClass = info.GetClass();
    const bool isGear = (itemClass >= ItemClass::Sword && itemClass <= ItemClass::Cannon) ||
                        (itemClass >= ItemClass::Helmet && itemClass <= ItemClass::Orb) ||
                        itemClass == ItemClass::Ring || itemClass == ItemClass::Guitar;
    return isGear && info.IsCraftPriced();
}

void MarketPriceTable::Update(int32_t unique, int64_t price, int32_t count, bool direct, int32_t variant)
{
    constexpr int32_t kMaxWeight = 10'000, kMaxCount = 500, kFirstWeight = 10;
    PriceRecord* const record = Find({ unique, variant });
    if (!record)
        return;
    price = std::clamp<int64_t>(price, 0, INT64_MAX / 105);
    if (direct)
    {
        record->count = int16_t(std::clamp(count, 0, kMaxWeight));
        record->price = price;
        record->average = float(price);
        return;
    }
    if (IsMadeByHand(*items.GetItemInfo({ unique, variant })))
        return;
    price = std::max(price, kMinPrice);
    count = std::clamp(count, 0, kMaxCount);

    // One trade moves the price by a little only.
    const int64_t known = record->price > 0 ? record->price : price;
    int64_t upper = std::max<int64_t>(known * 105 / 100, 1), lower = std::max<int64_t>(known * 70 / 100, 1);
    if (record->price > 0)
    {
        upper = std::max(upper, known + 1);
        lower = lower == known ? std::max<int64_t>(known - 1, 1) : lower;
    }
    if (price > upper)
    {
        price = upper;
        count = std::min(count, kFirstWeight);
    }
    price = std::max(price, lower);
    if (const int64_t asked = pclLogic->GetNPCItemInfo().FindTradePrice(unique); asked > 0)
        price = std::min(price, asked);

    record->unique = int16_t(unique);
    const int32_t weight = std::min<int32_t>(record->count, kMaxWeight);
    if (weight <= 0)
    {
        record->count = int16_t(std::min(count, kFirstWeight));
        record->price = price;
        record->average = float(price);
        return;
    }
    record->average = (float(weight) * record->average + float(count) * float(price)) / float(count + weight);
    record->price = int64_t(record->average);
    record->count = int16_t(std::min(weight + count, kMaxWeight));
}

void MarketPriceTable::LoadCoinTables(const char16_t* world)
{
    const std::u16string path = LanguagePath(u"Item/KZCoinInterestInfo.ndt");
    tiers = {};
    coins = {};
    coinsLoaded = false;

    std::u16string name;
    int32_t values[6];
    const auto takeTiers = [&]
    {
        if (name != world)
            return true;
        for (size_t i = 0; i < tiers.size(); i++)
            tiers[i] = { values[2 * i] - kFirstYear, float(values[2 * i + 1]) / 10'000 };
        coinsLoaded = true;
        return false;
    };
    ReadSection(path, nullptr, u"KZCoinInterest", takeTiers, name, values);

    size_t count = 0;
    Coin coin;
    const auto takeCoin = [&]
    {
        coins[count++] = coin;
        return count < coins.size();
    };
    ReadSection(path, nullptr, u"KZCoinPrice", takeCoin, coin.unique, coin.price, coin.fixed);
}

int64_t MarketPriceTable::GetInterest(int32_t years, int64_t price) const
{
    if (!coinsLoaded)
        return int64_t(double(years) * double(price) * 0.01);
    int32_t covered = 0;
    int64_t total = 0;
    float lastRate = 0;
    for (const Tier& tier : tiers)
    {
        const int32_t part = std::max(std::min(years, tier.years) - covered, 0);
        total = int64_t(double(total) + double(part) * double(price) * tier.rate);
        covered += part;
        lastRate = tier.rate > 0 ? tier.rate : lastRate;
    }
    return int64_t(double(total) + double(std::max(years - covered, 0)) * double(price) * lastRate);
}

int32_t MarketPriceTable::GetCoinPrice(int32_t unique, int32_t saleFlag) const
{
    constexpr int32_t kSoldToNpcs = 61, kWithInterest = 50;
    constexpr int64_t kMax = 2'100'000'000;
    const cltItemInfo* const info = items.GetItemInfo({ unique });
    if (!info || info->GetClass() != ItemClass::Etc || info->GetKind() != kSoldToNpcs || saleFlag != 1)
        return int32_t(kMinPrice);
    int64_t price = info->GetClassValue(1);
    const PackedTime* const now = pclLogic->GetCurDateTime();
    if (info->GetSubKind() == kWithInterest)
    {
        if (now)
            price += GetInterest(int32_t(now->Year()) - kFirstYear, price);
        price = std::min(price, kMax);
    }
    price = std::max(price, kMinPrice);
    const auto coin = std::ranges::find(coins, unique, &Coin::unique);
    if (coin != coins.end() && (coin->fixed >= 1 || coin->price < price))
        price = coin->price;
    return int32_t(std::clamp(price, int64_t(0), kMax));
}
