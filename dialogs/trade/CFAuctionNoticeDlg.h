// The lots that the whole land hears of: one at a time, to be bought without a walk to the auction house.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/Auction.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListView;
class CDUIStatic;

class CFAuctionNoticeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 187;

    const DialogLayout& Layout() const override;
    void Show() override; // … or hides it
    void Action() override;

    void SetLot(const cltItem& thing, const EventLot& newLot);
    void Open(); // asks for the first page, whose answer shows the window
    bool TakeOpening() { return std::exchange(isOpening, false); }
    void RequestPage(int32_t page); // from 1

private:
    void OnCreate() override;
    void Back() { RequestPage(lot.page - 1); }
    void Forward() { RequestPage(lot.page + 1); }
    void ShowTime();
    bool MayBuy() const;
    void Bid();
    void Buy();
    void MoveToAuction();

    CDUIListView* picture;
    CDUIColorStatic *title, *timeText;
    CDUIStatic *pageText, *price, *buyPrice;
    CDUIButton *previous, *next, *buy;
    cltItem item;
    EventLot lot;
    uint32_t lastRequest = 0;
    bool isOpening = false;
};
