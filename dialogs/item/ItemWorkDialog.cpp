/*
 * Keeps the items laid into three places and runs the timed work on them. For each place, parts
 * holds a copy to look at, things the reference to send and views the list that shows it, all
 * under the same index. Put and Remove change them together, and Action lets go of what is no
 * longer there while no work runs. StartWork notes the clock, DrawHookAfter fills the gauge from
 * it and calls the window's FinishWork when the time is over. A window has to call SetUpPlaces or
 * SetUpWork first, as the places have no lists before.
 */
#include "dialogs/item/ItemWorkDialog.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/DragOut.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/DragResult.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static constexpr uint32_t kWorkMs = 1000;

void ItemWorkDialog::SetUpPlaces(
    std::array<CDUIListView*, kPlaces> lists, CDUIImageStatic* newGauge, CDUIImageStatic* newGaugeBack)
{
    views = lists;
    gauge = newGauge;
    gaugeBack = newGaugeBack;
    // Read before ShowGauge sets the width to 0, or the full width would be lost.
    gaugeWidth = gauge ? gauge->GetWidth() : 0;
    ShowGauge(false, 0);
}

void ItemWorkDialog::SetUpWork(const CDUIControl& bagPlace, std::array<CDUIListView*, kPlaces> lists,
    CDUIImageStatic* newGauge, CDUIImageStatic* newGaugeBack)
{
    SetUpPlaces(lists, newGauge, newGaugeBack);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, true);
    // The bag asks this whenever its marks are refreshed, and it reads parts as they are then.
    // Only things of member 0 count: slot 4 of member 2 leaves slot 4 of this page unmarked.
    bag->MarkSlots(
        [this](int32_t slot)
        {
            return std::ranges::any_of(parts, [slot](const ItemEntry& part)
                { return part.item.unique > 0 && part.member == 0 && part.slot == slot; });
        });
    bag->SetPosition(bagPlace.GetX(), bagPlace.GetY());
}

bool ItemWorkDialog::IsInGame() { return FindOwnPerson(); }

void ItemWorkDialog::Refresh()
{
    if (IsInGame())
        ShowState();
}

void ItemWorkDialog::Action()
{
    if (!IsInGame())
        return;
    const cltDUIManager& dialogs = pclClient->GetDUIManager();
    // While something is dragged out of this window its places stay untouched, since the drag
    // still refers to one of them.
    if (!dialogs.IsDragActive() || dialogs.GetDragSourceDialogId() != GetDialogId())
    {
        // During the work the parts are left alone; DrawHookAfter compares them once at the end.
        if (!working)
            CheckParts();
        ShowState();
    }
    if (bag)
        bag->Action();
}

// --- The places ------------------------------------------------------------------------------------------------------

void ItemWorkDialog::Put(const ItemEntry& entry, Place place, int32_t shownCount)
{
    // An empty entry changes nothing, and the place keeps what it held. That also goes for the
    // empty ones that PutAll hands on.
    if (entry.item.unique <= 0)
        return;
    Remove(place);
    parts[size_t(place)] = entry;
    // No more is asked for than the stack has: with 5 shown, a stack of 12 is bound to 5 and a
    // stack of 3 to 3.
    things[size_t(place)] = PickedItem(entry).AtLeast(std::min<int32_t>(shownCount, entry.item.count));
    // Only this copy is cut down to the shown count; parts keeps the whole stack.
    cltItem shown = entry.item;
    ClampToTenThousand(shown, shownCount);
    SetItemInfoToListView(views[size_t(place)], &shown);
    if (bag)
        bag->RefreshCellMarks();
    refused.Init();
}

void ItemWorkDialog::PutAll(const Parts& found, int32_t neededCount)
{
    for (const Place place : kAll)
        Put(found[place], place, place == kMaterial ? neededCount : 1);
}

