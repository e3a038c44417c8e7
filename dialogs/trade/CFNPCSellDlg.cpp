/*
 * Shows a merchant's wares page by page and sends the player's purchases. AskForPage sends the
 * request and notes the question; the answer comes to SetPage, which takes over merchant, page and
 * tab, redraws the rows and opens the window. The list held by the pager is the tab last asked
 * for, while the member tab is the one whose page is on show, and comparing them tells whether a
 * new page replaces another. After a purchase, OnPurchase shows the new page and starts a short
 * series of redraws driven by Action, during which buying and the tabs are locked.
 */
#include "dialogs/trade/CFNPCSellDlg.h"

#include "dialogs/world/NpcTalk.h"
#include "game/char/KindFlag.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

#include <algorithm>
#include <vector>

const DialogLayout& CFNPCSellDlg::Layout() const
{
    using D = CFNPCSellDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(4999, u"statictext_title", DT_SINGLELINE),
        Bind<&D::npcName>(5000, u"statictext_npcname"),
        Bind<&D::greeting>(5001, u"editbox_npcinfo", kNoMouse),
        Unnamed<CDUIStatic>(5002, u"statictext_itemlist"),
        Bind<&D::fee>(5003, u"editbox_fee", DT_RIGHT | DT_SINGLELINE, kNoMouse),
        Bind<&D::nameColumn>(5004, u"statictext_itemname"),
        Bind<&D::priceColumn>(5005, u"statictext_itemprice"),
        PageButton<&D::pager, -1, &D::AskForPage>(5006, u"button_prevpage"),
        PageButton<&D::pager, +1, &D::AskForPage>(5007, u"button_nextpage"),
        Bind<&D::buy>(5008, u"button_buy", Click<&D::Buy>),
        Bind<&D::tabs>(5009, u"button_tap%d", From(0), Click<&D::SelectTab>),
        PageText<&D::pager>(5015, u"statictext_pageinfo"),
        Unnamed<CDUIStatic>(5016, u"statictext_buynum"),
        Bind<&D::count>(5017, u"editbox_buynum", kDigits, Change<&D::LimitCount>),
        Unnamed<CDUIImageStatic>(5018, u"imagestatic_selection", kNoMouse | kHidden),
        Bind<&D::areas>(5019, u"imagestatic_iteminfo%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::SelectRow>),
        Bind<&D::icons>(5030, u"listview_iteminfo%d", From(0), kNoMouse),
        Bind<&D::names>(5041, u"editbox_itemname%d", From(0), kNoMouse),
        Bind<&D::prices>(5052, u"editbox_itemprice%d", From(0), kNoMouse),
        Bind<&D::needs>(5063, u"statictext_needitem%d", From(0), DT_VCENTER, kNoMouse),
        Bind<&D::limits>(5074, u"colorstatic_limitcount%d", From(0), DT_VCENTER, kNoMouse),
        Bind<&D::levels>(5085, u"colorstatic_limitlevel%d", From(0), DT_VCENTER, kNoMouse),
        Bind<&D::resets>(5096, u"colorstatic_resettime%d", From(0), DT_VCENTER, kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    // The timer is on demand: Show starts it and Hide stops it.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NPCSell/DLG_NPCSell.ddf",
        .dialog = u"dialog_NPCSell",
        .controls = controls,
        .actionMs = kOnDemand,
        .hidden = true,
        .follows = Follows::Level | Follows::Things,
        .until = Moment::Talk };
    return layout;
}
REGISTER_DIALOG(CFNPCSellDlg, CFNPCSellDlg::kId);

void CFNPCSellDlg::OnCreate()
{
    constexpr int32_t maxDigits = 20;
    count->SetMaxLength(maxDigits);
    PlaceAsTalk(*this);
    greeting->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    SelectButton(tabs, tab);
    EmptyPage();
}

void CFNPCSellDlg::Show()
{
    SetVisible(true);
    // This interval sets the pace of the redraws that Action counts after a purchase.
    SetAction(true, 200);
    OpenNpcTalk(kId);
    if (selected >= 0)
        MarkRow(selected, true);
}

// Stopping the timer leaves refreshes as it is, so a series that was under way goes on when Show
// starts the timer again.
void CFNPCSellDlg::Hide()
{
    SetAction(false);
    SetVisible(false);
}

// --- Pages -----------------------------------------------------------------------------------------------------------

// The questions outlive the window: their late answers do not open it again.
namespace
{
    struct Question
    {
        CharId npc;
        uint32_t time;
    };
    std::vector<Question> questions;

    void NoteQuestion(CharId npc) { questions.push_back({ npc, pclClient->GetClock() }); }
}

void CFNPCSellDlg::AskForPage(int32_t wanted)
{
    // Pages count from 0 here and from 1 in the request, so wanted 0 goes out as 1. The tab comes
    // from the pager, because the member tab changes only once the page has arrived.
    const NpcPageRequest request{ .npc = uint16_t(merchant.value),
        .shop = wares.shop,
        .page = uint8_t(wanted + 1),
        .tab = uint32_t(pager.GetList()) };
    // A question is noted only when it has really been sent; otherwise a later page could be taken
    // for its answer.
    if (merchant.value < 1 || !Send(request))
        return;
    NoteQuestion(merchant);
    // Forgetting who was greeted makes the next SetPage write title, name and greeting again, even
    // for the same merchant.
    greeted = {};
    EndPurchaseRefresh();
}

void CFNPCSellDlg::SelectTab(int32_t number) { pager.Ask(0, number); }

void CFNPCSellDlg::SetTabCaption(int32_t number, int32_t textId)
{
    if (number < 0 || number >= kNpcTabs)
        return;
    CDUIButton& button = *tabs[size_t(number)];
    // A tab without a text is hidden and keeps its old caption.
    button.SetVisible(textId > 0);
    if (textId > 0)
        button.SetText(InterfaceText(textId).Get());
}

// Keeps the merchant for IsAwaiting and notes the question for TakeQuestionTo, so that the first
// page can be matched although no AskForPage preceded it.
void CFNPCSellDlg::AwaitWaresOf(CharId charId)
{
    awaited = charId;
    NoteQuestion(charId);
}

bool CFNPCSellDlg::TakeQuestionTo(CharId charId)
{
    constexpr uint32_t longestWait = 7'000;
    // Questions older than 7000 ms go first, so an answer that comes later than that finds none
    // and the caller gets false.
    std::erase_if(questions, [](const Question& each) { return pclClient->GetClock() - each.time > longestWait; });
    const auto question = std::ranges::find(questions, charId, &Question::npc);
    if (question == questions.end())
        return false;
    // One answer uses up one question. Two questions to the same merchant leave two entries, so
    // both answers are accepted and a third is not.
    questions.erase(question);
    return true;
}

bool CFNPCSellDlg::IsAwaiting(const cltCharClient& npc) const
{
    constexpr int32_t near = 6; // tiles
    const cltCharClient* const self = FindOwnChar();
    // An open window accepts any merchant. A closed one wants the merchant last talked to,
    // standing at most 6 tiles from the player.
    return IsVisible() || (npc.GetCharUnique() == awaited && self && self->GetTileDistance(&npc) <= near);
}

void CFNPCSellDlg::SetPage(CharId charId, int32_t newPage, const NpcSellPage& newWares)
{
    // A page with no greeting, no shop and no goods carries nothing to show, and it neither opens
    // nor changes the window.
    if (newWares.greeting == 0 && newWares.shop == 0 && newWares.total == 0)
        return;
    const cltCharClient* const npc = FindCharacterById(charId);
    const cltCharClient* const self = FindOwnChar();
    if (!npc || !self)
        return;
    // Has to be worked out before merchant and tab are overwritten below, or the difference would
    // be lost.
    const bool isOfAnother = charId != merchant || pager.GetList() != tab;
    merchant = charId;
    if (!TakePage(newPage, newWares, isOfAnother))
        return;
    tab = pager.GetList();
    SelectButton(tabs, tab);
    // Must be set before Refresh and ShowMerchant, since the rows, their explanations and the
    // title all depend on it.
    hasFixedPrices = npc->HasKindFlag(KindFlag::VILLAGENPC);
    Refresh();
    // Turning pages does reset greeted, but the redraws after a purchase do not, so those leave
    // the title and greeting alone.
    if (greeted != charId)
    {
        greeted = charId;
        ShowMerchant(*npc);
    }
    fee->SetText(texts::Fee.Get() + std::u16string(u": ") + texts::None.Get());
    Show();
}

void CFNPCSellDlg::Refresh()
{
    const cltCharClient* const self = FindOwnChar();
    // Without the player's own character there is no level to compare with, and the rows stay as
    // they were.
    for (int32_t row = 0; self && row < kRows; row++)
        ShowWare(row, self->GetLevel());
}

// --- What a row shows ------------------------------------------------------------------------------------------------

GoodsWindow::Row CFNPCSellDlg::GetRow(int32_t row) const
{
    const auto i = size_t(row);
    return { icons[i], areas[i], names[i], prices[i], needs[i] };
}

void CFNPCSellDlg::ShowWare(int32_t row, int32_t ownLevel)
{
    const auto i = size_t(row);
    // Cleared before ShowRow can return early, so a row without goods keeps no limits from the
    // page before.
    for (CDUIColorStatic* const text : { limits[i], levels[i], resets[i] })
        text->ClearText();
    const bool isPaidWithMoney = wares.rows[row].price > 0 || hasFixedPrices;
    if (!ShowRow(row, isPaidWithMoney, InterfaceText(7450).Get()))
        return;
    // These headings serve the whole page but are set per row, so the last row that shows goods
    // decides whether they are visible.
    nameColumn->SetVisible(isPaidWithMoney);
    priceColumn->SetVisible(isPaidWithMoney);
    fee->SetVisible(false);
    ShowLimits(row, ownLevel);
}

std::u16string CFNPCSellDlg::ExplainRow(int32_t row, const char16_t* name) const
{
    const NpcSellRow& ware = wares.rows[row];
    return hasFixedPrices ? InterfaceText(1181).With(u"itemname", name, u"$itemnum", int32_t(ware.purchaseSize),
                                u"$usewill", int32_t(ware.will))
                          : GoodsWindow::ExplainRow(row, name);
}

void CFNPCSellDlg::ShowLimits(int32_t row, int32_t ownLevel)
{
    constexpr int32_t none = 7458;
    const auto i = size_t(row);
    const NpcSellRow& ware = wares.rows[row];
    const cltPersonInfoChild* const person = FindOwnPerson();
    const int32_t bought = person ? person->GetBoughtCount(ware.unique) : 0;
    // With a limit of 10 and 3 already bought this reads (7 / 10). A limit of 0 or less shows the
    // text for none instead.
    const std::u16string left = ware.playerLimit > 0 ? Format(u"(%d / %d)", ware.playerLimit - bought, ware.playerLimit)
                                                     : InterfaceText(none).Get();
    limits[i]->SetText(Format(u"%s <C23>%s</C>", InterfaceText(7451).Get(), left));

    // Two zeros mean that the goods have no level range. For a range of 10 to 20, level 15 gets
    // colour 23 and level 25 gets colour 8, which the format pads to C08.
    const bool isForAll = ware.lowestLevel == 0 && ware.highestLevel == 0;
    const bool isForHim = ownLevel >= ware.lowestLevel && ownLevel <= ware.highestLevel;
    const std::u16string range =
        isForAll ? InterfaceText(none).Get() : Format(u"%d - %d", ware.lowestLevel, ware.highestLevel);
    levels[i]->SetText(Format(u"%s <C%02d>%s</C>", InterfaceText(7452).Get(), isForAll || isForHim ? 23 : 8, range));

    // The period is used as an index: 0 gives the text for none and 1 to 4 the four that follow.
    // Other values leave the text empty, as ShowWare cleared it.
    constexpr int32_t periods[] = { none, 7454, 7455, 7456, 7457 };
    if (ware.limitPeriod >= 0 && size_t(ware.limitPeriod) < std::size(periods))
        resets[i]->SetText(
            Format(u"%s <C24>%s</C>", InterfaceText(7453).Get(), InterfaceText(periods[ware.limitPeriod]).Get()));
}

// --- The merchant ----------------------------------------------------------------------------------------------------

static TextId FindTitle(int32_t kind)
{
    static constexpr struct
    {
        const char* kind;
        TextId title;
    } titles[] = { { "KIND_MOLEBEAR2", InterfaceText(2013) }, { "KIND_MERCURIUS", NpcText(1301) },
        { "KIND_BARTOU", InterfaceText(2823) }, { "KIND_TAESAJA", NpcText(1303) }, { "KIND_MOLEBEAR8", NpcText(1306) },
        { "KIND_NICHOLAS", NpcText(1702) }, { "KIND_KASIM", NpcText(1909) }, { "KIND_FABIO", NpcText(2106) },
        { "KIND_EVTKETTY", NpcText(2106) } };
    // The table holds names, which are resolved to kind numbers on each search. A kind that is not
    // listed yields an empty TextId, and ShowMerchant then uses the merchant's own name as the
    // title.
    for (const auto& row : titles)
        if (KindIndexHash::FindIndex(row.kind) == kind)
            return row.title;
    return {};
}

static bool IsEveningOfFestival(const SysTime& now)
{
    // Both ends are included: the 8th at 23:59 still counts, the 9th at 0:00 does not.
    return now.month == 5 && now.day >= 2 && now.day <= 8 && now.hour >= 18 && now.hour <= 23;
}

void CFNPCSellDlg::ShowMerchant(const cltCharClient& npc)
{
    const char16_t* const name = npc.GetName();
    const TextId kindTitle = hasFixedPrices ? InterfaceText(2012) : FindTitle(npc.GetKind());
    title->SetText(kindTitle.IsNone() ? name : kindTitle.Get());
    npcName->SetText(name);
    TextId words = NpcText(wares.greeting);
    // One kind depends on the server's time, the others are always open. The time is looked at
    // only here, so the state holds until the merchant is shown anew.
    isOpen =
        npc.GetKind() != KindIndexHash::FindIndex("KIND_EVTKETTY") || IsEveningOfFestival(pclClient->GetServerTime());
    if (!isOpen)
    {
        words = NpcText(2540);
        // EndPurchaseRefresh also asks isOpen, so the button is not enabled again after a series
        // of redraws.
        buy->SetEnabled(false);
    }
    greeting->SetText(words.Get());
}

// --- Buying ----------------------------------------------------------------------------------------------------------

int32_t CFNPCSellDlg::GetMaxUnits(const NpcSellRow& ware) const
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    // With a limit of 10, 4 bought and 99 units at most, 6 are left and 6 is the answer. Goods
    // without a limit give 0 or less here and keep their full maxUnits.
    const int32_t left = person ? ware.playerLimit - person->GetBoughtCount(ware.unique) : 0;
    // Whether another day, week or month has begun since he bought the last one, only the server knows.
    return left > 0 ? std::min<int32_t>(ware.maxUnits, left) : ware.maxUnits;
}

