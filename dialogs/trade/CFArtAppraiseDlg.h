// The connoisseur: he says what a work of art is worth, and buys it, or it goes into the fire.
#pragma once

#include "core/Lasting.h"
#include "dialogs/trade/TradeOrder.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;
class CFSolInven;

class CFArtAppraiseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 54 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnInventoryPick() override;

    bool TakeNextSale(TradeOrder& order) { return sales.Pop(order); }
    static void SetItemState(int16_t state); // of the work that he was last asked about
    void OnAppraised(int32_t result);

private:
    enum Verdict : int16_t // a work keeps it as its variant
    {
        kWorthless = -1,
        kUnknown,
        kPrecious,
    };
    void OnCreate() override;
    void Say(TextId words, int32_t value = 0);
    void ClearItem();
    void Appraise();
    void Burn();
    void Sell();

    CDUIStatic *artName, *bagPlace;
    CDUIEditBox* chat;
    CDUIListView* icon;
    CDUIButton* appraise;
    CFSolInven* bag = nullptr;
    static inline OfHero<PickedItem> appraised; // also while the window is closed
    TradeOrderQueue sales;
};
