// Five goods with their prices: a personal shop, or the five locked items.
#pragma once

#include "game/item/ItemLocation.h"
#include "game/item/cltItem.h"

struct PersonalShopInfo
{
    static constexpr int32_t kGoods = 5;
    enum Mode : uint8_t
    {
        Closed = 0,
        Buys = 1,
        Sells = 2,
    };

    bool IsSlotValid(int32_t slot) const;
    void ClearSlot(int32_t slot);
    void Init();                                               // the goods alone: who sells, and how, stays
    int32_t FindMatchingSlot(const ItemLocation& where) const; // -1 none
    int32_t GetOptionLevel(int32_t slot) const { return slot >= 0 && slot < kGoods ? goods[slot].grade - 5 : 0; }
    // "[+3 Sword]/[Apple]" behind the shop's title; false for a mode without one.
    bool MakeBannerText(char16_t (&text)[256]) const;

    uint8_t mode = Closed;
    int32_t owner = 0;
    ItemLocation places[kGoods];
    cltItem goods[kGoods];
    int64_t prices[kGoods] = {};
};
static_assert(sizeof(PersonalShopInfo) == 408);