GoodsWindow::Refusal CFNPCSellDlg::FindRefusal(const Purchase& purchase) const
{
    const NpcSellRow& ware = wares.rows[purchase.row];
    const int32_t level = FindOwnChar()->GetLevel();
    const bool hasLevels = ware.lowestLevel > 0 && ware.highestLevel > 0;
    const Refusal refusal = GoodsWindow::FindRefusal(purchase);
    // A final refusal from the base class stands; one that is not final gives way to the refusal
    // for the level, which is final. The level counts only when both bounds are above 0.
    if (!refusal.isFinal && hasLevels && (level < ware.lowestLevel || level > ware.highestLevel))
        return { NotifyText(3721).Get(), true };
    return refusal;
}

void CFNPCSellDlg::SendPurchase(const Purchase& purchase)
{
    // Remembered because the answer names no tab; OnPurchase compares it with the tab asked for by
    // then.
    purchaseTab = purchase.tab;
    Send(NpcBuyRequest{ .npc = uint16_t(merchant.value),
        .page = uint8_t(purchase.page),
        .goods = uint16_t(purchase.goods),
        .count = uint16_t(purchase.count),
        .tab = uint32_t(purchase.tab) });
}

// --- After a purchase the bag changes in messages of its own ---------------------------------------------------------

// The answer does not say which tab's page it brings.
void CFNPCSellDlg::OnPurchase(CharId charId, int32_t newPage, const NpcSellPage& newWares)
{
    // The player has turned to another tab meanwhile, and this page would replace the wrong goods.
    if (purchaseTab != pager.GetList())
        return;
    SetPage(charId, newPage, newWares);
    // Comes after SetPage so that the buttons end up locked whatever showing the page did to them.
    BeginPurchaseRefresh();
}

void CFNPCSellDlg::BeginPurchaseRefresh()
{
    // Zero or more means that a series is running, and MayBuy refuses for as long as it does.
    refreshes = 0;
    buy->SetEnabled(false);
    for (CDUIButton* const button : tabs)
        button->SetEnabled(false);
}

void CFNPCSellDlg::Action()
{
    constexpr int32_t enough = 5;
    if (refreshes < 0)
        return;
    // The counter passes through 0 to 4, which makes five redraws, and the sixth call ends the
    // series. At 200 ms a call the lock lasts a little over a second. The page is copied because
    // SetPage works on the wares member itself.
    if (refreshes++ < enough)
        return SetPage(merchant, GetPage(), NpcSellPage(wares));
    EndPurchaseRefresh();
}

void CFNPCSellDlg::EndPurchaseRefresh()
{
    // Sets the counter to -1 in the same step. When no series was running the buttons are left
    // alone, so AskForPage can call this at any time.
    if (std::exchange(refreshes, -1) < 0)
        return;
    // Buying needs an open shop and a selected row, whatever the button's state was before the
    // purchase.
    buy->SetEnabled(isOpen && selected >= 0);
    for (CDUIButton* const button : tabs)
        button->SetEnabled(true);
}
