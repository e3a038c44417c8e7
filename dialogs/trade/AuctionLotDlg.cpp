/*
 * Puts three questions about one lot: how much to bid, whether to buy at the fixed price, and
 * whether to take it back. SetLot has to come before the player can confirm a bid or a purchase,
 * as it stores lot, price and atEvent for Confirm. Each Confirm checks what it holds, sends one
 * request and closes the window; a failed check tells the player why and leaves the window open.
 * Bid and purchase use the same record, told apart by isPurchase.
 */
#include "dialogs/trade/AuctionLotDlg.h"

#include "dialogs/trade/AuctionTexts.h"
#include "dialogs/trade/CFAuctionBidDlg.h"
#include "dialogs/trade/CFAuctionCancelDlg.h"
#include "dialogs/trade/CFAuctionSpotSaleDlg.h"
#include "game/item/cltItem.h"
#include "net/records/Auction.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

// Serves only as text in the window; the requests carry atEvent, not this amount.
static constexpr int64_t kFarFee = 100'000; // for who does not come to the auction house

// The number is taken as it comes; IsLot judges it when the player confirms.
void AuctionLotDlg::ShowLot(const cltItem& thing, int32_t newLot)
{
    lot = newLot;
    item->RemoveAllItems();
    SetItemInfoToListView(item, &thing);
    itemName->SetText(AuctionTitle(thing));
}

bool AuctionLotDlg::IsLot() const
{
    // Lots are numbered from 1 up. The initial 0 and negative numbers both end here.
    if (lot <= 0)
        Tell(NotifyText(755));
    return lot > 0;
}

// Without its line what stands above it moves down. The window is made anew for each lot.
void AuctionLotDlg::ShowFarFee(bool on, std::initializer_list<int32_t> line, std::initializer_list<int32_t> above)
{
    // The first is the id of the control that shows the fee, not an amount.
    constexpr int32_t price = 12721, lineHeight = 13;
    // FindControl is used unchecked here and below, so a window that calls this needs control
    // 12721 and every id in both lists.
    FindControl(price)->SetCaptionText(GroupedNumber(kFarFee).c_str());
    for (const int32_t control : line)
        FindControl(control)->SetVisible(on);
    // The shift adds up: two calls without the fee would move the controls by 26 instead of 13.
    for (const int32_t control : above)
        if (!on)
            FindControl(control)->MoveBy(0, lineHeight);
}

// --- A bid -----------------------------------------------------------------------------------------------------------

