/*
 * Runs the window in which the player sells a stack from the bag to a trader. Open sets the trader
 * and his words; a pick in the bag copies the entry into chosen, asks the server for its price and
 * calls ComputePrice. That ends in SetUnitPrice, in Refuse, or with no price yet, and then Action
 * tries again while priceReady is false. Once there is a price, Sell goes through ConfirmSell to a
 * question, and the answer calls QueueSale, which queues an order for PopPendingSale to take.
 * OnSaleDone clears the window afterwards.
 */
#include "dialogs/trade/CFTradeNpcSellDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/PriceRecord.h"
#include "game/item/cltNPCItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/NpcTrade.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

static constexpr int32_t kOpens = 9, kCloses = 18; // the market's hours

const DialogLayout& CFTradeNpcSellDlg::Layout() const
{
    using D = CFTradeNpcSellDlg;
    // Enter in the count box and a click on the button both lead to Sell. The button starts
    // disabled and only SetUnitPrice enables it, so its state also tells Sell whether there is a
    // price.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(6, u"statictext_title", kLineCentre),
        Unnamed<CDUIImageStatic>(7, u"imagestatic_itemnum", kNoMouse),
        Unnamed<CDUIStatic>(3655, u"statictext_itemnamelable", kLineRight),
        Bind<&D::itemName>(3656, u"statictext_itemname", kLineLeft),
        Unnamed<CDUIStatic>(3657, u"statictext_buymoney", kLineRight),
        Unnamed<CDUIStatic>(3658, u"statictext_sellcount", kLineRight),
        Bind<&D::total>(3660, u"statictext_buymoneyedit", kLineRight),
        Bind<&D::chat>(3661, u"editbox_chat"),
        Bind<&D::npcName>(3662, u"statictext_npcname"),
        Bind<&D::count>(3663, u"editbox_sellcount", kDigits, Enter<&D::Sell>, Change<&D::ChangeCount>),
        Bind<&D::bagPlace>(3664, u"statictext_inven"),
        Bind<&D::icon>(3665, u"listview_inven"),
        Bind<&D::sell>(3666, u"button_sell", kDisabled, Click<&D::Sell>),
        Unnamed<CDUIStatic>(3667, u"statictext_unitcost", kLineRight),
        Bind<&D::unitCost>(3668, u"statictext_unitcostedit", kLineRight),
        Unnamed<CDUIImageStatic>(3671, u"imagestatic_npcname", kNoMouse),
        Unnamed<CDUIImageStatic>(3672, u"imagestatic_chat", kNoMouse),
        Unnamed<CDUIImageStatic>(3673, u"imagestatic_inven", kNoMouse),
        On<&D::CloseTalk>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/TradeNPCSell/DLG_TradeNPCSell.ddf",
        .dialog = u"dialog_TradeNPCSell",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Talk | Moment::TopDungeon };
    return layout;
}
REGISTER_DIALOG(CFTradeNpcSellDlg, CFTradeNpcSellDlg::kId);

void CFTradeNpcSellDlg::OnCreate()
{
    PlaceAsTalk(*this);
    chat->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    // Action, OnInventoryPick and ConfirmSell use bag without a check, so it has to be made here,
    // before them. It lies where the layout's statictext_inven stands.
    bag = CreateChild<CFSolInven>();
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
}

void CFTradeNpcSellDlg::CloseTalk()
{
    Hide();
    CloseNpcTalkDialog();
}

// --- The trader ------------------------------------------------------------------------------------------------------

static bool IsKind(int32_t kind, const char* key) { return kind > 0 && KindIndexHash::FindIndex(key) == kind; }
static bool IsMarket(int32_t kind) { return IsKind(kind, "KIND_COLUMBUS"); }
static bool IsMarketClosed()
{
    // The opening hour counts as open and the closing hour as closed: 9 and 17 are within the
    // hours, 18 is not. The hour is the server's, not that of the player's machine.
    const int32_t hour = pclClient->GetServerTime().hour;
    return hour < kOpens || hour >= kCloses;
}
static std::u16string ClosedText() { return NpcText(795).With(u"$starttime", kOpens, u"$endtime", kCloses); }

// Whoever is not the market pays a fixed price, so a kind that the table in Open does not list
// counts as such a trader too.
bool CFTradeNpcSellDlg::PaysFixedPrice() const { return !IsMarket(kind); }

void CFTradeNpcSellDlg::Open(int32_t newKind, CharId charId)
{
    if (newKind < 1 || newKind == kind)
        return CloseTalk();
    struct Trader
    {
        const char* kind;
        TextId words, name;
        bool canTypeCount;
    };
    // A kind that is not listed here still opens the window, but the chat words, the name and the
    // mode of the count box then stay as they were.
    static constexpr Trader traders[] = {
        { "KIND_COLUMBUS", NpcText(263), NpcText(295), false },
        { "KIND_JANGGEON", NpcText(181), NpcText(296), true },
        { "KIND_JANGGEON1", NpcText(181), NpcText(296), true },
        { "KIND_JANGGEON2", NpcText(181), NpcText(296), true },
        { "KIND_JANGGEON3", NpcText(181), NpcText(296), true },
        { "KIND_CRASSUS", NpcText(181), NpcText(296), true },
        { "KIND_METIOS", NpcText(181), CharInfoText(1761), true },
    };
    ResetItem(); // what the former trader was offered, at his price
    kind = newKind;
    if (charId.value > 0)
        npc = charId;
    for (const Trader& trader : traders)
        if (IsKind(kind, trader.kind))
        {
            SetChatText(IsMarket(kind) && IsMarketClosed() ? ClosedText().c_str() : trader.words.Get());
            npcName->SetText(trader.name.Get());
            count->SetMode(CDUIEditBox::kReadOnly, !trader.canTypeCount);
        }
    OpenNpcTalk(kId, kind);
    Show();
}

