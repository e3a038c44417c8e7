/*
 * Shows the player's items in the list views of a dialog and turns clicks on them into selections,
 * drags and requests. Attach ties lists to a range of slots; Where turns a position into an
 * ItemLocation, FindItem looks up what lies there, and Refresh compares that with the copies in
 * shown and held, so that unchanged cells are left alone. Mouse events of the lists arrive in
 * OnEvent: a click picks and its release picks up, and the next click puts down through PutDown
 * and PutOn. The fields selection and picked carry the chosen thing between these events.
 */
#include "present/cltItemSlotController.h"

#include "dialogs/item/CFItemcombinationDlg.h"
#include "dialogs/item/CFSolEquipItemPopupDlg.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "dialogs/menu/CFPannel.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "net/GameRequest.h"
#include "platform/Keys.h"
#include "present/cltItemRequestQueue.h"
#include "ui/CDUIListView.h"
#include "ui/DragResult.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstring>
#include <type_traits>

// A thing is held only while the character's item lock is on and one of its locks matches this
// place. With no own character nothing is held.
bool IsItemHeld(const ItemLocation& where)
{
    cltCharClient* const self = FindOwnChar();
    return self && self->GetItemLockOn() && self->GetItemLocks().FindMatchingSlot(where) >= 0;
}

// --- What is shown ---------------------------------------------------------------------------------------------------

void cltItemSlotController::Attach(View view, std::span<CDUIListView* const> lists, int32_t first, int32_t count)
{
    Slots slots{ .view = view, .lists = { lists.begin(), lists.end() }, .first = first, .shown = {} };
    // The copies start out empty, so the Refresh at the end draws just the places that hold
    // something.
    slots.shown.resize(size_t(count));
    slots.held.resize(size_t(count));
    for (size_t i = 0; i < lists.size(); i++)
    {
        lists[i]->RemoveAllItems();
        lists[i]->SetDirectSlots(true);
        // List i starts at slot first + i, which gives each equipment place a list of its own. A
        // single list starts at first and runs on from there.
        lists[i]->SetStartIndex(first + int32_t(i));
    }
    views.push_back(std::move(slots));
    Refresh();
}

void cltItemSlotController::SetFirstSlot(View view, int32_t first)
{
    for (Slots& slots : views)
        if (slots.view == view)
        {
            slots.first = first;
            // Only the first list is moved, so this suits views that have a single list. Going
            // from first 0 to 20 makes cell 3 stand for slot 23, and Refresh redraws the cells
            // whose item differs.
            slots.lists[0]->SetStartIndex(first);
        }
    Refresh();
}

void cltItemSlotController::SetPage(int32_t newPage)
{
    if (page == newPage)
        return;
    page = newPage;
    // The selection names a place on the old page.
    ClearSelection();
    Refresh();
}

ItemLocation cltItemSlotController::Where(const Slots& slots, int32_t position) const
{
    if (position < 0)
        return {};
    // Indexed by the view, so the order must follow that of the enum.
    constexpr ItemLocation::PlaceKind kinds[] = { ItemLocation::QuickBar, ItemLocation::Carried, ItemLocation::Carried,
        ItemLocation::ExtraBag, ItemLocation::Storage };
    // The bag and the quick bar keep place 0, whatever page is open.
    const bool isOfMaster = slots.view == kBag || slots.view == kQuickBar;
    return ItemLocation::Make(kinds[slots.view], isOfMaster ? uint8_t(0) : uint8_t(page), int16_t(position), 0);
}

const cltItem* cltItemSlotController::FindItem(const ItemLocation& where)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || !where.valid || where.position < 0)
        return nullptr;
    // Stands for an empty place of an extra bag, whose map need not have an entry for it. Null, in
    // contrast, means that there is no such place to look into.
    static const cltItem none;
    switch (where.GetKind())
    {
        case ItemLocation::QuickBar:
        {
            const cltPItemInfo* const items = self->GetMaster().GetItemInfo();
            return items ? items->GetSecondRecord(where.position) : nullptr;
        }
        case ItemLocation::ExtraBag:
        {
            const auto* const items = self->GetExtraItems(where.place);
            const auto item = items ? items->find(where.position) : decltype(items->end())();
            return !items ? nullptr : item == items->end() ? &none : &item->second;
        }
        case ItemLocation::Storage:
        {
            const RepositoryPage* const items = cltPersonRepositoryManager::Get().Find(where.place);
            return items && where.position < RepositoryPage::kSlots ? &items->items[size_t(where.position)] : nullptr;
        }
        default:
        {
            const cltSolInfo* const sol = FindMemberOrTrainee(where.place);
            return sol && sol->GetItemInfo() ? sol->GetItemInfo()->GetRecord(where.position) : nullptr;
        }
    }
}

