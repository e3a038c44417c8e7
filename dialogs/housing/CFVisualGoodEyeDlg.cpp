/*
 * Offers to use one particular item from the player's bag and sends the request for it. Use finds
 * the item by its unique number and hides the window whether or not it is there. The request
 * carries both the slot and the item's record.
 */
#include "dialogs/housing/CFVisualGoodEyeDlg.h"

#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/ItemEntry.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFVisualGoodEyeDlg::Layout() const
{
    using D = CFVisualGoodEyeDlg;
    // The use button answers to a press of the right mouse button as well as to a click.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12801, u"statictext_title", kNoMouse, InterfaceText(3972)),
        Unnamed<CDUIButton>(12804, u"button_help", Help<194>),
        Unnamed<CDUIStatic>(12802, u"colorstatic_explain1", kNoMouse, MessageBoxText(1187)),
        Unnamed<CDUIStatic>(12803, u"colorstatic_explain2", kNoMouse, MessageBoxText(1188)),
        Unnamed<CDUIButton>(12805, u"button_close", Click<&D::Hide>),
        Unnamed<CDUIButton>(
            12806, u"button_Use", MessageBoxText(1189), Click<&D::Use>, When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::Use>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseGoodEye/DLG_HouseVisualGoodEyeDlg.ddf",
        .dialog = u"dialog_visualgoodeye",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFVisualGoodEyeDlg::OnCreate() { SetPosition(0, 267); }

void CFVisualGoodEyeDlg::Use()
{
    constexpr uint16_t kRequest = 4408;
    constexpr int32_t kEyeGlass = 21560, kNone = 2024;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    // No person or no bag gives -1 and so ends in the same notice as an item that is not found.
    const int32_t slot = bag ? bag->FindItemByUnique(kEyeGlass) : -1;
    Hide();
    // Slot 0 counts as not found, too. Past this line self and bag cannot be null, as either would
    // have left slot at -1.
    if (slot < 1)
        return Tell(NotifyText(kNone));
    if (self->GetMaster().GetLife() < 1)
        Tell(NotifyText(216)); // but he may
    ItemEntry entry;
    entry.slot = int16_t(slot);
    entry.item = *bag->GetRecord(slot);
    Send(kRequest, entry);
}
