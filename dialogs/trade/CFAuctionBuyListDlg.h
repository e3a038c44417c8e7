// All lots of the auction house, with a search.
#pragma once

#include "dialogs/trade/AuctionListDlg.h"

class CDUIIMEEditBox;
class CDUIListBox;

class CFAuctionBuyListDlg : public AuctionListDlg
{
public:
    // No other dialog may have this number, as CloseDialog and GetOrOpenDialog find a window by
    // it.
    static constexpr WindowId kId{ 733 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    AuctionListRequest MakeRequest() const override;
    std::span<const int32_t> GetLocked() const override;
    void Search();
    // The first four arrays have the same type, so swapping two of them would still compile and
    // put values into the wrong column.
    Column GetColumns() const override { return { deadlines, levels, prices, buyPrices, bars, items, names }; }
    std::array<SortMark, 3> GetMarks() const override
    {
        return { { { kNameUp, nameMark }, { kTimeUp, timeMark }, { kPriceUp, priceMark } } };
    }

    // The arrays of seven run in parallel: one index stands for the same row in bars, items, names
    // and the texts.
    CDUIImageStatic *halves[2], *bars[7];
    CDUIListView* items[7];
    CDUIColorStatic* names[7];
    CDUIStatic *levels[7], *deadlines[7], *prices[7], *buyPrices[7];
    CDUIStatic *nameMark, *timeMark, *priceMark;
    CDUIIMEEditBox* search;
    std::u16string searched; // what is typed by now counts with the next search
    CDUIListBox* categories;
};
