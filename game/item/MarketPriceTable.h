#pragma once

#include <cstdint>

class cltItemManagerCommon;
struct PriceRecord;

class MarketPriceTable
{
public:
    explicit MarketPriceTable(const cltItemManagerCommon& items);

    void LoadCoinTables(int32_t world);
    int32_t GetCoinPrice(const cltItemManagerCommon* manager, int32_t unique, int32_t saleFlag) const;
    PriceRecord* Find(int32_t unique, int32_t variant);
};