static bool IsSame(const cltItem& a, const cltItem& b)
{
    // Comparing raw bytes is right only while the type has no padding; the assertion stops the
    // build if that changes.
    static_assert(std::has_unique_object_representations_v<cltItem>);
    return std::memcmp(&a, &b, sizeof a) == 0;
}

void cltItemSlotController::Refresh()
{
    for (Slots& slots : views)
        for (size_t i = 0; i < slots.shown.size(); i++)
        {
            const ItemLocation where = Where(slots, slots.first + int32_t(i));
            const cltItem* const item = FindItem(where);
            const cltItem now = item ? *item : cltItem();
            const uint8_t isHeld = !now.IsEmpty() && IsItemHeld(where);
            const bool stays = IsSame(std::exchange(slots.shown[i], now), now);
            // The exchange stands left of ||, so held is brought up to date even when the item
            // itself has changed. A changed lock alone is enough for a redraw, because Show shades
            // what is held.
            if (std::exchange(slots.held[i], isHeld) != isHeld || !stays)
                Show(slots, int32_t(i));
        }
}

void cltItemSlotController::Show(Slots& slots, int32_t index)
{
    const bool isOneEach = slots.lists.size() > 1; // a list for each place of the equipment
    // For index 5, equipment uses list 5 and its cell 0, while a single list uses its own cell 5.
    CDUIListView& list = *slots.lists[isOneEach ? size_t(index) : 0];
    const int32_t cell = isOneEach ? 0 : index;
    const cltItem& item = slots.shown[size_t(index)];
    SetItemAt(list, cell, item);
    if (item.IsEmpty())
        return;
    // Items outside the chosen category are shaded, not taken out, so each keeps its cell.
    const bool isWanted =
        slots.category == kAllItems || slots.category == pclLogic->GetItemManager().GetEquipKindOfItem(item.unique);
    if (!isWanted || IsItemHeld(Where(slots, slots.first + index)))
        list.SetItemState(cell, itemstate::kShaded);
}

void cltItemSlotController::SetCategory(View view, ItemCategory category)
{
    for (Slots& slots : views)
        if (slots.view == view && std::exchange(slots.category, category) != category)
            for (size_t i = 0; i < slots.shown.size(); i++)
                Show(slots, int32_t(i));
}

// --- Clicks ----------------------------------------------------------------------------------------------------------

// Only packs open with a double click.
static bool IsPack(const cltItem* item) { return item && !item->IsEmpty() && item->GetTypeIndex() == ItemClass::Pack; }

// Equipment is put on, unless the player is combining things just now.
static bool GoesIntoRecipe(const cltItem& item, const PickedItem& thing)
{
    const CDialogInterface* const recipes = pclClient->GetDialog(CFItemcombinationDlg::kId);
    const bool isWorn = pclLogic->GetItemManager().HasItemTypeFlag(item.unique, cltItemTypeInfo::Equipment);
    // OpenFor comes last because it acts: it must not be reached for things outside Carried, nor
    // for equipment while the recipe window is hidden.
    return thing.Where().IsIn(ItemLocation::Carried) && (!isWorn || (recipes && recipes->IsVisible())) &&
           CFItemcombinationDlg::OpenFor(thing);
}

