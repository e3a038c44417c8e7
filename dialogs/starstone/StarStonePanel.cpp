/*
 * Carries a thing of the bag through timed work up to the request. Offer checks it with the page's
 * filter and fills thing and target, Start notes the time, Action moves the gauge at each call and
 * finally calls SendRequest, and Reset empties the page again. thing finds the item in the bag,
 * while target is a copy from the moment of the offer; IsStillThere compares the two. The
 * inventory view and some buttons belong to the book, the parent window, so Reset has to restore
 * those too.
 */
#include "dialogs/starstone/StarStonePanel.h"

#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/ItemLocation.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/RequestPause.h"

#include <algorithm>

static bool CanHaveSockets(const cltItemInfo& info, const cltItem& item)
{
    return pclClient->GetStarStoneManager().IsSocketableType(info.GetClass()) && item.state != cltItem::Bound;
}

bool StarStonePanel::HasSockets(const cltItemInfo& info, const cltItem& item)
{
    return CanHaveSockets(info, item) && item.CountSockets() > 0;
}

bool StarStonePanel::IsOpenable(const cltItemInfo& info, const cltItem& item)
{
    return CanHaveSockets(info, item) && item.CountSockets() == 0;
}

FStarStoneDictionary& StarStonePanel::Book() const { return static_cast<FStarStoneDictionary&>(*GetParent()); }

void StarStonePanel::SayNothingFits()
{
    constexpr int16_t refused = 171;
    Tell(NotifyText(kNothingFits));
    pclClient->QueueEffectSound(refused);
}

cltItem* StarStonePanel::FindInBag(int32_t slot)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    return bag && slot >= cltPItemInfo::kWornSlots && slot < bag->GetCount() ? bag->GetRecord(slot) : nullptr;
}

void StarStonePanel::OnCreate()
{
    gaugeWidth = gauge->GetWidth();
    gauge->SetWidth(0);
}

void StarStonePanel::Show()
{
    SetVisible(true);
    lastFound = 0;
    Reset();
}

void StarStonePanel::Hide()
{
    // A page that is already hidden stops here, as Reset would switch on the book's buttons.
    if (!IsVisible())
        return;
    SetVisible(false);
    Reset();
}

void StarStonePanel::Reset()
{
    if (HasTarget())
        Book().GetInventoryView().ShowTaken({});
    thing = {};
    target.Init();
    targetView->RemoveAllItems();
    working = false;
    gauge->SetWidth(0);
    start->SetEnabled(true);
    find->SetEnabled(true);
    Book().SetButtonsEnabled(true);
}

bool StarStonePanel::IsPlace(const CDUIControl& control) const { return &control == targetView; }

// --- The thing -------------------------------------------------------------------------------------------------------

void StarStonePanel::Offer(const PickedItem& offered)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const ItemEntry entry = offered.GetEntry();
    // FindInBag looks only through the own person's bag, so an entry of another member gives no
    // item and the offer is ignored.
    const cltItem* const item = entry.member == 0 ? FindInBag(entry.slot) : nullptr;
    const cltItemInfo* const info = item && item->unique > 0 ? FindItemInfo(*item) : nullptr;
    if (IsWorking() || !self || !info)
        return;
    if (!filter(*info, *item))
        return SayWrongItem();
    if (self->CanUseItemOnChar(kOwnSlot, ItemLocation::Make(0, entry.member, entry.slot, 0)) != 0)
        return;
    // Comes before the new values, which it would wipe. Being virtual, it also drops what a page
    // kept for the former thing.
    Reset();
    thing = offered;
    target.slot = entry.slot;
    target.solId = uint64_t(self->GetMaster().GetSolId());
    target.item = *item;
    ClampToTenThousand(target.item, item->count);
    SetItemInfoToListView(targetView, &target.item);
    Book().GetInventoryView().ShowTaken(thing);
    Book().SetButtonsEnabled(false);
    OnTarget();
}

void StarStonePanel::TakeBack()
{
    if (!IsWorking())
        Reset();
}

// From where it stopped the last time, and once round the bag.
void StarStonePanel::FindNext()
{
    constexpr int32_t first = cltPItemInfo::kWornSlots, slots = 90;
    if (IsWorking())
        return;
    for (int32_t i = 1; i <= slots; i++)
    {
        // A lastFound of 0 lies below the bag's slots, so max gives -1 and the search begins at
        // first. After a hit at first + 89, i = 1 gives 90 % 90 = 0 and the search goes on at
        // first; i = 90 comes back to the last hit itself.
        const int32_t slot = first + (std::max(lastFound - first, -1) + i) % slots;
        const cltItem* const item = FindInBag(slot);
        const cltItemInfo* const info = item && item->unique > 0 ? FindItemInfo(*item) : nullptr;
        if (!info || !filter(*info, *item))
            continue;
        lastFound = slot;
        ItemEntry entry;
        entry.slot = int16_t(slot);
        entry.item = *item;
        return Offer(PickedItem(entry));
    }
    SayNothingFits();
}

bool StarStonePanel::IsStillThere() const
{
    const cltItem* const now = thing.Find();
    return now && now->IsSameItem(&target.item, true, true) && now->durability == target.item.durability;
}

// --- The work --------------------------------------------------------------------------------------------------------

void StarStonePanel::Start()
{
    working = true;
    workStart = pclClient->GetClock();
    start->SetEnabled(false);
    find->SetEnabled(false);
    Book().SetButtonsEnabled(false);
}

void StarStonePanel::Action()
{
    // Checked ahead of the gauge, so that a thing that has gone or changed ends the work before a
    // request is sent for it.
    if (HasTarget() && !IsStillThere())
        Reset();
    if (!working)
        return;
    // The unsigned difference stays right when the clock wraps. The cap at workMs keeps the gauge
    // within its width: 1000 of 4000 with a gauge 200 wide gives 50.
    const uint32_t elapsed = std::min(pclClient->GetClock() - workStart, workMs);
    gauge->SetWidth(int32_t(elapsed * uint32_t(gaugeWidth) / workMs));
    if (elapsed < workMs)
        return;
    // From here on IsWorking depends on start->AwaitsAnswer() alone.
    working = false;
    for (CDUIButton* const button : { start, find })
        button->SetEnabled(true);
    const RequestPause::Order order(start->GetPause());
    SendRequest();
}

bool StarStonePanel::IsWorking() const { return working || start->AwaitsAnswer(); }
