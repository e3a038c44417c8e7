/*
 * Lists the stored pieces of the house by kind and lets the player set them up in the room. A
 * click in the list goes through Pick and MayPlace to StartPlacing, which hands a new decoration
 * to the placer; StartMove hands it one that already stands. From then on Action lets the piece
 * follow the mouse, and OnWorldClick ends in Keep or CancelEdit or opens the rotate popup. There
 * is one placer and so one edit at a time, which is why each way to another piece, tab or page
 * cancels first. Save and AskToLeave pass the layout on to the housing manager.
 */
#include "dialogs/housing/CFHouseHoldDesignDlg.h"

#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/HouseNecessities.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemStates.h"

#include <algorithm>

const DialogLayout& CFHouseHoldDesignDlg::Layout() const
{
    using D = CFHouseHoldDesignDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7226, u"statictext_title"),
        Unnamed<CDUIButton>(7232, u"button_help", Help<188>),
        Bind<&D::list>(7233, u"listview_household", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick>),
        Unnamed<CDUIButton>(7229, u"button_setobject", Click<&D::Save>),
        PageButton<&D::pager, -1, &D::TurnPage>(7230, u"button_prev"),
        PageButton<&D::pager, +1, &D::TurnPage>(7231, u"button_next"),
        PageText<&D::pager>(7228, u"statictext_page"),
        Bind<&D::focus>(7225, u"imagestatic_focus", kHidden | kNoMouse),
        Bind<&D::tabs>(7234, u"button_tab%d", From(1), Click<&D::ChooseTab>),
        CloseButton(u"button_cancel", Click<&D::AskToLeave>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseHoldDesignDlg/DLG_HouseHoldDesignDlg.ddf",
        .dialog = u"dialog_householddesign",
        .controls = controls,
        .actionMs = 50,
        .hidden = true,
        .until = Moment::House,
        .beside = Beside::NewOnes };
    return layout;
}
REGISTER_DIALOG(CFHouseHoldDesignDlg, CFHouseHoldDesignDlg::kId);

// Bound once to the array itself; later pages are written into the same array and need only an
// Update.
void CFHouseHoldDesignDlg::OnCreate() { binder.Bind(*list, items); }

// Opens on the first tab and its first page each time, whatever was shown before.
void CFHouseHoldDesignDlg::Show()
{
    CDialogInterface::Show();
    SelectTab(0);
}

void CFHouseHoldDesignDlg::Hide()
{
    // A piece still in hand would otherwise stay with the placer after the list is gone.
    CancelEdit();
    CDialogInterface::Hide();
}

// The dialog can end without Hide, so the edit is given up here as well.
void CFHouseHoldDesignDlg::OnDestroy() { CancelEdit(); }

void CFHouseHoldDesignDlg::Action() { placer.Follow(pclClient->GetMousePos()); }

// --- What lies in store ----------------------------------------------------------------------------------------------

void CFHouseHoldDesignDlg::SelectTab(int32_t index)
{
    // Has to come before the refill: the frame and the piece in hand belong to the old page.
    CancelEdit();
    tab = index;
    pager.page = 0;
    SelectButton(tabs, index);
    FillPage();
}

// A click on the tab that is already open changes nothing, so the page and a running edit survive
// it.
void CFHouseHoldDesignDlg::ChooseTab(int32_t index)
{
    if (index != tab)
        SelectTab(index);
}

// The page buttons change the page number; what remains is to drop the edit and fill the cells.
void CFHouseHoldDesignDlg::TurnPage()
{
    CancelEdit();
    FillPage();
}

// Indexed by the tab. Subtype 21 comes before 22 here, the other way round from the filters of the
// furniture warehouse, so an index from one must not be used in the other.
static constexpr struct
{
    ItemClass itemClass;
    int32_t subtype; // 0: any
} kShown[] = { { ItemClass::HouseFurniture, 0 }, { ItemClass::HouseSofum, 0 }, { ItemClass::HouseWallpaper, 21 },
    { ItemClass::HouseWallpaper, 22 } };

