// Buys a lot at once, at the price that its seller has named.
#pragma once

#include "dialogs/trade/AuctionLotDlg.h"

class CFAuctionSpotSaleDlg : public AuctionLotDlg
{
public:
    static constexpr WindowId kId{ 738 };

    const DialogLayout& Layout() const override;
    void SetLot(const cltItem& thing, int64_t newPrice, int32_t newLot, bool isAtEvent);

private:
    void Confirm();

    CDUIStatic* priceText;
    int64_t price = 0;
    bool atEvent = false;
};