// On a refusal the places and the needed material stay as they were, and the caller gets the code
// to explain it. On success the material is noted before PutAll, which shows its count.
int32_t ItemWorkDialog::Offer(const ItemEntry& entry, int32_t mode, int32_t preferredMaterial)
{
    Parts found;
    const int32_t code = Items().CheckStrengthen(entry.member, entry.slot, 0, 0, found, mode, preferredMaterial);
    if (code == 0)
    {
        needed = Items().GetSelectedMaterial();
        PutAll(found, needed.count);
    }
    return code;
}

void ItemWorkDialog::OfferMaterial(const ItemEntry& entry, int32_t mode)
{
    constexpr int32_t wrongItem = 6, tooFew = 9;
    if (!Has(kTarget))
        return Tell(texts::ItemBeforeStones);
    // The material is judged against the item in the target place. 0 lays it down, 6 names the
    // material that is needed, 9 says that there are too few, and other codes pass without a word.
    const int32_t code = Items().CheckStrengthenMaterial(Part(kTarget), entry, mode);
    if (code == 0)
    {
        if (const auto& asked = Items().GetSelectedMaterial(); asked.unique == entry.item.unique && asked.count > 0)
            needed = asked; // of a thing that was refused no count is known
        Put(entry, kMaterial, needed.count);
    }
    else if (code == wrongItem)
        Tell(texts::TakesItem.With(u"itemname", ItemName({ needed.unique })));
    else if (code == tooFew)
        Tell(NotifyText(808));
}

void ItemWorkDialog::Remove(Place place)
{
    parts[size_t(place)].Init();
    things[size_t(place)] = {};
    // The marks are worked out from parts, so this has to follow the emptying.
    if (bag)
        bag->RefreshCellMarks();
    if (views[size_t(place)])
        views[size_t(place)]->RemoveAllItems();
}

// Looks the item up anew and compares it with the copy in parts, which is as old as the last Put
// or CheckParts.
bool ItemWorkDialog::IsStillThere(Place place) const
{
    const cltItem* const now = Thing(place).Find();
    return now && now->IsSameItem(&Part(place).item, false, false);
}

// Stops at the first one that is gone, so the order of the list decides which text the player
// reads.
bool ItemWorkDialog::AreThere(std::initializer_list<Missing> places) const
{
    for (const Missing& each : places)
        if (!IsStillThere(each.place))
        {
            Tell(each.text);
            return false;
        }
    return true;
}

bool ItemWorkDialog::IsAnyHeld() const
{
    return std::ranges::any_of(things, [](const PickedItem& thing) { return thing && IsItemHeld(thing.Where()); });
}

// Nothing lies here without an item to work on. What was moved in the bag is found again.
void ItemWorkDialog::CheckParts()
{
    // The target is first in kAll. Once it is removed, Has(kTarget) is false for the other two,
    // and they go in the same pass. What stays gets a fresh entry, so that its slot is right after
    // a move.
    for (const Place place : kAll)
        if (Has(place) && (!Has(kTarget) || !IsStillThere(place)))
            Remove(place);
        else if (Has(place))
            parts[size_t(place)] = Thing(place).GetEntry();
}

void ItemWorkDialog::ResetWork()
{
    for (const Place place : kAll)
        Remove(place);
    refused.Init();
    needed = {};
    StopWork();
}

// --- What the player does --------------------------------------------------------------------------------------------

bool ItemWorkDialog::TakeDrop(const CDUIControl& control, const PickedItem& thing)
{
    const auto view = std::ranges::find(views, &control);
    if (view == views.end())
        return false;
    const ItemLocation from = thing.Where();
    // True although nothing is taken: the drop hit a place and ends there. Things being worn or
    // from outside the carried ones are ignored, and so is everything during the work.
    if (working || !from.IsIn(ItemLocation::Carried) || from.IsWorn())
        return true;
    // The lists stand in the order of Place, so the index of the list is the place.
    TakeItem(thing.GetEntry(), Place(view - views.begin()));
    ShowState();
    return true;
}

