/*
 * Holds what the market dialogs need between a request and its answer: two order lists, the item
 * searched for, the chosen order, a storage snapshot and the purchase that waits for the server.
 * Callers fill these through the setters, and OperateOwn handles the market's own answers.
 */
#pragma once

#include "core/Lifetime.h"
#include "game/town/MarketOrder.h"
#include "game/town/cltStructureMngBasic.h"

#include <vector>

struct MarketOrderList
{
    static constexpr int32_t kMax = 100;

    bool empty = true;
    bool arrived = false;
    std::vector<MarketOrder> orders;
};

class cltMarketManager : public cltStructureMngBasic
{
public:
    // The values index orders directly, so Search is 0 and Price 1; a further list needs a larger
    // array.
    enum List
    {
        Search,
        Price,
    };
    struct SearchItem
    {
        int32_t unique = 0, variant = 0;
    };

    cltMarketManager() : cltStructureMngBasic(STRUCTURE_MARKET) {}

    bool AddOrder(const MarketOrder& order, List list); // false when full
    // Hands out the list itself, so changes by the caller take effect here.
    MarketOrderList& GetOrders(List list) { return orders[list]; }
    void SetSearchItem(int32_t unique, int32_t variant) { searchItem = { unique, variant }; }
    SearchItem GetSearchItem() const { return searchItem; }
    void SetSelectedOrder(int32_t position) { selectedOrder = position; }
    int32_t GetSelectedOrder() const { return selectedOrder; } // -1 none
    std::vector<cltItem>& GetStorageSnapshot() { return storageSnapshot; }
    void SetPendingPurchase(const cltItem& item, int32_t count) // shown when the server agrees
    {
        pendingItem = item;
        pendingCount = count;
    }

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    void RefreshBuyDialog(bool bought);

    MarketOrderList orders[2];
    SearchItem searchItem;
    int32_t selectedOrder = -1;
    std::vector<cltItem> storageSnapshot;
    cltItem pendingItem;
    int32_t pendingCount = 0;
    // Must stay below the members it refers to, as they are built in the order of declaration.
    Lives ofHero{ LivesFor::Hero, orders, searchItem, selectedOrder, storageSnapshot, pendingItem, pendingCount };
};
