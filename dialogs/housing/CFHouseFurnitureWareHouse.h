// All furniture of the house, what stands there and what is in store, beside the hero's bag: pieces go over one by one.
#pragma once

#include "dialogs/town/ItemListViewBinder.h"
#include "game/item/ItemClass.h"
#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUICheckBox;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFHouseFurnitureWareHouse : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 581 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;
    static bool CanCarry(); // things into the stores of this house, and out of them

private:
    static constexpr int32_t kPerPage = 20, kPerRow = 5;

    void OnCreate() override;
    bool IsShown(ItemClass itemClass, int32_t subtype) const;
    void Pick();
    void PutIn();
    void TakeOut();

    std::array<CDUICheckBox*, 4> filters;
    std::array<CDUIImageStatic*, 4> covers; // over rows that the house does not have
    CDUIListView* list;
    CDUIImageStatic* focus;
    CDUIStatic *bagPlace, *amount;
    CFSolInven* bag = nullptr;
    ItemListViewBinder binder;
    std::array<cltItem, kPerPage> items;
    Pager pager;
};
