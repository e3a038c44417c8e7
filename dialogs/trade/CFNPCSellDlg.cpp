#include "dialogs/trade/CFNPCSellDlg.h"

#include "client/cltClient.h"
#include "client/cltItemSlotController.h"
#include "client/present/cltScreenEffect.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/KindFlag.h"
#include "game/common/KindIndexHash.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

static constexpr Color kPlain = 0xFFFFFFFF, kChosen = 0xFFFFFF00, kTooFew = 0xFFFF0000, kEnough = 0xFF00FF00;
static constexpr int32_t kGoods = 500;
static constexpr int16_t kRefusedSound = 3;

const DialogLayout& CFNPCSellDlg::Layout() const
{
    using D = CFNPCSellDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(4999, u"statictext_title", kLineLeft),
        Bind<&D::npcName>(5000, u"statictext_npcname"),
        Bind<&D::greeting>(5001, u"editbox_npcinfo", kNoMouse),
        Unnamed<CDUIStatic>(5002, u"statictext_itemlist"),
        Bind<&D::fee>(5003, u"editbox_fee", kNoMouse),
        Bind<&D::nameColumn>(5004, u"statictext_itemname"),
        Bind<&D::priceColumn>(5005, u"statictext_itemprice"),
        Bind<&D::back>(5006, u"button_prevpage", Click<&D::TurnBack>),
        Bind<&D::on>(5007, u"button_nextpage", Click<&D::TurnOn>),
        Bind<&D::buy>(5008, u"button_buy", Click<&D::Buy>),
        Bind<&D::tabs>(5009, u"button_tap%d", From(0), Click<&D::SelectTab>),
        Bind<&D::pageText>(5015, u"statictext_pageinfo", kLineCentre),
        Unnamed<CDUIStatic>(5016, u"statictext_buynum"),
        Bind<&D::count>(5017, u"editbox_buynum", kDigits, Change<&D::LimitCount>),
        Unnamed<CDUIImageStatic>(5018, u"imagestatic_selection", kNoMouse | kHidden),
        Bind<&D::areas>(5019, u"imagestatic_iteminfo%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::SelectRow>),
        Bind<&D::icons>(5030, u"listview_iteminfo%d", From(0), kNoMouse),
        Bind<&D::names>(5041, u"editbox_itemname%d", From(0), kNoMouse),
        Bind<&D::prices>(5052, u"editbox_itemprice%d", From(0), kNoMouse),
        Bind<&D::needs>(5063, u"statictext_needitem%d", From(0), kLineLeft, kNoMouse),
        Bind<&D::limits>(5074, u"colorstatic_limitcount%d", From(0), kNoMouse),
        Bind<&D::levels>(5085, u"colorstatic_limitlevel%d", From(0), kNoMouse),
        Bind<&D::resets>(5096, u"colorstatic_resettime%d", From(0), kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NPCSell/DLG_NPCSell.ddf",
        .dialog = u"dialog_NPCSell",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFNPCSellDlg, CFNPCSellDlg::kId);

void CFNPCSellDlg::OnCreate()
{
    constexpr int32_t mostDigits = 20;
    count->SetMaxLength(mostDigits);
    greeting->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    SelectButton(tabs, tab);
    ResetPage();
}

void CFNPCSellDlg::Show()
{
    SetVisible(true);
    SetAction(true, 200);
    if (cltScreenEffect* const effect = pclClient->GetScreenEffect())
    {
        effect->CloseNpcTalkDialogs(kId);
        effect->SetNpcTalkMode(true);
    }
    UpdatePageControls();
    if (selected >= 0)
        MarkRow(selected, true);
}

void CFNPCSellDlg::Hide()
{
    SetAction(false);
    SetVisible(false);
}

// --- Pages -----------------------------------------------------------------------------------------------------------

void CFNPCSellDlg::ResetPage()
{
    if (selected >= 0)
        MarkRow(selected, false);
    selected = -1;
    greeted = 0;
    page = 1;
    wares = {};
    std::ranges::fill(wares.goods, int16_t(-1));
    for (CDUIButton* const button : { back, on, buy })
        button->SetEnabled(false);
    count->ClearText();
    fee->ClearText();
}

// The page that is there stays when the request could not leave.
void CFNPCSellDlg::SendPageRequest(int32_t newPage, int32_t newTab)
{
    const bool isOfOtherTab = newTab != tab;
    const int32_t first = (newPage - 1) * kRows;
    if (merchant < 1 || newPage < 1 || (!isOfOtherTab && newPage > page && first >= wares.total))
        return;
    const NpcPageRequest request{
        .npc = uint16_t(merchant), .shop = wares.shop, .page = uint8_t(newPage), .tab = uint32_t(newTab)
    };
    if (!Send(request))
        return;
    const uint16_t shop = wares.shop;
    ResetPage();
    wares.shop = shop;
    page = newPage;
    tab = newTab;
    SelectButton(tabs, tab);
}

void CFNPCSellDlg::UpdatePageControls()
{
    const int32_t pages = (wares.total + kRows - 1) / kRows;
    back->SetEnabled(page > 1);
    on->SetEnabled(page < pages);
    pageText->SetText(Format(u"%d / %d", page, pages));
}

void CFNPCSellDlg::SetTabCaption(int32_t number, int32_t textId)
{
    if (number < 0 || number >= kNpcTabs)
        return;
    CDUIButton& button = *tabs[size_t(number)];
    button.SetVisible(textId > 0);
    if (textId > 0)
        button.SetText(InterfaceText(textId).Get());
}

void CFNPCSellDlg::SetPage(int32_t charId, int32_t newPage, const NpcSellPage& newWares)
{
    if (newWares.greeting == 0 && newWares.shop == 0 && newWares.total == 0)
        return;
    const cltCharClient* const npc = FindCharacterById(charId);
    const cltCharClient* const self = FindCharacter(1);
    if (!npc || !self)
        return;
    wares = newWares;
    merchant = charId;
    page = newPage;
    hasFixedPrices = npc->HasFlag64Pair(uint64_t(KindFlag::VILLAGENPC));
    for (int32_t row = 0; row < kRows; row++)
        ShowRow(row, self->GetLevel());
    if (greeted != charId)
    {
        greeted = charId;
        ShowMerchant(*npc);
    }
    fee->SetText(InterfaceText(134).Get() + std::u16string(u": ") + TextMgrText(1287).Get());
    Show();
}

// --- What a row shows ------------------------------------------------------------------------------------------------

void CFNPCSellDlg::ShowRow(int32_t row, int32_t ownLevel)
{
    const auto i = size_t(row);
    for (CDUIEditBox* const box : { names[i], prices[i] })
        box->ClearText();
    for (CDUIColorStatic* const text : { limits[i], levels[i], resets[i] })
        text->ClearText();
    needs[i]->ClearText();
    icons[i]->RemoveAllItems();
    areas[i]->SetToolTipText(nullptr);

    cltItem item;
    char16_t name[64];
    if (!wares.MakeRowItem(row, item) || !item.GetFullName(FindItemManager(), name))
        return;
    SetItemAt(*icons[i], 0, item);
    if (!icons[i]->GetItem(0))
        return; // nothing to show of it
    areas[i]->SetToolTipText(Explain(row, item, name));
    names[i]->SetText(Format(u"[%s]", name));
    ShowPrice(row, wares.rows[row].price > 0 || hasFixedPrices);
    ShowLimits(row, ownLevel);
}

std::u16string CFNPCSellDlg::Explain(int32_t row, const cltItem& item, const char16_t* name) const
{
    constexpr uint8_t topGrade = 16;
    const NpcSellRow& ware = wares.rows[row];
    if (hasFixedPrices)
        return InterfaceText(1181).With(
            u"itemname", name, u"$itemnum", int32_t(ware.purchaseSize), u"$usewill", int32_t(ware.will));
    char16_t text[1024] = {};
    FindItemManager()->MakeItemExplanation(&item, text, std::size(text), 0, 0);
    std::u16string explanation = text;
    const cltItemInfo* const info = FindItemInfo(item.unique, item.variant);
    if (info && info->GetHelpTextId(0))
        explanation += ItemHelperText(info->GetHelpTextId(0)).Get();
    if (info && item.grade >= topGrade && info->GetHelpTextId(1))
        explanation.append(u"\r\n").append(ItemHelperText(info->GetHelpTextId(1)).Get());
    return explanation;
}

void CFNPCSellDlg::ShowPrice(int32_t row, bool isPaidWithMoney)
{
    const auto i = size_t(row);
    const NpcSellRow& ware = wares.rows[row];
    const char16_t* const priceWord = InterfaceText(7450).Get();
    prices[i]->SetVisible(isPaidWithMoney);
    needs[i]->SetVisible(!isPaidWithMoney);
    nameColumn->SetVisible(isPaidWithMoney);
    priceColumn->SetVisible(isPaidWithMoney);
    fee->SetVisible(false);
    if (isPaidWithMoney)
    {
        prices[i]->SetText(Format(u"%s %s", priceWord, GroupedNumber(ware.price, InterfaceText(229).Get())));
        return;
    }
    const cltPersonInfoChild* const person = FindPerson(1);
    const bool hasEnough = person && person->CountMasterItems(ware.exchangeItem, 0) >= ware.exchangeCount;
    const char16_t* const name = FindItemManager()->GetItemName(ware.exchangeItem);
    needs[i]->SetText(Format(u"%s [%s] x%d", priceWord, name ? name : u"", ware.exchangeCount));
    needs[i]->SetTextColor(hasEnough ? kEnough : kTooFew);
}

void CFNPCSellDlg::ShowLimits(int32_t row, int32_t ownLevel)
{
    constexpr int32_t none = 7458;
    const auto i = size_t(row);
    const NpcSellRow& ware = wares.rows[row];
    const cltPersonInfoChild* const person = FindPerson(1);
    const int32_t bought = person ? person->GetBoughtCount(ware.unique) : 0;
    const std::u16string left = ware.playerLimit > 0 ? Format(u"(%d / %d)", ware.playerLimit - bought, ware.playerLimit)
                                                     : InterfaceText(none).Get();
    limits[i]->SetText(Format(u"%s <C23>%s</C>", InterfaceText(7451).Get(), left));

    const bool isForAll = ware.lowestLevel == 0 && ware.highestLevel == 0;
    const bool isForHim = ownLevel >= ware.lowestLevel && ownLevel <= ware.highestLevel;
    const std::u16string range =
        isForAll ? InterfaceText(none).Get() : Format(u"%d - %d", ware.lowestLevel, ware.highestLevel);
    levels[i]->SetText(Format(u"%s <C%02d>%s</C>", InterfaceText(7452).Get(), isForAll || isForHim ? 23 : 8, range));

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
    for (const auto& row : titles)
        if (KindIndexHash::FindIndex(row.kind) == kind)
            return row.title;
    return {};
}

static bool IsEveningOfFestival(const SysTime& now)
{
    return now.month == 5 && now.day >= 2 && now.day <= 8 && now.hour >= 18 && now.hour <= 23;
}

void CFNPCSellDlg::ShowMerchant(const cltCharClient& npc)
{
    const char16_t* const name = npc.GetName();
    const TextId kindTitle = hasFixedPrices ? InterfaceText(2012) : FindTitle(npc.GetKind());
    title->SetText(kindTitle.IsNone() ? name : kindTitle.Get());
    npcName->SetText(name);
    TextId words = NpcText(wares.greeting);
    isOpen =
        npc.GetKind() != KindIndexHash::FindIndex("KIND_EVTKETTY") || IsEveningOfFestival(pclClient->GetServerTime());
    if (!isOpen)
    {
        words = NpcText(2540);
        buy->SetEnabled(false);
    }
    greeting->SetText(words.Get());
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void CFNPCSellDlg::MarkRow(int32_t row, bool on)
{
    for (CDUIEditBox* const box : { names[size_t(row)], prices[size_t(row)] })
        box->SetTextColor(on ? kChosen : kPlain);
}

void CFNPCSellDlg::SelectRow(int32_t row)
{
    cltItem item;
    if (row == selected || !icons[size_t(row)]->GetItem(0) || !wares.MakeRowItem(row, item))
        return;
    if (selected >= 0)
        MarkRow(selected, false);
    selected = row;
    MarkRow(row, true);
    const bool hasSize = wares.countMode == 1 && wares.rows[row].purchaseSize > 0;
    SetEditNumber(count, hasSize ? wares.rows[row].purchaseSize : 1);
    if (isOpen && refreshes < 0)
        buy->SetEnabled(true);
}

void CFNPCSellDlg::LimitCount()
{
    const int32_t typed = GetControlNumber(count);
    if (typed < 1)
        return;
    int32_t most = 0;
    if (selected >= 0)
    {
        const NpcSellRow& ware = wares.rows[selected];
        const cltPersonInfoChild* const person = FindPerson(1);
        most = ware.maxUnits;
        if (ware.playerLimit > 0 && person)
            most = std::min(most, std::max(ware.playerLimit - person->GetBoughtCount(ware.unique), 0));
        if (!FindItemManager()->IsWithoutGrade(ware.unique))
            most = std::min(most, 1);
        if (ware.price < 1)
            most = person && ware.exchangeCount > 0
                       ? std::min(most, person->CountMasterItems(ware.exchangeItem, 0) / ware.exchangeCount)
                       : 0;
    }
    if (typed > most)
        SetEditNumber(count, most);
}

// --- Buying ----------------------------------------------------------------------------------------------------------

void CFNPCSellDlg::Buy()
{
    if (selected < 0 || wares.goods[selected] < 0 || wares.goods[selected] >= kGoods)
        return;
    const NpcSellRow& ware = wares.rows[selected];
    const Purchase purchase{ selected, GetControlNumber(count),
        FindItemManager()->GetItemName(ware.unique, ware.variant) };
    const cltCharClient* const self = FindCharacter(1);
    if (!purchase.name || !self)
        return;
    std::u16string refusal = FindRefusal(purchase);
    const bool hasLevels = ware.lowestLevel > 0 && ware.highestLevel > 0;
    if (hasLevels && (self->GetLevel() < ware.lowestLevel || self->GetLevel() > ware.highestLevel))
        refusal = NotifyText(3721).Get();
    if (refusal.empty())
        return AskAndSend(purchase);
    Tell(refusal);
    pclClient->QueueEffectSound(kRefusedSound);
}

// Several may hold; the player is told the last.
std::u16string CFNPCSellDlg::FindRefusal(const Purchase& purchase) const
{
    constexpr int32_t noMoneySound = 616;
    const NpcSellRow& ware = wares.rows[purchase.row];
    const cltCharClient& self = *FindCharacter(1);
    const int32_t most = wares.countMode == 1                             ? ware.stock
                         : FindItemManager()->IsWithoutGrade(ware.unique) ? cltItem::kMaxCount
                                                                          : 1;
    std::u16string refusal;
    if (purchase.count < 1)
        refusal = StructureText(63).Get();
    if (purchase.count > most)
        refusal = StructureText(64).Get();
    if (ware.purchaseSize > 0 && ware.purchaseSize < purchase.count)
        refusal = NotifyText(653).With(u"itemname", purchase.name, u"$itemnum", int32_t(ware.purchaseSize));
    if (ware.will > 0 && !self.HasElapsedPercent(ware.will))
        refusal = NotifyText(652).With(u"itemname", purchase.name, u"$usewill", int32_t(ware.will));
    if (ware.price < 1)
    {
        if (const auto other = FindExchangeRefusal(ware, purchase); !other.empty())
            refusal = other;
    }
    else if (purchase.count > 0 && ware.price > self.GetMoney() / purchase.count)
    {
        refusal = NotifyText(486).Get();
        pclClient->QueueEffectSound(noMoneySound);
    }
    return refusal;
}

std::u16string CFNPCSellDlg::FindExchangeRefusal(const NpcSellRow& ware, const Purchase& purchase) const
{
    const int64_t needed = int64_t(ware.exchangeCount) * purchase.count;
    if (needed > cltItem::kMaxCount)
        return NotifyText(1248).Get();
    const cltPersonInfoManager& persons = *pclClient->GetPersonInfoManager();
    cltItem price;
    price.SetNew(ware.exchangeItem);
    price.count = int16_t(std::max<int64_t>(needed, 0));
    if (!persons.FindSameItemInMaster(1, price, false).IsFound())
        return NotifyText(844).Get();
    const ItemSearchResult found = persons.FindItemWithCountInSquad(1, price);
    if (!found.IsFound())
        return NotifyText(1122).Get();
    const bool isHeld = IsItemHeld(ItemLocation::Make(0, uint8_t(found.place), int16_t(found.position), 0));
    return isHeld ? NotifyText(1114).Get() : std::u16string();
}

void CFNPCSellDlg::AskAndSend(const Purchase& purchase)
{
    const NpcSellRow& ware = wares.rows[purchase.row];
    const NpcBuyRequest request{ .npc = uint16_t(merchant),
        .page = uint8_t(page),
        .goods = uint16_t(wares.goods[purchase.row]),
        .count = uint16_t(purchase.count),
        .tab = uint32_t(tab) };
    const auto send = [request] { Send(request); };
    if (ware.price > 0)
        Ask(MessageBoxText(247),
            MessageBoxText(32)
                .With(u"itemname", purchase.name, u"$itemnum", purchase.count, u"$8itemprice",
                    ware.price * purchase.count)
                .c_str(),
            send);
    else
        Ask(MessageBoxText(829),
            MessageBoxText(828)
                .With(u"itemname1", FindItemManager()->GetItemName(ware.exchangeItem), u"$num1",
                    ware.exchangeCount * purchase.count, u"itemname2", purchase.name, u"$num2", purchase.count)
                .c_str(),
            send);
}

// --- After a purchase the bag changes in messages of its own ---------------------------------------------------------

void CFNPCSellDlg::BeginPurchaseRefresh()
{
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
    if (refreshes++ < enough)
        return SetPage(merchant, page, NpcSellPage(wares));
    refreshes = -1;
    if (!isOpen)
        return;
    buy->SetEnabled(selected >= 0);
    for (CDUIButton* const button : tabs)
        button->SetEnabled(true);
}
