// The player's own shop, and the search in the shops of others; his bag stands beside them.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;
class CFPersonalShopSearchSellDlg;
class CFPersonalShopSellDlg;
class CFSolInven;

class CFPersonalShopBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 46 };
    enum Tab : int32_t
    {
        kSell = 0,
        kSearch = 2, // 1 and 3 are those of shops that buy, which this edition does not offer
    };

    static bool IsNotTrading(); // tells, if he is

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void OnInventoryPick() override;

    void SelectTab(int32_t tab);
    void RefreshItemSlots();
    void ShowInventoryPageOf(int32_t slot);
    CFPersonalShopSearchSellDlg* GetSearch() const { return search; }

private:
    void OnCreate() override;
    void ShowSale() { SelectTab(kSell); }
    void ShowSearch() { SelectTab(kSearch); }

    CDUIButton *sellTab, *searchTab;
    CDUIStatic *childPlace, *bagPlace;
    CFPersonalShopSellDlg* sale = nullptr;
    CFPersonalShopSearchSellDlg* search = nullptr;
    CFSolInven* bag = nullptr;
};
