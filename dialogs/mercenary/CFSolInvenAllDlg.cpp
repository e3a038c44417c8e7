/*
 * Lays the squad's bag out as a grid of slots and runs the windows around it: the extra bags, a
 * bar of quick slots and two menus. OnCreate builds these children first, because ShowTab and
 * PlaceWindows use them without a null check. After that Action polls the game: it picks the
 * category that may be touched, refreshes the slots and redraws the glows. What is marked for the
 * waste bin lives in slots, and ShowMarks mirrors it as frames. New items and running cool-downs
 * are static, so they can be noted while the window is closed.
 */
#include "dialogs/mercenary/CFSolInvenAllDlg.h"

#include "core/WindowIds.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/item/CFCubeDlg.h"
#include "dialogs/item/CFMassBoxOpenDlg.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/item/CFSolEquipItemPopupDlg.h"
#include "dialogs/item/CFSolInfoSpecialItemDlg.h"
#include "dialogs/login/CFQuickSlot.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolExtraInvenDlg.h"
#include "dialogs/mercenary/CFSolSelectMarble.h"
#include "game/char/Lookups.h"
#include "game/char/OwnDoings.h"
#include "game/char/TalismanMarks.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/HeldItemEntry.h"
#include "game/item/cltPItemInfo.h"
#include "present/cltItemRequestQueue.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/PictureGrid.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Slot numbers start at kBagStart, but the places in the grid and in the list view start at 0.
// Code that goes from one to the other adds or subtracts kFirstSlot.
static constexpr int32_t kFirstSlot = cltItemSlotController::kBagStart, kSlots = 90;
// So many frames are made ahead in OnCreate; ShowMarks moves and hides them instead of making new
// ones.
static constexpr int32_t kMaxMarked = 30;

// A tab's place in its names, and what it shows.
static constexpr const char16_t* kTabNames[] = { u"all", u"equip", u"pack", u"heal", u"book", u"quest" };
// Runs parallel to kTabNames and kTabTexts, with the tab's number as the index: tab 1 is "equip",
// shows kWornItems and has text 2804. A new tab needs an entry in all three, in the same place,
// and a higher kTabs.
static constexpr ItemCategory kTabItems[] = { kAllItems, kWornItems, kPackItems, kFoodItems, kBookItems, kQuestItems };
static constexpr int32_t kTabTexts[] = { 2812, 2804, 2805, 2810, 5867, 2811 };

// A step of 46 with pictures of 44 leaves 2 pixels between neighbours. ShowMarks asks this same
// grid for its places, so the frames follow if the grid is moved.
static constexpr PictureGrid kPlaces = { .id = 4624,
    .count = kSlots,
    .columns = 10,
    .start = { 18, 45 },
    .step = { 46, 46 },
    .size = { 44, 44 },
    .picture = u"dui/image/image_44X44_Item_00.tga" };

