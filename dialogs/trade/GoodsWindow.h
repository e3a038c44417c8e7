// Six wares to a page, of which one is chosen and bought: for money, or in exchange for other things. A merchant's
// window and the training dungeon's shop are such.
#pragma once

#include "core/ItemKind.h"
#include "game/trade/NpcSellPage.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;

class GoodsWindow : public CDialogInterface
{
public:
    // By the windows' tables.
    void SelectRow(int32_t row);
    void LimitCount();
    void Buy();

    CDUIEditBox* count;
    CDUIButton* buy;
    ServedPager pager;

protected:
    static constexpr int32_t kRows = NpcSellPage::kRows;

    struct Row
    {
        CDUIListView* icon;
        CDUIImageStatic* area; // that is clicked, with the tool tip
        CDUIControl *name, *price;
        CDUIStatic* need; // instead of a price
    };
    struct Purchase
    {
        int32_t row = 0, count = 0;
        int32_t page = 0, goods = 0; // of the merchant's list: his wares may change until the player has answered
        std::u16string name;
        int32_t tab = 0;
    };

    struct Refusal
    {
        std::u16string text;  // empty: he may have it
        bool isFinal = false; // whatever else holds; it is told without a sound
    };

    virtual Row GetRow(int32_t row) const = 0;
    virtual int32_t GetMaxUnits(const NpcSellRow& ware) const = 0; // that he may have now
    virtual bool MayBuy() const { return true; }
    virtual int32_t GetTab() const { return 0; }
    virtual Refusal FindRefusal(const Purchase& purchase) const;
    virtual std::u16string GetWarning() const { return {}; } // behind the question
    virtual void SendPurchase(const Purchase& purchase) = 0;

    virtual std::u16string ExplainRow(int32_t row, const char16_t* name) const; // for its tool tip

    void EmptyPage();
    // What was chosen stays so while it is there. False: an emptied page, the last that is left will come.
    bool TakePage(int32_t number, const NpcSellPage& page, bool isOfAnother = false);
    void Unselect();
    // The word stands before the price; without one, the name stands without brackets. False: nothing is there.
    bool ShowRow(int32_t row, bool isPaidWithMoney, std::u16string_view priceWord);
    void MarkRow(int32_t row, bool isChosen) const;
    ItemKind GetChosenWare() const;                         // none: nothing is chosen, or it is sold out
    int32_t GetPage() const { return pager.GetPage() + 1; } // as the server counts

    NpcSellPage wares;
    int32_t selected = -1;

private:
    Refusal FindExchangeRefusal(const NpcSellRow& ware, const Purchase& purchase) const;
    void AskAndSend(const Purchase& purchase);
};
