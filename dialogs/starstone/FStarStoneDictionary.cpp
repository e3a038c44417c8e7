/*
 * Draws the star stone table as a grid of fifty cells a page and hands stones from it to the panel
 * of the chosen mode. A new filter, sort order or mode ends in Refresh, which collects and sorts
 * the records into stones, sets the pager and has ShowPage fill the cells. A click goes from its
 * row through CellOf and StoneAt to a stone id, and from there to the insert or compose panel or
 * into the selection. CountLeft subtracts what lies on the panel from the player's book, so the
 * numbers drawn are stale after a change on a panel until the page is drawn again.
 */
#include "dialogs/starstone/FStarStoneDictionary.h"

#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/starstone/FStarStoneCompositionDlg.h"
#include "dialogs/starstone/FStarStoneInitSocket.h"
#include "dialogs/starstone/FStarStoneInsertDlg.h"
#include "dialogs/starstone/FStarStoneRegisterDlg.h"
#include "dialogs/starstone/FStarStoneSetSocket.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "net/records/Dictionary.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"

#include <algorithm>

// Sort types below kByRank are indices into StarStoneRecord::bonuses; 26 and 27 are orders by rank
// and must not be used as such an index. kShine is the one model in effects.
static constexpr int32_t kByRank = 26, kByRankUp = 27, kShine = 0;
static int32_t sortType = 0; // stays when the book is closed

// Row digit first, then the column from 1 to 10, so "110" is row 1, column 10. The order must stay
// row by row, because marks is indexed by cell: entry 9 is "110" and entry 10 is "21".
static constexpr const char16_t* kCellNames[] = { u"11", u"12", u"13", u"14", u"15", u"16", u"17", u"18", u"19", u"110",
    u"21", u"22", u"23", u"24", u"25", u"26", u"27", u"28", u"29", u"210", u"31", u"32", u"33", u"34", u"35", u"36",
    u"37", u"38", u"39", u"310", u"41", u"42", u"43", u"44", u"45", u"46", u"47", u"48", u"49", u"410", u"51", u"52",
    u"53", u"54", u"55", u"56", u"57", u"58", u"59", u"510" };

