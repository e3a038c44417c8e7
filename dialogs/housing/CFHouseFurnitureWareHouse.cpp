/*
 * Shows the house's furniture records twenty to a page beside an embedded bag, and sends requests
 * to move single pieces between the two. Refresh rebuilds the page from the housing manager's
 * records, and the check boxes and page buttons lead back to it. The binder carries the page's
 * items to the list view, so items has to be filled before the binder is updated. PutIn and
 * TakeOut just send a message and leave the page as it is until the next Refresh.
 */
#include "dialogs/housing/CFHouseFurnitureWareHouse.h"

#include "core/Format.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/housing/HouseNecessities.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <iterator>
#include <vector>

const DialogLayout& CFHouseFurnitureWareHouse::Layout() const
{
    using D = CFHouseFurnitureWareHouse;
    // The order is that of the rows in IsShown, which uses the row number as index into filters:
    // floorpaper is row 2, wallpaper row 3.
    static constexpr const char16_t* kinds[] = { u"furniture", u"sofum", u"floorpaper", u"wallpaper" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7415, u"statictext_title"), Unnamed<CDUIButton>(7426, u"button_help", Help<188>),
        Unnamed<CDUIStatic>(7416, u"statictext_textwarehouse"), Bind<&D::bagPlace>(7417, u"statictext_solinven"),
        PageText<&D::pager>(7418, u"statictext_page"), Unnamed<CDUIStatic>(7419, u"statictext_tip"),
        Bind<&D::amount>(7420, u"statictext_warehousenum", kLineCentre),
        Unnamed<CDUIColorStatic>(7421, u"colorstatic_explain"),
        Unnamed<CDUIButton>(7422, u"button_inputitem", Click<&D::PutIn>),
        Unnamed<CDUIButton>(7423, u"button_outputitem", Click<&D::TakeOut>),
        PageButton<&D::pager, -1, &D::Refresh>(7424, u"button_prev"),
        PageButton<&D::pager, +1, &D::Refresh>(7425, u"button_next"),
        Bind<&D::list>(7427, u"listview_furniturewarehouse", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick>),
        Bind<&D::filters>(7428, u"checkbox_%s", Each{ kinds }, Change<&D::Refresh>),
        Bind<&D::focus>(7432, u"imagestatic_focus", kHidden | kNoMouse),
        Bind<&D::covers>(7433, u"imagestatic_noinven%d", From(1), kHidden | kLocksBelow),
        On<&D::Hide>(kCloseButton), // page and filters stay
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HouseFurnitureWareHouse/DLG_HouseFurnitureWareHouse.ddf",
        .dialog = u"dialog_housefurniturewarehouse",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::House,
    };
    return layout;
}
REGISTER_DIALOG(CFHouseFurnitureWareHouse, CFHouseFurnitureWareHouse::kId);

void CFHouseFurnitureWareHouse::OnCreate()
{
    // The bag takes its position from the bagPlace control, so this can run only once the controls
    // are bound.
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    bag->Show();
    binder.Bind(*list, items);
    // With no box checked IsShown would refuse every record, and the first page would be empty.
    for (CDUICheckBox* const filter : filters)
        filter->SetChecked(true);
}

void CFHouseFurnitureWareHouse::Show()
{
    Refresh();
    CDialogInterface::Show();
}

// The bag is embedded, and its periodic work is passed on from here.
void CFHouseFurnitureWareHouse::Action() { bag->Action(); }

// Finds the row that fits and answers with the check box of the same index. Wallpaper of subtype
// 21 passes over row 2, which wants 22, and is decided by filters[3]. What fits no row stays
// hidden whatever is checked.
bool CFHouseFurnitureWareHouse::IsShown(ItemClass itemClass, int32_t subtype) const
{
    constexpr struct
    {
        ItemClass itemClass;
        int32_t subtype; // 0: any
    } kinds[] = { { ItemClass::HouseFurniture, 0 }, { ItemClass::HouseSofum, 0 }, { ItemClass::HouseWallpaper, 22 },
        { ItemClass::HouseWallpaper, 21 } };
    for (size_t i = 0; i < std::size(kinds); i++)
        if (kinds[i].itemClass == itemClass && (!kinds[i].subtype || kinds[i].subtype == subtype))
            return filters[i]->IsChecked();
    return false;
}

