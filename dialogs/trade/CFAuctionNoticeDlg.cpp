/*
 * Shows a single lot out of a series of pages and lets the player bid on it, buy it outright or
 * travel to the auction house. Open asks for the first page, and SetLot takes the answer and keeps
 * its own copies of item and lot, from which the buttons and the time text work afterwards. While
 * the window is visible, Action renews the time left and asks for the same page again at
 * intervals. Bid and Buy first pass MayBuy and then hand the kept lot to a dialog.
 */
#include "dialogs/trade/CFAuctionNoticeDlg.h"

#include "dialogs/map/TravelRules.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/trade/AuctionTexts.h"
#include "dialogs/trade/CFAuctionBidDlg.h"
#include "dialogs/trade/CFAuctionSpotSaleDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <algorithm>

// Holds both for showing the window and for the journey; the message for the journey is a text
// made for level 20 and does not take this number.
static constexpr int32_t kMinLevel = 20;

const DialogLayout& CFAuctionNoticeDlg::Layout() const
{
    using D = CFAuctionNoticeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1157, u"statictext_title", kNoMouse),
        Bind<&D::picture>(1158, u"listview_Item"),
        Unnamed<CDUIButton>(1159, u"button_moveauction", Click<&D::MoveToAuction>),
        Bind<&D::title>(1160, u"colorstatic_autionitem"),
        PageButton<&D::pager, -1, &D::AskForPage>(1161, u"button_prepage"),
        PageButton<&D::pager, +1, &D::AskForPage>(1162, u"button_nextpage"),
        PageText<&D::pager>(1163, u"statictext_pagecount"),
        Unnamed<CDUIButton>(1164, u"button_tender", Click<&D::Bid>),
        Bind<&D::buy>(1165, u"button_buy", Click<&D::Buy>),
        Unnamed<CDUIStatic>(1166, u"statictext_bidpricetext", kNoMouse),
        Bind<&D::price>(1167, u"statictext_bidprice"),
        Unnamed<CDUIStatic>(1168, u"statictext_spotsaletext", kNoMouse),
        Bind<&D::buyPrice>(1169, u"statictext_SpotSale"),
        Bind<&D::timeText>(1170, u"colorstatic_deadline"),
        Unnamed<CDUIColorStatic>(1171, u"colorstatic_text", InterfaceText(1729)),
        Unnamed<CDUIImageStatic>(1172, u"imagestatic_gold%d", Numbers{ 1, 2 }, kNoMouse),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Auction/DLG_AuctionNotice.ddf",
        .dialog = u"dialog_auctionnotice",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFAuctionNoticeDlg, CFAuctionNoticeDlg::kId);

void CFAuctionNoticeDlg::OnCreate()
{
    const auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>();
    // Puts the right edge of the window at the left edge of the menu's button. If the menu or the
    // button is missing, x and y are not used and the window stays where the layout has put it.
    if (int32_t x, y; menu && menu->GetButtonPos(kAuctionButton, x, y))
        SetPosition(x - GetWidth(), y);
}

void CFAuctionNoticeDlg::Show()
{
    const cltCharClient* const self = FindOwnChar();
    // A visible window is hidden whatever the rest says. A hidden one appears only with a lot
    // whose id is above 0 and a character of at least level 20.
    SetVisible(!IsVisible() && lot.id > 0 && self && self->GetLevel() >= kMinLevel);
}

void CFAuctionNoticeDlg::SetLot(const cltItem& thing, const EventLot& newLot)
{
    // Pages count from 1 in the messages and from 0 in the pager, so page 1 arrives as 0;
    // AskForPage adds the 1 again. An answer that the pager turns down leaves the former lot in
    // place.
    if (!pager.Arrived(newLot.page - 1, newLot.pages))
        return;
    item = thing;
    lot = newLot;
    picture->RemoveAllItems();
    // Takes the kept copy, not the caller's item, which may be gone after this call.
    SetItemInfoToListView(picture, &item);
    title->SetText(AuctionTitle(item));
    SetMoney(price, lot.price);
    buy->SetEnabled(lot.buyPrice > 0);
    // Colour and text for a lot without an outright price come first, so nothing of the former lot
    // remains; SetMoney then replaces the text if there is a price. A buyPrice of 0 means that the
    // lot can only be bid on.
    buyPrice->SetTextColor(0xFFFFFFFF);
    buyPrice->SetText(InterfaceText(793).Get());
    if (lot.buyPrice > 0)
        SetMoney(buyPrice, lot.buyPrice);
    ShowTime();
}