const DialogLayout& CFSolInvenAllDlg::Layout() const
{
    using D = CFSolInvenAllDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(4623, u"imagestatic_deck", kNoMouse),
        Unnamed<CDUIButton>(4566, u"button_massboxopen", InterfaceText(6920), Click<&D::OpenBoxes>),
        Unnamed<CDUIButton>(4567, u"button_extrainvenall", InterfaceText(5869), Click<&D::ToggleExtraBags>),
        Bind<&D::sort>(4568, u"button_autosort", InterfaceText(1143), Click<&D::Sort>),
        Unnamed<CDUIImageStatic>(4569, u"imagestatic_category%s", Each{ kTabNames }, kNoMouse),
        Bind<&D::tabs>(4575, u"button_category%s", Each{ kTabNames }, Click<&D::ShowTab>),
        Bind<&D::trash>(4610, u"button_trash", InterfaceText(5857), Click<&D::ToggleWasteBin>),
        Bind<&D::discard>(4622, u"button_trash_selected", kHidden, Click<&D::Discard>),
        Bind<&D::bag>(4581, u"listview_inventory"),
        CloseButton(u"button_close", Click<&D::CloseAll>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SolInvenAll/DLG_SolInvenAll.ddf",
        .dialog = u"dialog_SolInvenAll",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 50,
        .until = Moment::House | Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFSolInvenAllDlg, CFSolInvenAllDlg::kId, Made::BeforeNeeded);

void CFSolInvenAllDlg::OnCreate()
{
    // The frames reuse the grid of the slots, with their own id, count and picture, so both have
    // the same size and spacing.
    AddPictures(*this, kPlaces, bag);
    PictureGrid chosen = kPlaces;
    chosen.id = 4611;
    chosen.count = kMaxMarked;
    chosen.picture = u"dui/image/image_inven_slot_select.TGA";
    marks = AddPictures(*this, chosen);
    for (int32_t i = 0; i < kTabs; i++)
        tabs[size_t(i)]->SetCaptionText(InterfaceText(kTabTexts[i]).Get());

    slots.Attach(cltItemSlotController::kBag, { &bag, 1 }, kFirstSlot, kSlots);
    for (int32_t i = 0; i < kExtraBags; i++)
    {
        // The extra bags take consecutive window ids from CFSolExtraInvenDlg::kId on, and SetBag
        // tells each which of the four it is.
        auto* const extra = extraBags[size_t(i)] = CreateChild<CFSolExtraInvenDlg>(CFSolExtraInvenDlg::kId + i);
        extra->SetBag(i);
    }
    // Rests that are over must be left out: CoolDown divides by the time that remains.
    for (const Rest& rest : rests) // what was used while the bag was closed
        if (!rest.IsOver())
            coolDowns.emplace_back(*this, rest);
    quickBar = CreateChild<CFQuickSlotInvenChild>();
    itemMenu = CreateChild<CFSolEquipItemPopupDlg>(CFSolEquipItemPopupDlg::kId + 1);
    specialMenu = CreateChild<CFSolInfoSpecialItemDlg>();
    // The four bags appear together as soon as one of them is rented, unless the player had hidden
    // them before.
    const bool hasAny = std::ranges::any_of(extraBags, &CFSolExtraInvenDlg::IsRented);
    for (CFSolExtraInvenDlg* const extra : extraBags)
        extra->SetVisible(extraBagsShown && hasAny);
    Refresh();
    ShowMarks();
    NoteOwnDoing(1, 1);
    ShowTab(0);
    PlaceWindows();

    pclClient->CloseDialog(kWareHouseWindow);
    if (cltPersonInfoChild* const person = FindOwnPerson())
        MarkWornTalismans(person->GetTalismans());
    // Comes last, when the children exist: OnDestroy goes through the extra bags and may ask them
    // for their ids.
    if (pclClient->GetHousingManager().IsEditingOwnHouse()) // his hands are full
        CloseDialog();
}

// Extra bags are null until OnCreate has made them, and both loops here allow for that.
void CFSolInvenAllDlg::Refresh()
{
    slots.Refresh();
    if (wasteBin)
        ShowMarks();                                  // sorting moves what is marked
    for (CFSolExtraInvenDlg* const extra : extraBags) // one may have been rented for longer
        if (extra)
            extra->Refresh();
    const bool hasAny =
        std::ranges::any_of(extraBags, [](const CFSolExtraInvenDlg* extra) { return extra && extra->IsRented(); });
    // The sort button doubles as memory: disabled means that the last Refresh found no rented bag.
    // Going from none to one therefore shows the bags, unless the player has hidden them. The
    // button must be set after this test, or the change would go unnoticed.
    if (hasAny && !sort->GetEnabled() && extraBagsShown) // his first one: here it is
        ShowExtraBags(true);
    sort->SetEnabled(hasAny);
}

// Above the extra bags, its right edge on theirs; the bar of quick slots is the lowest.
void CFSolInvenAllDlg::PlaceWindows()
{
    constexpr int32_t gap = 2, below = 16;
    const Size screen = ui::ScreenSize();
    const int32_t bagWidth = extraBags[0]->GetWidth(), bagHeight = extraBags[0]->GetHeight();
    // Centres four bags and the three gaps between them. With a screen of 1024 and bags of 200,
    // left is (1024 - 800 - 6) / 2 = 109 and right is 109 + 4 * 202 - 2 = 915, which leaves 109 on
    // the other side too.
    const int32_t left = (screen.width - kExtraBags * bagWidth - (kExtraBags - 1) * gap) / 2;
    const int32_t height = GetHeight() + below + bagHeight + quickBar->GetHeight();
    // On a screen too low for everything the top edge stays in sight and the lower windows run
    // over the bottom.
    const int32_t top = std::max(0, (screen.height - height) / 2);
    // On a narrow screen left turns negative and the row of bags is wider than the screen; the cut
    // keeps the main window's right edge inside.
    const int32_t right = std::min(left + kExtraBags * (bagWidth + gap) - gap, screen.width);
    SetLocation(right - GetWidth(), top);
    for (int32_t i = 0; i < kExtraBags; i++)
        extraBags[size_t(i)]->SetLocation(left + i * (bagWidth + gap), top + GetHeight() + below);
    // Hidden bags take up no room: the bar then moves up to 2 pixels below the main window.
    const bool hasBags = std::ranges::any_of(extraBags, &CFSolExtraInvenDlg::IsVisible);
    Point bar = { right - quickBar->GetWidth(), top + GetHeight() + (hasBags ? below + bagHeight : gap) };
    // On a low screen it reaches the game's own bar, and lies over it.
    if (const auto* const own = pclClient->GetDialog<CFQuickSlot>();
        own && own->IsVisible() && bar.y + quickBar->GetHeight() > own->GetY())
        bar = { own->GetX(), screen.height - quickBar->GetHeight() };
    quickBar->SetLocation(bar.x, bar.y);
}

// The filter goes first, so that the slots are refreshed under the category that holds now. It is
// polled because a battle or another window can begin and end without a call to this dialog.
void CFSolInvenAllDlg::Action()
{
    ApplyFilter();
    slots.Refresh();
    for (CFSolExtraInvenDlg* const extra : extraBags)
        extra->Action();
    quickBar->Action();
    ShowEffects();
}

void CFSolInvenAllDlg::OnDestroy()
{
    newThings.clear(); // he has seen them
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    // A drag that began in an extra bag would otherwise outlive the window it came from.
    for (const CFSolExtraInvenDlg* const extra : extraBags)
        if (dialogs.IsDragActive() && dialogs.GetDragSourceDialogId() == extra->GetDialogId())
            dialogs.CancelDrag();
}

void CFSolInvenAllDlg::CloseAll()
{
    pclClient->CloseDialog(CFRepositoryDlg::kId);
    pclClient->CloseDialog(CFSolEquipInven::kId);
    CloseDialog();
}

// --- What is shown ---------------------------------------------------------------------------------------------------

void CFSolInvenAllDlg::ShowTab(int32_t newTab)
{
    tab = newTab;
    ChooseTab(tabs, tab);
    // Applied at once, so that the click shows its effect without waiting for the next Action.
    ApplyFilter();
}

// Nothing can be taken while the items are needed elsewhere.
void CFSolInvenAllDlg::ApplyFilter()
{
    const cltCharClient* const self = FindOwnChar();
    const auto isShown = [](WindowId id)
    {
        const CDialogInterface* const dialog = pclClient->GetDialog(id);
        return dialog && dialog->IsVisible();
    };
    const auto* const cube = pclClient->GetDialog<CFCubeDlg>();
    // The roulette and the marble window block the bag by being visible, the cube only while it is
    // busy. An open waste bin blocks it too. Without an own character there is no battle to
    // consider.
    const bool isNeeded = (self && self->IsInBattle()) || isShown(CFCardRouletteDlg::kId) ||
                          isShown(CFSolSelectMarble::kId) || (cube && cube->IsBusy()) || wasteBin;
    const ItemCategory category = isNeeded ? kNoItems : kTabItems[tab];
    slots.SetCategory(cltItemSlotController::kBag, category);
    for (CFSolExtraInvenDlg* const extra : extraBags)
        extra->GetSlots().SetCategory(cltItemSlotController::kExtraBag, category);
    // The storage follows the same tab and the same block, but just while its window exists.
    if (auto* const storage = pclClient->GetDialog<CFRepositoryDlg>())
        storage->GetSlots().SetCategory(cltItemSlotController::kStorage, category);
}

// The choice is static and so holds for the next opening. PlaceWindows has to come after the loop,
// as it reads the bags' visibility to place the quick slots.
void CFSolInvenAllDlg::ShowExtraBags(bool on)
{
    extraBagsShown = on;
    for (CFSolExtraInvenDlg* const extra : extraBags)
        extra->SetVisible(on);
    PlaceWindows();
}

// The first bag speaks for all four, since they are shown and hidden together. The flag
// extraBagsShown would not do: it can be true while the bags are hidden because none is rented,
// and the first click would then seem to do nothing.
void CFSolInvenAllDlg::ToggleExtraBags() { ShowExtraBags(!extraBags[0]->IsVisible()); }

void CFSolInvenAllDlg::OpenBoxes()
{
    if (pclClient->GetDialog<CFMassBoxOpenDlg>())
        pclClient->CloseDialog(CFMassBoxOpenDlg::kId);
    else
        pclClient->OpenDialog(CFMassBoxOpenDlg::kId);
}

void CFSolInvenAllDlg::Sort()
{
    const cltCharClient* const self = FindOwnChar();
    cltItemRequestQueue& requests = pclClient->GetItemRequests();
    // Sorting moves things to other slots, so it is refused while requests are queued or things
    // are moving. The click is dropped, not kept for later.
    if (!self || self->IsInBattle() || !requests.IsEmpty() || requests.AreThingsMoving())
        return;
    slots.SortBag();
}

// --- The waste bin ---------------------------------------------------------------------------------------------------

bool CFSolInvenAllDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    if (!ItemSlotDialog::OnEvent(event, controlId, control))
        return false;
    // A press in a list view puts both menus away, but the shine of a new item goes only when the
    // press was in this bag.
    if (event == EVENT_DUI_LISTVIEW_LBUTTONDOWN || event == EVENT_DUI_LISTVIEW_RBUTTONDOWN)
    {
        itemMenu->SetVisible(false);
        specialMenu->SetVisible(false);
        if (control == bag)
            SetNew(bag->GetSelectedIndex(), false);
    }
    // Done after each event that the base class lets through, so the frames follow the marks
    // however they changed.
    ShowMarks();
    return true;
}

