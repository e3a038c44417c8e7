// What the trading dialogs have queued goes to the server, one order of each kind a frame.
#include "base/NProfiler.h"
#include "base/ShowMessageBoxF.h"
#include "dialogs/town/CFHospitalDlg.h"
#include "dialogs/trade/CFArtAppraiseDlg.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "dialogs/trade/PrivateTradeOrder.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/PrivateTrade.h"

#include <cstring>

// Fills order from the first of the three dialogs that has one waiting, and returns false when
// none has. The || chain stops at the first success, so a later dialog keeps its order for another
// frame, and the hospital goes before the trader and the appraiser.
static bool TakeTradeOrder(TradeOrder& order)
{
    // A dialog that is not there comes back as null, so each is tested before its queue is asked.
    auto* const hospital = pclClient->GetDialog<CFHospitalDlg>();
    auto* const trader = pclClient->GetDialog<CFTradeNpcSellDlg>();
    auto* const appraiser = pclClient->GetDialog<CFArtAppraiseDlg>();
    return (hospital && hospital->PopTradeOrder(order)) || (trader && trader->PopPendingSale(order)) ||
           (appraiser && appraiser->TakeNextSale(order));
}

static void SendTradeOrder(const TradeOrder& order)
{
    // The thing may have left its place since the sale was queued, so it is looked up now. A sale
    // whose thing is gone sends nothing and shows nothing: it is not kBuy, and the last branch
    // leaves kSell out.
    if (order.code == TradeOrder::kSell && order.sold.IsThere())
    {
        const auto* const trader = pclClient->GetDialog<CFTradeNpcSellDlg>();
        // Slot, item and owner are read from the thing at this moment. The trader's window may be
        // closed by now, and then npc is sent as 0.
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_SELLNPC, TraderSale{ .order = { .code = order.code,
                                                                           .slot = order.sold,
                                                                           .npcKind = order.npcKind,
                                                                           .item = order.sold.GetEntry().item,
                                                                           .member = order.sold.GetOwner(),
                                                                           .structure = order.structure },
                                                               .npc = trader ? trader->GetNpcCharId().value : 0 }));
    }
    else if (order.code == TradeOrder::kBuy)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_BUYNPC, TraderPurchase{ .code = order.code,
                                                              .slot = order.row,
                                                              .npcKind = order.npcKind,
                                                              .item = order.bought,
                                                              .structure = order.structure }));
    else if (order.code != TradeOrder::kSell)
        ShowMessageBoxF(u"fdk9jfdc", u"vc09873:%d", order.code);
}

static void SendPrivateOrder(const PrivateTradeOrder& order)
{
    const auto send = [](uint16_t type, const auto& record) { pclClient->SendMsg(cltMsg(type, record)); };
    const PrivateTradeKeys keys{ order.partner, int16_t(order.tradeKeys[0]), int16_t(order.tradeKeys[1]) };
    ItemBytes item;
    // The records carry the item as raw bytes. Exactly sizeof item.bytes are read from its start,
    // so order.item must be at least that large.
    std::memcpy(item.bytes, static_cast<const void*>(&order.item), sizeof item.bytes);
    switch (order.code)
    {
        case PrivateTradeOrder::kCancel: return send(GAMEMSG_REQUEST_PRIVATETRADE_CANCEL, keys);
        case PrivateTradeOrder::kAddItem:
            return send(GAMEMSG_REQUEST_PRIVATETRADE_ADDITEM,
                PrivateTradeAddItem{ .keys = keys, .position = order.offered, .item = item, .count = order.counts[0] });
        case PrivateTradeOrder::kClearList:
            // Here slots[0] is the kind and slots[1] the slot. Removing a single item, below, uses
            // slots[1] alone and adds the item's bytes.
            return send(GAMEMSG_REQUEST_PRIVATETRADE_DELLIST,
                PrivateTradeRemove{ .keys = keys, .kind = order.slots[0], .slot = order.slots[1] });
        case PrivateTradeOrder::kRemoveItem:
            return send(GAMEMSG_REQUEST_PRIVATETRADE_DELITEM,
                PrivateTradeRemoveItem{ .keys = keys, .slot = order.slots[1], .item = item });
        case PrivateTradeOrder::kSetPrice:
            return send(GAMEMSG_REQUEST_PRIVATETRADE_ADDPRICE, PrivateTradeMoney{ keys, order.money });
        case PrivateTradeOrder::kAccept:
            return send(GAMEMSG_REQUEST_PRIVATETRADE_MYACCEPT, PrivateTradeAccept{ keys, order.counts[0] });
        case PrivateTradeOrder::kTakeBack: return send(GAMEMSG_REQUEST_PRIVATETRADE_MYCANCEL, keys);
        // An unknown code is dropped without a word, while SendTradeOrder shows a message box for
        // one.
        default: return;
    }
}

void cltClient::TradeOperation()
{
    PROFILE("cltClient::TradeOperation");
    if (TradeOrder order; TakeTradeOrder(order))
        SendTradeOrder(order);
    // The two kinds of order are asked for independently, so one of each can go out in the same
    // call.
    auto* const partner = GetDialog<CFPrivateTradeDlg>();
    if (PrivateTradeOrder order; partner && partner->PopOrder(order))
        SendPrivateOrder(order);
}
