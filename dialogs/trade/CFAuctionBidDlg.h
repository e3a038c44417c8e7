// A bid on a lot.
#pragma once

#include "dialogs/trade/AuctionLotDlg.h"

#include <array>

class CDUIEditBox;
class CDUIImageStatic;

class CFAuctionBidDlg : public AuctionLotDlg
{
public:
    static constexpr WindowId kId{ 737 };

    const DialogLayout& Layout() const override;
    void SetLot(const cltItem& thing, int64_t newPrice, int32_t newLot, bool isAtEvent);

private:
    void ShowAmount();
    void Confirm();

    CDUIEditBox* input;
    CDUIStatic* amountText;
    CDUIButton* bid;
    // price is what SetLot was given and the next bid is reckoned from; amount is the number in
    // the box, kept up to date by ShowAmount.
    int64_t price = 0, amount = 0;
    bool atEvent = false;
};