void CFTradeNpcSellDlg::SetChatText(const char16_t* text) { chat->SetText(text ? text : u""); }

void CFTradeNpcSellDlg::OnSaleDone()
{
    // QueueSale sets isSold, and the next pick clears it again through ResetItem. A thing picked
    // meanwhile is therefore kept if the bag still shows the count it was chosen with, while a
    // stack that went from 20 to 15 is cleared.
    if (isSold || bag->GetPicked().GetEntry().item.count != chosen.item.count) // else it is the next thing already
        ResetItem();
    if (!IsKind(kind, "KIND_METIOS"))
        SetChatText(NpcText(182).Get());
}

// --- The item and its price ------------------------------------------------------------------------------------------

void CFTradeNpcSellDlg::ResetItem()
{
    for (CDUIStatic* const text : { itemName, total, unitCost })
        text->ClearText();
    count->ClearText();
    sell->SetEnabled(false);
    icon->RemoveAllItems();
    // priceReady is left as it is: Action and ChangeCount look at it only while chosen holds an
    // item, and OnInventoryPick sets it to false for the next one.
    chosen.Init();
    sellCount = 0;
    unitPrice = 0;
    isPriceTold = false;
    isSold = false;
}

void CFTradeNpcSellDlg::Refuse(const char16_t* why)
{
    if (why)
        SetChatText(why);
    ResetItem();
}

void CFTradeNpcSellDlg::OnInventoryPick()
{
    ResetItem(); // the trader may not want this one
    if (!bag->GetPicked().Find())
        return;
    chosen = bag->GetPicked().GetEntry();
    sellCount = 1;
    Send(GAMEMSG_REQUEST_PRODUCTPRICE,
        ProductPriceRequest{ .unique = uint16_t(chosen.item.unique), .variant = uint32_t(chosen.item.variant) });
    // These come before ComputePrice, which may set priceReady at once. askedAt starts the wait
    // that SetMarketUnitPrice measures.
    priceReady = false;
    tries = 0;
    askedAt = pclClient->GetClock();
    SetEditNumber(count, sellCount);
    ComputePrice();
}

// What was known of it before may be hours old.
void CFTradeNpcSellDlg::OnPriceTold(ItemKind told)
{
    // The answer may arrive after another thing was picked, so it counts only for the kind that is
    // chosen now.
    if (told.unique != chosen.item.unique || told.variant != chosen.item.variant)
        return;
    // isPriceTold is set before the price is worked out, because SetMarketUnitPrice then stops
    // waiting for the server. A refusal of something already priced counts as a change as well:
    // ResetItem puts unitPrice back to 0, and the open question is withdrawn.
    const int64_t before = unitPrice;
    isPriceTold = true;
    ComputePrice();
    if (auto* const box = unitPrice != before ? pclClient->GetDialog<CFMsgBoxDlg>() : nullptr)
        box->WithdrawIfAskedBy(*this); // it named another price
}

void CFTradeNpcSellDlg::ComputePrice()
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    if (chosen.item.unique < 1 || !items.GetItemInfo(chosen.item))
        return;
    if (!PaysFixedPrice())
    {
        // Without a record nothing happens here, priceReady stays false and Action comes back to
        // it. A trader with fixed prices refuses at once if he has none for the item.
        if (const PriceRecord* const record = items.GetMarketPrice(chosen.item))
            SetMarketUnitPrice(*record);
    }
    else if (const int32_t price = items.GetNpcBuyPrice(chosen.item.unique, 1))
        SetFixedUnitPrice(price);
    else
        Refuse(NpcText(265).Get());
}

void CFTradeNpcSellDlg::SetFixedUnitPrice(int64_t price)
{
    SetChatText(NpcText(181).Get());
    SetUnitPrice(price);
}

