/*
 * Runs the work that opens sockets in a thing without any: Run starts the panel's gauge,
 * SendRequest goes out when it is full, and ApplyResult carries the answer into the bag and clears
 * the page.
 */
#include "dialogs/starstone/FStarStoneSetSocket.h"

#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/PackedItemEntry.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

const DialogLayout& FStarStoneSetSocket::Layout() const
{
    using D = FStarStoneSetSocket;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2, u"statictext_text1"),
        Unnamed<CDUIStatic>(3, u"statictext_solinven"),
        Bind<&D::gauge>(4, u"imagestatic_parameter", kNoMouse),
        Bind<&D::find>(5, u"button_autoinsert", Click<&D::FindNext>),
        Bind<&D::start>(6, u"button_start", Click<&D::Run>),
        Bind<&D::targetView>(7, u"listview_targetitem", When<EVENT_DUI_LISTVIEW_RBUTTONDOWN, &D::TakeBack>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneSetSocket.ddf",
        .dialog = u"dialog_StarStoneSetSocket",
        .controls = controls,
        .hidden = true };
    return layout;
}

// Offer calls this when IsOpenable refuses the thing; the panel's own version says nothing.
void FStarStoneSetSocket::SayWrongItem() { Tell(NotifyText(3374)); }

void FStarStoneSetSocket::Run()
{
    // Start does not check for itself: called during work, it would begin the gauge again.
    if (HasTarget() && !IsWorking())
        Start();
}

void FStarStoneSetSocket::SendRequest()
{
    // Makes the next FindNext begin at the first bag slot again.
    SearchAnew();
    Send(GAMEMSG_REQUEST_STARSTONE_SETSOCKETHOLE, thing.GetEntryWithOwner());
}

void OpenSocketsInBag(const ItemEntry& answer)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    if (bag && answer.slot >= 0 && answer.slot < bag->GetCount())
        bag->GetRecord(answer.slot)->OpenSockets(answer.item.CountSockets());
}

void FStarStoneSetSocket::ApplyResult(const ItemEntry& item)
{
    // The bag gets its sockets before the view is refilled, so that the refill can show them.
    OpenSocketsInBag(item);
    Book().GetInventoryView().Refill();
    Reset();
}