void CFSolInvenAllDlg::ShowItemMenu(const PickedItem& thing) { itemMenu->ShowFor(thing, pclClient->GetMousePos()); }

void CFSolInvenAllDlg::SetNew(int32_t slot, bool on)
{
    // Removing comes first in both cases, so a slot told twice still has one entry. Entries whose
    // item has gone are swept out on the way.
    std::erase_if(newThings, [slot](const PickedItem& thing) { return !thing.IsThere() || thing.GetSlot() == slot; });
    if (on)
        newThings.push_back(PickedItem::Told(slot));
}

void CFSolInvenAllDlg::ShowSpecialMenu(const PickedItem& thing, int32_t member)
{
    specialMenu->ShowMenu(thing, member, pclClient->GetMousePos());
}

bool CFSolInvenAllDlg::TakeDrop(const CDUIControl& control, const PickedItem& thing)
{
    // The waste bin button is the one control here that takes a drop; false reports that nothing
    // was done with it.
    if (&control != trash)
        return false;
    slots.DropItem(thing);
    return true;
}

// One button with three effects. With the bin closed it opens it and asks for items; with items
// marked it discards them and leaves the bin open; with nothing marked it closes the bin.
void CFSolInvenAllDlg::ToggleWasteBin()
{
    constexpr int32_t chooseItems = 3216;
    if (wasteBin && !slots.GetMarked().empty())
        return Discard();
    SetWasteBin(!wasteBin);
    if (wasteBin)
        Tell(NotifyText(chooseItems));
}

