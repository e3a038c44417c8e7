// What a shop dialog wants to buy or sell: cltClient::TradeOperation sends one a frame.
#pragma once

#include "game/item/PickedItem.h"
#include "net/GameRequest.h"
#include "ui/RequestPause.h"

#include <cstddef>
#include <deque>

struct TradeOrder
{
    static constexpr uint16_t kSell = 25000;
    static constexpr uint16_t kBuy = 25001;

    uint16_t code = 0;
    PickedItem sold; // with how many
    int32_t row = 0; // of the goods that are bought
    cltItem bought;
    int32_t npcKind = 0;
    uint16_t structure = 0; // STRUCTURE_…: the building where this is
};

template <class Place>
struct TradeRecord
{
    uint16_t code = 0;
    Place slot{};
    int32_t npcKind = 0;
    cltItem item;
    SquadPlace8 member;
    uint16_t structure = 0;
};

using TraderPurchase = TradeRecord<int32_t>; // GAMEMSG_REQUEST_BUYNPC
static_assert(offsetof(TraderPurchase, item) == 16);
static_assert(offsetof(TraderPurchase, member) == 72);
static_assert(sizeof(TraderPurchase) == 80);

struct TraderSale // GAMEMSG_REQUEST_SELLNPC
{
    TradeRecord<BagPlace32> order;
    int32_t npc = 0; // the trader
    int32_t unused = 0;
};
static_assert(sizeof(TraderSale) == 88);

class TradeOrderQueue
{
public:
    void Push(const TradeOrder& order) // from now on its button sleeps, so that a double click pays once
    {
        orders.push_back(order);
        RequestPause::Sent(order.code == TradeOrder::kSell ? GAMEMSG_REQUEST_SELLNPC : GAMEMSG_REQUEST_BUYNPC);
    }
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