void CFTradeNpcSellDlg::SetMarketUnitPrice(const PriceRecord& record)
{
    constexpr int32_t minPrice = 10, lastTry = 3;
    constexpr uint32_t longestWait = 5'000;
    constexpr int64_t dearest = 800'000;
    constexpr int32_t highGrade = 7;
    const cltItemInfo& info = *FindItemInfo(chosen.item);
    const bool hasGrade = !chosen.item.IsWithoutGrade();
    // The first check that applies gives the player its words: the hours, too low a grade, too
    // high a grade, things not bought here, and last a price above the limit. Each refusal also
    // drops the chosen item through ResetItem.
    if (IsMarketClosed())
        return Refuse(ClosedText().c_str());
    if (hasGrade && chosen.item.grade < cltItem::kPlainGrade)
        return Refuse(NpcText(267).Get());
    if (hasGrade && chosen.item.grade >= highGrade)
        return Refuse(NpcText(794).WithValues(2).c_str());
    if (!info.HasFlag(cltItemInfo::NpcBuys) || !hasGrade || !info.IsCraftPriced())
        return Refuse(NpcText(265).Get());
    if (record.price > dearest)
        return Refuse(NpcText(778).WithValues(80).c_str());
    SetChatText(NpcText(263).Get());

    int64_t price = record.price / 2;
    if (chosen.item.grade > cltItem::kPlainGrade)
    {
        // Above the plain grade, half the price is multiplied by the grade less 4, and a tenth is
        // added. For grade 6 and a record of 1,000 that is 500 * 2 = 1,000, and 1,100 with the
        // tenth.
        price = int64_t(double(record.price) * 0.5 * (chosen.item.grade - 4));
        price += price / 10;
    }
    if (price >= minPrice)
        return SetUnitPrice(price);
    // A price under minPrice may only mean that the server's answer is still to come. For 5
    // seconds, or until OnPriceTold, such tries are not counted. After that two more pass without
    // effect, and the third tells the player and drops the item.
    if (pclClient->GetClock() - askedAt < longestWait && !isPriceTold)
        return; // the server has not said yet what it is worth
    if (++tries < lastTry)
        return;
    pclClient->ShowNotifyMsg(MessageBoxText(74).Get(), MessageBoxText(90).Get());
    Refuse(nullptr);
    tries = 0;
}

void CFTradeNpcSellDlg::SetUnitPrice(int64_t price)
{
    unitPrice = price;
    priceReady = true;
    tries = 0;
    sell->SetEnabled(true);
    ShowSelectedItem();
}

void CFTradeNpcSellDlg::ShowSelectedItem()
{
    const std::u16string& name = ItemName(chosen.item);
    itemName->SetText(name);
    const auto say = [&](int64_t money) { return PaysFixedPrice() ? Format(u"%d", money) : GroupedNumber(money); };
    unitCost->SetText(say(unitPrice));
    total->SetText(say(unitPrice * sellCount));
    // The picture gets a copy, since chosen must keep the count of the whole stack: ChangeCount
    // and Sell measure the wanted number against it.
    cltItem shown = chosen.item;
    ClampToTenThousand(shown, sellCount);
    SetItemAt(*icon, 0, shown);
}

void CFTradeNpcSellDlg::Action()
{
    if (bag->IsVisible())
        bag->Action();
    if (!chosen.item.IsEmpty() && !priceReady)
        ComputePrice();
}

// --- The sale --------------------------------------------------------------------------------------------------------

void CFTradeNpcSellDlg::ChangeCount()
{
    if (chosen.item.IsEmpty())
        return;
    // More than the stack holds is cut down: 30 typed for a stack of 12 becomes 12.
    sellCount = int32_t(LimitNumber(count, chosen.item.count));
    if (priceReady)
        ShowSelectedItem();
}

void CFTradeNpcSellDlg::Sell()
{
    if (!sell->GetEnabled()) // Enter comes here, too
        return;
    // A count of 0 makes the product 0, so it ends in the message and not in a question.
    if (unitPrice * sellCount > 0 && chosen.item.count >= sellCount)
        ConfirmSell();
    else
        SetChatText(MessageBoxText(54).Get());
}

void CFTradeNpcSellDlg::ConfirmSell()
{
    if (IsItemHeld(bag->GetPicked().Where()))
        return Tell(texts::InTrade);
    // For a plain grade the trade price is a ceiling: at 12,000 a unit price of 15,000 becomes
    // 12,000. This has to happen before money is worked out, as the question names that sum.
    if (chosen.item.grade == cltItem::kPlainGrade)
        if (const int64_t max = pclClient->GetNPCItemInfo().FindTradePrice(chosen.item.unique);
            max > 0 && max < unitPrice)
            unitPrice = max;
    const int64_t money = unitPrice * sellCount;
    const PickedItem sold = bag->GetPicked().Take(sellCount);
    // The player may pick something else or go to another trader before he answers, so the
    // question carries its own copies of the thing, the sum and the trader's kind.
    AskAbout(
        InterfaceText(5),
        MessageBoxText(1077).With(
            u"itemname", itemName->GetText(), u"$itemnum", sellCount, u"money", GroupedNumber(money).c_str()),
        [this, sold, money, trader = kind] { QueueSale(sold, money, trader); }, sold);
    PlaceQuestionBeside(*this);
}

void CFTradeNpcSellDlg::QueueSale(const PickedItem& sold, int64_t money, int32_t trader)
{
    constexpr int64_t dearest = 100'000'000'000;
    // The sum serves only for this limit; the order itself carries the thing and the trader's
    // kind, but no price.
    if (money > dearest)
        return Tell(NotifyText(1917));
    isSold = true;
    sales.Push({ .code = TradeOrder::kSell, .sold = sold, .npcKind = trader });
}
