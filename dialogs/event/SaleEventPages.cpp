/*
 * Runs the window in which players buy event items and see who has spent most. The pages send
 * their requests through pagers, and the answers come in through the On... methods of
 * SaleEventDlg, which hand them to the right page and show the window. SetPages has to run first,
 * because it sets the page pointers that those methods use unchecked. On the items page, the
 * stored items and the chosen slot decide the total, the question and the purchase that is sent.
 */
#include "dialogs/event/SaleEventPages.h"

#include "base/NamedText.h"
#include "core/SumWithin.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <utility>

static constexpr uint32_t kPause = 1500; // ms between two questions to the server

// --- What is sold ----------------------------------------------------------------------------------------------------

void SaleEventItemsPage::OnCreate()
{
    for (CDUIImageStatic* const frame : frames)
        frame->SetDrawn(false);
    count->SetText(u"1");
}

void SaleEventItemsPage::SetItems(const SaleEventItems& list)
{
    for (int32_t slot = 0; slot < kSlots; ++slot)
        SetItemSlot(slot, list.items[slot]);
    // The list is taken as the answer for the page asked for last, and the page count stays as it
    // was.
    pager.Arrived(pager.GetWanted(), pager.GetPages());
    SelectSlot(0);
}

void SaleEventItemsPage::SetItemSlot(int32_t slot, const SaleEventItems::Item& item)
{
    const auto at = size_t(slot);
    // An item counts only if its id, text and price are above zero and its info is found. Anything
    // else is stored as a default Item. Buy relies on this when it uses FindItemInfo without a
    // null check for an item with a price.
    const cltItemInfo* const info =
        item.unique > 0 && item.text > 0 && item.price > 0 ? FindItemInfo({ item.unique }) : nullptr;
    items.items[at] = info ? item : SaleEventItems::Item();
    views[at]->RemoveAllItems();
    views[at]->ShowControl(info);
    names[at]->ShowControl(info);
    texts[at]->ShowControl(info);
    if (!info)
        return;
    SetItemKindInfoToListView(views[at], { item.unique }, cltItem::kPlainGrade, 1);
    names[at]->SetText(InterfaceText(2951).With(u"itemname", info->GetName()));
    texts[at]->SetText(InterfaceText(item.text).OrNothing());
}

void SaleEventItemsPage::SelectSlot(int32_t slot)
{
    const SaleEventItems::Item& item = items.items[slot];
    buy->SetEnabled(item.price > 0);
    if (item.price <= 0)
    {
        // The list names the base class because the controls are of different types.
        for (CDUIControl* const text : std::initializer_list<CDUIControl*>{ chosenName, price, totalPrice, count })
            text->SetCaptionText(u"");
        return;
    }
    // Set before UpdateTotal runs, which reads the price through chosen.
    chosen = slot;
    for (int32_t i = 0; i < kSlots; ++i)
        frames[size_t(i)]->SetDrawn(i == slot);
    chosenName->SetText(names[size_t(slot)]->GetText());
    price->SetText(GroupedNumber(item.price));
    count->SetText(u"1");
    UpdateTotal();
}

void SaleEventItemsPage::UpdateTotal()
{
    constexpr int64_t max = 1000;
    const int64_t number = LimitNumber(count, max);
    // At a price of 2500 and a count of 3 the total is 7500. Without a chosen slot it is 0, and
    // then the label is left alone.
    const int64_t total = chosen >= 0 ? ProductWithin(items.items[chosen].price, number) : 0;
    if (total > 0)
        totalPrice->SetText(GroupedNumber(total));
}

// Only the number of pages changes here. The page being looked at stays.
void SaleEventItemsPage::SetPageCount(int32_t newCount) { pager.Arrived(pager.GetPage(), newCount); }

void SaleEventItemsPage::Buy()
{
    constexpr int16_t refused = 3;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const int64_t number = GetControlNumber(count);
    // These cases end without a message. The later checks may then use self and the chosen item
    // freely.
    if (chosen < 0 || !self || number < 1 || items.items[chosen].price < 1)
        return;
    const SaleEventItems::Item& item = items.items[chosen];
    const bool mayBuy = MayBuy(), isRich = self->GetMoney() >= ProductWithin(item.price, number);
    if (!mayBuy || !isRich)
    {
        pclClient->QueueEffectSound(refused);
        // When MayBuy fails it has given its own reason, so the text about money appears only if
        // money is the sole obstacle. The sound plays in both cases.
        if (mayBuy)
            Tell(NotifyText(942));
        return;
    }
    const std::u16string question =
        MessageBoxText(requests.question).With(u"itemname", FindItemInfo({ item.unique })->GetName(), u"$num", number);
    // The server gets the item's index across all pages. With two slots a page, slot 1 of page 2,
    // counted from 0, is item 2 * 2 + 1 = 5. The index has to fit in one byte.
    const SaleEventPurchase purchase{ .item = uint8_t(pager.GetPage() * kSlots + chosen), .count = uint16_t(number) };
    AskToSend(MessageBoxText(943), question, requests.purchase, purchase);
    if (auto* const box = pclClient->GetDialog<CFMsgBoxDlg>())
        box->PlaceBeside(*GetParent());
}