void CFAuctionNoticeDlg::ShowTime()
{
    timeText->SetText(InterfaceText(4598).With(u"auctiontime", AuctionTimeLeft(lot.period).c_str()));
}

void CFAuctionNoticeDlg::Action()
{
    // A lot that is over is asked for again sooner. If 15'000 have passed since the last request,
    // a running lot still waits, but one that is over is asked for now.
    constexpr uint32_t usual = 30'000, whenOver = 10'000;
    if (!IsVisible())
        return;
    ShowTime();
    if (pclClient->GetClock() - lastRequest <= (IsAuctionOver(lot.period) ? whenOver : usual))
        return;
    // Set together with the request; otherwise each further Action would ask again until an answer
    // came.
    lastRequest = pclClient->GetClock();
    pager.AskAgain();
}

// --- Buying ----------------------------------------------------------------------------------------------------------

bool CFAuctionNoticeDlg::MayBuy() const
{
    // Tells the player why he may not buy a lot of his own. If his person is not known, the answer
    // is no, without a message.
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (self && lot.seller == self->GetPersonId().value)
        Tell(NotifyText(1987));
    return self && lot.seller != self->GetPersonId().value;
}

template <class T>
static void Open(const cltItem& item, int64_t price, int32_t lot)
{
    // Closed first so that the dialog does not come back with an earlier lot. SetLot follows Show,
    // and its final true tells the dialog that the call comes from this window.
    pclClient->CloseDialog(T::kId);
    if (T* const dialog = pclClient->GetOrOpenDialog<T>())
    {
        dialog->Show();
        dialog->SetLot(item, price, lot, true);
    }
}

void CFAuctionNoticeDlg::Bid()
{
    // The price is the one from the last accepted answer, so it can be as old as the interval in
    // Action.
    if (MayBuy())
        Open<CFAuctionBidDlg>(item, lot.price, lot.id);
}

void CFAuctionNoticeDlg::Buy()
{
    if (MayBuy())
        Open<CFAuctionSpotSaleDlg>(item, lot.buyPrice, lot.id);
}

void CFAuctionNoticeDlg::MoveToAuction()
{
    // Goes out as raw bytes: kind, three filler bytes, then place at offset 4, eight bytes in all.
    // The filler is a named field so that it is sent as zeros and not as leftover memory.
    struct Warp
    {
        uint8_t kind = 1;
        uint8_t unused[3] = {};
        int32_t place = 0;
    };
    constexpr int32_t byWarp = 1;
    constexpr int16_t refused = 4731;
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // The checks run from map to level to strength, and the first that fails gives the only
    // message.
    if (self->IsOnMapWithFlag())
        return Tell(texts::NotFromHere);
    if (self->GetLevel() < kMinLevel)
    {
        pclClient->QueueEffectSound(refused);
        return Tell(texts::FromLevel20);
    }
    // The same figure is tested and then shown in the message, so the two cannot differ.
    if (const int32_t will = self->GetTypeValue(byWarp); !self->HasElapsedPercent(will))
        return Tell(texts::TakesStrength.WithValues(will));
    const int32_t place = cltMapPosInfoManager::FindMapPosIndex(u"MAP_POS_MERCURIUS");
    if (place >= 0)
        Ask(MessageBoxText(184), texts::GoToQuestion.WithValues(InterfaceText(1514).Get()).c_str(),
            [this, place]
            {
                // Only the index is carried into the question; the target is looked up afresh when
                // the answer comes. Without a target or an installed map nothing is sent and the
                // window stays open. As this is captured too, the dialog must still exist at that
                // time.
                if (const MapPosInfo* const target = pclClient->GetMapPosInfo().GetMapPosInfo(place);
                    !target || !IsMapInstalled(target->map))
                    return;
                Send(GAMEMSG_REQUEST_MAPPOSWARP, Warp{ .place = place });
                Hide();
            });
}
