// What a shop dialog wants to buy or sell: cltClient::TradeOperation sends one a frame.
#pragma once

#include "game/item/cltItem.h"

#include <cstddef>
#include <deque>

struct TradeOrder // the server gets it as it is
{
    static constexpr uint16_t kSell = 25000;
    static constexpr uint16_t kBuy = 25001;

    uint16_t code = 0;
    int32_t slot = 0; // of the bag
    int32_t npcKind = 0;
    cltItem item;
    uint8_t member = 0;     // squad place
    uint16_t structure = 0; // STRUCTURE_…: the building where this is
};
static_assert(offsetof(TradeOrder, item) == 16);
static_assert(offsetof(TradeOrder, member) == 72);
static_assert(sizeof(TradeOrder) == 80);

struct TraderSale // GAMEMSG_REQUEST_SELLNPC
{
    TradeOrder order;
    int32_t npc = 0; // the trader
    int32_t unused = 0;
};
static_assert(sizeof(TraderSale) == 88);

class TradeOrderQueue
{
public:
    void Push(const TradeOrder& order) { orders.push_back(order); }
    bool Pop(TradeOrder& order)
    {
        if (orders.empty())
            return false;
        order = orders.front();
        orders.pop_front();
        return true;
    }
    void Clear() { orders.clear(); }

private:
    std::deque<TradeOrder> orders;
};
