/*
 * Holds one page of lots and draws it into the rows that a derived list names through GetColumns.
 * A click on a heading, a change elsewhere or a lot that has run out asks the pager for a page;
 * AskForPage fills in order and page number and sends the request. The answer comes to SetPage,
 * and if the pager accepts it, ShowLots replaces the page, carries the selection over and redraws
 * each row. While the pager rests after a request, ShowLock greys the controls, and Action gives
 * them back.
 */
#include "dialogs/trade/AuctionListDlg.h"

#include "dialogs/trade/AuctionTexts.h"
#include "dialogs/trade/CFAuctionMainDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <algorithm>

void AuctionListDlg::ShowHalves(std::span<CDUIImageStatic* const> halves)
{
    constexpr float opacity = 156.f / 255;
    for (CDUIImageStatic* const half : halves)
        half->SetAlpha(opacity);
}

// The cast is unchecked, so these lists may only live as children of a CFAuctionMainDlg.
CFAuctionMainDlg& AuctionListDlg::GetHouse() const { return *static_cast<CFAuctionMainDlg*>(GetParent()); }

void AuctionListDlg::Show()
{
    // Visible first: SelectRow, reached through ShowLots, changes the house's buttons only while
    // this tab is visible.
    SetVisible(true);
    pager.Clear();
    ShowLots({});
    emptyText->SetVisible(false); // that is for the server to say
    order = kTimeDown;
    pager.Ask(0);
}

// --- Asking ----------------------------------------------------------------------------------------------------------

void AuctionListDlg::RefreshAfterChange()
{
    // Used up by the next AskForPage, so just one request carries it.
    isRefresh = true;
    pager.AskAgain();
}

void AuctionListDlg::AskForPage(int32_t wanted)
{
    AuctionListRequest request = MakeRequest();
    request.order = order;
    // Pages count from 0 here and from 1 in the records: wanted 0 is sent as 1, and SetPage takes
    // the 1 off again.
    request.page = int16_t(wanted + 1);
    request.isRefresh = std::exchange(isRefresh, false);
    Send(request);
    for (const SortMark& sort : GetMarks())
    {
        // A mark stands for two orders. With firstOrder 3 it is lit for 3 and for 4.
        const bool isIt = sort.mark && (order == sort.firstOrder || order == sort.firstOrder + 1);
        // Names go the other way round from times and prices: kNameDown gets the text 4631,
        // kNameUp 4630.
        const bool pointsUp = order == kTimeUp || order == kPriceUp || order == kNameDown;
        if (sort.mark)
            sort.mark->SetText(isIt ? InterfaceText(pointsUp ? 4631 : 4630).Get() : u"");
    }
    ShowLock();
    GetHouse().LockTabs();
}

void AuctionListDlg::SortBy(int16_t first)
{
    // Leaves before the order changes, so a click during the rest does not alter what the next
    // request asks for.
    if (IsLocked())
        return;
    // From order 4, a click on time (first = 3) gives 3, and the next click gives 4 again. Coming
    // from another column it starts with the first of the pair. Price turned round is 6, which has
    // no name in Order.
    order = int16_t(order == first ? first + 1 : first);
    pager.AskAgain();
}

void AuctionListDlg::ShowLock()
{
    constexpr Color resting = 0xFF808080, plain = 0xFFFFFFFF;
    for (const int32_t id : GetLocked())
        if (CDUIControl* const control = FindControl(id))
            control->SetEnabled(!IsLocked());
    for (const SortMark& sort : GetMarks())
        if (sort.mark)
            sort.mark->SetTextColor(IsLocked() ? resting : plain);
}

// --- The page --------------------------------------------------------------------------------------------------------

void AuctionListDlg::SetPage(const AuctionPage& newPage)
{
    if (pager.Arrived(newPage.page - 1, newPage.pages))
        ShowLots(newPage);
}

void AuctionListDlg::ShowLots(const AuctionPage& page)
{
    // The pointer leads into lots, so the id has to be copied before the new page overwrites it.
    const AuctionListing* const chosen = GetSelectedLot();
    const int32_t id = chosen ? chosen->id : 0;
    lots = page;
    const auto found = std::ranges::find(lots.rows, id, &AuctionListing::id);
    // The selection follows the lot, not the row: if lot 57 moves from row 1 to row 0, row 0 is
    // chosen. Id 0 marks an empty row and must not be searched for, or an empty row would count as
    // found.
    SelectRow(id && found != std::end(lots.rows) ? int32_t(found - lots.rows) : -1);
    for (int32_t row = 0; row < int32_t(GetColumns().bars.size()); row++)
        ShowRow(row);
    // After the rows, because ShowRow clears the deadline texts and does not write them again.
    ShowTimes();
    emptyText->SetVisible(lots.rows[0].id == 0);
}

