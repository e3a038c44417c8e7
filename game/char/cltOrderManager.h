// The orders that menus show and magics use, and the few that a player gave while another was under way.
#pragma once

#include "core/Lifetime.h"
#include "game/char/cltOrderData.h"

#include <array>
#include <string>
#include <string_view>
#include <vector>

struct OrderRow
{
    enum Type : int16_t
    {
        Normal = 1,
        MagicOrder = 16,
        Only = 256,
        Goods = 512,
    };

    int16_t type = 0;
    int16_t targetMode = 0; // 0: none
    int32_t a = 0, b = 0, c = 0;
    int32_t magic = 0;
    int32_t iconSheet = 0, iconIndex = 0;
    int32_t textAnimation = 0; // -1: none
    int32_t d = -1;            // screen frame, banner, picture number
};
static_assert(sizeof(OrderRow) == 36);

class cltOrderManager
{
public:
    static constexpr int32_t kOrders = 1200;

    cltOrderManager();
    bool LoadData(); // later than the magics

    int32_t FindOrderIndex(int32_t magic) const; // the first order with that magic, 0 none
    bool GetOrderParams(int32_t order, int32_t& sheet, int32_t& index) const;
    const OrderRow* GetOrder(int32_t order) const;
    int32_t FindOrderByCode(std::u16string_view code) const; // -1 none

    bool ReserveOrder(OrderKind kind, int32_t x, int32_t y, CharSlot targetSlot);
    bool TakeReservedOrder(QueuedOrder& out);

private:
    void LoadOrderIndex();

    struct Code
    {
        std::u16string code;
        int32_t order;
    };
    std::vector<Code> codes;
    std::array<OrderRow, kOrders> orders{};
    std::vector<QueuedOrder> reserved; // at most three
    Lives ofPlace{ LivesFor::Place, reserved };
};
