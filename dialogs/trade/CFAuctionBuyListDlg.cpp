/*
 * Lists the lots on sale, narrowed down by a category and a text. The layout ties the controls to
 * the base class, which sorts, turns pages and draws the rows; this class adds the categories and
 * the search. Search takes the text over into searched and asks for the first page, and
 * MakeRequest puts searched and the chosen category into every request, page turns included.
 */
#include "dialogs/trade/CFAuctionBuyListDlg.h"

#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFAuctionBuyListDlg::Layout() const
{
    using D = CFAuctionBuyListDlg;
    static constexpr ListColumn columns[] = { { 170 } };
    static constexpr const char16_t* halves[] = { u"left", u"right" };
    // Row controls come in runs of seven ids: the bars have 12455 to 12461, the items 12462 to
    // 12468. The base uses one index for all runs, so they must stay equally long. The level
    // heading 12496 takes no mouse, as there is no order by level.
    static constexpr ControlBinding controls[] = {
        Bind<&D::halves>(12453, u"imagestatic_bg%s", Each{ halves }, kNoMouse),
        Bind<&D::bars>(
            12455, u"imagestatic_selectbar%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::items>(12462, u"listview_item%d", From(1)),
        Unnamed<CDUIStatic>(12469, u"statictext_SearchText", kNoMouse),
        Unnamed<CDUIStatic>(12470, u"statictext_Category", kNoMouse),
        PageText<&D::pager>(12471, u"statictext_pagecount"),
        Unnamed<CDUIStatic>(12472, u"statictext_CurrentChildDlg", kNoMouse),
        Bind<&D::names>(
            12473, u"colorstatic_itemname%d", From(1), When<EVENT_DUI_COLORSTATOC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::levels>(12480, u"statictext_itemlevel%d", From(1), kLineCentre, kNoMouse),
        Bind<&D::deadlines>(12487, u"statictext_deadline%d", From(1), kLineCentre, kNoMouse),
        Unnamed<CDUIButton>(12494, u"button_SearchText", Click<&D::Search>),
        Unnamed<CDUIButton>(12495, u"button_ItemName", Click<&D::SortByName>),
        Unnamed<CDUIButton>(12496, u"button_ItemLevel", kNoMouse),
        Unnamed<CDUIButton>(12497, u"button_Deadline", Click<&D::SortByTime>),
        Unnamed<CDUIButton>(12498, u"button_price", Click<&D::SortByPrice>),
        RenewButton<&D::pager>(12499, u"button_refresh"),
        PageButton<&D::pager, -1, &D::AskForPage>(12500, u"button_preview"),
        PageButton<&D::pager, +1, &D::AskForPage>(12501, u"button_nextview"),
        Bind<&D::search>(12502, u"imeedit_SearchText", Enter<&D::Search>),
        Bind<&D::categories>(12503, u"listbox_Category", Columns(columns), Change<&D::Search>),
        Bind<&D::prices>(12504, u"statictext_bidprice%d", From(1), kLineRight, kNoMouse),
        Bind<&D::buyPrices>(12511, u"statictext_spotsaleprice%d", From(1), kLineRight, kNoMouse),
        Unnamed<CDUIColorStatic>(12518, u"colorstatic_remarks", InterfaceText(4576)),
        Bind<&D::nameMark>(12519, u"statictext_OrderbyName", kNoMouse),
        Bind<&D::timeMark>(12520, u"statictext_OrderbyDeadline", kNoMouse),
        Bind<&D::emptyText>(12521, u"statictext_NoList", InterfaceText(4635), kLineCentre, kNoMouse),
        Bind<&D::priceMark>(12522, u"statictext_OrderbyBidPrice", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionBuyList.ddf",
        .dialog = u"dialog_AuctionBuyList",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}

void CFAuctionBuyListDlg::OnCreate()
{
    constexpr Color all = 0xFF00FF00;
    constexpr ItemTypeFlag notHere = cltItemTypeInfo::Hidden | cltItemTypeInfo::NeverMaterial;
    ShowHalves(halves);
    categories->ShowHeader(false);
    CDUIListBoxItem row;
    // The value beside the text is what MakeRequest sends as category; this row, for everything,
    // sends 0.
    row.SetColumnTextAndValue(0, InterfaceText(1403).Get(), 0);
    row.SetColor(all);
    categories->AddItem(row);
    for (int32_t i = 0; i < cltItemManagerCommon::kClasses; i++)
    {
        const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetItemType(ItemClass(i));
        // Left out are numbers without a type, HouseTool, and classes that IsClassOffered refuses
        // because of the flags in notHere.
        if (!type || ItemClass(i) == ItemClass::HouseTool || !IsClassOffered(*type, notHere))
            continue;
        // One row object serves for all entries, so what the last one left in it has to go first.
        row.Clear();
        row.SetColumnTextAndValue(0, type->GetName(), i);
        categories->AddItem(row);
    }
    // Sorting does not disturb the requests, because each row carries its class number and its
    // position is never used.
    SortListBoxItems(categories, 0, 1);
}

// What stands half typed in the box when a page is turned was not looked for.
AuctionListRequest CFAuctionBuyListDlg::MakeRequest() const
{
    AuctionListRequest request{ .list = kAllLots };
    // With no row selected the category keeps the record's own default.
    if (const CDUIListBoxItem* const category = categories->GetSelectedItem())
        request.category = int16_t(category->columns[0].userValue);
    request.text = searched;
    return request;
}

std::span<const int32_t> CFAuctionBuyListDlg::GetLocked() const
{
    // Search, the three sort headings, refresh and the category list, by their ids in Layout; a
    // change there must be made here too. The array is static because the span outlives the call.
    static constexpr int32_t ids[] = { 12494, 12495, 12497, 12498, 12499, 12503 };
    return ids;
}

void CFAuctionBuyListDlg::Search()
{
    // Needed although the button is greyed: Enter in the text box also leads here, and the box is
    // not among the locked controls.
    if (IsLocked())
        return;
    // Before the pager is asked, since MakeRequest reads searched and not the box.
    searched = search->GetText();
    // A new search has its own pages, so it starts at the first.
    pager.Ask(0);
}