// A thing is carried out of its place, and the next click lets go of it.
bool ItemWorkDialog::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // Before the game every event counts as dealt with, except those of the close button, so that
    // the window can still be closed.
    if (!IsInGame())
        return controlId != kCloseButton;
    const auto view = std::ranges::find(views, control);
    // A window may lack a place and have null for its list; without the check a null control would
    // be taken for that one.
    if (!control || view == views.end())
        return ItemSlotDialog::OnEvent(event, controlId, control);
    DragResult drag;
    if (event == EVENT_DUI_LISTVIEW_LBUTTONUP && !working)
        HandleListViewItemDrag(drag, this, *view, &parts[size_t(view - views.begin())].item, event, 0);
    else if (event == EVENT_DUI_LISTVIEW_LBUTTONDOWN)
        PutDown(**view);
    return true;
}

// Over another control of this window it leaves its place; anywhere else it stays.
void ItemWorkDialog::PutDown(const CDUIListView& from)
{
    // A negative answer means that the thing was not let go in a way that takes it out of its
    // place.
    const int32_t place = LetGoOfThing(*this, views, from);
    if (place < 0)
        return;
    Remove(Place(place));
    ShowState();
}

// Goes at most two rounds: from behind last to the end, then from the beginning. With things A, B,
// C and last at B it tries C, then A, B, C, so a single fitting item is picked again each time.
// take may therefore be asked twice about the same item.
bool PickNextItem(
    ItemSearchResult& last, ItemTypeFlag typeBits, uint32_t filter, const std::function<bool(const ItemEntry&)>& take)
{
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    for (bool again = last.IsFound();; again = false)
    {
        const auto next = [&](const ItemSearchResult& from)
        { return persons.FindItemForUse(kOwnSlot, from.IsFound() ? &from : nullptr, typeBits, filter, 16, 5); };
        for (ItemSearchResult found = next(last); found.IsFound(); found = next(found))
            if (take(BagSearch::Of(found).GetEntry()))
            {
                last = found;
                return true;
            }
        // Lets the second round begin at the front, and leaves last empty when nothing was
        // accepted.
        last = {};
        if (!again)
            return false;
    }
}

// Builds what a search would have answered; the state Found is what makes PickNextItem go on from
// there.
void ItemWorkDialog::GoOnBehind(const ItemEntry& entry)
{
    lastPick = { .place = entry.member, .position = entry.slot, .state = ItemSearchResult::Found };
}

// --- The work --------------------------------------------------------------------------------------------------------

void ItemWorkDialog::ShowGauge(bool on, int32_t width)
{
    if (gauge)
    {
        gauge->SetVisible(on);
        gauge->SetWidth(width);
    }
    if (gaugeBack)
        gaugeBack->SetVisible(on);
}

void ItemWorkDialog::StartWork(int16_t sound)
{
    // A second start during the work is ignored, so it neither sets the gauge back nor sounds
    // again.
    if (std::exchange(working, true))
        return;
    workStart = pclClient->GetClock();
    if (sound)
        pclClient->QueueEffectSound(sound);
    ShowState();
}

void ItemWorkDialog::StartWithSacrifice(bool fits, const std::u16string& otherwise)
{
    if (IsWorking() ||
        !AreThere({ { kTarget, NotifyText(75) }, { kSacrifice, NotifyText(76) }, { kMaterial, NotifyText(77) } }))
        return;
    if (Part(kTarget).slot == Part(kSacrifice).slot)
        return Tell(NotifyText(130));
    if (!fits)
        return Tell(otherwise);
    // The things are checked once more because this may run only after the player has answered,
    // and they can be gone by then.
    const auto startIfAllIsThere = [this]
    {
        if (IsStillThere(kTarget) && IsStillThere(kSacrifice) && IsStillThere(kMaterial))
            StartWork();
    };
    if (Part(kSacrifice).item.CountSockets() == 0)
        startIfAllIsThere();
    else
        AskToWork(MessageBoxText(1496), MessageBoxText(1507).WithValues(u""), startIfAllIsThere);
}

