/*
 * Resets the sockets of an item from the bag for a material that the table asks for by the item's
 * level. OnTarget finds the material, AskToRun finds it again and asks the player, and SendRequest
 * tests it once more before the request goes out. ApplyResult brings the answer into the bag and
 * clears the panel. target, thing and material belong together, so Reset drops them in one go.
 */
#include "dialogs/starstone/FStarStoneInitSocket.h"

#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/starstone/FStarStoneSetSocket.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "net/records/StarStones.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"

const DialogLayout& FStarStoneInitSocket::Layout() const
{
    using D = FStarStoneInitSocket;
    // The material view has no handler, because OnTarget picks the material and the player
    // doesn't.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2, u"statictext_text1"),
        Unnamed<CDUIStatic>(3, u"statictext_text2"),
        Unnamed<CDUIStatic>(4, u"statictext_solinven"),
        Bind<&D::gauge>(5, u"imagestatic_parameter", kNoMouse),
        Bind<&D::find>(6, u"button_autoinsert", Click<&D::FindNext>),
        Bind<&D::start>(7, u"button_start", Click<&D::AskToRun>),
        Bind<&D::targetView>(8, u"listview_targetitem", When<EVENT_DUI_LISTVIEW_RBUTTONDOWN, &D::TakeBack>),
        Bind<&D::materialView>(9, u"listview_Material"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneInitSocket.ddf",
        .dialog = u"dialog_StarStoneInitSocket",
        .controls = controls,
        .hidden = true };
    return layout;
}

void FStarStoneInitSocket::Reset()
{
    StarStonePanel::Reset();
    material = {};
    materialView->RemoveAllItems();
}

// The last table column that the bag can pay for, out of its last stack; else the first is shown, in grey.
void FStarStoneInitSocket::OnTarget()
{
    // Not itself searched: the walk starts at slot 104 and goes down to kWornSlots, so worn things
    // are never used as material.
    constexpr int32_t bagEnd = 105;
    const cltItemInfo* const info = FindItemInfo(target.item);
    // Without item info level 0 is looked up. If no row is found, the loop below doesn't run and
    // the view stays empty.
    const auto* const row = pclClient->GetStarStoneManager().FindSocketReset(info ? info->GetLevel() : 0);
    cltItem shown;
    material = {};
    materialView->RemoveAllItems();
    // Three columns are tried as 2, 1, 0 until one can be paid for. shown is set anew on each
    // turn, so it ends as the column that matched, or as column 0 if none did.
    for (size_t choice = row ? std::size(row->items) : 0; choice-- > 0 && !material;)
    {
        shown.SetNew(row->items[choice]);
        ClampToTenThousand(shown, row->counts[choice]);
        // One stack must hold the whole count: two stacks of 3 don't pay for 5. The test for a
        // positive id keeps an empty column from matching.
        for (int32_t slot = bagEnd; --slot >= cltPItemInfo::kWornSlots && !material;)
            if (const cltItem* const item = FindInBag(slot);
                item && item->unique > 0 && item->unique == row->items[choice] && item->count >= row->counts[choice])
            {
                ItemEntry entry;
                entry.slot = int16_t(slot);
                entry.item = *item;
                material = PickedItem(entry).Take(row->counts[choice]);
            }
    }
    if (shown.unique <= 0)
        return;
    SetItemInfoToListView(materialView, &shown);
    materialView->SetItemState(0, material ? itemstate::kPlain : itemstate::kGrey);
}

void FStarStoneInitSocket::AskToRun()
{
    constexpr int32_t noMaterial = 3376;
    if (!HasTarget() || IsWorking())
        return;
    OnTarget(); // the bag may have changed
    // The question stays open while the panel can still change, so the target is captured and the
    // run starts only if it is the same one when the player agrees.
    if (material)
        return AskAbout(
            InterfaceText(6717), MessageBoxText(1500).Get(),
            [this, asked = thing]
            {
                if (thing == asked)
                    Start();
            },
            thing, material);
    Tell(NotifyText(noMaterial));
    SearchAnew();
    Reset();
}

void FStarStoneInitSocket::SendRequest()
{
    SearchAnew();
    // The material may have left its slot since it was chosen; then the player is told and the
    // panel cleared instead of a request being sent.
    if (material.IsThere())
        Send(GAMEMSG_REQUEST_STARSTONE_INITSOCKETHOLE,
            StarStoneResetRequest{ thing.GetEntryWithOwner(), material.GetEntryWithOwner() });
    else
    {
        Tell(texts::StonesGone);
        Reset();
    }
}

void FStarStoneInitSocket::ApplyResult(const ItemEntry& item)
{
    // Before Refill, so that the view is filled after the answer has been applied.
    OpenSocketsInBag(item);
    Book().GetInventoryView().Refill();
    Reset();
}
