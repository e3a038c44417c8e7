// Looks for a thing in all open shops, the cheapest first, and buys there.
#pragma once

#include "dialogs/trade/ItemChoice.h"
#include "net/records/PersonalShop.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
struct ShopWare;

class CFPersonalShopSearchSellDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 49 };

    // Both are defined in the .cpp, because ShopWare is incomplete here.
    CFPersonalShopSearchSellDlg();
    ~CFPersonalShopSearchSellDlg() override;
    const DialogLayout& Layout() const override;

    void SetResult(const ShopSearchResult& result);
    void SearchByItem(int32_t unique, int32_t variant);
    void SendSearch(int32_t mode, int32_t unique, int32_t variant); // only for what is chosen
    // Also searches for the name that is selected afterwards, so a call can send a query.
    void ReloadItemNames();
    Point GetBagPlace() const; // in the frame

private:
    void OnCreate() override;
    void FindByName();
    void SearchSelected();
    void DrawResult();
    // Null without a selected offer; the pointer leads into wares, so do not keep it beyond the
    // next SetResult.
    const ShopWare* GetSelected() const;
    void ShowRow();
    void ShowTotal();
    void Buy();

    CDUIComboBox *classes, *names;
    CDUIEditBox *search, *count;
    CDUIColorStatic *explanation, *price, *total;
    CDUIListBox* list;
    CDUIListView* icon;
    CDUIButton* agree;
    CDUIStatic* bagPlace;
    // Offers by rising price. The rows hold indices into it, so redraw the list after each change.
    std::vector<ShopWare> wares;
};
