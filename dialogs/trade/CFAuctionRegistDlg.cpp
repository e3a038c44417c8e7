/*
 * Lets the player pick a thing from a bag inside the window, set number, price, outright price and
 * period, and offer it for auction. Action watches the bag, and a new pick renews the picture and
 * the number. Each change of a field runs Recount, which limits the input and keeps the resulting
 * amounts. Register works from those kept amounts: it asks FindRefusal for an objection, then
 * takes the thing from the bag and sends the offer. ResetAfterRegist empties the form for the next
 * thing.
 */
#include "dialogs/trade/CFAuctionRegistDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/trade/AuctionTexts.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/Auction.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <cstring>

const DialogLayout& CFAuctionRegistDlg::Layout() const
{
    using D = CFAuctionRegistDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::item>(12684, u"listview_Item"),
        Unnamed<CDUIImageStatic>(12685, u"imagestatic_gold%d", Numbers{ 1, 6 }, kNoMouse),
        Unnamed<CDUIStatic>(12691, u"statictext_Title", kNoMouse),
        Bind<&D::itemName>(12692, u"statictext_ItemName"),
        Unnamed<CDUIStatic>(12693, u"statictext_BidPriceText", kNoMouse),
        Bind<&D::startText>(12694, u"statictext_BidPrice"),
        Unnamed<CDUIStatic>(12695, u"statictext_SpotSalePriceText", kNoMouse),
        Bind<&D::buyText>(12696, u"statictext_SpotSalePrice"),
        Bind<&D::timeText>(12697, u"colorstatic_DeadlineText"),
        Unnamed<CDUIStatic>(12698, u"statictext_FeeText", kNoMouse),
        Bind<&D::feeText>(12699, u"statictext_Fee"),
        Unnamed<CDUIStatic>(12700, u"statictext_Period", kNoMouse),
        Unnamed<CDUIStatic>(12701, u"statictext_Num", kNoMouse),
        Unnamed<CDUIStatic>(12702, u"statictext_Count", kNoMouse),
        Unnamed<CDUIStatic>(12703, u"statictext_BidPriceInput", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(12704, u"statictext_SpotSalePriceInput", kLineRight, kNoMouse),
        Bind<&D::bagPlace>(12705, u"statictext_SolPannel", kHidden),
        Bind<&D::totalText>(12706, u"statictext_TotalPrice"),
        Unnamed<CDUIStatic>(12707, u"statictext_TotalPriceText", kLineRight, kNoMouse),
        Bind<&D::periods>(12708, u"combobox_Period", Change<&D::Recount>),
        Bind<&D::count>(12709, u"editbox_ItemCount", kDigits, Change<&D::Recount>),
        Bind<&D::price>(12710, u"editbox_BidPriceInput", kDigits, Change<&D::Recount>),
        Bind<&D::buyPrice>(12711, u"editbox_SpotSalePriceInput", kDigits, Change<&D::Recount>),
        Bind<&D::regist>(12712, u"button_Regist", kDisabled, Click<&D::Register>),
        Unnamed<CDUIButton>(12713, u"button_Cancel", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(12714, u"button_MarketPrice", Click<&D::ShowPrices>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionRegist.ddf",
        .dialog = u"dialog_AuctionRegist",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Map,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFAuctionRegistDlg, CFAuctionRegistDlg::kId);

// Those who look after the game may also sell for some minutes.
static constexpr int32_t kMinutes = 1;

// The value 1 does not mean one hour but the short period: it gives a text with 10 minutes, while
// 8 gives one with 8 hours.
static std::u16string TextOf(int32_t hours)
{
    constexpr int32_t few = 10;
    return hours == kMinutes ? texts::Minutes.With(u"$minute", few) : InterfaceText(1616).With(u"$hour", hours);
}

void CFAuctionRegistDlg::OnCreate()
{
    // usual is an index, not a number of hours: entry 2 is the period of 12 hours.
    constexpr int32_t hours[] = { 4, 8, 12, 24 }, usual = 2, toTheLeft = 100, chiefMaster = 110;
    for (const int32_t period : hours)
        periods->AddTextItem(Format(u"%d%s", period, InterfaceText(1053).Get()), period);
    // Added after the others, so the index of the usual period stays the same for everyone.
    if (pclClient->GetAuthority() >= chiefMaster)
        periods->AddTextItem(TextOf(kMinutes), kMinutes);
    periods->SetSelectedIndex(usual);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    SetPosition(GetX() - toTheLeft, GetY());
    // Both calls read the bag's pick, so the bag has to exist by now.
    ShowItem();
    Recount();
}

void CFAuctionRegistDlg::Action()
{
    // The bag is embedded here and gets its turn from this window.
    bag->Action();
    if (!bag->TakeSelectionChanged())
        return;
    // A new pick offers the whole stack at first; the player can lower the number afterwards. This
    // must come before Recount, which reads the field.
    if (const cltItem* const chosen = bag->GetPicked().Find())
        SetEditNumber(count, chosen->count);
    ShowItem();
    Recount();
}

void CFAuctionRegistDlg::ShowItem()
{
    const cltItem* const chosen = bag->GetPicked().Find();
    item->RemoveAllItems();
    itemName->SetText(chosen ? GradedName(*chosen) : std::u16string());
    if (chosen)
        SetItemInfoToListView(item, chosen);
}

int32_t CFAuctionRegistDlg::GetHours() const
{
    const CDUIComboBoxItem* const period = periods->GetSelectedItem();
    // Without a selected period the result is 0, which keeps the button disabled and makes
    // FindRefusal object.
    return period ? int32_t(period->data) : 0;
}

void CFAuctionRegistDlg::Recount()
{
    const cltItem* const chosen = bag->GetPicked().Find();
    // Without a pick the number may go up to the general maximum, so prices can be tried out
    // before a thing is chosen.
    pieces = int32_t(LimitNumber(count, chosen ? chosen->count : cltItem::kMaxCount));
    const int64_t each = LimitNumber(price, kAuctionLimit);
    // The price is for one piece, start for all: 3 pieces at 50'000 make 150'000. Dividing the
    // limit avoids a product that could overflow. With a limit of 1'000 and 3 pieces, 333 each
    // gives 999, while 334 is over 1'000 / 3 and gives the limit itself. The test for pieces also
    // prevents a division by zero.
    start = pieces > 0 && each > kAuctionLimit / pieces ? kAuctionLimit : each * pieces;
    // This price is for the whole lot and is not multiplied by the pieces.
    buy = LimitNumber(buyPrice, kAuctionLimit);
    // The fee depends on the total and the period; with neither a thing nor a price it is shown as
    // 0.
    fee = chosen || start > 0 ? AuctionRegistFee(start, GetHours()) : 0;
    SetMoney(startText, start);
    SetMoney(totalText, start);
    SetMoney(buyText, buy);
    SetMoney(feeText, fee);
    timeText->SetText(InterfaceText(4598).With(u"auctiontime", TextOf(GetHours()).c_str()) +
                      (GetHours() == kMinutes ? InterfaceText(4653).Get() : u""));
    // A missing thing does not disable the button; FindRefusal tells the player about it after the
    // click.
    regist->SetEnabled(pieces > 0 && start > 0 && GetHours() > 0);
}

void CFAuctionRegistDlg::ResetAfterRegist()
{
    for (CDUIEditBox* const box : { count, price, buyPrice })
        box->ClearText();
    // The pick has to go first, since the two calls below read it.
    bag->ClearSelection();
    ShowItem();
    Recount();
}

// Returns the first objection that applies, or an empty TextId if there is none. Relies on the
// amounts kept by the last Recount.
TextId CFAuctionRegistDlg::FindRefusal() const
{
    constexpr int64_t minStart = 100'000;
    const cltItem* const chosen = bag->GetPicked().Find();
    if (start <= 0)
        return NotifyText(748);
    if (GetHours() <= 0)
        return NotifyText(749);
    // Recount cuts amounts down to the limit, so one that equals it may have been higher and is
    // refused as well.
    if (start >= kAuctionLimit || buy >= kAuctionLimit)
        return NotifyText(2002);
    // An outright price of 0 means none. Otherwise it is held against the total: for 3 pieces at
    // 50'000, an outright price of 100'000 is refused, being below 150'000.
    if (buy > 0 && buy < start)
        return NotifyText(1978);
    // Must stay ahead of the checks below, which use the thing without asking again.
    if (!chosen)
        return NotifyText(757);
    if (chosen->clientMark == 1)
        return texts::StillNeeded;
    if (!pclLogic->GetItemManager().CanRegisterAtAuction(chosen))
        return NotifyText(751);
    // The minimum applies to the total, not to one piece: 3 pieces at 30'000 are too little, 4 are
    // enough.
    return start < minStart ? InterfaceText(4638) : TextId();
}

void CFAuctionRegistDlg::Register()
{
    if (const TextId why = FindRefusal(); !why.IsNone())
        return Tell(why);
    const PickedItem thing = bag->GetPicked().Take(pieces);
    const cltItem offered = thing.GetEntry().item;
    // The cast to one byte loses nothing, as the periods on offer go up to 24.
    AuctionOffer offer{ .position = thing, .hours = uint8_t(GetHours()), .fee = fee };
    offer.listing.itemClass = int16_t(offered.GetTypeIndex());
    // The item travels as raw bytes, as many as the record has room for, so cltItem must not be
    // smaller than that array.
    std::memcpy(offer.listing.item.bytes, static_cast<const void*>(&offered), sizeof offer.listing.item.bytes);
    // At the beginning the current price equals the starting price.
    offer.listing.startPrice = offer.listing.price = start;
    offer.listing.buyPrice = buy;
    // The form is not emptied here; ResetAfterRegist does that in a call of its own.
    if (thing.IsThere() && fee > 0)
        Send(offer);
}

void CFAuctionRegistDlg::ShowPrices()
{
    if (const cltItem* const chosen = bag->GetPicked().Find())
        ShowMarketPrice(*chosen, GetX() + GetWidth(), GetY());
}
