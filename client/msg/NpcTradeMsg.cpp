// Merchants and traders: their wares, and what became of a purchase or a sale.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFDonationEventBaseDlg.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFMaxlevIndunShop.h"
#include "dialogs/event/CFSellExpBaseDlg.h"
#include "dialogs/town/CFHospitalDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/trade/CFAutoTradeItemDlg.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "dialogs/trade/CFTradeNpcSellDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/PlayerNews.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltNPCItemInfo.h"
#include "game/quest/QuestConditions.h"
#include "game/town/cltVillageNPCManager.h"
#include "game/trade/AutoTrade.h"
#include "net/records/NpcTrade.h"
#include "net/records/QuestStatus.h"

// Handles the server's answers about trade with characters of the game: pages of wares, purchases,
// exchanges, sales, and the item lists and rankings of sale events. The handlers read fixed
// records out of the message, drop it when a record they need is missing, and pass the rest to
// dialogs, the player's own character or a manager. Ordinary shops and the dungeon shop share the
// layout of a page, with an optional number behind it, but go to different dialogs. The exchange
// messages build on each other: begin, pages, end. What must outlast a dialog, such as bought
// counts, shop contents and last month's ranking, is stored even when no dialog is open.
static constexpr int32_t kNothingLeft = 39, kRefused = 707;
static constexpr int16_t kDone = 4; // a sound

// --- Buying ----------------------------------------------------------------------------------------------------------

static void CloseShop()
{
    if (auto* const shop = pclClient->GetDialog<CFNPCSellDlg>())
        shop->CloseNpcTalkDialog();
}

// Serves both the page request and the purchase answer of this shop. A number below 1 ends the
// shopping: the dialog closes, a red line appears and the kill count dialog is opened if need be.
// A missing number is not the same as 0: with no value the page is still shown, with 0 as what is
// left.
static void ShowDungeonShop(int32_t page, const NpcSellPage& wares, std::optional<int32_t> left)
{
    if (left && *left < 1)
    {
        pclClient->CloseDialog(CFMaxlevIndunShop::kId);
        ShowLine(NotifyText(3115), kLineRed);
        if (auto* const count = pclClient->GetOrOpenDialog<CFGMEventKillCountDlg>())
            count->OfferTraining(false);
        return;
    }
    if (auto* const shop = pclClient->GetOrOpenDialog<CFMaxlevIndunShop>())
        shop->SetPage(page, wares, left.value_or(0));
}

