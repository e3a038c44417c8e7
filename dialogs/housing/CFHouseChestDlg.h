// A chest of the house beside the player's bag.
#pragma once

#include "dialogs/town/ItemListViewBinder.h"
#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFHouseChestDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 565 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Open(uint8_t newStore, int32_t newSlots, int32_t newChest); // the piece's number
    void Refresh() override { FillChest(chest, store); }
    void FillChest(int32_t ofChest, uint8_t ofStore); // if it is the one that is shown

private:
    static constexpr int32_t kSlots = 10;

    void OnCreate() override;
    void PickItem();
    void Limit();
    void PutIn();
    void TakeOut();
    void ShowAll();

    CDUIStatic *title, *bagPlace;
    CDUIColorStatic* explain;
    CDUIListView *list, *itself;
    CDUIEditBox *putCount, *takeCount;
    std::array<CDUIImageStatic*, kSlots> covers; // over places that this chest does not have
    CDUIImageStatic* focus;
    CFSolInven* bag = nullptr;
    ItemListViewBinder binder;
    std::array<cltItem, kSlots> items;
    uint8_t store = 0;
    int32_t slots = 0, chest = -1;
};
