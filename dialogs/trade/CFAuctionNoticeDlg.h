// The lots that the whole land hears of: one at a time, to be bought without a walk to the auction house.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/Auction.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIColorStatic;
class CDUIListView;
class CDUIStatic;

class CFAuctionNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 187 };

    const DialogLayout& Layout() const override;
    void Show() override; // … or hides it
    void Action() override;

    void SetLot(const cltItem& thing, const EventLot& newLot);
    void Open() { pager.Ask(0); } // the first page, whose answer shows the window

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted) { Send(EventLotRequest{ wanted + 1 }); }
    void ShowTime();
    bool MayBuy() const;
    void Bid();
    void Buy();
    void MoveToAuction();

    CDUIListView* picture;
    CDUIColorStatic *title, *timeText;
    CDUIStatic *price, *buyPrice;
    CDUIButton* buy;
    ServedPager pager{ u"%d/%d" };
    cltItem item;
    EventLot lot;
    uint32_t lastRequest = 0;
};