// Reads the one number that may follow a page. The caller passes the size of its own head as the
// start, since the page lies directly behind the head. A message that ends with the page yields
// nullopt, so callers can tell "not sent" from 0.
static std::optional<int32_t> ValueBehindPage(const cltMsg& msg, int32_t pageStart)
{
    const auto values = msg.Records<int32_t>(pageStart + kNpcPageBytes, 1);
    return values.empty() ? std::nullopt : std::optional(values[0]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLPAGEINFO)
{
    constexpr uint16_t dungeonShop = 39;
    const auto head = msg.Body<NpcPageHead>();
    const auto pages = msg.Records<NpcSellPage>(sizeof(NpcPageHead), 1);
    if (!head || pages.empty())
        return;
    const NpcSellPage& wares = pages[0];
    // Must stay ahead of the check of npc and page, because this shop is shown without looking up
    // a merchant.
    if (wares.shop == dungeonShop)
        return ShowDungeonShop(head->page, wares, ValueBehindPage(msg, sizeof(NpcPageHead)));
    if (head->npc < 1 || head->page < 1)
        return;
    const cltCharClient* const merchant = FindCharacterById({ head->npc });
    const bool wasAsked = CFNPCSellDlg::TakeQuestionTo({ head->npc }); // else the server opens the shop by itself
    // Opens a new dialog only for an unasked page with a known merchant and at least one ware. If
    // the player asked and has closed the shop since, this gives null and the late page does not
    // open it again.
    auto* const shop =
        wasAsked || !merchant || wares.total == 0 ? GetDialog<CFNPCSellDlg>() : GetOrOpenDialog<CFNPCSellDlg>();
    // From here on the pointer taken above may belong to a closed dialog. It is still compared
    // with null below, but both conditions that lead here also return before it is used.
    if (!merchant || wares.total == 0)
        CloseShop();
    if (wares.total == 0 && (shop || !wasAsked)) // who has closed the shop again does not wait for that
        return ShowLine(NotifyText(kNothingLeft));
    if (!merchant || !shop)
        return;
    // A page that was asked for is dropped if the dialog now waits for another merchant, so it
    // cannot replace that one's wares.
    if (wasAsked && !shop->IsAwaiting(*merchant))
        return;
    SetTalkTarget(FindCharSlot({ head->npc }));
    shop->SetPage({ head->npc }, head->page, wares);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLBUYITEM)
{
    const auto head = msg.Body<NpcPurchaseHead>();
    const auto pages = msg.Records<NpcSellPage>(sizeof(NpcPurchaseHead), 1);
    // Checked before the page, since a refusal has to be reported even if no page comes with it.
    if (head && head->npc == -1 && head->unique == -1)
        return ShowLine(NotifyText(kRefused), kLineRed);
    if (!head || pages.empty() || head->npc < 1 || head->page < 1)
        return;
    const NpcSellPage& wares = pages[0];
    // With unique at 0 nothing is announced or counted, but the page below is still taken over.
    if (head->unique > 0)
    {
        if (wares.total > 0)
        {
            ShowLine(NotifyText(20).WithValues(ItemName({ head->unique, head->variant })));
            QueueEffectSound(kDone);
        }
        // The number behind the page replaces the stored count for this item and is not added to
        // it. If it is missing or 0, the stored count stays as it was.
        const auto bought = ValueBehindPage(msg, sizeof(NpcPurchaseHead));
        if (cltPersonInfoChild* const self = FindOwnPerson(); self && bought && *bought > 0)
            self->SetBoughtCount(head->unique, *bought);
    }
    if (wares.total == 0)
    {
        CloseShop();
        return ShowLine(NotifyText(kNothingLeft));
    }
    auto* const shop = GetDialog<CFNPCSellDlg>();
    if (!shop)
        return;
    // If the merchant no longer has a character slot, the shop closes instead of showing the new
    // page.
    if (!FindCharSlot({ head->npc }))
        return CloseShop();
    shop->OnPurchase({ head->npc }, head->page, wares);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAXLEVINDUNSELLBUYITEM)
{
    struct Purchase
    {
        int16_t result, unique;
        int32_t variant, page;
    };
    const auto head = msg.Body<Purchase>();
    // The page is looked for at the same offset as in an ordinary purchase, although the head is
    // read with a layout of its own.
    const auto pages = msg.Records<NpcSellPage>(sizeof(NpcPurchaseHead), 1);
    // No return here: a refusal that carries a page still refreshes the shop below.
    if (head && head->unique == -1)
        ShowLine(NotifyText(kRefused), kLineRed);
    if (head && head->unique > 0)
    {
        ShowLine(NotifyText(20).WithValues(ItemName({ head->unique, head->variant })));
        QueueEffectSound(kDone);
    }
    if (!head || pages.empty() || head->page < 1) // his last purchase may end without a page
        return;
    ShowDungeonShop(head->page, pages[0], ValueBehindPage(msg, sizeof(NpcPurchaseHead)));
}

// Comes before the first page.
ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLUSETABINFO)
{
    const auto captions = msg.Body<std::array<int32_t, size_t(kNpcTabs)>>();
    auto* const shop = captions ? GetDialog<CFNPCSellDlg>() : nullptr;
    for (int32_t tab = 0; shop && tab < kNpcTabs; tab++)
        shop->SetTabCaption(tab, (*captions)[size_t(tab)]);
}