void AuctionListDlg::ShowRow(int32_t row)
{
    const Column columns = GetColumns();
    const auto place = size_t(row);
    const AuctionListing& lot = lots.rows[row];
    const cltItem item = ItemOf(lot);
    const bool isLot = lot.id && item.unique > 0;
    columns.bars[place]->SetVisible(isLot);
    columns.items[place]->RemoveAllItems();
    columns.names[place]->ClearText();
    for (const auto& texts : { columns.levels, columns.prices, columns.buyPrices, columns.deadlines })
        texts[place]->ClearText();
    // A row without a lot passes -1, so that a derived list can clear what it shows there.
    ShowRowValue(row, isLot ? lots.values[row] : -1);
    if (!isLot)
        return;
    SetItemInfoToListView(columns.items[place], &item);
    SetItemPreviewToolTip(columns.names[place], &item, 0, false);
    if (const std::u16string name = FullName(item); !name.empty())
        columns.names[place]->SetText(name);
    if (const cltItemInfo* const info = FindItemInfo(item))
        columns.levels[place]->SetText(Format(u"%d", info->GetLevel()));
    SetMoney(columns.prices[place], lot.price);
    SetMoney(columns.buyPrices[place], std::max<int64_t>(lot.buyPrice, 0)); // "none" is written as nothing would be
    // Must follow SetMoney, whose text it replaces.
    if (lot.buyPrice < 1)
        columns.buyPrices[place]->SetText(InterfaceText(793).Get());
}

void AuctionListDlg::ShowTimes()
{
    const Column columns = GetColumns();
    for (size_t row = 0; row < columns.deadlines.size(); row++)
        if (const AuctionListing& lot = lots.rows[row]; lot.id)
            columns.deadlines[row]->SetText(AuctionTimeLeft(lot.period));
}

// The pointer is good only until the next page is stored in lots. An empty row gives null even
// when it is selected.
const AuctionListing* AuctionListDlg::GetSelectedLot() const
{
    return selected >= 0 && lots.rows[selected].id ? &lots.rows[selected] : nullptr;
}

void AuctionListDlg::SelectRow(int32_t row)
{
    constexpr int32_t width = 210, height = 48;
    const auto bars = GetColumns().bars;
    // The picture holds both states one above the other: a plain bar takes the rows 0 to 48, the
    // chosen one 48 to 96. Row -1 matches none and leaves all plain.
    for (int32_t i = 0; i < int32_t(bars.size()); i++)
        bars[size_t(i)]->SetTextureRect({ 0, i == row ? height : 0, width, i == row ? 2 * height : height });
    // Stored before the buttons are set, since GetSelectedLot reads it.
    selected = row;
    if (IsVisible()) // the house's buttons belong to the open tab
        EnableMainActions(GetSelectedLot() != nullptr);
}

void AuctionListDlg::EnableMainActions(bool on)
{
    const AuctionListing* const lot = GetSelectedLot();
    const bool hasPrice = lot && lot->buyPrice > 0;
    GetHouse().EnableActions(on, on && (hasPrice || (lot && GetHouse().IsSecondEnabled()))); // a click tells why not
}

// A lot whose time is over is about to go: the page is asked for again now and then.
void AuctionListDlg::Action()
{
    constexpr uint32_t refreshPause = 10'000;
    if (!IsVisible())
        return;
    const uint32_t now = pclClient->GetClock();
    if (IsLocked())
    {
        pager.Wake();
        ShowLock();
    }
    ShowTimes();
    const auto isOver = [](const AuctionListing& lot) { return lot.id && IsAuctionOver(lot.period); };
    // Empty rows count as done, so a half-filled last page can be done as well.
    const auto isDone = [&](const AuctionListing& lot) { return !lot.id || isOver(lot); };
    const std::span shown(lots.rows, GetColumns().bars.size());
    // The unsigned difference stays right when the clock wraps: from 0xFFFFFF00 to 0x100 it is
    // 512.
    if (std::ranges::none_of(shown, isOver) || now - lastRefresh <= refreshPause)
        return;
    lastRefresh = now;
    const bool isLast = pager.GetPage() + 1 == pager.GetPages();
    // When all lots of the last page are over, that page is likely to vanish, so the one before is
    // asked for: with page 3 of 4, counted from 0, it asks for 2.
    pager.Ask(pager.GetPage() - (isLast && std::ranges::all_of(shown, isDone)));
}