// Each tab has as many pages as the house may have furniture.
void CFHouseHoldDesignDlg::FillPage()
{
    // The pointers lead into the manager's own records and are used only until this call returns.
    std::vector<const SofumRecord*> stored;
    for (const SofumRecord& record : House().GetSofums())
    {
        const cltItemInfo* const item = record.isPlaced ? nullptr : House().GetItem(record);
        if (item && item->GetClass() == kShown[tab].itemClass &&
            (!kShown[tab].subtype || item->GetSubtype() == kShown[tab].subtype))
            stored.push_back(&record);
    }
    const auto count = int32_t(stored.size());
    // The larger number counts: 35 pieces against a limit of 30 give the pager 35, so the surplus
    // has places too.
    pager.SetCount(std::max<int32_t>(count, House().GetInfo().furnitureLimit), kPerPage);
    items.fill({});
    // Marks each cell as empty first; Pick takes a negative number as nothing to place.
    numbers.fill(-1);
    // With First() at 10, End() at 20 and 13 pieces, i runs from 10 to 12 and fills cells 0 to 2.
    for (int32_t i = pager.First(); i < std::min(pager.End(), count); i++)
    {
        const SofumRecord& record = *stored[size_t(i)];
        const SofumKind& kind = *House().GetKind(record);
        cltItem& item = items[size_t(i - pager.First())];
        item.unique = int16_t(kind.item.unique);
        item.variant = int16_t(kind.item.variant);
        item.count = 1;
        item.period = record.period;
        numbers[size_t(i - pager.First())] = record.number;
    }
    ShowEntries();
}

// Looks each record up again by its number, so it also serves after a single cell was emptied. Red
// means worn or above the hero's level; MayPlace refuses such pieces too.
void CFHouseHoldDesignDlg::ShowEntries()
{
    binder.Update();
    focus->SetVisible(false);
    for (int32_t i = 0; i < kPerPage; i++)
    {
        const SofumRecord* const record = House().FindSofum(numbers[size_t(i)]);
        const cltPersonInfoChild* const self = record ? FindOwnPerson() : nullptr;
        if (self && (House().IsWorn(*record) ||
                        self->GetSol(0)->GetLevel() < House().GetItem(*record)->GetClassValue(kUserLevelValue)))
            list->SetItemState(i, itemstate::kRed);
    }
}

// The others keep their places, so that the next click takes what it means.
void CFHouseHoldDesignDlg::OnPiecePlaced(int32_t number)
{
    // A piece from another page or tab is not among the numbers, and then the cells stay as they
    // are.
    const auto placed = std::ranges::find(numbers, number);
    if (placed == numbers.end())
        return;
    // Item and number are emptied together, since a cell is read through both. If numbers begins
    // 7, 9, 12 and 9 is placed, it becomes 7, -1, 12, and 12 is still in cell 2.
    items[size_t(placed - numbers.begin())] = {};
    *placed = -1;
    ShowEntries();
}

// Goes to the first page if the open tab shows this class, and otherwise only refills. The subtype
// is not compared, so both wallpaper tabs go back for either sort.
void CFHouseHoldDesignDlg::OnPiecePutAway(ItemClass itemClass)
{
    if (kShown[tab].itemClass == itemClass)
        pager.page = 0;
    FillPage();
}

// --- One piece -------------------------------------------------------------------------------------------------------

void CFHouseHoldDesignDlg::Pick()
{
    constexpr int16_t kSound = 245;
    // Tested before CancelEdit: a click between cells leaves a running edit alone, while one on an
    // empty cell ends it.
    if (list->GetSelectedIndex() < 0)
        return; // between the places
    CancelEdit();
    const int32_t index = binder.GetSelectedIndex();
    if (index < 0 || index >= kPerPage || numbers[size_t(index)] < 0)
        return;
    const Rect cell = list->GetCellRect(index);
    focus->SetLocation(cell.left, cell.top);
    focus->SetVisible(true);
    pclClient->QueueEffectSound(kSound);
    // The frame and the sound come before this test, so a piece that is refused is still marked in
    // the list.
    if (MayPlace(numbers[size_t(index)]))
        StartPlacing(numbers[size_t(index)]);
}