const DialogLayout& CFAuctionBidDlg::Layout() const
{
    using D = CFAuctionBidDlg;
    // Numbers{ 1, 2 } makes two coins with the ids 12723 and 12724. That is why SetLot can move
    // 12724, which is not written out here.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(12715, u"statictext_title", kNoMouse),
        Bind<&D::itemName>(12716, u"statictext_itemname"),
        Unnamed<CDUIStatic>(12717, u"statictext_etctext", kNoMouse),
        Unnamed<CDUIStatic>(12718, u"statictext_bidpriceinput", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(12719, u"statictext_bidpricetext", kLineRight, kNoMouse),
        Bind<&D::amountText>(12720, u"statictext_bidprice"),
        Unnamed<CDUIStatic>(12721, u"statictext_RemotePrice", kNoMouse),
        Unnamed<CDUIStatic>(12722, u"statictext_RemoteText", kNoMouse),
        Unnamed<CDUIImageStatic>(12723, u"imagestatic_gold%d", Numbers{ 1, 2 }, kNoMouse),
        Bind<&D::input>(12725, u"editbox_bidpriceinput", kDigits, Change<&D::ShowAmount>),
        Bind<&D::item>(12726, u"listview_item"),
        Bind<&D::bid>(12727, u"button_bid", Click<&D::Confirm>),
        Unnamed<CDUIButton>(12728, u"button_cancel", Click<&D::CloseDialog>),
        Unnamed<CDUIImageStatic>(12729, u"imagestatic_EditLine", kNoMouse),
        Unnamed<CDUIImageStatic>(12731, u"imagestatic_gold3", kNoMouse),
        Unnamed<CDUIImageStatic>(12732, u"imagestatic_Bar", kNoMouse),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionBid.ddf",
        .dialog = u"dialog_AuctionBid",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFAuctionBidDlg, CFAuctionBidDlg::kId);

void CFAuctionBidDlg::SetLot(const cltItem& thing, int64_t newPrice, int32_t newLot, bool isAtEvent)
{
    ShowLot(thing, newLot);
    price = newPrice;
    atEvent = isAtEvent;
    title->SetText(InterfaceText(atEvent ? 4659 : 4579).Get());
    // At the event the line with the fee is seen and nothing moves; otherwise these four vanish
    // and the rest closes the gap. A control added above the line belongs in the second list.
    ShowFarFee(atEvent, { 12721, 12722, 12731, 12732 }, { 12718, 12719, 12720, 12723, 12724, 12725, 12729 });
    // Offers the least bid that Confirm accepts: for a price of 1,000,000 the box starts with
    // 1,010,000.
    input->SetText(Format(u"%I64d", NextAuctionBid(price)));
    // Confirm works with amount and not with the box, so the two are brought into line at once.
    ShowAmount();
}

// Runs at each change of the box. The number may grow up to INT64_MAX and the button asks only for
// more than 0; too little or too much is left to Confirm, which can say what is wrong.
void CFAuctionBidDlg::ShowAmount()
{
    amount = LimitNumber(input, INT64_MAX);
    SetMoney(amountText, amount);
    bid->SetEnabled(amount > 0);
}

void CFAuctionBidDlg::Confirm()
{
    const int64_t min = NextAuctionBid(price);
    if (!IsLot())
        return;
    // The checks go from the plainest reason to the finest. At a price of 100,000, a bid of
    // 100,000 ends here, while 100,500 gets as far as the last check and is told the minimum of
    // 101,000.
    if (amount <= price)
        return Tell(NotifyText(1975));
    // The limit itself is refused too, so the highest bid is 9,999,999,999,999,998.
    if (amount >= kAuctionLimit)
        return Tell(NotifyText(2002));
    if (amount < min)
        return Tell(NotifyText(763).WithValues(min));
    Send(AuctionBid{ .lot = lot, .amount = amount, .atEvent = atEvent });
    CloseDialog();
}

// --- A purchase ------------------------------------------------------------------------------------------------------

const DialogLayout& CFAuctionSpotSaleDlg::Layout() const
{
    using D = CFAuctionSpotSaleDlg;
    // 12721 and 12722 are the same ids as in the bid window, and ShowFarFee relies on the first of
    // them.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12721, u"statictext_RemotePrice", kNoMouse),
        Unnamed<CDUIStatic>(12722, u"statictext_RemoteText", kNoMouse),
        Unnamed<CDUIImageStatic>(12724, u"imagestatic_gold2", kNoMouse),
        Bind<&D::title>(12733, u"statictext_title", kNoMouse),
        Bind<&D::itemName>(12734, u"statictext_itemname"),
        Unnamed<CDUIStatic>(12735, u"statictext_etctext", kNoMouse),
        Unnamed<CDUIStatic>(12736, u"statictext_spotsalepricetext", kNoMouse),
        Bind<&D::priceText>(12737, u"statictext_spotsaleprice"),
        Unnamed<CDUIImageStatic>(12738, u"imagestatic_gold1", kNoMouse),
        Unnamed<CDUIImageStatic>(12739, u"imagestatic_bar", kNoMouse),
        Bind<&D::item>(12740, u"listview_item"),
        Unnamed<CDUIButton>(12741, u"button_spotsale", Click<&D::Confirm>),
        Unnamed<CDUIButton>(12742, u"button_cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionSpotSale.ddf",
        .dialog = u"dialog_AuctionSpotSale",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFAuctionSpotSaleDlg, CFAuctionSpotSaleDlg::kId);

void CFAuctionSpotSaleDlg::SetLot(const cltItem& thing, int64_t newPrice, int32_t newLot, bool isAtEvent)
{
    ShowLot(thing, newLot);
    price = newPrice;
    atEvent = isAtEvent;
    title->SetText(InterfaceText(atEvent ? 4660 : 4580).Get());
    // Here 12724 is the coin beside the fee and goes with that line; in the bid window the same id
    // is a coin above it. The lists cannot be copied from one window to the other.
    ShowFarFee(atEvent, { 12721, 12722, 12724, 12739 }, { 12736, 12737, 12738 });
    SetMoney(priceText, price);
}

void CFAuctionSpotSaleDlg::Confirm()
{
    if (!IsLot())
        return;
    // A lot without a fixed price comes with 0 or less and cannot be bought outright.
    if (price <= 0)
        return Tell(NotifyText(756));
    // The amount is the price that SetLot was given; the player types nothing here.
    Send(AuctionBid{ .isPurchase = 1, .lot = lot, .amount = price, .atEvent = atEvent });
    CloseDialog();
}

// --- Taking it back --------------------------------------------------------------------------------------------------

const DialogLayout& CFAuctionCancelDlg::Layout() const
{
    using D = CFAuctionCancelDlg;
    // No price and no fee line, so this window must not call ShowFarFee: it has no control 12721.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(12747, u"statictext_title", kNoMouse),
        Bind<&D::itemName>(12748, u"statictext_itemname"),
        Unnamed<CDUIStatic>(12749, u"statictext_etctext", kNoMouse),
        Unnamed<CDUIColorStatic>(12750, u"colorstatic_text", InterfaceText(4594)),
        Unnamed<CDUIImageStatic>(12751, u"imagestatic_bar", kNoMouse),
        Bind<&D::item>(12752, u"listview_item"),
        Unnamed<CDUIButton>(12753, u"button_AuctionCancel", Click<&D::Confirm>),
        Unnamed<CDUIButton>(12754, u"button_cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionCancel.ddf",
        .dialog = u"dialog_AuctionCancel",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFAuctionCancelDlg, CFAuctionCancelDlg::kId);

void CFAuctionCancelDlg::Confirm()
{
    if (!IsLot())
        return;
    // The lot's number is all that is sent, so there is nothing to check beyond IsLot.
    Send(AuctionWithdrawal{ lot });
    CloseDialog();
}
