// The menu of an item in the bag or on a member.
#pragma once

#include "dialogs/item/ItemMenu.h"

class cltItem;

class CFSolEquipItemPopupDlg : public ItemMenu
{
public:
    static constexpr WindowId kId{ 687 }; // in the equipment window; in the bag the next

    void ShowFor(const PickedItem& thing, Point place);

private:
    void OnCreate() override;
    void Run(int32_t action) override;
    void ShowCollection(int32_t page);
    void StrengthenMount();
    void AskToConvert(const cltItem& mount);
};

// A talisman, or the potion that is drunk by itself: put in its place, or taken from there. False: it is neither.
bool PutInItsPlace(const PickedItem& item);
