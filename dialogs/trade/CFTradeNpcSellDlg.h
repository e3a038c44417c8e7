// Sells a stack of the bag to a trader. Some pay a fixed price, others what the market gives.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/trade/TradeOrder.h"
#include "game/item/ItemEntry.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListView;
class CDUIStatic;
class CFSolInven;
struct PriceRecord;

class CFTradeNpcSellDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 195 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnInventoryPick() override;

    void Open(int32_t newKind, CharId charId); // the same trader again: closes
    bool PopPendingSale(TradeOrder& order) { return sales.Pop(order); }
    CharId GetNpcCharId() const { return npc; }
    void OnPriceTold(ItemKind kind);
    void OnSaleDone();
    void SetChatText(const char16_t* text);

private:
    void OnCreate() override;
    void CloseTalk();
    void ResetItem();
    void Refuse(const char16_t* why);
    bool PaysFixedPrice() const;
    void ComputePrice();
    void SetFixedUnitPrice(int64_t price);
    void SetMarketUnitPrice(const PriceRecord& record);
    void SetUnitPrice(int64_t price);
    void ShowSelectedItem();
    void ChangeCount();
    void Sell();
    void ConfirmSell();
    void QueueSale(const PickedItem& sold, int64_t money, int32_t trader);

    CDUIStatic *npcName, *bagPlace, *itemName, *total, *unitCost;
    CDUIEditBox *chat, *count;
    CDUIListView* icon;
    CDUIButton* sell;
    CFSolInven* bag = nullptr;

    int32_t kind = 0;
    CharId npc;
    ItemEntry chosen; // as it lay in the bag when it was chosen
    int32_t sellCount = 0;
    int64_t unitPrice = 0;
    bool priceReady = true;
    bool isPriceTold = false; // by the server, which was asked when the thing was chosen
    bool isSold = false;      // the trader is about to take it
    uint32_t askedAt = 0;
    int32_t tries = 0; // at a price that was too low
    TradeOrderQueue sales;
};