void CFSolInvenAllDlg::Discard()
{
    slots.Discard();
    ShowMarks();
}

// Marks are cleared both ways, so a bin opens empty and leaves no frames when it closes. The flag
// also makes ApplyFilter choose kNoItems from the next Action on.
void CFSolInvenAllDlg::SetWasteBin(bool on)
{
    wasteBin = on;
    slots.SetMarking(on);
    slots.ClearMarks();
    discard->SetVisible(on);
    ShowMarks();
}

void CFSolInvenAllDlg::ShowMarks()
{
    const auto& marked = slots.GetMarked();
    for (size_t i = 0; i < marks.size(); i++)
    {
        // Frame i belongs to marked item i. With two items marked, frames 0 and 1 are placed, and
        // the others get -1 and are hidden.
        const int32_t slot = i < marked.size() ? marked[i].GetSlot() : -1;
        marks[i]->SetVisible(slot >= kFirstSlot);
        if (slot < kFirstSlot)
            continue;
        const Point place = kPlaces.PlaceOf(slot - kFirstSlot);
        marks[i]->SetLocation(place.x, place.y);
    }
}

// --- Talismans -------------------------------------------------------------------------------------------------------

static void SetTalisman(int32_t slot, uint8_t state)
{
    // Does nothing if the own person, his items or the record is missing. The mark is kept on the
    // client's item record, where ShowEffects reads it.
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
    if (cltItem* const item = items ? items->GetRecord(slot) : nullptr)
        item->SetClientMark(state);
}

