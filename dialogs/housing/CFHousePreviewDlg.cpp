/*
 * Lets the player try furniture and covers in the house before deciding on them. A category and a
 * subtype choose the kinds, FillPage gathers them in offered and fills the rows, and SelectRow
 * creates the piece and gives it to placer. OnWorldClick then passes clicks to placer and keeps,
 * turns or drops the piece by the outcome. EndPreview cancels whatever wasn't confirmed, so it
 * comes first wherever the choice changes or the window goes away.
 */
#include "dialogs/housing/CFHousePreviewDlg.h"

#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingShopManager.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <algorithm>

// SelectCategory uses its button's index here, so the order must match the button names in Layout.
// Both wallpaper categories share a class and differ only by subtype.
static constexpr struct
{
    ItemClass itemClass;
    int32_t subtype; // 0: any
} kCategories[] = { { ItemClass::HouseFurniture, 0 }, { ItemClass::HouseSofum, 0 }, { ItemClass::HouseWallpaper, 21 },
    { ItemClass::HouseWallpaper, 22 } };

const DialogLayout& CFHousePreviewDlg::Layout() const
{
    using D = CFHousePreviewDlg;
    static constexpr const char16_t* names[] = { u"furniture", u"sofum", u"wallpaper", u"floorpaper" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12082, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12083, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIButton>(12089, u"button_help", Help<188>),
        Unnamed<CDUIStatic>(12079, u"statictext_title"),
        Unnamed<CDUIStatic>(12080, u"statictext_subtitle"),
        PageText<&D::pager>(12081, u"statictext_page"),
        Bind<&D::subKindBack>(12084, u"imagestatic_midlistbg", kNoMouse),
        Bind<&D::subKinds>(12085, u"combobox_midlist", Change<&D::SelectSubKind>),
        PageButton<&D::pager, -1, &D::FillPage>(12086, u"button_prev"),
        PageButton<&D::pager, +1, &D::FillPage>(12087, u"button_next"),
        Unnamed<CDUIButton>(12088, u"button_minclose", Click<&D::Leave>),
        Bind<&D::categories>(12090, u"button_%s", Each{ names }, Click<&D::SelectCategory>),
        Bind<&D::names>(12094, u"statictext_itemname%d", From(1)),
        Bind<&D::slots>(12106, u"imagestatic_slot%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::icons>(12118, u"listview_slotitem%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::SelectRow>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HousePreViewDlg/DLG_HousePreViewDlg.ddf",
        .dialog = u"dialog_housepreviewdlg",
        .controls = controls,
        .actionMs = 50,
        .hidden = true,
        .until = Moment::House,
        .beside = Beside::NewOnes,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFHousePreviewDlg, CFHousePreviewDlg::kId);

Point CFHousePreviewDlg::GetMouse() { return pclClient->GetMousePos(); }

void CFHousePreviewDlg::Show()
{
    CDialogInterface::Show();
    // Each opening starts anew with furniture, all subtypes, page 0.
    SelectCategory(0);
}

void CFHousePreviewDlg::Hide()
{
    // A piece not yet confirmed must not stay in the house once its window is gone.
    EndPreview();
    CDialogInterface::Hide();
}

void CFHousePreviewDlg::OnDestroy() { EndPreview(); }

void CFHousePreviewDlg::SelectCategory(int32_t index)
{
    EndPreview();
    category = index;
    // 21 or 22 for the two wallpaper categories; 0, which means no filter, for the others.
    subKind = kCategories[index].subtype;
    pager.page = 0;
    SelectButton(categories, index);
    // Comes after subKind is set and leaves the box on its first entry, whose value 0 agrees with
    // it.
    FillSubKinds();
    FillPage();
}

static const cltItemInfo* ItemOf(const SofumKind& kind) { return FindItemInfo(kind.item); }

void CFHousePreviewDlg::FillSubKinds()
{
    // The wallpaper categories have their subtype fixed by the table, so the box has nothing to
    // choose and is hidden.
    const bool any = kCategories[category].itemClass != ItemClass::HouseWallpaper;
    subKinds->SetVisible(any);
    subKindBack->SetVisible(any);
    subKinds->RemoveAllItems();
    if (!any)
        return;
    // The first entry carries 0, which FillPage takes as every subtype.
    subKinds->AddTextItem(TextMgrText(6956).Get(), 0);
    std::vector<int32_t> known;
    for (int32_t i = 0; const SofumKind* const kind = pclClient->GetHousingSofumInfo().GetSofumKindAt(i); i++)
    {
        const cltItemInfo* const item = ItemOf(*kind);
        // Each subtype is entered once, at its first appearance: items of subtypes 3, 5, 3 give
        // the entries 3 and 5.
        if (!item || item->GetClass() != kCategories[category].itemClass ||
            std::ranges::find(known, item->GetSubtype()) != known.end())
            continue;
        known.push_back(item->GetSubtype());
        subKinds->AddTextItem(item->GetSubtypeName(), item->GetSubtype());
    }
    subKinds->SetSelectedIndex(0);
}

void CFHousePreviewDlg::SelectSubKind()
{
    const CDUIComboBoxItem* const chosen = subKinds->GetSelectedItem();
    // No selected entry counts as 0, so the whole category is shown.
    subKind = chosen ? int32_t(chosen->data) : 0;
    pager.page = 0;
    FillPage();
}

void CFHousePreviewDlg::FillPage()
{
    // The rows are about to show other kinds, so the piece being tried and the mark on its row go
    // first.
    EndPreview();
    offered.clear();
    for (int32_t i = 0; const SofumKind* const kind = pclClient->GetHousingSofumInfo().GetSofumKindAt(i); i++)
    {
        const cltItemInfo* const item = ItemOf(*kind);
        // A kind needs a known item, flag1 set and the right class; the subtype counts only when
        // one is chosen.
        if (item && kind->flag1 && item->GetClass() == kCategories[category].itemClass &&
            (!subKind || item->GetSubtype() == subKind))
            offered.push_back(kind);
    }
    // The pager must know the new count before First and End are asked below.
    pager.SetCount(int32_t(offered.size()), kRows);
    ShowRowChosen(-1);
    for (int32_t row = 0; row < kRows; row++)
    {
        const int32_t index = pager.First() + row;
        // On the last page the rows past the end are hidden: with 10 rows to a page, 23 kinds
        // would leave 3 rows in use on the third.
        const bool used = index < pager.End();
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ names[row], slots[row], icons[row] })
            part->SetVisible(used);
        if (!used)
            continue;
        const SofumKind& kind = *offered[size_t(index)];
        // The item is surely there, since a kind without one never got into offered.
        names[row]->SetText(ItemOf(kind)->GetName());
        SetItemKindInfoToListView(icons[row], kind.item, cltItem::kPlainGrade, 1);
    }
}

