// Puts a present into another player's letter box; a page of it.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFHousePostBoxSendDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 572 };

    const DialogLayout& Layout() const override;
    // Rebuilds the length and the summary; the parent calls it while the sending page is in use.
    void Action() override;
    // Replaces the earlier pick, also with nothing if the bag has nothing picked.
    void TakeItemFromInventory(const CFSolInven& bag);

private:
    void OnCreate() override;
    void ShowFee();
    void Confirm();

    CDUIListView* item;
    CDUIStatic *fee, *length;
    CDUIEditBox* count;
    CDUIIMEEditBox *money, *letter;
    // An empty itemName means that no item goes along.
    CDUIColorStatic *itemName, *summary;
    // Looked up again through Find when confirming, as the bag can change in between.
    PickedItem picked;
};
