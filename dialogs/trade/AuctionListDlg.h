// A page of lots in the auction house, and base of its three lists. The server sorts and searches; each click asks it
// for a page anew, half a second apart at least.
#pragma once

#include "net/records/Auction.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <span>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;
class CFAuctionMainDlg;

class AuctionListDlg : public CDialogInterface
{
public:
    void Show() override;
    void Action() override;

    void SetPage(const AuctionPage& newPage);
    void RefreshAfterChange();
    const AuctionListing* GetSelectedLot() const; // null: none

protected:
    enum Order : int16_t // the second of each pair turns it round
    {
        kTimeUp = 3,
        kTimeDown = 4,
        kPriceUp = 5,
        kNameUp = 9,
        kNameDown = 10,
    };
    struct Column // of which a row shows a text
    {
        std::span<CDUIStatic*const> deadlines, levels, prices, buyPrices;
        std::span<CDUIImageStatic* const> bars;
        std::span<CDUIListView* const> items;
        std::span<CDUIColorStatic* const> names;
    };
    struct SortMark
    {
        int16_t firstOrder = 0;
        CDUIStatic* mark = nullptr;
    };

    virtual AuctionListRequest MakeRequest() const = 0; // which list, and what is looked for
    virtual Column GetColumns() const = 0;
    virtual std::array<SortMark, 3> GetMarks() const = 0;
    virtual std::span<const int32_t> GetLocked() const = 0; // that rest after a request
    virtual void EnableMainActions(bool on);                // on: a lot is chosen
    virtual void ShowRowValue(int32_t /*row*/, int32_t /*value*/) {}

    static void ShowHalves(std::span<CDUIImageStatic* const> halves); // of the background: one sees through them
    CFAuctionMainDlg& GetHouse() const;
    void AskForPage(int32_t wanted);
    void SortBy(int16_t first);
    void SortByName() { SortBy(kNameUp); }
    void SortByTime() { SortBy(kTimeUp); }
    void SortByPrice() { SortBy(kPriceUp); }
    void SelectRow(int32_t row);
    bool IsLocked() const { return pager.IsResting(); }

    CDUIStatic* emptyText;
    ServedPager pager{ u"%d/%d", 499 };

private:
    void ShowLots(const AuctionPage& page);
    void ShowRow(int32_t row);
    void ShowTimes();
    void ShowLock();

    AuctionPage lots;
    int32_t selected = -1;
    int16_t order = kTimeDown;
    bool isRefresh = false; // the next question
    uint32_t lastRefresh = 0;
};
