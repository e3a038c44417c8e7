// Up to five things of the bag, each with its price: the shop that the player opens.
#pragma once

#include "game/char/PersonalShopInfo.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;

class CFPersonalShopSellDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 47;

    const DialogLayout& Layout() const override;
    void Action() override;

    void TakeItem(const cltItem& item, int32_t position); // what the player has chosen in his bag

private:
    void OnCreate() override;
    void LoadOwnShop();
    void DrawShop();
    void Register();
    TextId FindRefusal(const cltItem& item) const;
    void ClearSlot();
    void SelectSlot();
    void ShowTotal();
    void OpenShop();
    void CloseShop();
    void CloseFrame();
    void ShowPriceOfWare();
    void ShowPriceOfItem();

    CDUIButton *registerItem, *clear, *open;
    CDUIColorStatic *banner, *total;
    CDUIEditBox *count, *price;
    CDUIListView *wares, *item;
    CDUIImageStatic* focus;

    PersonalShopInfo shop;
    bool isOpen = false;
    cltItem chosen;
    int32_t position = -1;
};
