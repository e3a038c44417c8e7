// Takes an own lot back.
#pragma once

#include "dialogs/trade/AuctionLotDlg.h"

class CFAuctionCancelDlg : public AuctionLotDlg
{
public:
    static constexpr WindowId kId{ 739 };

    const DialogLayout& Layout() const override;
    // The main window calls this once it has opened the dialog afresh, with the selected own lot.
    void SetLot(const cltItem& thing, int32_t newLot) { ShowLot(thing, newLot); }

private:
    void Confirm();
};