bool cltItemSlotController::OnEvent(int32_t event, const CDUIControl* control)
{
    for (Slots& slots : views)
    {
        const auto found = std::ranges::find(slots.lists, control);
        if (found == slots.lists.end())
            continue;
        CDUIListView& list = **found;
        // Worked out before any branch clears the list's selection, from which it is read.
        const ItemLocation where = Where(slots, list.GetSelectedIndex());
        switch (event)
        {
            case EVENT_DUI_LISTVIEW_LBUTTONDOWN:
                // A drag lasts from one click to the next, not while the button is down, so a
                // press during a drag puts the thing down.
                if (pclClient->GetDUIManager().IsDragActive())
                {
                    PutDown();
                    list.ClearSelection(); // so that the release picks nothing up
                }
                else if (marking)
                    Mark(where);
                else
                    Pick(where);
                break;
            case EVENT_DUI_LISTVIEW_LBUTTONUP:
                if (!marking && !picksOnly)
                    PickUp(list, where);
                break;
            case EVENT_DUI_LISTVIEW_RBUTTONDOWN:
                CDialogInterface::Send(GAMEMSG_REQUEST_ACTIONUSERESERVEITEM, int32_t(0));
                break;
            case EVENT_DUI_LISTVIEW_LBUTTONDBLCLK:
                // The release of the first click may have started a drag already.
                pclClient->GetDUIManager().CancelDrag();
                list.ClearSelection();
                if (!marking && !picksOnly && IsPack(FindItem(where)))
                    UseItem(PickedItem::At(where));
                break;
            case EVENT_DUI_LISTVIEW_RBUTTONUP:
                list.ClearSelection();
                if (!marking)
                    UseOrWear(where);
                break;
            default: break;
        }
        return true;
    }
    return false;
}

void cltItemSlotController::Select(const ItemLocation& where)
{
    selection = where;
    picked = PickedItem::At(where);
}

void cltItemSlotController::Pick(const ItemLocation& where)
{
    Select(where);
    auto* const host = dynamic_cast<CDialogInterface*>(dialog.GetParent());
    if (host && host != &dialog)
        host->OnInventoryPick();
}

void cltItemSlotController::PickUp(CDUIListView& list, const ItemLocation& where)
{
    const cltItem* const item = FindItem(where);
    if (!item || item->IsEmpty() || IsItemHeld(where))
        return;
    constexpr int32_t kNotNow = 3097;
    if (const cltCharClient* const self = FindOwnChar(); self && self->GetStatus().Test(cltCharStatus::Battleground))
        return CDialogInterface::Tell(NotifyText(kNotNow));
    DragResult drag;
    HandleListViewItemDrag(drag, &dialog, &list, item, EVENT_DUI_LISTVIEW_LBUTTONUP, 0);
    // Without a drag the earlier selection stays as it was, and no sound is played.
    if (drag.state != DragResult::kStarted)
        return;
    Select(where);
    pclLogic->GetItemManager().PlayItemActionSound(item->unique, 1);
}

// The next click after an item was picked up.
void cltItemSlotController::PutDown()
{
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    CDUIDialog* target = nullptr;
    CDUIControl* control = nullptr;
    // The target is read before the drag is cancelled. What is being carried is still known
    // afterwards from picked.
    const bool isOverDialog = dialogs.GetDialogUnderCursor(target, control);
    dialogs.CancelDrag();
    if (!isOverDialog)
    {
        if (!dynamic_cast<CFSolInven*>(&dialog)) // a page beside a work table: he has missed that
            DropItem(picked);
    }
    else if (control)
        PutOn(*target, *control);
}

void cltItemSlotController::PutOn(CDUIDialog& target, CDUIControl& control)
{
    auto* const shown = dynamic_cast<ItemSlotDialog*>(&target);
    auto* const part = dynamic_cast<ItemSlotDialog*>(control.GetDialog()); // a window's bags have slots of their own
    ItemLocation place;
    const PickedItem thing = picked; // wherever it lies by now
    // Slots are tried first, if the thing is still there, then a member's card, then the window's
    // own TakeDrop; what nobody takes goes to the client. The card's id less kId is the member, so
    // kId + 2 gives to member 2.
    if (thing.IsThere() && part && part->GetSlots().Locate(&control, place))
        MoveItem(thing.Where(), place, pclClient->IsKeyDown(platform::kKeyLeftShift));
    else if (const auto* const card = dynamic_cast<const CFPannel*>(&target))
        GiveTo(thing, card->GetDialogId() - CFPannel::kId);
    else if (!shown || !shown->TakeDrop(control, thing))
        pclClient->DispatchItemDropToDialog(dynamic_cast<CDialogInterface*>(&target), &control);
}

bool cltItemSlotController::Locate(const CDUIControl* control, ItemLocation& where) const
{
    for (const Slots& slots : views)
    {
        const auto list = std::ranges::find(slots.lists, control);
        if (list == slots.lists.end() || picksOnly)
            continue;
        const Point cursor = pclClient->GetMousePos();
        (*list)->SlotAtPoint(cursor.x - (*list)->GetDialog()->GetX(), cursor.y - (*list)->GetDialog()->GetY());
        // With first 20 and 10 slots shown, 29 is the last place that counts and 30 becomes -1,
        // which Where turns into an invalid location.
        const int32_t position = (*list)->GetPressedIndex();
        where = Where(slots, position < slots.first + int32_t(slots.shown.size()) ? position : -1);
        return where.valid;
    }
    return false;
}

