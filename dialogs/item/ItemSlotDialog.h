// The base of dialogs with item slots: it only says which lists show what.
//
//     void OnCreate() override { slots.Attach(cltItemSlotController::kBag, { &bag, 1 }, 15, 90); }
#pragma once

#include "present/cltItemSlotController.h"
#include "ui/CDialogInterface.h"

class ItemSlotDialog : public CDialogInterface
{
public:
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override
    {
        return slots.OnEvent(event, control) || CDialogInterface::OnEvent(event, controlId, control);
    }
    void Action() override { slots.Refresh(); }

    // An item is let go over this dialog. True: it did with it what is to be done there.
    virtual bool TakeDrop(const CDUIControl& /*control*/, const PickedItem& /*thing*/) { return false; }

    // Control and a right click.
    virtual void ShowItemMenu(const PickedItem& /*thing*/) {}

    cltItemSlotController& GetSlots() { return slots; }

protected:
    cltItemSlotController slots{ *this };
};
