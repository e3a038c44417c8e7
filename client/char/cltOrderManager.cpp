/*
 * Keeps the table of orders and a short queue of orders that wait for the one under way. The
 * constructor reads the code list, and LoadData needs that list to turn the text code of each
 * table row into the row's place in orders. Later lookups go by order number, by magic or by code,
 * and each has its own answer for nothing found: null, 0 or -1. The queue is separate from the
 * table: ReserveOrder builds entries at the back and TakeReservedOrder hands them out from the
 * front.
 */
#include "game/char/cltOrderManager.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "game/battle/MagicIndex.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "present/cltTextAniManager.h"

#include <algorithm>

static constexpr size_t kReserved = 3;

// Compares without regard to case, so "magic" and "MAGIC" give the same value. The -1 for an
// unknown name is what LoadData tests to refuse a row.
template <size_t N>
static int16_t FindName(const std::pair<std::u16string_view, int16_t> (&names)[N], std::u16string_view name)
{
    const auto found =
        std::find_if(std::begin(names), std::end(names), [&](auto& entry) { return EqualNoCase(entry.first, name); });
    return found == std::end(names) ? int16_t(-1) : found->second;
}

cltOrderManager::cltOrderManager() { LoadOrderIndex(); }

void cltOrderManager::LoadOrderIndex()
{
    char16_t code[256];
    int32_t order;
    // Cleared first, so that reading the list again does not leave old codes in front of the new
    // ones.
    codes.clear();
    ReadSection(
        u"Order\\OrderIndex.ndt", nullptr, u"ORDER_INDEX",
        [&] {
            codes.push_back({ code, order });
        },
        code, order);
}

bool cltOrderManager::LoadData()
{
    static constexpr std::pair<std::u16string_view, int16_t> types[] = { { u"NORMAL", OrderRow::Normal },
        { u"MAGIC", OrderRow::MagicOrder }, { u"ONLY", OrderRow::Only }, { u"GOODS", OrderRow::Goods } };
    static constexpr std::pair<std::u16string_view, int16_t> targets[] = { { u"NOOBJECT", 0 }, { u"OBJECT1", 1 } };

    std::u16string_view code, type, target, animation;
    char16_t magic[32];
    OrderRow row;
    // Runs with the variables listed in the ReadTable call below, so their order there must match
    // the columns of the table.
    const auto store = [&]
    {
        const int32_t order = FindOrderByCode(code);
        row.type = FindName(types, type);
        row.targetMode = FindName(targets, target);
        // An unknown code gives order -1, for which GetOrder answers null, so this one test covers
        // bad codes and numbers outside the table. It must come before the indexing of orders
        // below.
        if (!GetOrder(order) || row.type < 0 || row.targetMode < 0)
        {
            ShowMessageBoxF(u"Error", u"Fail LoadOrderCode : %s", std::u16string(code));
            return;
        }
        row.magic = FindMagicIndex(magic);
        row.textAnimation = cltTextAniManager::GetAniIndex(std::u16string(animation).c_str());
        orders[size_t(order)] = row;
    };
    return ReadTable(u"Order\\OrderInfo.ndt", { "cltOrderManager::LoadData", "LoadFail OrderInfoData" }, store, code,
        type, target, row.c, row.a, row.b, magic, row.iconSheet, row.iconIndex, animation, row.d);
}

// Answers 0 when no row has this magic. Row 0 therefore can't be told from a miss, which fits
// GetOrderParams, where order 0 is refused.
int32_t cltOrderManager::FindOrderIndex(int32_t magic) const
{
    const auto found = std::ranges::find(orders, magic, &OrderRow::magic);
    return found == orders.end() ? 0 : int32_t(found - orders.begin());
}

const OrderRow* cltOrderManager::GetOrder(int32_t order) const
{
    return order >= 0 && order < kOrders ? &orders[size_t(order)] : nullptr;
}

bool cltOrderManager::GetOrderParams(int32_t order, int32_t& sheet, int32_t& index) const
{
    const OrderRow* const row = order > 0 ? GetOrder(order) : nullptr;
    // Only sheets 0 to 8 are accepted. On failure sheet and index keep what the caller had in
    // them.
    if (!row || row->iconSheet < 0 || row->iconSheet > 8)
        return false;
    sheet = row->iconSheet;
    index = row->iconIndex;
    return true;
}

int32_t cltOrderManager::FindOrderByCode(std::u16string_view code) const
{
    const auto found = std::ranges::find(codes, code, &Code::code);
    // The word NULL means no order, even if the list should hold such a code. Unlike FindName,
    // this search minds upper and lower case.
    return code == u"NULL" || found == codes.end() ? -1 : found->order;
}

// --- Orders that wait for the one under way --------------------------------------------------------------------------

bool cltOrderManager::ReserveOrder(OrderKind kind, int32_t x, int32_t y, CharSlot targetSlot)
{
    QueuedOrder entry;
    if (kind == OrderKind::Move)
        BuildMove(entry.order, 0, x, y);
    else if (kind == OrderKind::Attack)
    {
        // The target is stored by its unique number and not by its slot. If no character stands in
        // the slot now, the number is 0.
        const cltCharClient* const target = FindCharacter(targetSlot);
        BuildAttack(entry.order, 0, target ? target->GetCharUnique().value : 0, 0, 0);
    }
    else
    {
        ShowMessageBoxF(u"Fdfdf", u"Fdfdf");
        entry.order.Set(kind, 0);
    }
    if (const cltCharClient* const own = FindOwnChar())
        entry.giver = own->GetCharUnique();
    // With three entries waiting, a further one is not kept and the earlier ones stay as they are.
    if (reserved.size() < kReserved)
        reserved.push_back(entry);
    return true;
}

// Oldest first. When nothing waits, out is left untouched.
bool cltOrderManager::TakeReservedOrder(QueuedOrder& out)
{
    if (reserved.empty())
        return false;
    out = reserved.front();
    reserved.erase(reserved.begin());
    return true;
}