void CFHousePreviewDlg::ShowRowChosen(int32_t chosen)
{
    constexpr int32_t kWidth = 257, kHeight = 65;
    for (int32_t row = 0; row < kRows; row++)
    {
        // The chosen row takes the upper part of the texture, 0 to 65, the others the lower, 65 to
        // 130. With -1 no row looks chosen.
        const int32_t top = row == chosen ? 0 : kHeight;
        slots[size_t(row)]->SetTexture(u"DUI/image/housepreviewslot_237x50.tga");
        slots[size_t(row)]->SetTextureRect({ 0, top, kWidth, top + kHeight });
    }
}

void CFHousePreviewDlg::SelectRow(int32_t row)
{
    // Must come before the marking, because EndPreview clears the mark from every row.
    EndPreview();
    ShowRowChosen(row);
    // Turns a row of the page into a place in the whole list: with First at 10, row 3 is kind 13.
    const size_t index = size_t(pager.First() + row);
    if (index >= offered.size())
        return;
    DECSYS::NDecorationSystem& system = House().GetDecorations();
    // If no piece can be created, the row stays marked but nothing is previewed.
    if (DECSYS::NDecoration* const piece = system.CreateDecoration(offered[index]->decoration))
    {
        pclClient->SetPreviewedKind(offered[index]->code);
        placer.Begin(*piece, false);
    }
}

void CFHousePreviewDlg::RelocateDecoration(DECSYS::NDecoration& piece)
{
    EndPreview(); // what was being tried goes with all that stands on it
    // Tested only after EndPreview, because cancelling may have taken this very piece away.
    if (!House().GetDecorations().IsLiveDecoration(&piece))
        return;
    const SofumKind* const kind = pclClient->GetHousingSofumInfo().FindByDecoration(piece.GetSpec().id);
    // 0 stands for no previewed kind, as in EndPreview; a piece of unknown kind can still be
    // moved.
    pclClient->SetPreviewedKind(kind ? kind->code : 0);
    placer.Begin(piece, false);
}

void CFHousePreviewDlg::OnWorldClick(Point mouse)
{
    // Confirm has to come before EndPreview, whose Cancel would otherwise drop the piece. The
    // lambda captures only this, so the turning window can call it after OnWorldClick has
    // returned.
    const auto keep = [this]
    {
        placer.Confirm();
        EndPreview();
    };
    switch (placer.Click(mouse))
    {
        case FurniturePlacer::Outcome::Nothing: break;
        case FurniturePlacer::Outcome::Failed: EndPreview(); break;
        case FurniturePlacer::Outcome::Laid: keep(); break;
        // A standing piece isn't kept yet: the turning window gets three ways on, to keep it, to
        // place it again or to give it up. If that window can't be had, the piece just stays with
        // placer.
        case FurniturePlacer::Outcome::Stands:
            if (auto* const turning = dynamic_cast<CFPopupFurnitureRotateDlg*>(
                    pclClient->GetOrOpenDialog(CFPopupFurnitureRotateDlg::kPreviewId)))
                turning->Open(
                    placer, mouse, keep,
                    [this]
                    {
                        // Placing starts over with the same piece, provided placer still has one.
                        if (placer.GetPiece())
                            placer.Begin(*placer.GetPiece(), false);
                    },
                    [this] { EndPreview(); });
            break;
    }
}

void CFHousePreviewDlg::EndPreview()
{
    // Often runs with nothing being tried: SelectCategory calls EndPreview and then FillPage does
    // so again. Each step here therefore has to bear being repeated.
    placer.Cancel();
    ShowRowChosen(-1);
    pclClient->SetPreviewedKind(0);
    pclClient->CloseDialog(CFPopupFurnitureRotateDlg::kPreviewId);
}

void CFHousePreviewDlg::Leave()
{
    // The fields take 4, 1, 1 and 2 bytes, so the unused pair brings the message to 8; changing
    // their order or size would change what is sent.
    struct Request
    {
        int32_t houseType;
        uint8_t isOn, kind;
        uint8_t unused6[2];
    };
    // The unconfirmed piece goes before the request that switches edit mode off.
    EndPreview();
    pclClient->CloseDialog(CFHouseObjRClickDlg::kId); // what it offers is for who tries furniture
    Send(HouseEditMode::kRequest, Request{ House().GetInfo().type, 0, 0, {} });
    CloseDialog();
}
