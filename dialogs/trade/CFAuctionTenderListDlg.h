// The lots on which the player has bid.
#pragma once

#include "dialogs/trade/CFAuctionSellListDlg.h"

// Reuses the controls and columns of its parent list, but requests kOwnBids and locks the controls
// counted from kFirstBid.
class CFAuctionTenderListDlg : public CFAuctionSellListDlg
{
public:
    static constexpr WindowId kId{ 734 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    AuctionListRequest MakeRequest() const override { return { .list = kOwnBids }; }
    std::span<const int32_t> GetLocked() const override { return kResting<kFirstBid>; }
    // Goes past the direct parent's override to the one in AuctionListDlg.
    void EnableMainActions(bool on) override { AuctionListDlg::EnableMainActions(on); }
    void ShowRowValue(int32_t row, int32_t value) override;
};