// --- Exchanges that the game offers by itself ------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO_BEGIN)
{
    const auto count = msg.Body<uint8_t>();
    // Tests whether a count was sent, not its value, so a count of 0 still reaches BeginEntries.
    if (auto* const offers = count ? GetDialog<CFAutoTradeItemDlg>() : nullptr)
        offers->BeginEntries(*count);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO)
{
    const auto page = msg.Body<AutoTradePage>();
    auto* const offers = page ? GetDialog<CFAutoTradeItemDlg>() : nullptr;
    if (!offers)
        return;
    if (!offers->HasEntries()) // the server exchanges nothing
    {
        pclClient->CloseDialog(CFAutoTradeItemDlg::kId);
        return;
    }
    offers->SetCountMode(page->countMode == 1);
    // The first row with unique 0 ends the page. If rows[3] is the first such row, rows 0 to 2 are
    // added and later ones are ignored.
    for (int32_t i = 0; i < AutoTradePage::kRows && page->rows[i].unique; i++)
        offers->AddEntry(page->rows[i], page->unitsEach[i]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO_END)
{
    if (auto* const offers = GetDialog<CFAutoTradeItemDlg>())
        offers->EndEntries();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLBUYITEM_AUTO)
{
    struct Purchase
    {
        int16_t unique, unused;
        int32_t variant;
    };
    const auto purchase = msg.Body<Purchase>();
    if (!purchase)
        return;
    // Tells the dialog of success or failure before any line is shown. A unique of 0 does nothing
    // at all, -1 counts as failed and prints the refusal, and lower values count as failed without
    // a line.
    if (auto* const offers = purchase->unique ? GetDialog<CFAutoTradeItemDlg>() : nullptr)
        offers->OnExchanged(purchase->unique > 0);
    if (purchase->unique == -1)
        return ShowLine(NotifyText(kRefused), kLineRed);
    if (purchase->unique < 1)
        return;
    ShowLine(NotifyText(2082).WithValues(ItemName({ purchase->unique, purchase->variant })));
    QueueEffectSound(kDone);
}

// --- Selling ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SELLNPC)
{
    using enum SaleDone::Kind;
    const auto sale = msg.Body<SaleDone>();
    if (!sale)
        return;
    const bool isTrader = sale->kind == kToTrader || sale->kind == kToTrader2;
    const bool isHospital = sale->kind == kToHospital || sale->kind == kToHospital2;
    cltCharClient* const self = FindOwnChar();
    if (isHospital)
    {
        RefreshDialog<CFHospitalDlg>();
        // Looked up again after the refresh, and the text is set last so that it goes to the
        // dialog in its refreshed state.
        if (auto* const healer = GetDialog<CFHospitalDlg>())
            healer->SetExplainText(StructureText(sale->kind == kToHospital ? 69 : 54).Get(), false);
        if (self)
            self->ReportQuestCondition(
                int32_t(sale->kind == kToHospital ? QuestCondition::BUYNPC : QuestCondition::SELLNPC), 0, 0);
    }
    else if (sale->kind == kToMarket)
    {
        ShowLine(StructureText(70));
        RefreshDialog<CFMarketDlg>();
    }
    if (isTrader || isHospital || sale->kind == kToMarket)
        QueueEffectSound(kDone);
    if (auto* const trader = isTrader ? GetDialog<CFTradeNpcSellDlg>() : nullptr)
        trader->OnSaleDone();
    // Reports both price conditions, as the message does not say which price applied. So
    // kToHospital2 reports three conditions in all, SELLNPC above and these two, while kToHospital
    // reports just BUYNPC and a market sale none.
    if (sale->kind == kElsewhere || sale->kind == kToHospital2 || isTrader)
        for (const QuestCondition sold : { QuestCondition::SELLFIXEDPRICENPC, QuestCondition::SELLCURPRICENPC })
            if (self)
                self->ReportQuestCondition(int32_t(sold), 0, 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BUYNPC) { RefreshDialog<CFHospitalDlg>(); }

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCSELLITEMINFO)
{
    const auto goods = msg.Body<NPCShop>();
    // The record replaces the whole stored shop of the same kind. A kind that FindShop does not
    // know is dropped, yet the hospital dialog is refreshed either way.
    NPCShop* const shop = goods ? pclClient->GetNPCItemInfo().FindShop(goods->kind) : nullptr;
    if (shop)
        *shop = *goods;
    RefreshDialog<CFHospitalDlg>();
}

// --- Events that sell things and rank who buys -----------------------------------------------------------------------

template <class Dialog>
static void TellSaleEvent(const cltMsg& msg)
{
    auto* const dialog = pclClient->GetDialog<Dialog>();
    if (!dialog)
        return;
    // Taken before OnItemList, which may make the dialog visible. Comparing the two states runs
    // SeeSpeakerIn just when it appears, not on later lists.
    const bool wasOpen = dialog->IsVisible();
    switch (msg.GetType())
    {
        case GAMEMSG_RESPONSE_SELLEXPITEMLIST:
        case GAMEMSG_RESPONSE_DONATIONEVENTITEMLIST:
            if (const auto items = msg.Body<SaleEventItems>())
                dialog->OnItemList(*items);
            if (!wasOpen && dialog->IsVisible())
                SeeSpeakerIn(Dialog::kId);
            break;
        case GAMEMSG_RESPONSE_SELLEXPMYRANK:
        case GAMEMSG_RESPONSE_DONATIONEVENTMYRANK:
            if (const auto own = msg.Body<SaleEventOwnRank>())
                dialog->OnMyRank(*own);
            break;
        // Page ranks of both events land here, and so would any further message type registered
        // for these handlers; one with another record needs its own case.
        default:
            if (const auto ranks = msg.Body<SaleEventRanks>())
                dialog->OnPageRank(*ranks);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SELLEXPITEMLIST) { TellSaleEvent<CFSellExpBaseDlg>(msg); }
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_SELLEXPMYRANK, GAMEMSG_RESPONSE_SELLEXPITEMLIST);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_SELLEXPPAGERANK, GAMEMSG_RESPONSE_SELLEXPITEMLIST);