// --- Who has spent most ----------------------------------------------------------------------------------------------

void AddSaleRank(CDUIListBox& list, int32_t rank, const SaleEventRankRow& row)
{
    CDUIListBoxItem line;
    // The row's unique is kept as the value behind the rank column. A row without a total shows
    // its rank and nothing else.
    line.SetColumnTextAndValue(0, Format(u"%d", rank), row.unique);
    if (row.total > 0)
    {
        line.SetColumnText(1, row.name);
        line.SetColumnText(2, Format(u"%d", row.value));
        line.SetColumnText(3, GroupedNumber(row.total));
    }
    list.AddItem(line);
}

void SaleEventRankPage::Reload()
{
    // The old figures go first, so they aren't taken for current ones while the two answers are on
    // their way.
    myRank->ClearText();
    myTotal->ClearText();
    ranking->RemoveAllItems();
    Send(requests.ownRank, uint8_t(1));
    pager.AskAgain();
}

void SaleEventRankPage::SetMyRank(const SaleEventOwnRank& own)
{
    myRank->SetText(own.total > 0 ? GroupedNumber(own.rank) : u"-");
    myTotal->SetText(GroupedNumber(own.total));
}

void SaleEventRankPage::SetPageRank(const SaleEventRanks& ranks)
{
    // The server counts pages from 1 and the pager from 0. If the pager turns the answer down, the
    // list stays as it is.
    if (!pager.Arrived(ranks.page - 1, SaleEventRanks::kPages))
        return;
    ranking->RemoveAllItems();
    // Ranks go on from page to page. With 10 rows a page, the first row of page 2, counted from 0,
    // would be rank 21.
    for (int32_t row = 0; row < SaleEventRanks::kRows; ++row)
        AddSaleRank(*ranking, pager.GetPage() * SaleEventRanks::kRows + row + 1, ranks.rows[row]);
}

// --- The window ------------------------------------------------------------------------------------------------------

void SaleEventDlg::SetPages(std::vector<Tab> newTabs)
{
    constexpr int32_t x = 50, y = 80, below = 49;
    tabs = std::move(newTabs);
    // The casts aren't checked at run time, so tab 0 has to be the items page and tab 1 the rank
    // page.
    items = static_cast<SaleEventItemsPage*>(tabs[0].page);
    ranks = static_cast<SaleEventRankPage*>(tabs[1].page);
    SetPosition(x, y);
    for (const Tab& tab : tabs)
        tab.page->SetPosition(0, below);
    SelectTab(0);
    RequestItemList();
}

void SaleEventDlg::SelectTab(int32_t tab)
{
    // Choosing the open tab again does nothing. As current starts at -1, the first SelectTab(0)
    // gets through.
    if (std::exchange(current, tab) == tab)
        return;
    for (int32_t i = 0; i < int32_t(tabs.size()); ++i)
    {
        tabs[size_t(i)].page->SetVisible(i == tab);
        tabs[size_t(i)].button->SetSelected(i == tab);
        // All tab buttons are locked, and Action unlocks them after kPause.
        tabs[size_t(i)].button->SetEnabled(false);
    }
    // The rank page has its own Reload, further tabs use Refresh, and tab 0 asks for nothing here.
    if (tabs[size_t(tab)].page == ranks)
        ranks->Reload();
    else if (tab > 0)
        tabs[size_t(tab)].page->Refresh();
    // Zero means that no lock is running, so a clock of 0 is stored as 1.
    switched = std::max(pclClient->GetClock(), 1u);
}

void SaleEventDlg::Action()
{
    // For a switch at 5000, the buttons stay locked at 6499 and open at 6500. The unsigned
    // difference also holds when the clock wraps round.
    if (!IsVisible() || !switched || pclClient->GetClock() - switched < kPause)
        return;
    for (const Tab& tab : tabs)
        tab.button->SetEnabled(true);
    switched = 0;
}

void SaleEventDlg::ShowGuide()
{
    constexpr int32_t saleEvents = 155;
    ShowGameHelper(saleEvents);
}

void SaleEventDlg::OnItemList(const SaleEventItems& list)
{
    items->SetItems(list);
    Show();
}

void SaleEventDlg::OnMyRank(const SaleEventOwnRank& own)
{
    ranks->SetMyRank(own);
    Show();
}

void SaleEventDlg::OnPageRank(const SaleEventRanks& page)
{
    ranks->SetPageRank(page);
    Show();
}
