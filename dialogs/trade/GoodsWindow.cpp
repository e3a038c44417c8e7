/*
 * Shows a page of wares, keeps one of them chosen, limits the number to buy and turns a click into
 * a question and then a purchase. A derived window supplies the controls through GetRow, the
 * highest number through GetMaxUnits and the sending through SendPurchase. The steps share wares,
 * the page last taken, and selected, the chosen row or -1. TakePage has to come before ShowRow,
 * which reads wares, and ShowRow before SelectRow, which accepts only a row with an icon. Buy
 * copies the choice into a Purchase, lets FindRefusal examine it and asks the player; SendPurchase
 * runs from the answer.
 */
#include "dialogs/trade/GoodsWindow.h"

#include "core/SumWithin.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <algorithm>

static constexpr Color kPlain = 0xFFFFFFFF, kChosen = 0xFFFFFF00, kTooFew = 0xFFFF0000, kEnough = 0xFF00FF00;
static constexpr int32_t kGoods = 500;

// --- Pages -----------------------------------------------------------------------------------------------------------

void GoodsWindow::EmptyPage()
{
    wares = {};
    // Zero is a valid number of goods to Buy, so an empty row has to be marked with -1, which Buy
    // turns away.
    std::ranges::fill(wares.goods, int16_t(-1));
    Unselect();
}

bool GoodsWindow::TakePage(int32_t number, const NpcSellPage& page, bool isOfAnother)
{
    // The old page number and the old choice must be read before the pager and wares are replaced,
    // or there would be nothing to compare with.
    const bool isNew = isOfAnother || number != GetPage();
    const ItemKind chosen = GetChosenWare();
    wares.shop = page.shop; // whom the next page is asked of
    // If the pager doesn't accept the page, the old rows and the choice stay as they are; only the
    // shop has been taken over.
    if (!pager.Arrived(number - 1, Pager::CountPages(page.total, kRows)))
        return false;
    wares = page;
    // GetChosenWare now reads the same row of the new page. If kind A was chosen in row 2 and kind
    // B has moved up into it, the choice is dropped; if A still stands there, it is kept along
    // with the typed count.
    if (selected >= 0 && (isNew || GetChosenWare() != chosen)) // what is sold out has gone, and the next has moved up
    {
        Unselect();
        if (auto* const box = pclClient->GetDialog<CFMsgBoxDlg>())
            box->WithdrawIfAskedBy(*this); // it was about other goods
    }
    return true;
}

// --- What a row shows ------------------------------------------------------------------------------------------------

bool GoodsWindow::ShowRow(int32_t number, bool isPaidWithMoney, std::u16string_view priceWord)
{
    const Row row = GetRow(number);
    const NpcSellRow& ware = wares.rows[number];
    // The row is emptied first, so that each early return below leaves it blank. The missing icon
    // also keeps SelectRow from choosing it.
    row.name->SetCaptionText(u"");
    row.price->SetCaptionText(u"");
    row.need->ClearText();
    row.icon->RemoveAllItems();
    row.area->SetToolTipText(nullptr);

    cltItem item;
    if (!wares.MakeRowItem(number, item))
        return false;
    const std::u16string name = FullName(item);
    if (name.empty())
        return false;
    SetItemAt(*row.icon, 0, item);
    if (!row.icon->GetItem(0))
        return false; // nothing to show of it
    row.area->SetToolTipText(ExplainRow(number, name.c_str()));
    row.name->SetCaptionText((priceWord.empty() ? name : Format(u"[%s]", name)).c_str());
    row.price->SetVisible(isPaidWithMoney);
    row.need->SetVisible(!isPaidWithMoney);
    std::u16string price(priceWord);
    if (!price.empty())
        price += u' ';
    if (isPaidWithMoney)
    {
        price += GroupedNumber(ware.price, texts::GoldUnit.Get());
        row.price->SetCaptionText(price.c_str());
        return true;
    }
    const cltPersonInfoChild* const person = FindOwnPerson();
    // The colour tells whether one unit can be paid for, whatever count is typed: with 10 held and
    // 3 needed it is green, with 2 held red. Without an own person it is red too.
    const bool hasEnough = person && person->CountMasterItems(ware.exchangeItem, 0) >= ware.exchangeCount;
    const std::u16string& needed = ItemName({ ware.exchangeItem });
    row.need->SetText(price + Format(u"[%s] x%d", needed, ware.exchangeCount));
    row.need->SetTextColor(hasEnough ? kEnough : kTooFew);
    return true;
}