// Without the record, its item or the own person it refuses silently; every other refusal tells
// the player a reason.
bool CFHouseHoldDesignDlg::MayPlace(int32_t number) const
{
    constexpr int32_t kMax = 10, kChest = 3;
    constexpr int32_t kWornOut = 1792;
    constexpr int16_t kRefusal = 179;
    const SofumRecord* const record = House().FindSofum(number);
    const cltItemInfo* const item = record ? House().GetItem(*record) : nullptr;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!item || !self)
        return false;
    const bool isChest = item->GetClass() == ItemClass::HouseFurniture && item->GetSubtype() == kChest;
    // The first reason that fits is the one told: a worn chest gives 1879 when ten chests stand,
    // not 1792. With nine standing, 9 >= 10 fails and a tenth may be placed.
    const int32_t reason = isChest && House().CountPlacedChests() >= kMax                           ? 1879
                           : item->GetClassValue(kCraftValue) > 0 && House().CountCrafted() >= kMax ? 2931
                           : self->GetSol(0)->GetLevel() < item->GetClassValue(kUserLevelValue)     ? 1791
                           : House().IsWorn(*record)                                                ? kWornOut
                                                                                                    : 0;
    if (!reason)
        return true;
    Tell(NotifyText(reason));
    if (reason == kWornOut)
        pclClient->QueueEffectSound(kRefusal);
    return false;
}

void CFHouseHoldDesignDlg::StartPlacing(int32_t number)
{
    // Needs a number whose record exists; Pick calls this only after MayPlace has found it.
    const SofumRecord& record = *House().FindSofum(number);
    DECSYS::NDecoration* const piece = House().CreateSofumDecoration(record);
    if (!piece)
        return;
    pclClient->SetPlacingKind(record.code);
    // False says that the piece did not stand before, and Save relies on this to tell new pieces
    // from moved ones.
    placer.Begin(*piece, false);
}

void CFHouseHoldDesignDlg::StartMove(DECSYS::NDecoration& piece)
{
    // Cancelling can remove decorations, even the one to be moved, so the check that it is still
    // there has to follow and not precede it.
    CancelEdit();
    if (!House().GetDecorations().IsLiveDecoration(&piece)) // it went with what bore it
        return;
    const SofumRecord* const record = House().FindSofum(House().GetSofumNumber(piece));
    pclClient->SetPlacingKind(record ? record->code : 0);
    placer.Begin(piece, true);
}

void CFHouseHoldDesignDlg::OnWorldClick(Point mouse)
{
    // A piece that is laid is kept at once. One that stands goes to the rotate popup, whose three
    // callbacks keep it, take it up again or give it up.
    switch (placer.Click(mouse))
    {
        case FurniturePlacer::Outcome::Nothing: break;
        case FurniturePlacer::Outcome::Failed: CancelEdit(); break;
        case FurniturePlacer::Outcome::Laid: Keep(); break;
        case FurniturePlacer::Outcome::Stands:
            if (auto* const turning = pclClient->GetOrOpenDialog<CFPopupFurnitureRotateDlg>())
                turning->Open(
                    placer, mouse, [this] { Keep(); },
                    [this]
                    {
                        // Begins again with the same piece and the same StoodBefore, so a moved
                        // piece does not turn into a new one.
                        if (placer.GetPiece())
                            placer.Begin(*placer.GetPiece(), placer.StoodBefore());
                    },
                    [this] { CancelEdit(); });
            break;
    }
}

void CFHouseHoldDesignDlg::Keep()
{
    // Fetched before Confirm, so that storing the placement does not depend on what the placer
    // holds afterwards.
    DECSYS::NDecoration* const piece = placer.GetPiece();
    placer.Confirm();
    pclClient->SetPlacingKind(0);
    if (piece)
        House().StoreDecorationPlacement(*piece);
}

// Also called when nothing is being edited. The popup is closed with the rest because it was given
// the placer and callbacks into this dialog.
void CFHouseHoldDesignDlg::CancelEdit()
{
    placer.Cancel();
    focus->SetVisible(false);
    pclClient->SetPlacingKind(0);
    pclClient->CloseDialog(CFPopupFurnitureRotateDlg::kId);
}

// --- Leaving ---------------------------------------------------------------------------------------------------------

void CFHouseHoldDesignDlg::AskToLeave()
{
    // The edit is dropped before the question is put, so a player who then stays has to pick the
    // piece again.
    CancelEdit();
    Ask(MessageBoxText(1113), MessageBoxText(1114), [] { House().SaveSofumLayout(0); });
}

void CFHouseHoldDesignDlg::Save()
{
    // A piece that stood before and has been set down counts as moved and is kept. One still
    // carried, or a new one not yet confirmed, falls to the CancelEdit below and is not in the
    // saved layout.
    if (placer.GetPiece() && !placer.IsCarrying() && placer.StoodBefore())
        Keep(); // where he has moved it; a new piece is only there when he has said so
    CancelEdit();
    House().SaveSofumLayout(1);
}
