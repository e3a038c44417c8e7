// Asks how many of a stack are moved, and sends the move.
#pragma once

#include "game/item/PickedItem.h"
#include "net/records/ItemMove.h"
#include "ui/CDialogInterface.h"

class CFItemNum : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 117 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;

    void SetItem(const ItemMoveInfo& newMove, uint16_t messageType, const PickedItem& newStack);

private:
    void Confirm();
    void LimitCount();

    ItemMoveInfo move;
    PickedItem stack;
    uint16_t type = 0;
    CDUIStatic *name, *max;
    CDUIEditBox* count;
    CDUIListView* icon;
};
