// Offers what merchants would give for the player's things: some time after he has come, and without a window of its
// own, it works through the server's lists of exchanges and asks him about those that he could pay for.
#pragma once

#include "game/char/cltLetterUnit.h"
#include "game/trade/NpcSellPage.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CFAutoTradeItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 750 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    // The server's answer for one page.
    void BeginEntries(int32_t count);
    bool HasEntries() const { return capacity > 0; }
    void AddEntry(const NpcSellRow& row, int32_t unitsEach);
    void SetCountMode(bool on) { countMode = on; } // the rows say how many there are
    void EndEntries();

    void OfferNext();            // as things come and go
    void OnExchanged(bool done); // the server's answer to the exchange that was sent first

private:
    struct Entry
    {
        NpcSellRow row;
        int32_t unitsEach = 1; // goods for one exchange
    };

    int32_t CountAffordable(const Entry& entry) const; // 0: not now
    void Offer(int32_t index, int32_t count);
    void Buy(int32_t index, int32_t count);
    void RequestPage(int32_t newPage);
    void GoOnSoon(bool refused);

    struct Exchange // that waits for its answer
    {
        int32_t page;
        size_t index;
        cltLetterUnit letter; // what it was
    };

    std::vector<Entry> entries;
    size_t capacity = 0;
    bool countMode = false;
    size_t current = 0;
    int32_t page = 0;
    std::vector<Exchange> sent;
    bool isFinished = false, hasAsked = false, isWaiting = false, isAsking = false, isRefused = false, hasBegun = false;
};