void cltItemSlotController::UseOrWear(const ItemLocation& where)
{
    const cltItem* const item = FindItem(where);
    if (!item || item->IsEmpty())
        return;
    auto* const host = dynamic_cast<ItemSlotDialog*>(&dialog);
    if (host && pclClient->IsKeyDown(platform::kKeyLeftControl))
        return host->ShowItemMenu(PickedItem::At(where));
    constexpr int32_t kTakeOutFirst = 946;
    const auto* const equipment = pclClient->GetDialog<CFSolEquipInven>();
    // The trainee shown in the equipment window goes before the member selected in the squad.
    const int32_t member = equipment && equipment->IsTraineeShown() ? int32_t(CFSolEquipInven::kTrainee)
                                                                    : pclClient->GetSquadSelection().GetSelected();
    // PutInItsPlace has the first say. What it leaves is refused in storage, taken off when worn,
    // otherwise offered to the recipes, and goes to the member last.
    if (PutInItsPlace(PickedItem::At(where)))
        return;
    if (where.IsIn(ItemLocation::Storage))
        CDialogInterface::Tell(NotifyText(kTakeOutFirst));
    else if (where.IsWorn())
        TakeOff(PickedItem::At(where));
    else if (!GoesIntoRecipe(*item, PickedItem::At(where)))
        GiveTo(PickedItem::At(where), member);
}

void cltItemSlotController::GiveTo(const PickedItem& thing, int32_t member)
{
    const cltItem* const item = thing.Find();
    if (!item || !FindOwnPerson())
        return;
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    if (!items.HasItemTypeFlag(item->unique, cltItemTypeInfo::Equipment))
        return UseItemOn(thing, member);
    // A negative slot means that there is no place on this member for the class, and nothing is
    // moved.
    const int32_t slot = items.GetEquipSlotOfClass(item->GetTypeIndex(), 0, FindMemberOrTrainee(member));
    if (slot >= 0)
        MoveItem(thing.Where(), ItemLocation::Make(0, uint8_t(member), int16_t(slot), 0));
}

namespace
{
    struct AwaitedPlace // of the bag: something is on its way to it, and the server has not answered yet
    {
        int32_t position;
        uint32_t since;
    };
    // Shared by all controllers, since they fill the same bag.
    std::vector<AwaitedPlace> awaitedPlaces;
}

static bool IsAwaited(int32_t position)
{
    constexpr uint32_t kLongest = 3000;
    // An answer that never comes must not block a place for good: entries older than 3000 are
    // dropped, while one of exactly 3000 still counts.
    std::erase_if(
        awaitedPlaces, [](const AwaitedPlace& each) { return pclClient->GetClock() - each.since > kLongest; });
    return std::ranges::count(awaitedPlaces, position, &AwaitedPlace::position) != 0;
}

void cltItemSlotController::TakeOff(const PickedItem& thing)
{
    constexpr int32_t kBagFull = 1989;
    const cltPersonInfoChild* const self = FindOwnPerson();
    uint8_t place;
    int16_t position;
    // Places already promised are passed over. Otherwise two pieces taken off quickly could both
    // aim at the same free place, which looks empty until the server answers.
    if (self && self->FindFreeMasterSlot(place, position, [](int32_t free) { return !IsAwaited(free); }))
    {
        const cltItemRequestQueue& requests = pclClient->GetItemRequests();
        const size_t before = requests.GetCount();
        MoveItem(thing.Where(), ItemLocation::Make(0, place, position, 0));
        if (requests.GetCount() > before) // it was not refused
            awaitedPlaces.push_back({ position, pclClient->GetClock() });
    }
    else
        CDialogInterface::Tell(NotifyText(kBagFull));
}

void cltItemSlotController::Mark(const ItemLocation& where)
{
    constexpr size_t max = 30;
    // Compared by where each marked thing lies now. A second click takes the mark off again, also
    // when 30 are marked, while a 31st thing is ignored.
    const auto found = std::ranges::find(marked, where, &PickedItem::Where);
    if (found != marked.end())
        marked.erase(found);
    else if (const PickedItem thing = PickedItem::At(where); thing && marked.size() < max)
        marked.push_back(thing);
}
