// The player's own lots, and base of the list of those on which he has bid: both look the same.
#pragma once

#include "dialogs/trade/AuctionListDlg.h"

// Lists lots and, through virtual hooks, tells AuctionListDlg what to request, which columns and
// sort marks there are and which controls to lock. CFAuctionTenderListDlg derives from it and
// replaces what differs: layout, request, locked controls, row value and main actions.
class CFAuctionSellListDlg : public AuctionListDlg
{
public:
    static constexpr WindowId kId{ 735 };

    const DialogLayout& Layout() const override;

protected:
    static constexpr int32_t kFirstOwn = 12525, kFirstBid = 12605; // controls
    template <int32_t firstId>
    static const DialogLayout& MakeLayout();

    AuctionListRequest MakeRequest() const override { return { .list = kOwnLots }; }
    Column GetColumns() const override { return { deadlines, levels, prices, buyPrices, bars, items, names }; }
    std::array<SortMark, 3> GetMarks() const override { return { { { kNameUp, nameMark }, { kTimeUp, timeMark } } }; }
    // The offsets count from a list's first control, so one template serves both lists: 12525
    // gives 12575, 12578 and 12581, and 12605 gives 12655, 12658 and 12661.
    template <int32_t firstId>
    static constexpr int32_t kResting[] = { firstId + 50, firstId + 53, firstId + 56 };
    std::span<const int32_t> GetLocked() const override { return kResting<kFirstOwn>; }
    void EnableMainActions(bool on) override;
    void ShowRowValue(int32_t row, int32_t value) override;

    CDUIImageStatic *halves[2], *bars[8];
    CDUIListView* items[8];
    CDUIColorStatic* names[8];
    CDUIStatic *levels[8], *deadlines[8], *prices[8], *buyPrices[8], *bids[8];
    CDUIStatic *title, *nameMark, *timeMark;

private:
    void OnCreate() override;
};
