// The pages of the cash exchange's window.
#pragma once

#include "game/item/PickedItem.h"
#include "game/trade/CashExchangeMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIComboBox;
class CDUIImageStatic;
class CDUIListBox;
class CDUIStatic;
class CFSolInven;

// One page of orders is shown at a time, and chosen keeps a whole CashExchangeOrder by value, not
// an index into the list, so it doesn't shift when the list is filled anew.
class CFCashExchangeBuyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 803 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

    void Action() override { pager.Wake(); }

    // The page comes in counted from one, while the pager counts from zero: page 1 of 5 becomes
    // Arrived(0, 5). The second number is a count of pages and is handed on unchanged.
    void SetPage(int32_t page, int32_t last) { pager.Arrived(page - 1, last); }
    void RequestPage() { pager.AskAgain(); }

private:
    // Zero can't stand for nothing here, because in unique it already means gold. A test for a
    // usable choice has to compare with this value, not with zero.
    static constexpr int32_t kNothing = -1;

    void OnCreate() override;
    void PickClass();
    void PickItem();
    void Search();
    void ChooseOrder();
    void AskForPage(int32_t wanted);
    void ShowTotal();
    void Buy();
    int64_t GetTotal() const;

    // None of these pointers has an initial value, so nothing may read them before the window's
    // controls have been bound.
    CDUIComboBox *classes, *items;
    CDUIEditBox *wanted, *count, *total;
    CDUIListBox* orders;
    CDUIListView* picture;
    CDUIStatic *description, *balance;
    ServedPager pager{ u"%d/%d", 1'000 }; // also when the answer is quick
    int32_t unique = 0;                   // 0: gold; kNothing: of the class nothing is sold here
    CashExchangeOrder chosen;
};

class CFImageDisableSlot : public CDialogInterface // lies over the bag while gold is sold
{
public:
    static constexpr WindowId kId{ 806 };

    const DialogLayout& Layout() const override;
};

class CFCashExchangeSellDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 804 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override;
    void OnInventoryPick() override;

    void SetBag(CFSolInven& framesBag, CDialogInterface& bagsCover, Point page); // first of all
    // The bag and its cover are null until they are handed over, so whatever uses them depends on
    // this call having been made.
    void ShowBag(bool on);
    void Begin();

private:
    void MarkChosen();
    // Each mode becomes a function of its own without parameters, the form in which layout tables
    // take a click handler.
    template <bool ofGold>
    void SetMode();
    void ShowMode();
    void ShowTotal();
    void AskToSell();
    void Clear();
    void ChooseOwn();
    void Withdraw();
    int64_t GetPrice() const;
    int64_t GetFee() const;

    CDUIListView *ownOrders, *picture;
    CDUIStatic *feeRate, *bagPlace, *balance, *total;
    CDUIEditBox *goldPrice, *itemPrice, *count, *gold;
    CDUIButton *forGold, *forItem;
    CDUIImageStatic *highlight, *itemFrame;
    std::array<CDUIImageStatic*, 6> frames; // of what is typed: for gold, or for a thing
    std::array<CDUIStatic*, 4> goldTexts;
    std::array<CDUIStatic*, 4> itemTexts;
    CFSolInven* bag = nullptr;
    CDialogInterface* cover = nullptr;
    PickedItem picked;
    bool sellsGold = true;
    int64_t chosenOrder = 0;
};

// Keeps no values besides the pointers to its controls, so there is no remembered state here that
// Refresh would have to reconcile.
class CFCashExchangeKZCoinDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 805 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void Collect();
    void LimitAmount();
    void ChangeCoins();

    CDUIListBox* sold;
    CDUIStatic* balance;
    CDUIEditBox* amount;
};
