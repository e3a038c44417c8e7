/*
 * Walks through pages 21 to 23 of the server's exchanges and asks the player about those he can
 * pay for. Show starts a timer, whose first Action requests a page; BeginEntries, AddEntry and
 * EndEntries fill it, and OfferNext looks from current onward for the next offer. A yes sends the
 * request and queues a letter in sent, which OnExchanged takes off in the order of sending.
 * isAsking prevents a second question at the same time, isWaiting a second request for a page.
 */
#include "dialogs/trade/CFAutoTradeItemDlg.h"

#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltLetterUnit.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "game/trade/AutoTrade.h"

#include <algorithm>
#include <utility>

static constexpr int32_t kFirstPage = 21, kLastPage = 23, kStartMs = 15'000, kPauseMs = 1'000, kAnswerMs = 7'000;

const DialogLayout& CFAutoTradeItemDlg::Layout() const
{
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FAutoTradeItemDlg/DLG_FAutoTradeItemDlg.ddf",
        .dialog = u"dialog_FAutoTradeItemDlg",
        .actionMs = kStartMs,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFAutoTradeItemDlg, CFAutoTradeItemDlg::kId);

void CFAutoTradeItemDlg::Show()
{
    // Starting again while it runs would reset the walk and forget the exchanges that still wait
    // for an answer.
    if (IsVisible())
        return;
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
    SetVisible(true);
    isFinished = hasAsked = isAsking = isRefused = hasBegun = false;
    isWaiting = true; // until the first page is there
    page = kFirstPage;
    sent.clear();
    SetAction(true, kStartMs);
}

void CFAutoTradeItemDlg::Action()
{
    if (!pclClient->IsInGame())
        return;
    // The first tick after Show only requests page 21. Later ticks mean that a pause or the wait
    // for an answer has run out.
    if (!std::exchange(hasBegun, true))
    {
        SetAction(false);
        return RequestPage(kFirstPage);
    }
    // The timer is left running here, so the same check comes again at the next tick until the box
    // is closed.
    if (const CDialogInterface* const box = pclClient->GetDialog(CFMsgBoxDlg::kId); box && box->IsVisible())
    {
        isRefused = false; // what he asked for himself has pushed the offer aside: it comes again
        return;
    }
    SetAction(false);
    isAsking = false;
    // Moves on only after a refusal: entry 4 becomes 5. After a yes it stays at 4, which is
    // offered again if he can still pay.
    current += std::exchange(isRefused, false);
    OfferNext();
}

// Not from within an answer: a question that the player has just asked for himself comes first.
void CFAutoTradeItemDlg::GoOnSoon(bool refused)
{
    isRefused = refused;
    SetAction(true, kPauseMs);
}

void CFAutoTradeItemDlg::RequestPage(int32_t newPage)
{
    page = newPage;
    isWaiting = true;
    Send(AutoTradePageRequest{ .page = uint16_t(page) });
}

// --- A page ----------------------------------------------------------------------------------------------------------

void CFAutoTradeItemDlg::BeginEntries(int32_t count)
{
    entries.clear();
    // A negative count gives no room at all; cast directly, it would become a huge size_t.
    capacity = size_t(std::max(count, 0));
}

void CFAutoTradeItemDlg::AddEntry(const NpcSellRow& row, int32_t unitsEach)
{
    // Rows beyond the announced count are dropped.
    if (entries.size() < capacity)
        entries.push_back({ row, unitsEach });
}

void CFAutoTradeItemDlg::EndEntries()
{
    current = 0;
    isWaiting = false;
    OfferNext();
}

// --- What the player could have --------------------------------------------------------------------------------------

