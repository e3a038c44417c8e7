// What a merchant offers, a page of six goods at a time, as the server sends it.
#pragma once

#include <cstdint>

class cltItem;

struct NpcSellRow
{
    bool IsValid() const;
    void MakeItem(cltItem& item, bool countMode) const;

    int16_t unique = 0;
    int32_t variant = 0;
    int64_t price = 0; // of one; 0: paid with the exchange item
    uint8_t grade = 5;
    int16_t stock = 0;
    int16_t maxUnits = 0;
    int16_t exchangeItem = 0;
    int16_t exchangeCount = 0;
    uint16_t purchaseSize = 0;
    uint8_t will = 0;        // percent; 0: no matter
    int32_t playerLimit = 0; // below 1: none
    int32_t limitPeriod = 0; // 0..4
    int32_t lowestLevel = 0, highestLevel = 0;
    int64_t unused = 0;
};
static_assert(sizeof(NpcSellRow) == 56);

struct NpcSellPage
{
    static constexpr int32_t kRows = 6;

    bool IsValid() const; // has at least one good
    bool MakeRowItem(int32_t row, cltItem& item) const;

    uint8_t countMode = 0; // 1: the goods carry their own count
    uint16_t shop = 0;
    int16_t greeting = 0; // in the TextmgrNPC table
    int16_t total = 0;
    int16_t goods[kRows] = {}; // of the merchant's whole list; -1 none
    int32_t unused = 0;
    NpcSellRow rows[kRows];
};
static_assert(sizeof(NpcSellPage) == 360);