// The name is ignored here; it is passed for the sake of windows that override this. A row without
// an item gives an empty text.
std::u16string GoodsWindow::ExplainRow(int32_t row, const char16_t*) const
{
    cltItem item;
    return wares.MakeRowItem(row, item) ? ExplainWare(item) : std::u16string();
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void GoodsWindow::MarkRow(int32_t row, bool isChosen) const
{
    for (CDUIControl* const text : { GetRow(row).name, GetRow(row).price })
        text->SetTextColor(isChosen ? kChosen : kPlain);
}

ItemKind GoodsWindow::GetChosenWare() const
{
    cltItem item;
    // This is also reached with selected at -1 and relies on MakeRowItem refusing that row.
    return wares.MakeRowItem(selected, item) ? ItemKind(item) : ItemKind();
}

void GoodsWindow::Unselect()
{
    // The mark has to go while selected still holds the row, since MarkRow needs its index.
    if (selected >= 0)
        MarkRow(selected, false);
    selected = -1;
    buy->SetEnabled(false);
    count->ClearText();
}

void GoodsWindow::SelectRow(int32_t row)
{
    cltItem item;
    // A click on the row already chosen changes nothing, so a typed count survives it. A click on
    // an empty row leaves the earlier choice in place.
    if (row == selected || !GetRow(row).icon->GetItem(0) || !wares.MakeRowItem(row, item))
        return;
    if (selected >= 0)
        MarkRow(selected, false);
    selected = row;
    MarkRow(row, true);
    // Only in count mode 1 does the ware's own size become the starting count: a size of 10 puts
    // 10 into the box, a size of 0 puts 1.
    const bool hasSize = wares.countMode == 1 && wares.rows[row].purchaseSize > 0;
    SetEditNumber(count, hasSize ? wares.rows[row].purchaseSize : 1);
    if (MayBuy())
        buy->SetEnabled(true);
}

void GoodsWindow::LimitCount()
{
    const int32_t typed = GetControlNumber(count);
    // An empty box or a zero is left alone, so that the player can clear it and type anew;
    // FindRefusal turns such a count away later.
    if (typed < 1)
        return;
    int32_t max = 0;
    if (selected >= 0)
    {
        const NpcSellRow& ware = wares.rows[selected];
        const cltPersonInfoChild* const person = FindOwnPerson();
        max = GetMaxUnits(ware);
        // Things that have a grade are bought one at a time.
        if (!pclLogic->GetItemManager().IsWithoutGrade(ware.unique))
            max = std::min(max, 1);
        // In an exchange the holdings set the limit: with 25 held and 10 needed for each, 25 / 10
        // allows 2, so a typed 5 becomes 2. The test of exchangeCount prevents a division by zero.
        if (ware.price < 1)
            max = person && ware.exchangeCount > 0
                      ? std::min(max, person->CountMasterItems(ware.exchangeItem, 0) / ware.exchangeCount)
                      : 0;
    }
    if (typed > max)
        SetEditNumber(count, max);
}

// --- Buying ----------------------------------------------------------------------------------------------------------

void GoodsWindow::Buy()
{
    constexpr int16_t refusedSound = 3;
    if (selected < 0 || wares.goods[selected] < 0 || wares.goods[selected] >= kGoods)
        return;
    const NpcSellRow& ware = wares.rows[selected];
    const Purchase purchase{ selected, GetControlNumber(count), GetPage(), wares.goods[selected],
        ItemName({ ware.unique, ware.variant }), GetTab() };
    // FindRefusal dereferences the own character without a test, so this check has to stand before
    // it.
    if (purchase.name.empty() || !FindOwnChar())
        return;
    const Refusal refusal = FindRefusal(purchase);
    if (refusal.text.empty())
        return AskAndSend(purchase);
    Tell(refusal.text);
    if (!refusal.isFinal)
        pclClient->QueueEffectSound(refusedSound);
}

// Several may hold; the player is told the last.
GoodsWindow::Refusal GoodsWindow::FindRefusal(const Purchase& purchase) const
{
    constexpr int32_t noMoneySound = 616;
    const NpcSellRow& ware = wares.rows[purchase.row];
    const cltCharClient& self = *FindOwnChar();
    // The upper bound is the stock in count mode 1; otherwise it is a full stack for things
    // without a grade and a single piece for the rest.
    const int32_t max = wares.countMode == 1                                     ? ware.stock
                        : pclLogic->GetItemManager().IsWithoutGrade(ware.unique) ? cltItem::kMaxCount
                                                                                 : 1;
    std::u16string refusal;
    if (purchase.count < 1)
        refusal = StructureText(63).Get();
    if (purchase.count > max)
        refusal = StructureText(64).Get();
    if (ware.purchaseSize > 0 && ware.purchaseSize < purchase.count)
        refusal = NotifyText(653).With(u"itemname", purchase.name, u"$itemnum", int32_t(ware.purchaseSize));
    if (ware.will > 0 && !self.HasElapsedPercent(ware.will))
        refusal = NotifyText(652).With(u"itemname", purchase.name, u"$usewill", int32_t(ware.will));
    if (ware.price < 1)
    {
        // A refusal of the exchange is returned at once and so goes before those gathered above;
        // if there is none, an earlier one still stands.
        if (const Refusal other = FindExchangeRefusal(ware, purchase); !other.text.empty())
            return other;
    }
    else if (purchase.count > 0 && ware.price > self.GetMoney() / purchase.count)
    {
        // The money is divided instead of the price multiplied, so no product can overflow. With
        // 1000 gold and a count of 4, 1000 / 4 = 250, so a price of 250 passes and 251 is refused.
        refusal = texts::TooLittleMoney.Get();
        pclClient->QueueEffectSound(noMoneySound);
    }
    return { refusal };
}

GoodsWindow::Refusal GoodsWindow::FindExchangeRefusal(const NpcSellRow& ware, const Purchase& purchase) const
{
    const int64_t needed = int64_t(ware.exchangeCount) * purchase.count;
    // This comes before the searches because the whole amount is put into the count of a single
    // item, which can't exceed this bound.
    if (needed > cltItem::kMaxCount)
        return { NotifyText(1248).Get() };
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    cltItem price;
    price.SetNew(ware.exchangeItem);
    ClampToTenThousand(price, needed);
    if (!persons.FindSameItemInMaster(kOwnSlot, price, false).IsFound())
        return { NotifyText(844).Get() };
    const ItemSearchResult found = persons.FindItemWithCountInSquad(kOwnSlot, price);
    if (!found.IsFound())
        return { NotifyText(1122).Get() };
    const bool isHeld = IsItemHeld(ItemLocation::Make(0, uint8_t(found.place), int16_t(found.position), 0));
    // Even when enough is there, the very item found may be held elsewhere; that refusal is final.
    return isHeld ? Refusal{ texts::InTrade.Get(), true } : Refusal();
}

// The answer comes later, when wares may hold another page. The callback therefore carries its own
// copy of the purchase and doesn't use the ware, which serves only for the question.
void GoodsWindow::AskAndSend(const Purchase& purchase)
{
    const NpcSellRow& ware = wares.rows[purchase.row];
    const bool isPaidWithMoney = ware.price > 0;
    const std::u16string question =
        isPaidWithMoney
            ? MessageBoxText(32).With(u"itemname", purchase.name, u"$itemnum", purchase.count, u"$8itemprice",
                  ProductWithin(ware.price, purchase.count))
            : MessageBoxText(828).With(u"itemname1", ItemName({ ware.exchangeItem }), u"$num1",
                  ware.exchangeCount * purchase.count, u"itemname2", purchase.name, u"$num2", purchase.count);
    Ask(MessageBoxText(isPaidWithMoney ? 247 : 829), (question + GetWarning()).c_str(),
        [this, purchase] { SendPurchase(purchase); });
}