int32_t CFAutoTradeItemDlg::CountAffordable(const Entry& entry) const
{
    const NpcSellRow& row = entry.row;
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    const cltCharClient* const self = FindOwnChar();
    if (!FindItemInfo({ row.unique, row.variant }) || row.exchangeCount < 1 || entry.unitsEach < 1 || !self)
        return 0;
    if (row.will && !self->HasElapsedPercent(row.will))
        return 0;
    // The result is in goods, not in exchanges, and the first stack that can pay decides alone.
    // With an exchangeCount of 10 and unitsEach of 3, a stack of 25 gives 25 / 10 = 2 exchanges
    // and so 6 goods. Stacks are not added together.
    for (ItemSearchResult found = persons.FindItemInMaster(kOwnSlot, row.exchangeItem); found.IsFound();
         found = persons.FindItemInSquadFrom(kOwnSlot, row.exchangeItem, &found))
    {
        const ItemEntry stack = BagSearch::Of(found).GetEntry();
        const int32_t exchanges = stack.item.count / row.exchangeCount;
        // A stack that is too small, graded or held is passed over, and the search goes on behind
        // it.
        if (exchanges < 1 || stack.item.grade != cltItem::kPlainGrade ||
            IsItemHeld(ItemLocation::Make(0, stack.member, stack.slot, 0)))
            continue;
        cltItem goods;
        row.MakeItem(goods, countMode);
        const int32_t count = exchanges * entry.unitsEach;
        // The limit is the stock in count mode, otherwise a full stack, or 1 for goods that have a
        // grade. A count above it is not cut down: 6 goods with a stock of 5 give 0.
        const int32_t max = countMode ? row.stock : goods.IsWithoutGrade() ? cltItem::kMaxCount : 1;
        return count <= max && (!row.purchaseSize || count <= row.purchaseSize) ? count : 0;
    }
    return 0;
}

void CFAutoTradeItemDlg::OfferNext()
{
    constexpr int16_t allDone = 106;
    if (isAsking)
        return; // each change of an item comes here
    // Starts at current and not at 0, so what he has refused stays behind.
    for (; current < entries.size(); current++)
        if (const int32_t count = CountAffordable(entries[current]))
            return Offer(int32_t(current), count);
    // A page under way calls back through EndEntries, so the next one must not be requested yet.
    if (isWaiting || !pclClient->IsInGame())
        return;
    if (page < kLastPage)
        return RequestPage(page + 1);
    // Changes of items keep calling this after the last page; isFinished lets the letter out once,
    // and without any question there is none.
    if (!std::exchange(isFinished, true) && hasAsked)
    {
        cltLetterUnit letter;
        letter.SetKind(allDone);
        pclClient->AddLetter(&letter);
    }
}

void CFAutoTradeItemDlg::Offer(int32_t index, int32_t count)
{
    const Entry& entry = entries[size_t(index)];
    hasAsked = isAsking = true;
    // The price is worked back from the goods: 6 of them at 3 for each exchange of 10 cost 6 / 3 *
    // 10 = 20.
    Ask(
        InterfaceText(4824),
        InterfaceText(4826)
            .With(u"NeedItem", ItemName({ entry.row.exchangeItem }), u"$NeedNum",
                count / entry.unitsEach * entry.row.exchangeCount, u"ItemUnique",
                ItemName({ entry.row.unique, entry.row.variant }), u"$ItemNum", count)
            .c_str(),
        [this, index, count]
        {
            // Must come before Buy, which replaces this short pause with the 7 seconds for the
            // answer. If Buy gives up, the short pause stands and the walk goes on.
            GoOnSoon(false);
            Buy(index, count);
        },
        [this] { GoOnSoon(true); });
}

void CFAutoTradeItemDlg::Buy(int32_t index, int32_t count)
{
    constexpr int16_t exchanged = 104;
    // The bag may have changed while the question was open, so the index and the price are checked
    // again.
    if (index >= int32_t(entries.size()) || CountAffordable(entries[size_t(index)]) < count)
        return; // the things are gone
    const Entry& entry = entries[size_t(index)];
    Send(AutoTradeRequest{ .page = uint16_t(page), .entry = uint16_t(index), .count = uint16_t(count) });
    cltLetterUnit letter;
    letter.SetKind(exchanged);
    letter.Put(4, entry.row.unique);
    letter.Put(6, int16_t(count));
    letter.Put(8, entry.row.exchangeItem);
    letter.Put(10, int16_t(count / entry.unitsEach * entry.row.exchangeCount));
    sent.push_back({ page, size_t(index), letter });
    SetAction(true, kAnswerMs); // until then the things seem to be there still
}

// Only what has become of it is worth a letter. What was refused is not offered again.
void CFAutoTradeItemDlg::OnExchanged(bool done)
{
    if (sent.empty())
        return;
    // The answer does not say which exchange it means, so the oldest one sent is taken.
    Exchange first = sent.front();
    sent.erase(sent.begin());
    if (done)
        pclClient->AddLetter(&first.letter);
    else if (first.page == page && first.index == current)
        current++;
    // With the last answer in, the rest of the 7 seconds is replaced by a pause of 1 second.
    if (isAsking && sent.empty())
        SetAction(true, kPauseMs);
}
