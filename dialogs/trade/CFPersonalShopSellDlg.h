// Up to five things of the bag, each with its price: the shop that the player opens.
#pragma once

#include "game/char/PersonalShopInfo.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;

class CFPersonalShopSellDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 47 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void TakeItem(const PickedItem& item); // what the player has chosen in his bag

private:
    void OnCreate() override;
    void LoadOwnShop();
    void DrawShop();
    void Register();
    TextId FindRefusal(const cltItem& item) const;
    void ClearSlot();
    void SelectSlot();
    void ShowTotal();
    bool FindWares();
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
    std::array<PickedItem, PersonalShopInfo::kGoods> things; // in the bag, behind what is offered
    int32_t ware = -1;                                       // that the player has chosen
    bool isOpen = false;
    PickedItem picked;
    cltItem chosen;
};
