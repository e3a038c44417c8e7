// A merchant's wares, six to a page. The server sends each page and, after a purchase, how it looks now.
#pragma once

#include "game/common/NpcSellPage.h"
#include "net/records/NpcTrade.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class cltCharClient;

class CFNPCSellDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 279;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;

    void SetPage(int32_t charId, int32_t newPage, const NpcSellPage& newWares);
    void SetTabCaption(int32_t number, int32_t textId); // below 1: there is no such tab
    void BeginPurchaseRefresh();                        // nothing can be bought for a moment

private:
    static constexpr int32_t kRows = NpcSellPage::kRows;
    template <class Control>
    using PerRow = std::array<Control*, kRows>;

    struct Purchase
    {
        int32_t row = 0, count = 0;
        const char16_t* name = nullptr;
    };

    void OnCreate() override;

    // Pages
    void ResetPage();
    void SendPageRequest(int32_t newPage, int32_t newTab);
    void TurnBack() { SendPageRequest(page - 1, tab); }
    void TurnOn() { SendPageRequest(page + 1, tab); }
    void SelectTab(int32_t number) { SendPageRequest(1, number); }
    void UpdatePageControls();

    // What a row shows
    void ShowRow(int32_t row, int32_t ownLevel);
    void ShowPrice(int32_t row, bool isPaidWithMoney);
    void ShowLimits(int32_t row, int32_t ownLevel);
    std::u16string Explain(int32_t row, const cltItem& item, const char16_t* name) const;
    void ShowMerchant(const cltCharClient& npc);

    // Choosing and buying
    void SelectRow(int32_t row);
    void MarkRow(int32_t row, bool on);
    void LimitCount();
    void Buy();
    std::u16string FindRefusal(const Purchase& purchase) const;
    std::u16string FindExchangeRefusal(const NpcSellRow& ware, const Purchase& purchase) const;
    void AskAndSend(const Purchase& purchase);

    CDUIStatic *title, *npcName, *nameColumn, *priceColumn, *pageText;
    CDUIEditBox *greeting, *fee, *count;
    CDUIButton *back, *on, *buy;
    std::array<CDUIButton*, kNpcTabs> tabs;
    PerRow<CDUIListView> icons;
    PerRow<CDUIEditBox> names, prices;
    PerRow<CDUIStatic> needs;
    PerRow<CDUIColorStatic> limits, levels, resets;
    PerRow<CDUIImageStatic> areas;

    NpcSellPage wares;
    int32_t page = 1, selected = -1, tab = 0;
    int32_t merchant = 0; // whose page it is
    int32_t greeted = 0;  // whose name and greeting stand there
    bool hasFixedPrices = false;
    int32_t refreshes = -1; // since the last purchase; -1: none is under way
    bool isOpen = true;     // some sell only in the evening
};
