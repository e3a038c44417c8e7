/*
 * Holds both lists of the player's own dealings, the lots he sells and the bids he has made, built
 * from one layout. MakeLayout numbers the controls from a given first id, and each list's Layout
 * calls it with its own. OnCreate then sets the title and the text for an empty list, and
 * ShowRowValue turns a row's number into words and colour. That number means something different
 * in each list.
 */
#include "dialogs/trade/CFAuctionSellListDlg.h"

#include "dialogs/trade/CFAuctionMainDlg.h"
#include "dialogs/trade/CFAuctionTenderListDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"

// The first id is a template parameter because the table is built at compile time, and each id has
// its own static table. The template is defined here, so the Layout methods of both lists that use
// it stand here too.
template <int32_t firstId>
const DialogLayout& CFAuctionSellListDlg::MakeLayout()
{
    using D = CFAuctionSellListDlg;
    static constexpr const char16_t* halves[] = { u"left", u"right" };
    // Each column of rows takes eight ids: bars from firstId to +7, items from +8 to +15, then the
    // page text at +16. A ninth row would run into the next control's id, so all later offsets
    // would have to move. The two halves lie just below firstId.
    static constexpr ControlBinding controls[] = {
        Bind<&D::halves>(firstId - 2, u"imagestatic_bg%s", Each{ halves }, kNoMouse),
        Bind<&D::bars>(
            firstId, u"imagestatic_selectbar%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::items>(firstId + 8, u"listview_item%d", From(1)),
        PageText<&D::pager>(firstId + 16, u"statictext_pagecount"),
        Bind<&D::title>(firstId + 17, u"statictext_CurrentChildDlg", kNoMouse),
        Bind<&D::names>(
            firstId + 18, u"colorstatic_itemname%d", From(1), When<EVENT_DUI_COLORSTATOC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::levels>(firstId + 26, u"statictext_itemlevel%d", From(1), kLineCentre, kNoMouse),
        Bind<&D::bids>(firstId + 34, u"statictext_tender%d", From(1), kLineCentre, kNoMouse),
        Bind<&D::deadlines>(firstId + 42, u"statictext_deadline%d", From(1), kLineCentre, kNoMouse),
        Unnamed<CDUIButton>(firstId + 50, u"button_ItemName", Click<&D::SortByName>),
        Unnamed<CDUIButton>(firstId + 51, u"button_ItemLevel", kNoMouse),
        Unnamed<CDUIButton>(firstId + 52, u"button_Tender", kNoMouse),
        Unnamed<CDUIButton>(firstId + 53, u"button_Deadline", Click<&D::SortByTime>),
        Unnamed<CDUIButton>(firstId + 54, u"button_bidprice", kNoMouse),
        Unnamed<CDUIButton>(firstId + 55, u"button_spotsaleprice", kNoMouse),
        RenewButton<&D::pager>(firstId + 56, u"button_refresh"),
        PageButton<&D::pager, -1, &D::AskForPage>(firstId + 57, u"button_preview"),
        PageButton<&D::pager, +1, &D::AskForPage>(firstId + 58, u"button_nextview"),
        Bind<&D::prices>(firstId + 59, u"statictext_bidprice%d", From(1), kLineCentre, kNoMouse),
        Bind<&D::buyPrices>(firstId + 67, u"statictext_SpotSaleprice%d", From(1), kLineCentre, kNoMouse),
        Bind<&D::nameMark>(firstId + 75, u"statictext_OrderbyName", kNoMouse),
        Bind<&D::timeMark>(firstId + 76, u"statictext_OrderbyDeadline", kNoMouse),
        Bind<&D::emptyText>(firstId + 77, u"statictext_NoList", kLineCentre, kNoMouse),
    };
    // Both lists use the same drawing; only the texts set in OnCreate tell them apart.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionTenderList.ddf",
        .dialog = u"dialog_AuctionTenderList",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}

// --- Own lots --------------------------------------------------------------------------------------------------------

const DialogLayout& CFAuctionSellListDlg::Layout() const { return MakeLayout<kFirstOwn>(); }

void CFAuctionSellListDlg::OnCreate()
{
    ShowHalves(halves);
    title->SetText(InterfaceText(4589).Get());
    emptyText->SetText(InterfaceText(4637).Get());
}

// The first button stays on because selling something new needs no selected lot; only taking one
// back, the second, depends on the row.
void CFAuctionSellListDlg::EnableMainActions(bool on) { GetHouse().EnableActions(true, on); }

// Sets the colour along with the text, because the same control shows another state when the row
// is filled again.
static void ShowBid(CDUIStatic& bid, TextId text, Color colour)
{
    bid.SetText(text.Get());
    bid.SetTextColor(colour);
}

void CFAuctionSellListDlg::ShowRowValue(int32_t row, int32_t value)
{
    // A negative value stands for a row with nothing to show. Here 0 gives text 4612 in grey, and
    // any other value gives 1304, the caption that the bid button also bears.
    if (value < 0)
        bids[row]->ClearText();
    else
        ShowBid(*bids[row], InterfaceText(value ? 1304 : 4612), value ? 0xFFFFD52E : 0xFF858585);
}

// --- Own bids --------------------------------------------------------------------------------------------------------

const DialogLayout& CFAuctionTenderListDlg::Layout() const { return MakeLayout<kFirstBid>(); }

void CFAuctionTenderListDlg::OnCreate()
{
    ShowHalves(halves);
    title->SetText(InterfaceText(4588).Get());
    emptyText->SetText(InterfaceText(4636).Get());
}

void CFAuctionTenderListDlg::ShowRowValue(int32_t row, int32_t value)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Without the player's own person there is nothing to compare with, so the row stays blank and
    // does not claim a wrong state.
    if (value < 0 || !self)
        return bids[row]->ClearText();
    // The value is a person's id here, not a yes or no as in the list of own lots. If the player's
    // id is 57, then 57 gives text 4610 and 58 gives 4611.
    const bool leads = value == self->GetPersonId().value;
    ShowBid(*bids[row], InterfaceText(leads ? 4610 : 4611), leads ? 0xFFBEFB48 : 0xFFF51F1F);
}