void ItemWorkDialog::AskToWork(TextId title, const std::u16string& text, Answer yes)
{
    MsgBoxInfo question;
    question.Set(this, title.Get(), text.c_str(), MsgBoxInfo::kYesNo, 0);
    // asked is a copy made now, so every later check compares the places with what lay there when
    // the question was put.
    question.picks.push_back({ [this, asked = things] { return things == asked; }, ItemName(Part(kTarget).item) });
    Ask(std::move(question), std::move(yes));
}

void ItemWorkDialog::StopWork()
{
    working = false;
    ShowGauge(false, 0);
}

void ItemWorkDialog::DrawHookAfter(int32_t, int32_t)
{
    if (!working)
        return;
    // The difference is unsigned, so it stays right when the clock wraps around. It is capped at
    // the full time, which keeps the gauge within its width: 250 ms of a gauge 120 wide give 30.
    const uint32_t elapsed = std::min(pclClient->GetClock() - workStart, kWorkMs);
    ShowGauge(true, int32_t(elapsed * uint32_t(gaugeWidth) / kWorkMs));
    // While MayFinish says no, the gauge stays full and the question is put again at the next
    // drawing.
    if (elapsed < kWorkMs || !MayFinish())
        return;
    if (std::ranges::any_of(kAll, [this](Place place) { return Has(place) && !IsStillThere(place); }))
    {
        ResetWork();
        Tell(texts::ItemGone);
    }
    else
        FinishWork();
    // Follows FinishWork, so a StartWork from within it has no effect: working is still set then.
    StopWork();
    ShowState();
}

// --- Small things ----------------------------------------------------------------------------------------------------

void ItemWorkDialog::Refuse(std::span<const Refusal> refusals, int32_t code)
{
    // The first match wins, so a line with kAnyCode hides all that follow it. A code without a
    // match says nothing.
    for (const Refusal& refusal : refusals)
        if (refusal.code == code || refusal.code == kAnyCode)
            return Refuse(refusal.text, refusal.sound);
}

void ItemWorkDialog::Refuse(TextId text, int16_t sound, LineColour colour)
{
    Tell(text, colour);
    if (sound)
        pclClient->QueueEffectSound(sound);
}

// { 0, 0, 812 } gives 812, { 0, -1 } gives -1 and an empty list gives 0.
int32_t ItemWorkDialog::FirstMaterial(std::span<const int32_t> list)
{
    const auto found = std::ranges::find_if(list, [](int32_t unique) { return unique > 0; });
    return found != list.end() ? *found : list.empty() ? 0 : list.back();
}

cltItemManagerClient& ItemWorkDialog::Items() { return pclClient->GetItemManager(); }

// One stack must hold the whole count: two stacks of 3 do not serve for 5. An earlier number wins
// over a later one wherever in the squad it lies. Without a match the entry is empty.
ItemEntry FindStack(std::span<const int32_t> uniques, int32_t count)
{
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    for (const int32_t unique : uniques)
        for (ItemSearchResult found = persons.FindItemInMaster(kOwnSlot, int16_t(unique)); found.IsFound();
             found = persons.FindItemInSquadFrom(kOwnSlot, int16_t(unique), &found))
            if (const ItemEntry entry = BagSearch::Of(found).GetEntry(); entry.item.count >= count)
                return entry;
    return {};
}

void ItemWorkDialog::PlaceLeftOfBag()
{
    constexpr int32_t kGap = 10;
    // Also sets the height that is kept when the large bag is not open.
    CentreOnScreen();
    // With a width of 300, a bag at 400 puts the window at 90. A bag at 305 leaves less than the
    // 310 needed, so on a screen 1024 wide the window goes to 212, left of the middle.
    if (const auto* const all = pclClient->GetDialog<CFSolInvenAllDlg>())
        SetPosition(all->GetX() >= GetWidth() + kGap ? all->GetX() - GetWidth() - kGap
                                                     : pclClient->GetScreenWidth() / 2 - GetWidth(),
            all->GetY());
    else
        SetPosition(pclClient->GetScreenWidth() / 2 - GetWidth(), GetY());
}