void CFSolInvenAllDlg::MarkTalisman(int32_t slot) { SetTalisman(slot, 1); }

// ShowEffects lets a mark of 1 glow, so 2 ends the glow.
void CFSolInvenAllDlg::UnmarkTalisman(int32_t slot) { SetTalisman(slot, 2); }

// --- What lies over the slots ----------------------------------------------------------------------------------------

std::vector<int32_t> CFSolInvenAllDlg::FindSlots(
    const std::function<bool(int32_t slot, const cltItem& item)>& isWanted) const
{
    // The test gets the slot's number, with kFirstSlot added, but the result holds places from 0,
    // as the list view counts them. Empty slots are passed over, and the extra bags are not
    // searched.
    std::vector<int32_t> found;
    for (int32_t i = 0; i < kSlots; i++)
    {
        const cltItem* const item = slots.FindItem(ItemLocation::Make(0, 0, int16_t(kFirstSlot + i), 0));
        if (item && !item->IsEmpty() && isWanted(kFirstSlot + i, *item))
            found.push_back(i);
    }
    return found;
}

static constexpr float kCoolDownEffect = 500; // it lasts

// Unsigned subtraction stays right when a 32-bit clock wraps: from 0xFFFFFFF0 to 0x10 gives 32.
uint32_t CFSolInvenAllDlg::Rest::GetPassed() const { return pclClient->GetClock() - start; }

// Fits the effect to the time that remains. A fresh rest of 10000 gives 500 / 10000 = 0.05; if
// 7500 have passed when the bag opens, it is 500 / 2500 = 0.2. The rest must not be over, or the
// divisor is 0 or wraps round.
CFSolInvenAllDlg::CoolDown::CoolDown(CDUIDialog& dialog, const Rest& rest)
    : rest(rest), effects(dialog, u"NGimg\\DUI\\cooltime.nif", kCoolDownEffect / float(rest.length - rest.GetPassed()))
{
}

// Once the item has been used, all of its kind rest.
void CFSolInvenAllDlg::StartCoolDown(int32_t unique, uint32_t milliseconds)
{
    const cltCharClient* const self = FindOwnChar();
    // A length of 0 must stop here, as it would become the divisor of the effect.
    if (!self || self->IsInBattle() || milliseconds == 0)
        return;
    // Using the same kind again restarts its rest, and finished ones are dropped, so the list
    // stays short. The new rest is stored even if the bag is closed; OnCreate picks it up later.
    std::erase_if(rests, [=](const Rest& one) { return one.unique == unique || one.IsOver(); });
    const Rest& rest = rests.emplace_back(Rest{ unique, pclClient->GetClock(), milliseconds });
    auto* const open = pclClient->GetDialog<CFSolInvenAllDlg>();
    if (!open)
        return;
    open->coolDowns.remove_if([=](const CoolDown& one) { return one.rest.unique == unique; });
    open->coolDowns.emplace_back(*open, rest);
}

// Talismans that work glow, and so does the item that another dialog holds; new items shine.
void CFSolInvenAllDlg::ShowEffects()
{
    // The slots are searched anew on each call, so an effect follows its item when it is moved.
    talismans.Show(*bag, FindSlots([](int32_t slot, const cltItem& item)
                             { return item.clientMark == 1 || pclClient->GetSelectedItem().IsAt(slot); }));
    newItems.Show(*bag, FindSlots([](int32_t slot, const cltItem&)
                            { return std::ranges::count(newThings, slot, &PickedItem::GetSlot) > 0; }));
    // Finished rests go before the drawing, and their effects go with them.
    coolDowns.remove_if([](const CoolDown& one) { return one.rest.IsOver(); });
    for (CoolDown& one : coolDowns)
        one.effects.Show(*bag, FindSlots([&](int32_t, const cltItem& item) { return item.unique == one.rest.unique; }));
}