ON_GAMEMSG(GAMEMSG_RESPONSE_SELLEXPLASTMONTHRANK)
{
    struct LastMonth
    {
        SellExpRankRow rows[10];
    };
    const auto last = msg.Body<LastMonth>();
    if (!last)
        return;
    // Stored before the dialog is told, and also when it is closed, because the titles keep this
    // ranking.
    GetCharManager().GetTitles().SetRanking(last->rows);
    if (auto* const dialog = GetDialog<CFSellExpBaseDlg>())
        dialog->OnLastMonthRank();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DONATIONEVENTITEMLIST) { TellSaleEvent<CFDonationEventBaseDlg>(msg); }
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_DONATIONEVENTMYRANK, GAMEMSG_RESPONSE_DONATIONEVENTITEMLIST);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_DONATIONEVENTPAGERANK, GAMEMSG_RESPONSE_DONATIONEVENTITEMLIST);

ON_GAMEMSG(GAMEMSG_RESPONSE_DONATIONEVENTNPCKIND)
{
    struct Wanted // a villager whom the village wins by gifts
    {
        TextField<260> kind;
        int32_t text, count;
    };
    // The kind arrives as text and is turned into an index here. The temporary string lives until
    // the whole call ends, so the pointer from c_str stays valid during the lookup.
    if (const auto wanted = msg.Body<Wanted>())
        GetVillageNPCManager().SetDonation(
            KindIndexHash::FindIndex(std::u16string(wanted->kind).c_str()), wanted->text, wanted->count);
}