const DialogLayout& FStarStoneDictionary::Layout() const
{
    using D = FStarStoneDictionary;
    static constexpr const char16_t* tabNames[] = { u"StoneInsert", u"Composition", u"SetSocket", u"InitSocket" };
    // The handlers of rows get the index of the list view, counted from 0, although the names in
    // the layout file count from 1.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(6, u"statictext_view"),
        Bind<&D::registers>(10, u"button_keyregister", Click<&D::SwitchRegister>),
        Bind<&D::takesOut>(11, u"button_outkey", Click<&D::TakeOut>),
        PageButton<&D::pager, -1, &D::ShowPage>(12, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(13, u"button_next"),
        PageText<&D::pager>(14, u"statictext_pagenumber"),
        Unnamed<CDUIButton>(15, u"button_Close", Click<&D::Close>),
        On<&D::Close>(kCloseButton),
        Bind<&D::rows>(20, u"listview_key%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickCell>,
            When<EVENT_DUI_LISTVIEW_RBUTTONDOWN, &D::UseCell>),
        Bind<&D::marks>(100, u"imagestatic_RegisterKey_%s", Each{ kCellNames }, kNoMouse | kHidden),
        Bind<&D::frame>(16, u"imagestatic_SelectKey", kNoMouse | kHidden),
        Unnamed<CDUIButton>(17, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::sorts>(18, u"combobox_Sort", Change<&D::SortBy>),
        Bind<&D::tabs>(30, u"button_%s", Each{ tabNames }, Click<&D::SelectMode>),
        Bind<&D::bagPlace>(40, u"statictext_solinven", kNoMouse),
        Bind<&D::stoneName>(41, u"colorstatic_StarstoneInfo"),
        Bind<&D::stoneFacts>(42, u"colorstatic_StarstoneInfo2"),
        Bind<&D::onlyOwn>(43, u"checkbox_view", Change<&D::Refresh>),
        Bind<&D::icons>(50, u"imagestatic_Starstone_Icon%d", From(1), kNoMouse),
        Bind<&D::titles>(60, u"colorstatic_Title%d", From(1), kNoMouse),
        Bind<&D::panelPlace>(44, u"statictext_standard", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneDictionary.ddf",
        .dialog = u"dialog_KeyDictionary",
        .controls = controls,
        .actionMs = 50,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FStarStoneDictionary, FStarStoneDictionary::kId);

// --- Stones ----------------------------------------------------------------------------------------------------------

static constexpr int32_t kFirstBook = 17, kPlaces = 320;
// The index in the table runs on through the volumes, 320 places each: index 650 is book 17 + 2 =
// 19, place 10.
int32_t StarStoneBookOf(const StarStoneRecord& stone) { return kFirstBook + stone.index / kPlaces; }
int32_t StarStonePlaceOf(const StarStoneRecord& stone) { return stone.index % kPlaces; }

// Without an own person the answer is 0, so the stones are drawn as missing instead of the page
// failing.
int32_t CountStarStones(const StarStoneRecord& stone)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    return self ? self->GetDictionary().GetCount(StarStoneBookOf(stone), StarStonePlaceOf(stone)) : 0;
}

static bool FindStone(int32_t unique, StarStoneRecord& stone)
{
    return pclClient->GetStarStoneManager().GetStarStoneData(unique, stone);
}

// The sort type filters too: sorting by an effect drops the stones that have no bonus of that
// kind. With wantedClass Unknown neither the class nor wantedLevel is looked at.
bool FStarStoneDictionary::IsWanted(const StarStoneRecord& stone) const
{
    const auto& table = pclClient->GetStarStoneManager();
    const cltItemInfo* const info = FindItemInfo({ stone.unique });
    if (!info || info->GetClass() != ItemClass::StarStone || !info->HasFlag(cltItemInfo::Collection))
        return false;
    // The two comparisons come first so that the rank orders never reach bonuses.
    if (sortType > 0 && sortType < kByRank && stone.bonuses[sortType] == 0)
        return false;
    if (onlyOwn->IsChecked() && CountStarStones(stone) == 0)
        return false;
    return wantedClass == ItemClass::Unknown ||
           (table.CanSocketInto(stone.unique, wantedClass) && table.IsLevelAllowed(stone.unique, wantedLevel));
}

std::vector<StarStoneRecord> FStarStoneDictionary::CollectStones() const
{
    std::vector<StarStoneRecord> found;
    // The table has no count here; the first null record ends the walk.
    for (int32_t i = 0; const StarStoneRecord* const stone = pclClient->GetStarStoneManager().GetRecordAt(i); i++)
        if (IsWanted(*stone))
            found.push_back(*stone);
    // Sorting by index first gives the stable sort below its order for equals, so that stones
    // alike in bonus and rank keep their place from one refresh to the next.
    std::ranges::sort(found, {}, &StarStoneRecord::index);
    const auto before = [](const StarStoneRecord& a, const StarStoneRecord& b)
    {
        if (sortType == kByRankUp)
            return a.rank < b.rank;
        // Equal bonuses fall back to the higher rank. Bonuses 5, 9, 5 with ranks 1, 1, 2 come out
        // as 9, then the 5 of rank 2, then the 5 of rank 1. The test for kByRank must stay in
        // front, since 26 is no bonus.
        if (sortType == kByRank || a.bonuses[sortType] == b.bonuses[sortType])
            return a.rank > b.rank;
        return a.bonuses[sortType] > b.bonuses[sortType];
    };
    if (sortType != 0)
        std::ranges::stable_sort(found, before);
    return found;
}

// Three in the book with two of them among the materials leave 1. The last two modes hold no
// stones of the book, so nothing is subtracted there. The result isn't clamped; callers test for
// less than 1 or clamp it themselves.
int32_t FStarStoneDictionary::CountLeft(int32_t unique) const
{
    StarStoneRecord stone;
    int32_t count = FindStone(unique, stone) ? CountStarStones(stone) : 0;
    if (mode == kInsert)
        count -= int32_t(std::ranges::count(insert->GetPlacedStones(), unique));
    else if (mode == kCompose)
        count -= int32_t(std::ranges::count(compose->GetMaterials(), unique));
    return count;
}

int32_t FStarStoneDictionary::StoneAt(int32_t cell) const
{
    // With First() at 50, cell 7 is stone 57, or 0 if there are only 55. The test for a negative
    // cell matters because selected is -1 when nothing is chosen, which would otherwise hit the
    // last stone of the page before.
    const int32_t index = pager.First() + cell;
    return cell >= 0 && cell < kCells && index < int32_t(stones.size()) ? stones[size_t(index)].unique : 0;
}

// --- The window ------------------------------------------------------------------------------------------------------

void FStarStoneDictionary::OnCreate()
{
    constexpr float shine = 3;
    // The order must follow Mode, since panels is indexed by it. The two pointers kept by type are
    // the same windows, for the calls that CDialogInterface doesn't have.
    panels = { insert = CreateChild<FStarStoneInsertDlg>(), compose = CreateChild<FStarStoneCompositionDlg>(),
        CreateChild<FStarStoneSetSocket>(), CreateChild<FStarStoneInitSocket>() };
    for (CDialogInterface* const panel : panels)
        panel->SetPosition(panelPlace->GetX(), panelPlace->GetY());
    bag = CreateChild<FFIlterSolInvenDlg>();
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    effects.SetOwner(this);
    effects.LoadModel(kShine, u"NGimg\\Congratulation_Icon_FX.nif", shine);
    sorts->SetArrow(u"DUI/Button/dropdown_button_01_56x12.TGA", { 14, 12 });
    FillSorts();
    // In the order of tabs, and so of Mode; there must be one text for each tab.
    static constexpr int32_t tips[] = { 6715, 6714, 6716, 6717 };
    for (size_t i = 0; i < tabs.size(); i++)
        tabs[i]->SetTipText(InterfaceText(tips[i]).Get());
}

// Each entry carries its sort type as data, because effects that aren't shown leave gaps: if only
// types 0, 3 and 5 are shown, type 3 stands at position 1.
void FStarStoneDictionary::FillSorts()
{
    const auto& table = pclClient->GetStarStoneManager();
    for (int32_t type = 0; type < kByRank; type++)
        if (table.IsEffectShown(type))
            sorts->AddTextItem(InterfaceText(table.GetEffectValue(type)).Get(), type);
    sorts->AddTextItem(InterfaceText(6740).Get(), kByRank);
    sorts->AddTextItem(InterfaceText(6741).Get(), kByRankUp);
    // sortType outlives the window, so a newly created box is set to the order chosen before,
    // found by data and not by position.
    for (int32_t i = 0; i < sorts->GetCount(); i++)
        if (sorts->GetItem(i)->data == sortType)
            sorts->SetSelectedIndex(i);
}

// A table that isn't loaded or active, or a missing character, stops this silently; an open shop
// or trade of the player's own is told.
void FStarStoneDictionary::Show()
{
    constexpr int32_t keepsShop = 3401, trades = 3402;
    const auto& table = pclClient->GetStarStoneManager();
    const auto* const trade = pclClient->GetDialog<CFPrivateTradeDlg>();
    cltCharClient* const self = FindOwnChar();
    if (!table.IsLoaded() || !table.IsActive() || !self)
        return;
    if (self->GetShopOpen())
        return Tell(NotifyText(keepsShop));
    if (trade && trade->IsTradeOpen())
        return Tell(NotifyText(trades));
    // Must come before SelectMode, whose final Refresh does nothing while the window isn't meant
    // to be visible.
    SetVisible(true);
    SelectMode(mode);
    CentreOnScreen();
    ShowExplanation(0);
}

// mode is left alone, so the next Show comes back to the same tab. The register window isn't one
// of the panels and has to be closed on its own.
void FStarStoneDictionary::Hide()
{
    SetVisible(false);
    for (CDialogInterface* const panel : panels)
        panel->Hide();
    effects.HideAll();
    pclClient->CloseDialog(FStarStoneRegisterDlg::kId);
}

void FStarStoneDictionary::Close()
{
    // Hide alone doesn't touch the shortcut menu, so closing by button tells it first.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kStarStoneButton, false);
    Hide();
}

void FStarStoneDictionary::ShowHelp() { ShowGameHelper(414); }

void FStarStoneDictionary::Action()
{
    if (!IsVisible())
        return;
    panels[size_t(mode)]->Action();
    bag->Action();
}

void FStarStoneDictionary::Refresh()
{
    if (!IsMeantVisible())
        return;
    // Remembered before the list is rebuilt, since ShowPage clears the selection. It is restored
    // only if the same stone is still in that cell; after a new sort order the frame would
    // otherwise mark a different one.
    const int32_t cell = selected, chosen = StoneAt(cell);
    stones = CollectStones();
    pager.SetCount(int32_t(stones.size()), kCells);
    ShowPage();
    if (chosen && StoneAt(cell) == chosen)
        SelectCell(cell);
}

void FStarStoneDictionary::SortBy()
{
    const CDUIComboBoxItem* const item = sorts->GetSelectedItem();
    sortType = item ? int32_t(item->data) : 0;
    Refresh();
}

void FStarStoneDictionary::SetItemFilter(ItemClass itemClass, int32_t level)
{
    wantedClass = itemClass;
    wantedLevel = level;
    Refresh();
}

// Switching off also closes the register window, which could otherwise stay open beside the
// disabled button.
void FStarStoneDictionary::SetButtonsEnabled(bool on)
{
    registers->SetEnabled(on);
    takesOut->SetEnabled(on);
    if (!on)
        pclClient->CloseDialog(FStarStoneRegisterDlg::kId);
}

void FStarStoneDictionary::SelectMode(int32_t newMode)
{
    // In the order of Mode. Composing takes its stones from the book, so its null filter also
    // hides the bag. newMode isn't checked and must be below kModes.
    static constexpr FFIlterSolInvenDlg::Filter filters[] = { StarStonePanel::HasSockets, nullptr,
        StarStonePanel::IsOpenable, StarStonePanel::HasSockets };
    mode = Mode(newMode);
    ChooseTabInWhite(tabs, newMode);
    for (size_t i = 0; i < kModes; i++)
    {
        const bool isChosen = int32_t(i) == newMode;
        icons[i]->SetVisible(isChosen);
        titles[i]->SetVisible(isChosen);
        if (!isChosen)
            panels[i]->Hide();
    }
    bag->SetVisible(filters[newMode]);
    bag->SetFilter(filters[newMode]);
    // After mode is set and the other panels are hidden; Refresh follows last, because the numbers
    // drawn depend on the mode and on what lies on its panel.
    panels[size_t(mode)]->Show();
    Refresh();
}

// --- A page ----------------------------------------------------------------------------------------------------------

Rect FStarStoneDictionary::CellRect(int32_t cell) const
{
    // Cell 23 is column 3 of row 2, both counted from 0. The cell must not be negative.
    const Rect rect = rows[size_t(cell / kColumns)]->GetCellRect(cell % kColumns);
    return { rect.left - 2, rect.top - 3, rect.right, rect.bottom };
}

// Clears the glow and the selection too, so whoever wants either on the new page must set it after
// this call.
void FStarStoneDictionary::ShowPage()
{
    effects.HideAll();
    SelectCell(-1);
    for (CDUIListView* const row : rows)
        row->RemoveAllItems();
    for (int32_t cell = 0; cell < kCells; cell++)
    {
        const int32_t unique = StoneAt(cell), left = unique ? CountLeft(unique) : 0;
        CDUIImageStatic& mark = *marks[size_t(cell)];
        mark.SetVisible(left > 0);
        mark.SetLocation(CellRect(cell).left, CellRect(cell).top);
        if (!unique)
            continue;
        cltItem item;
        item.SetNew(unique);
        // The item is built with a count from 1 to kMaxCount, and the list entry then gets the
        // real number. A stone with none left is thus built as one, shown as 0 and shaded.
        item.count = int16_t(std::clamp(left, 1, cltItem::kMaxCount));
        CDUIListView& row = *rows[size_t(cell / kColumns)];
        SetItemAt(row, cell % kColumns, item);
        if (CDUIListViewItem* const shown = row.GetItem(cell % kColumns))
            shown->count = std::max(left, 0);
        row.SetItemState(cell % kColumns, left > 0 ? itemstate::kPlain : itemstate::kShaded);
    }
}

void FStarStoneDictionary::ShowExplanation(int32_t unique)
{
    cltItem item;
    StarStoneRecord stone;
    // Starts out empty, so an id of 0 clears both fields, and a stone without a record shows its
    // name alone.
    char16_t text[1024] = {};
    const cltItemInfo* const info = unique ? FindItemInfo({ unique }) : nullptr;
    if (info && FindStone(unique, stone))
    {
        item.SetNew(unique);
        pclLogic->GetItemManager().MakeItemExplanation(&item, text, int32_t(std::size(text)), 0, 0);
    }
    stoneName->SetText(info ? info->GetName() : u"");
    stoneFacts->SetText(text);
}

void FStarStoneDictionary::SelectCell(int32_t cell)
{
    selected = cell;
    frame->SetVisible(cell >= 0);
    if (cell >= 0)
        frame->SetLocation(CellRect(cell).left, CellRect(cell).top);
}

int32_t FStarStoneDictionary::CellOf(int32_t row) const
{
    // The pressed column goes before the selected one, which may still be from an earlier click.
    // Column 4 of row 2 gives 24; no column gives -1, which StoneAt turns into 0.
    const int32_t column = rows[size_t(row)]->GetPressedIndex() >= 0 ? rows[size_t(row)]->GetPressedIndex()
                                                                     : rows[size_t(row)]->GetSelectedIndex();
    return column >= 0 && column < kColumns ? row * kColumns + column : -1;
}

// None is -1 here, not 0 as in StoneAt, and a stone whose whole number lies on the panel counts as
// none.
int32_t FStarStoneDictionary::GetSelectedStone()
{
    const int32_t unique = StoneAt(selected);
    return unique && CountLeft(unique) > 0 ? unique : -1;
}

void FStarStoneDictionary::PickCell(int32_t row)
{
    const int32_t cell = CellOf(row), unique = StoneAt(cell);
    if (!unique)
        return;
    const int32_t left = CountLeft(unique);
    ShowExplanation(unique);
    // With a socket or slot selected on the panel, the click fills that place and leaves no
    // selection in the book. Otherwise it selects the cell. The explanation is shown in both
    // cases, even for a stone with none left.
    const bool inserts = mode == kInsert && insert->GetSelectedSocket() >= 0;
    if (inserts || (mode == kCompose && compose->GetSelectedSlot() >= 0))
    {
        if (left < 1)
            return;
        SelectCell(-1);
        if (inserts)
            insert->PlaceStone(insert->GetSelectedSocket(), unique);
        else
            compose->SetMaterial(compose->GetSelectedSlot(), unique);
        return;
    }
    // With none left only taking out is barred and the register button keeps its state. Otherwise
    // both buttons depend on whether the panel holds something.
    if (left < 1)
        takesOut->SetEnabled(false);
    else
        SetButtonsEnabled(
            !(mode == kInsert && insert->HasPlacedStone()) && !(mode == kCompose && compose->HasMaterial()));
    SelectCell(cell);
}

void FStarStoneDictionary::UseCell(int32_t row)
{
    constexpr int32_t noneLeft = 3393, noThing = 3404, noSocket = 3394;
    const int32_t unique = StoneAt(CellOf(row));
    SelectCell(-1);
    if (!unique || (mode != kCompose && mode != kInsert))
        return;
    // Only composing tells that none are left; inserting ends without a word.
    if (CountLeft(unique) < 1)
    {
        if (mode == kCompose)
            Tell(NotifyText(noneLeft));
        return;
    }
    if (mode == kCompose)
        return compose->AddMaterial(unique);
    if (!insert->HasTarget())
        return Tell(NotifyText(noThing));
    // A selected socket goes before the first free one, so its stone can be replaced even when no
    // socket is free.
    const int32_t socket = insert->GetSelectedSocket() >= 0 ? insert->GetSelectedSocket() : insert->FindFreeSocket();
    if (socket < 0)
        return Tell(NotifyText(noSocket));
    insert->PlaceStone(socket, unique);
}

void FStarStoneDictionary::FocusStone(int32_t unique)
{
    constexpr Point middle{ 21, 22 };
    // Searches a fresh list. A stone that the filters leave out isn't found, and then nothing but
    // the refresh happens.
    Refresh();
    const auto found = std::ranges::find(stones, unique, &StarStoneRecord::unique);
    if (unique < 1 || found == stones.end())
        return;
    // Stone 73 is on page 1, cell 23. The glow is placed after ShowPage, which hides all effects.
    const auto index = int32_t(found - stones.begin());
    pager.SetPage(index / kCells);
    ShowPage();
    const Rect place = CellRect(index % kCells);
    effects.PlaceModel(kShine, place.left + middle.x, place.top + middle.y);
    effects.ShowModel(kShine);
}

// --- In and out ------------------------------------------------------------------------------------------------------

void FStarStoneDictionary::TakeOut()
{
    StarStoneRecord stone;
    if (FindStone(StoneAt(selected), stone) && stone.index >= 0)
        Send(
            GAMEMSG_REQUEST_STARSTONE_DICTIONARY_UPDATE, DictionaryRequest{ .book = kFirstBook, .entry = stone.index });
}

void FStarStoneDictionary::SwitchRegister()
{
    auto* const dialog = pclClient->GetOrOpenDialog<FStarStoneRegisterDlg>();
    if (!dialog)
        return;
    // One button both opens and closes the window.
    if (dialog->IsVisible())
        dialog->Hide();
    else
        dialog->Show();
}

void FStarStoneDictionary::OnItemDropped(CDialogInterface* panel, CDUIControl* control)
{
    // Only the panel of the current mode may take the item, and only on one of its places. The
    // compose panel is no StarStonePanel, so the cast gives null and the drop is ignored. The item
    // itself comes from the entry picked in the bag.
    auto* const taker = dynamic_cast<StarStonePanel*>(panel);
    if (taker && taker == panels[size_t(mode)] && control && taker->IsPlace(*control))
        taker->Offer(PickedItem(bag->GetPickedEntry()));
}

void FStarStoneDictionary::OnInventoryPick()
{
    if (auto* const taker = dynamic_cast<StarStonePanel*>(panels[size_t(mode)]))
        taker->Offer(PickedItem(bag->GetPickedEntry()));
}
