/*
 * Shows one page of a nation's warehouse beside the player's own bag and lets the chief ask for
 * things back. SetOwner picks the nation and asks for the first page, SetPageData puts the arrived
 * page into store, and the binder brings store.items into the list view. DescribeDeposits then
 * goes over the entries with their dates and names, so it has to follow each update of the binder.
 * TakeBack only sends a request; the thing leaves the page when RemoveRecalled is called.
 */
#include "dialogs/community/CFNatioalWareHouseDlg.h"

#include "base/NDate.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/item/CFSolInven.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"

#include <algorithm>

static constexpr int32_t kDaysNeeded = 7;

static bool HasLainLongEnough(const PackedTime& deposited)
{
    // Without a clock the packed value 0 stands in for today.
    const PackedTime* const now = pclClient->GetCurDateTime();
    NDate today, then;
    today.SetFromPacked(now ? now->value : 0);
    then.SetFromPacked(deposited.value);
    // What was deposited on the 1st may be taken from the 8th on: 8 - 1 = 7.
    return DaysBetween(then, today) >= kDaysNeeded;
}

const DialogLayout& CFNatioalWareHouseDlg::Layout() const
{
    using D = CFNatioalWareHouseDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::focus>(6499, u"imagestatic_highlight", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(6500, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(6501, u"statictext_title", DT_LEFT),
        Bind<&D::bagPlace>(6502, u"statictext_solinven"),
        Unnamed<CDUIStatic>(6503, u"statictext_date"),
        Unnamed<CDUIStatic>(6504, u"statictext_explain", DT_LEFT),
        PageText<&D::pager>(6505, u"editbox_page"),
        Bind<&D::restore>(6506, u"button_restore", Click<&D::TakeBack>),
        PageButton<&D::pager, -1, &D::AskForPage>(6507, u"button_pre"),
        PageButton<&D::pager, +1, &D::AskForPage>(6508, u"button_next"),
        Bind<&D::list>(6509, u"listview_ware", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickItem>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NationalWareHouse/DLG_NationalWareHouseDlg.ddf",
        .dialog = u"dialog_nationalwarehouse",
        .controls = controls,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFNatioalWareHouseDlg, CFNatioalWareHouseDlg::kId);

void CFNatioalWareHouseDlg::OnCreate()
{
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    // The static text of the layout only marks the place where the bag goes.
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    bag->Show();
    // The binder is tied to this dialog's own array. Update() is given no items later, so store
    // has to be filled in place before it is called.
    binder.Bind(*list, store.items);
    Send(GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATELIST, int32_t(0));
}

void CFNatioalWareHouseDlg::Action()
{
    // SetOwner calls this too, so that the button fits the new owner at once.
    bag->Action();
    restore->SetEnabled(!isForeign && IsGuildMaster() && LeadsOwnNation()); // the nation may get another chief
}

void CFNatioalWareHouseDlg::SetOwner(NationId nation, bool isOfOthers)
{
    owner = nation;
    isForeign = isOfOthers;
    Action();
    // The owner is set before the first page is asked for, because AskForPage sends nothing
    // without one.
    pager.Ask(0);
}

void CFNatioalWareHouseDlg::AskForPage(int32_t wanted)
{
    if (owner)
        Send(GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATEPAGE, NationStorePageRequest{ owner, wanted });
}

void CFNatioalWareHouseDlg::SetPageData(const NationStorePage& page)
{
    constexpr int32_t pages = 3;
    store = page;
    // The page counts as the one last wanted; its number is not taken from the data.
    pager.Arrived(pager.GetWanted(), pages);
    // The frame sits at a fixed place over one cell, so it is hidden here and not left around
    // something else.
    if (binder.Update())
        focus->SetVisible(false);
    DescribeDeposits();
}

// What lies there tells since when, of whom, and when it may be taken; until then it looks disabled.
void CFNatioalWareHouseDlg::DescribeDeposits()
{
    constexpr int32_t deposit = 2820, dimmed = 1;
    for (int32_t slot = 0; slot < NationStorePage::kSlots; slot++)
    {
        CDUIListViewItem* const entry = list->GetItem(slot);
        // Slots without an entry have nothing to describe.
        if (!entry)
            continue;
        NDate since, free;
        since.SetFromPacked(store.slots[slot].deposited.value);
        free = since;
        // The same number of days as in HasLainLongEnough. A deposit of 28 January 2024 gives
        // 2024/2/4, without leading zeros.
        free.AddDays(kDaysNeeded);
        const NationStorePage::People& people = store.people[slot];
        entry->block.toolTipKind = 0; // one text alone
        entry->thing.reset();
        entry->text = InterfaceText(deposit).With(u"itemname", entry->title, u"%year", since.year, u"%month",
            since.month, u"%day", since.day, u"TCHAR", people.from, u"getchar", people.by, u"getday",
            Format(u"%d/%d/%d", free.year, free.month, free.day));
        // TakeBack makes the same test, so what looks disabled is also refused there.
        if (!HasLainLongEnough(store.slots[slot].deposited))
            list->SetItemState(slot, dimmed);
    }
}

void CFNatioalWareHouseDlg::PickItem()
{
    const int32_t slot = binder.GetSelectedIndex();
    focus->SetVisible(slot >= 0);
    if (slot < 0)
        return;
    const Rect cell = list->GetCellRect(slot);
    // The frame begins a little outside the cell: for a cell at 100, 50 it is put at 97, 48.
    focus->SetLocation(cell.left - 3, cell.top - 2);
}

void CFNatioalWareHouseDlg::TakeBack()
{
    constexpr int32_t isWar = 1216;
    const int32_t slot = binder.GetSelectedIndex();
    const MyNationInfo& nation = OwnNation();
    // A selected cell may be empty, so the item is checked besides the index.
    if (slot < 0 || !binder.GetSelected() || !HasLainLongEnough(store.slots[slot].deposited))
        return;
    // One hostile nation is enough to block this, even when atWarWith is empty.
    if (nation.atWarWith || std::ranges::any_of(nation.enemies, &NationId::operator bool))
        return Tell(NotifyText(isWar));
    // The page goes along because slot counts only within the page shown.
    if (nation.id)
        Send(GAMEMSG_REQUEST_NATIONALWAREHOUSE_RECALLITEM,
            NationStoreRecall{ .nation = nation.id, .slot = slot, .page = pager.GetPage(), .item = store.items[slot] });
}

void CFNatioalWareHouseDlg::RemoveRecalled(const NationStoreRecalled& news)
{
    // The slot may count through all pages or within its own. On page 1, kSlots + 2 gives 2; a
    // plain 2 gives a negative number and is taken as it stands. On page 0 both are the same.
    const int32_t onPage = news.slot - news.page * NationStorePage::kSlots, slot = onPage < 0 ? news.slot : onPage;
    // The player may have turned the page meanwhile, or something else may lie in the slot; then
    // nothing is removed.
    if (news.page != pager.GetPage() || slot < 0 || slot >= NationStorePage::kSlots ||
        store.items[slot].unique != news.unique)
        return;
    // Deposit and item lie in parallel arrays under one index and must be cleared together.
    store.slots[slot] = {};
    store.items[slot].Init();
    if (binder.Update())
        focus->SetVisible(false);
    DescribeDeposits();
}
