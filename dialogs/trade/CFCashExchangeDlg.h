// The cash exchange: players sell gold and things to each other for coins. One page buys, one offers, one collects.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class CDUIStatic;
class CFCashExchangeSellDlg;

class CFCashExchangeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 801 };

    enum Tab : int32_t
    {
        kBuying,
        kSelling,
        kCoins,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void OnInventoryPick() override;

    Tab GetTab() const { return tab; }
    void SetPage(int32_t page, int32_t last); // of the market
    void RequestPage();
    void RequestSold();

private:
    static constexpr int32_t kTabs = 3;

    void OnCreate() override;
    void ShowTab(int32_t newTab);
    void ShowHelp();
    CFCashExchangeSellDlg& SellingPage() const;

    std::array<CDUIButton*, kTabs> buttons;
    CDUIImageStatic* place;
    CDUIStatic* explanation;
    std::array<CDialogInterface*, kTabs> pages{};
    Tab tab = kSelling;
};
