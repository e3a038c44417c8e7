// A page of lots in the auction house, and base of its three lists. The server sorts and searches; each click asks it
// for a page anew, half a second apart at least.
#pragma once

#include "net/records/Auction.h"
#include "ui/CDialogInterface.h"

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
    void RefreshAfterChange() { Ask(page, true); }
    void Lock();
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
    void Ask(int32_t wantedPage, bool isRefresh = false);
    void AskFirstPage() { AskAndLock(1); }
    void AskAgain() { AskAndLock(page); }
    void AskAndLock(int32_t wantedPage);
    void Back() { AskAndLock(page - 1); }
    void Forward() { AskAndLock(page + 1); }
    void SortBy(int16_t first);
    void SortByName() { SortBy(kNameUp); }
    void SortByTime() { SortBy(kTimeUp); }
    void SortByPrice() { SortBy(kPriceUp); }
    void SelectRow(int32_t row);
    bool IsLocked() const { return isLocked; }

    CDUIStatic *pageText, *emptyText;
    CDUIButton *previous, *next;

private:
    void ShowRow(int32_t row);
    void ShowTimes();
    void ShowPageButtons();
    void ShowLock();

    AuctionPage lots;
    int32_t selected = -1;
    int16_t order = kTimeDown;
    int32_t page = 1, pages = 1;
    uint32_t lockTime = 0;
    bool isLocked = false;
    uint32_t lastRefresh = 0;
};