// Can be called at any time while the controls exist: it keeps no cell from the page before and
// reads records, level and limit anew.
void CFHouseFurnitureWareHouse::Refresh()
{
    enum State : int32_t
    {
        kStored = 0,
        kStands = 1,
        kUnusable = 4,
    };
    const cltCharClient* const self = FindOwnChar();
    const int32_t limit = House().GetInfo().furnitureLimit;
    pager.SetCount(limit, kPerPage);
    // Rounds up to whole rows. With a limit of 33 and First() at 20 this is (33 - 20 + 4) / 5 = 3,
    // so the cover with index 3 appears; with First() at 0 it is 7 and no cover does.
    const int32_t rows = (limit - pager.First() + kPerRow - 1) / kPerRow;
    for (int32_t row = 0; row < int32_t(covers.size()); row++)
        covers[size_t(row)]->SetVisible(row >= rows);
    items.fill({});
    // Starts below zero by the number of pieces on earlier pages. With First() at 20 the
    // twenty-first fitting record lands in cell 0.
    int32_t states[kPerPage] = {}, place = -pager.First();
    for (const SofumRecord& record : House().GetSofums())
    {
        const cltItemInfo* const item = House().GetItem(record);
        // Wallpaper that is in use is left out, while other placed pieces stay in the list and are
        // marked as standing. Records skipped here take up no place, so the pages close up over
        // them.
        if (!item || !IsShown(item->GetClass(), item->GetSubtype()) ||
            (item->GetClass() == ItemClass::HouseWallpaper && record.isPlaced))
            continue;
        // The place is counted for each fitting record, also those before and after this page;
        // otherwise later pages would begin with the wrong piece.
        if (const int32_t cell = place++; cell >= 0 && cell < kPerPage)
        {
            cltItem& shown = items[size_t(cell)];
            shown.unique = int16_t(item->GetUnique());
            shown.variant = int16_t(item->GetVariant());
            shown.count = 1;
            // The record's number travels inside the item, and TakeOut sends it along with the
            // rest.
            shown.subValue = int16_t(record.number);
            shown.period = record.period;
            // Unusable goes before standing: a placed piece that is worn shows as unusable.
            // Without an own character the level is not compared.
            states[cell] = House().IsWorn(record) || (self && self->GetLevel() < item->GetClassValue(kUserLevelValue))
                               ? kUnusable
                           : record.isPlaced ? kStands
                                             : kStored;
        }
    }
    amount->SetText(Format(u"%d / %d", House().CountFurniture(), limit));
    // The binder comes first, because the selection is read from it and the states belong to the
    // items it has just shown.
    binder.Update();
    focus->SetVisible(binder.GetSelected()); // while the same pieces are shown
    for (int32_t cell = 0; cell < kPerPage; cell++)
        list->SetItemState(cell, states[cell]);
}

// A click that selects nothing only hides the frame. One that selects a piece also clears the
// bag's selection, so that the two sides are not both marked.
void CFHouseFurnitureWareHouse::Pick()
{
    focus->SetVisible(binder.GetSelected());
    if (!binder.GetSelected())
        return;
    bag->ClearSelection();
    const Rect cell = list->GetCellRect(binder.GetSelectedIndex());
    focus->SetLocation(cell.left, cell.top);
}

// Asked by both PutIn and TakeOut before they send; in other house types the pieces can be looked
// at but not moved.
bool CFHouseFurnitureWareHouse::CanCarry()
{
    const HouseType type = House().GetHouseType();
    return type == HouseType::House || type == HouseType::Mansion;
}

void CFHouseFurnitureWareHouse::PutIn()
{
    // Takes one from the picked stack, however many it holds.
    const PickedItem piece = bag->GetPicked().Take(1);
    focus->SetVisible(false);
    if (piece.IsThere() && CanCarry())
        Send(HouseChestPut{ .owner = House().GetInfo().owner,
            .member = piece.GetOwner(),
            .slot = piece,
            .item = piece.GetEntry().item,
            .houseType = House().GetInfo().type,
            .store = uint8_t(HouseStore::Furniture) });
}

// The slot is the cell on the page, not the place in the whole list: the third cell is sent as 2
// on whichever page it is. The copy of the item tells which record is meant.
void CFHouseFurnitureWareHouse::TakeOut()
{
    const cltItem* const item = binder.GetSelected();
    focus->SetVisible(false);
    if (item && CanCarry())
        Send(HouseChestTake{ .owner = House().GetInfo().owner,
            .slot = binder.GetSelectedIndex(),
            .houseType = int16_t(House().GetInfo().type),
            .store = uint8_t(HouseStore::Furniture),
            .item = *item });
}
