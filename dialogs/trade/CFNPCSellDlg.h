// A merchant's wares, six to a page. The server sends each page and, after a purchase, how it looks now.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/trade/GoodsWindow.h"
#include "net/records/NpcTrade.h"

#include <array>

class CDUIColorStatic;
class cltCharClient;

class CFNPCSellDlg : public GoodsWindow
{
public:
    static constexpr WindowId kId{ 279 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override;
    void Action() override;

    void AwaitWaresOf(CharId charId);
    bool IsAwaiting(const cltCharClient& npc) const; // the player may have closed the shop, or walked on
    static bool TakeQuestionTo(CharId charId);       // whether a page was asked for that has not come before
    void SetPage(CharId charId, int32_t newPage, const NpcSellPage& newWares);
    void OnPurchase(CharId charId, int32_t newPage, const NpcSellPage& newWares);
    void SetTabCaption(int32_t number, int32_t textId); // below 1: there is no such tab

private:
    template <class Control>
    using PerRow = std::array<Control*, kRows>;

    void OnCreate() override;

    // Pages
    void BeginPurchaseRefresh(); // nothing can be bought for a moment
    void EndPurchaseRefresh();
    void AskForPage(int32_t wanted);
    void SelectTab(int32_t number);

    // What a row shows
    Row GetRow(int32_t row) const override;
    void ShowWare(int32_t row, int32_t ownLevel);
    void ShowLimits(int32_t row, int32_t ownLevel);
    std::u16string ExplainRow(int32_t row, const char16_t* name) const override;
    void ShowMerchant(const cltCharClient& npc);

    // Buying
    int32_t GetMaxUnits(const NpcSellRow& ware) const override;
    bool MayBuy() const override { return isOpen && refreshes < 0; }
    Refusal FindRefusal(const Purchase& purchase) const override;
    int32_t GetTab() const override { return tab; }
    void SendPurchase(const Purchase& purchase) override;

    CDUIStatic *title, *npcName, *nameColumn, *priceColumn;
    CDUIEditBox *greeting, *fee;
    std::array<CDUIButton*, kNpcTabs> tabs;
    PerRow<CDUIListView> icons;
    PerRow<CDUIEditBox> names, prices;
    PerRow<CDUIStatic> needs;
    PerRow<CDUIColorStatic> limits, levels, resets;
    PerRow<CDUIImageStatic> areas;

    int32_t tab = 0, purchaseTab = 0;
    CharId awaited;  // whom the player has just talked to
    CharId merchant; // whose page it is
    CharId greeted;  // whose name and greeting stand there
    bool hasFixedPrices = false;
    int32_t refreshes = -1; // since the last purchase; -1: none is under way
    bool isOpen = true;     // some sell only in the evening
};
