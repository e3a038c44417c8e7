// The old angler gives points for fish.
#pragma once

#include "game/item/ItemSearchResult.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;
class CFSolInven;

class CFFishPoint : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 469 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnInventoryPick() override;

    void ShowFishPoint(int32_t points); // that he has just given

private:
    void OnCreate() override;
    void Say(TextId words);
    bool Offer(const ItemEntry& entry); // false: he does not want it
    void PickByItself();
    void NoteEdit() { edited = true; }
    void TakeAmount();
    void ShowAmount();
    void Exchange();
    void Clear();

    CDUIStatic *bagPlace, *fishName, *points;
    CDUIEditBox *chat, *amountBox;
    CDUIListView* icon;
    CDUIButton* exchange;
    CFSolInven* bag = nullptr;
    ItemEntry fish;
    PickedItem picked; // the same, wherever it is moved
    int32_t amount = 0;
    bool edited = false;
    ItemSearchResult lastPick;
};
