/*
 * Fills a page with the player's money, sales and titles, and with one list that several tabs
 * share. SelectTab sets up columns and buttons, sends requests for the dungeons and the buffs, and
 * fills the list at once from what is already known. Rows of services and dungeons carry their
 * identity in the user value of the first column, and the buttons read it back from the selected
 * row. Changes are sent as requests and not made here. Wearing a title takes two steps:
 * AskForBonuses sends the question, and ShowWearTitleBox uses the answer.
 */
#include "dialogs/mercenary/CFFortuneInfoDlg.h"

#include "base/NDate.h"
#include "base/NamedText.h"
#include "core/Format.h"
#include "dialogs/mercenary/BuffBonuses.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "dialogs/mercenary/ServiceList.h"
#include "dialogs/notice/CMsgBox2Dlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/TitleTypes.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/quest/DiaryTodoTable.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/IndunNews.h"
#include "net/records/Titles.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

const DialogLayout& CFFortuneInfoDlg::Layout() const
{
    using D = CFFortuneInfoDlg;
    static constexpr ListColumn saleColumns[] = { { 157, kLineLeft, texts::Item }, { 65, kLineCentre, texts::Count },
        { 120, kLineCentre, texts::Price } };
    static constexpr ListColumn columns[] = { { 97, kLineCentre }, { 107, kLineCentre }, { 159, kLineCentre } };
    static constexpr const char16_t* tabNames[] = { u"scrollitem", u"personindun", u"birthinfo", u"bufinfo" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3066, u"imagestatic_titlebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(3067, u"imagestatic_titlebg2", kNoMouse),
        Unnamed<CDUIImageStatic>(3069, u"imagestatic_titlebg4", kNoMouse),
        Unnamed<CDUIImageStatic>(3070, u"imagestatic_titlecombobg", kNoMouse),
        Unnamed<CDUIImageStatic>(3071, u"imagestatic_listbg", kNoMouse),
        Unnamed<CDUIImageStatic>(3072, u"imagestatic_moneybg", kNoMouse),
        Unnamed<CDUIImageStatic>(3073, u"imagestatic_bankmoneybg", kNoMouse),
        Unnamed<CDUIImageStatic>(3074, u"imagestatic_bottombg", kNoMouse),
        Unnamed<CDUIStatic>(3046, u"statictext_title"),
        Unnamed<CDUIStatic>(3048, u"statictext_battlegrade"),
        Unnamed<CDUIStatic>(3049, u"statictext_money"),
        Unnamed<CDUIStatic>(3050, u"statictext_currentmoney_title"),
        Unnamed<CDUIStatic>(3052, u"statictext_bankmoney_title"),
        Unnamed<CDUIStatic>(3054, u"statictext_market"),
        Unnamed<CDUIStatic>(3055, u"statictext_currentmoney_unit"),
        Unnamed<CDUIStatic>(3056, u"statictext_bankmoney_unit"),
        Unnamed<CDUIStatic>(3039, u"statictext_vazidi", kHidden), // coins, which no server has given out
        Unnamed<CDUIStatic>(3040, u"statictext_currentvazidi", kHidden),
        Bind<&D::money>(3037, u"statictext_currentmoney", kLineRight),
        Bind<&D::bankMoney>(3038, u"statictext_bankmoney", kLineRight),
        Bind<&D::sales>(3042, u"listbox_sellitem", Columns(saleColumns), kBar275),
        Bind<&D::list>(3044, u"listbox_uselist", Columns(columns), Change<&D::ShowChosen>),
        Bind<&D::birthday>(3041, u"colorstatic_explain", kHidden),
        Bind<&D::isUsed>(3045, u"checkbox_isuse", kHidden, Change<&D::SwitchService>),
        Bind<&D::titles>(3057, u"combobox_Title"),
        Unnamed<CDUIButton>(3058, u"button_titlelist", Click<&D::OpenTitleList>),
        Unnamed<CDUIButton>(3059, u"button_ComboUpdate", Click<&D::AskForBonuses>),
        Bind<&D::tabs>(3060, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
        Bind<&D::resetDungeon>(3064, u"button_InDunReset", kHidden, Click<&D::AskReset>),
        Bind<&D::renew>(3065, u"button_renewals", kHidden, Click<&D::Renew>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalInfo/DLG_FortuneInfo.ddf",
        .dialog = u"dialog_AssetsInfo",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFFortuneInfoDlg::OnCreate()
{
    sales->ShowHeader(true);
    list->ShowHeader(true);
    FillTitleCombo();
    SelectTab(kServices);
}

static void ShowNumber(CDUIStatic& control, int64_t value)
{
    char16_t number[32];
    FormatGroupedNumber(value, number, std::size(number));
    control.SetText(number);
}

void CFFortuneInfoDlg::Refresh()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return;
    ShowNumber(*money, person->GetMoney());
    ShowNumber(*bankMoney, person->GetBankMoney());
    FillSaleList();
    // The buffs and the birthday are not filled again here; they are drawn by their own methods.
    if (tab == kServices)
        FillServices();
    else if (tab == kDungeons)
        FillDungeons();
}

void CFFortuneInfoDlg::FillSaleList()
{
    constexpr int32_t kPieces = 351, kGold = 229;
    // Used without a test: Refresh calls this only after it has found the person.
    cltPersonInfoChild* const person = FindOwnPerson();
    const ListRefill refill(*sales);
    // The first null ends the list. An entry with no pieces left or without a name is only passed
    // over, and those behind it still appear.
    for (int32_t i = 0; const MarketItem* const sale = person->GetSaleItem(i); i++)
    {
        const std::u16string& name = ItemName(sale->item);
        if (sale->item.count < 1 || name.empty())
            continue;
        char16_t count[64], price[64];
        FormatGroupedNumber(sale->item.count, count, std::size(count), GetText_Interface(kPieces));
        FormatGroupedNumber(sale->price, price, std::size(price), GetText_Interface(kGold));
        CDUIListBoxItem line;
        line.SetColumnText(0, name);
        line.SetColumnText(1, count);
        line.SetColumnText(2, price);
        sales->AddItem(line);
    }
}

// --- Titles ----------------------------------------------------------------------------------------------------------

static Color ColourOf(int32_t title, const cltPersonInfoChild& person)
{
    constexpr Color ofRoom = 0xFFFDC904, ofRanking = 0xFFFE1010, taken = 0xFF666666, usual = 0xFFFFFFFF;
    // For the first three types the type alone settles the colour; the others depend on what
    // TestTitle says of this person.
    switch (GetTitleType(title))
    {
        case TitleType::Room: return ofRoom;
        case TitleType::Ranking: return ofRanking;
        case TitleType::Always: return usual;
        default: return person.GetTitles().TestTitle(title) ? taken : usual;
    }
}

void CFFortuneInfoDlg::FillTitleCombo()
{
    constexpr int32_t kNoTitle = 1342;
    const cltPersonInfoChild* const person = FindOwnPerson();
    // Emptied before the person is tested, so that without a person no old titles remain.
    titles->RemoveAllItems();
    if (!person)
        return;
    const cltTitleTable& all = pclClient->GetCharManager().GetTitles();
    for (int32_t title = 0; title < cltTitleTable::kTitles; title++)
    {
        // Title 0 is the entry for wearing none. It has a text from the interface and skips the
        // conditions below, so it is there for everybody.
        const char16_t* const text = title ? all.GetTitleText(title) : GetText_Interface(kNoTitle);
        // Any other title must have a text, must not be the lowest rank title, must be held in his
        // own slot and must be marked as a favorite.
        if (title && (!text || IsLowestRankTitle(title) || !all.HasTitle(kOwnSlot, title) ||
                         !person->GetTitles().TestFavorite(title)))
            continue;
        titles->AddItem({ .text = text, .color = ColourOf(title, *person), .data = title });
        // The entry just added is the last one, so its index is the count less one. The title's
        // number would not do, because titles passed over leave gaps. If the worn title was passed
        // over, nothing is selected here.
        if (title == person->GetTitleNumber())
            titles->SetSelectedIndex(titles->GetCount() - 1);
    }
}

void CFFortuneInfoDlg::OpenTitleList() { ShowDialog<CFTitleInfoDlg>(); }

// What the chosen title does is known to the server alone.
void CFFortuneInfoDlg::AskForBonuses()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const CDUIComboBoxItem* const chosen = titles->GetSelectedItem();
    // Nothing is sent for the title that he wears already.
    if (person && chosen && chosen->data != person->GetTitleNumber() && chosen->data < cltTitleTable::kTitles)
    {
        // Title and name are kept until the answer comes, because the selection can change in the
        // meantime.
        askedTitle = int32_t(chosen->data);
        askedName = chosen->text;
        Send(TitleBonusRequest{ .title = uint16_t(askedTitle) });
    }
}

void CFFortuneInfoDlg::ShowWearTitleBox(const TitleBonuses& bonuses)
{
    static constexpr int32_t texts[] = { 1012, 1013, 1014, 1024, 1331, 1546, 1547, 1548, 1549, 1550, 1551 };
    constexpr int32_t kQuestion = 825, kNone = 954, kPlain = 826, kForMinutes = 1019, kForEver = 1542, kSpent = 953,
                      kOfRanking = 1116, kOfRank = 1478;
    constexpr int32_t kTimed = 360;                      // titles before it work for a time
    const int32_t title = std::exchange(askedTitle, -1); // the bonuses are that one's, whatever is chosen by now
    const char16_t* const name = askedName.c_str();
    // The exchange above has cleared the question, so a second answer to it finds -1 here and
    // opens no box.
    if (title < 0)
        return;
    std::u16string lines;
    // The first five texts go with bonuses.first and the other six with bonuses.others: i = 5
    // takes text 1546 and others[0]. A bonus of 0 adds no line.
    for (size_t i = 0; i < std::size(texts); i++)
        if (const int16_t value = i < 5 ? bonuses.first[i] : bonuses.others[i - 5])
            lines += MessageBoxText(texts[i]).WithValues(value);
    const bool isRanking = GetTitleType(title) == TitleType::Ranking, isRank = GetTitleType(title) == TitleType::Rank;
    // The first condition that holds wins, so the order matters. Taking off a title needs no
    // bonuses, a title whose time is spent is told before its lines are looked at, and one without
    // lines gets the plain question whatever its type. With lines and neither special type, title
    // 100 with 30 minutes is offered for minutes, title 400 with 0 minutes for ever.
    const std::u16string text =
        title == 0                                                       ? std::u16string(GetText_MessageBox(kNone))
        : title < kTimed && bonuses.minutes < 0 && !isRanking && !isRank ? std::u16string(GetText_MessageBox(kSpent))
        : lines.empty() ? MessageBoxText(kPlain).With(u"titlename", name)
        : isRanking     ? MessageBoxText(kOfRanking).With(u"titlename", name, u"text", lines.c_str())
        : isRank        ? MessageBoxText(kOfRank).With(u"titlename", name, u"text", lines.c_str())
        : title < kTimed || bonuses.minutes > 0
            ? MessageBoxText(kForMinutes).With(u"titlename", name, u"text", lines.c_str(), u"$min", bonuses.minutes)
            : MessageBoxText(kForEver).With(u"titlename", name, u"text", lines.c_str());
    AskToSend(MessageBoxText(kQuestion), text, WearTitleRequest{ .title = title });
}

// --- The shared list -------------------------------------------------------------------------------------------------

void CFFortuneInfoDlg::SelectTab(int32_t newTab)
{
    // One row for each tab, in the order of the tab numbers. The empty one belongs to the
    // birthday, which hides the list.
    constexpr ListColumn columns[][3] = {
        { { 171, kLineCentre, InterfaceText(2636) }, { 133, kLineCentre, InterfaceText(2637) },
            { 47, kLineCentre, InterfaceText(2638) } },
        { { 15 }, { 185, kLineCentre, InterfaceText(1571) }, { 135, kLineCentre, InterfaceText(5104) } },
        {},
        { { 77, kLineCentre, InterfaceText(1886) }, { 107, kLineCentre, InterfaceText(1887) },
            { 159, kLineCentre, InterfaceText(1888) } },
    };
    // Choosing the open tab again sends no second request and keeps the selected row.
    if (newTab == tab)
        return;
    tab = newTab;
    ChooseTab(tabs, tab);
    // The old rows go first, since they were made for the columns of the former tab.
    list->RemoveAllItems();
    SetColumns(*list, columns[tab]);
    list->SetVisible(tab != kBirth);
    birthday->SetVisible(tab == kBirth);
    renew->SetVisible(tab == kServices);
    isUsed->SetVisible(tab == kServices);
    resetDungeon->SetVisible(tab == kDungeons && pclClient->GetIndunManager().HasResetButton(IndunKind::Person));
    // The list is empty, so no dungeon is chosen. ShowChosen enables the button once a chosen one
    // allows it.
    resetDungeon->SetEnabled(false);
    switch (tab)
    {
        case kServices: return FillServices();
        case kDungeons:
            // The answers are not waited for: the list shows what is known now, and a later
            // Refresh fills it again.
            Send(GAMEMSG_REQUEST_BFCLEARINFO, int32_t(0));
            pclClient->GetIndunManager().RequestIndunTime();
            return FillDungeons();
        case kBirth: return ShowBirthday();
        default: Send(BuffsRequest{}); return FillBuffList();
    }
}

void CFFortuneInfoDlg::ShowChosen()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    if (tab == kServices)
    {
        // Without a row the lookup gets -1, the same value that the counter rows carry.
        const ServiceSwitch service = FindServiceSwitch(row ? int32_t(row->columns[0].userValue) : -1);
        isUsed->SetEnabled(service.canRest);
        // A tick means that the service is working. One that cannot rest has the box disabled and
        // without a tick.
        isUsed->SetChecked(service.canRest && !service.rests);
    }
    else if (tab == kDungeons)
        resetDungeon->SetEnabled(FindChosenDungeon().reset.isAllowed);
}

// --- What works for a time ---

void CFFortuneInfoDlg::FillServices()
{
    {
        // The inner braces end the refill before ShowChosen asks for the selected row.
        const ListRefill refill(*list);
        for (const RunningService& service : ListServices(Services::All))
        {
            CDUIListBoxItem line;
            // The buff's number travels in the row; ShowChosen, SwitchService and Renew take it
            // from there.
            line.SetColumnTextAndValue(0, service.name, service.buff);
            line.SetColumnText(1, service.rest);
            line.SetColumnText(2, FindServiceSwitch(service.buff).rests ? u"-" : u"O");
            list->AddItem(line);
        }
        AddCounters();
    }
    ShowChosen();
}

// What is counted instead of timed.
void CFFortuneInfoDlg::AddCounters()
{
    constexpr int32_t chiefsWord = 5, firstItem = 234, countedItems[] = { 41, 42 };
    const DiaryTodoTable& counts = pclClient->GetDiaryTodo();
    const auto add = [&](const std::u16string& name, int32_t counter)
    {
        CDUIListBoxItem line;
        // These rows are no services, and -1 takes the place of a buff's number.
        line.SetColumnTextAndValue(0, name, -1);
        line.SetColumnText(1, Format(u"%d", counts.GetDone(counter)));
        list->AddItem(line);
    };
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // The chief's counter is listed even at 0, unlike those of the items below.
    if (self->GetStatus().Test(cltCharStatus::Chief | cltCharStatus::SecondChief))
        add(InterfaceText(1624).Get(), chiefsWord);
    // Item and counter go in step: item 234 has counter 41 and item 235 has counter 42. An item is
    // listed only if its count is above 0.
    for (int32_t i = 0; i < int32_t(std::size(countedItems)); i++)
        if (const cltItemInfo* const item = FindItemInfo({ firstItem + i });
            item && counts.GetDone(countedItems[i]) > 0)
            add(item->GetName(), countedItems[i]);
}

void CFFortuneInfoDlg::SwitchService()
{
    // Four bytes for the buff, two for the flags and two to fill up make 8 bytes. The empty braces
    // in the call set the last two to 0.
    struct Request // GAMEMSG_REQUEST_SETUSETIMERFUNC
    {
        int32_t buff;
        uint8_t on, isGranted, unused[2];
    };
    // The list is shared, so the tab is tested first: on the dungeon tab the same user value holds
    // a family and a number instead of a buff.
    const CDUIListBoxItem* const row = tab == kServices ? list->GetSelectedItem() : nullptr;
    if (!row)
        return;
    const auto buff = int32_t(row->columns[0].userValue);
    // Neither the row nor the service changes here; only the wish is sent, with the box as it
    // stands after the click.
    Send(GAMEMSG_REQUEST_SETUSETIMERFUNC, Request{ buff, isUsed->IsChecked(), FindServiceSwitch(buff).isGranted, {} });
}

void CFFortuneInfoDlg::Renew()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    const int32_t buff = row ? int32_t(row->columns[0].userValue) : -1;
    // A counter row gives -1 here and no row does too, but only the second is turned away before
    // MayRenewService is asked.
    if (!row || !MayRenewService(buff))
        return;
    if (auto* const offer = pclClient->GetOrOpenDialog<CMsgBox2Dlg>())
    {
        // The offer stands to the right of this window with the lower edges level. With this
        // window at 100, 50 and 300 by 600 in size, an offer 200 high goes to 400, 450.
        offer->SetPosition(GetX() + GetWidth(), GetY() + GetHeight() - offer->GetHeight());
        offer->ShowOfferOf(buff);
    }
}

// --- Dungeons of his own ---

// Some servers tell of all in their order, by the dungeon's number on the map, and some of those alone that are closed.
template <class Info>
static int32_t TypeOf(const IndunTimeRecord& record, int32_t place, const Info* infoThere)
{
    // Infos without a dungeon field skip this test at compile time. Say the record at place 2 has
    // dungeon 7: if the info at 2 also names 7, the type is 2, otherwise it is 7. With dungeon 0
    // and no match the place itself is the type, so 2 again.
    if constexpr (requires { infoThere->dungeon; })
        if (infoThere && infoThere->dungeon == record.dungeon)
            return place;
    return record.dungeon > 0 ? record.dungeon : place;
}

void CFFortuneInfoDlg::FillDungeons()
{
    const cltPersonIndunManagerClient& dungeons = pclClient->GetPersonIndunManager();
    const ListRefill refill(*list);
    const auto add = [&](int32_t type, const char16_t* name, const std::u16string& state, Family family = kNoFamily)
    {
        CDUIListBoxItem line;
        // The family takes the upper 32 bits and the type the lower: family 2 with type 5 gives
        // 8589934597. The type must not be negative, or its sign would spread over the family.
        // FindChosenDungeon takes the two apart again.
        line.SetUserValue(0, int64_t(family) << 32 | type);
        line.SetColumnText(1, name);
        line.SetColumnText(2, state);
        list->AddItem(line);
    };
    // Those that he, his raid group or his guild cannot enter yet.
    const auto addWaiting = [&](std::span<const IndunTimeRecord> records, const auto& findInfo, Family family)
    {
        for (int32_t place = 0; place < int32_t(records.size()); place++)
        {
            const IndunTimeRecord& record = records[size_t(place)];
            const std::u16string left = pclClient->GetIndunManager().GetTimeUntilOpen(record);
            // The info is looked up twice, first by place to find the type, then by type for the
            // name. The two numbers can differ.
            const int32_t type = TypeOf(record, place, findInfo(place));
            // An empty text means that there is nothing to wait for, so the dungeon gets no row.
            if (const auto* const info = left.empty() ? nullptr : findInfo(type))
                add(type, GetText_Map(info->nameText), left, family);
        }
    };
    addWaiting(
        dungeons.GetTimeRecords(), [&](int32_t type) { return dungeons.GetTypeInfo(type); }, kPersons);
    const auto& raids = pclClient->GetIndunManager().GetRaidGroupManager();
    addWaiting(
        raids.GetTimeRecords(), [&](int32_t type) { return raids.GetTypeInfo(type); }, kRaidGroups);
    const auto& guilds = pclClient->GetGuildIndunManager();
    addWaiting(
        guilds.GetTimeRecords(), [&](int32_t group) { return guilds.GetIndunGroup(group); }, kGuilds);
    struct Cleared // how often he has been through a battlefield
    {
        int32_t nameText, count;
    };
    // SelectTab has asked for this message; until one is kept, these rows are missing. They carry
    // no family, so choosing one never enables the reset.
    if (const cltMsg* const news = FindKeptMsg(GAMEMSG_RESPONSE_BFCLEARINFO))
        for (const Cleared& one : news->Records<Cleared>(sizeof(int32_t)))
            if (one.count > 0)
                add(0, GetText_Map(one.nameText), InterfaceText(5105).With(u"$num", one.count));

    constexpr int32_t freeEntries = 91; // a buff
    const cltPersonInfoChild* const person = FindOwnPerson();
    const PackedTime* const now = pclClient->GetCurDateTime();
    // The row needs the entry for its end, the clock for the time left, and HasBuff to say that
    // the buff is at work.
    if (const BuffEntry* const entry = person ? person->GetBuffs().GetBuffEntry(freeEntries) : nullptr;
        entry && now && person->HasBuff(freeEntries))
    {
        char16_t left[128] = {};
        FormatDurationText(*now, PeriodUntil(*now, entry->end), left, std::size(left));
        add(0, GetText_Interface(5753), left);
    }
}

// A guild opens its own anew in its own window.
CFFortuneInfoDlg::ChosenDungeon CFFortuneInfoDlg::FindChosenDungeon() const
{
    const CDUIListBoxItem* const row = tab == kDungeons ? list->GetSelectedItem() : nullptr;
    if (!row)
        return {};
    // The cast keeps the lower 32 bits, which hold the type; the shift below brings down the
    // family.
    const auto number = int32_t(row->columns[0].userValue);
    const auto family = Family(row->columns[0].userValue >> 32);
    // One lambda serves both kinds of info, and a missing info gives the same empty answer as no
    // row at all.
    const auto found = [&](const auto* info) {
        return info ? ChosenDungeon{ family, number, info->nameText, info->reset } : ChosenDungeon();
    };
    if (family == kPersons)
        return found(pclClient->GetPersonIndunManager().GetTypeInfo(number));
    if (family == kRaidGroups)
        return found(pclClient->GetIndunManager().GetRaidGroupManager().GetTypeInfo(number));
    return {};
}

void CFFortuneInfoDlg::AskReset()
{
    const ChosenDungeon dungeon = FindChosenDungeon();
    // The question names the item that the reset costs, so without a known item there is no
    // question and no request.
    const cltItemInfo* const item = FindItemInfo({ dungeon.reset.item });
    if (!item)
        return;
    AskToSend(InterfaceText(23),
        InterfaceText(4665).With(u"dungeon", GetText_Map(dungeon.nameText), u"item", item->GetName(), u"$num",
            int32_t(dungeon.reset.itemCount)),
        IndunResetRequest{ dungeon.family, dungeon.number });
}

void CFFortuneInfoDlg::ShowBirthday()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return;
    const PackedTime born = person->GetMaster().GetRecord().birthday;
    birthday->SetText(InterfaceText(2047).With(u"charname", person->GetName(), u"%year",
        Format(u"%d", int32_t(born.Year())).c_str(), u"$month", int32_t(born.Month()), u"$day", int32_t(born.Day())));
}

// --- What strengthens him --------------------------------------------------------------------------------------------

// As this page calls it.
static TextId NameOfSource(int32_t source)
{
    // The sources 24 and 28 to 37 are named differently on this page; the rest go by the shared
    // names.
    return source == 24                   ? InterfaceText(2090)
           : source >= 28 && source <= 37 ? InterfaceText(5986)
                                          : GetBuffSourceName(source);
}

static TextId NameOfKind(int32_t source, int32_t kind)
{
    static constexpr int16_t first[] = { 1890, 2005, 1891, 1892, 2015, 904, 907, 905, 908, 2688, 2689, 906, 2091,
        5984 };
    static constexpr int16_t special[] = { 5953, 5954, 5955, 5956, 5957, 5958, 5959, 5960, 5962, 5961 };
    constexpr int32_t firstSpecial = 28;
    // For these ten sources the source alone picks the text and the kind is ignored: source 30
    // gives special[2], text 5955.
    if (source >= firstSpecial && source < firstSpecial + int32_t(std::size(special)))
        return InterfaceText(special[source - firstSpecial]);
    // The kinds 0 to 13 come from the table and 21 to 25 are counted up from text 7101, so kind 23
    // has 7103. A kind outside of these and 20 gets an empty id, which ShowFruitTip tests for.
    return kind >= 0 && kind < int32_t(std::size(first)) ? InterfaceText(first[kind])
           : kind == 20                                  ? InterfaceText(7093)
           : kind >= 21 && kind <= 25                    ? InterfaceText(7101 + kind - 21)
                                                         : TextId();
}

static std::u16string DescribeValue(const TimedBuff& buff)
{
    constexpr int32_t kPercent = 2687, kMore = 1893, kLess = 3269, noValue = 11, lastPlain = 13;
    const int32_t kind = buff.kind, value = buff.value1;
    // Kind 11 and those above 13 are worded by DescribeBuffRate. Of the rest, 5 to 10 are
    // percentages, and the others have one text for a gain and one for a loss. The value keeps its
    // sign in both.
    if (kind == noValue || kind > lastPlain)
        return DescribeBuffRate(buff);
    return kind >= 5 && kind <= 10 ? InterfaceText(kPercent).WithValues(value)
                                   : InterfaceText(value < 0 ? kLess : kMore).WithValues(value);
}

// Over the page's button, so that one need not open it.
void CFFortuneInfoDlg::ShowFruitTip()
{
    constexpr int16_t fruit = 2, lastPercent = 4, percentToo = 25;
    constexpr int32_t heading = 6106;
    cltCharClient* const self = FindOwnChar();
    std::u16string lines;
    // Without a character the loop ends at once. Only buffs from fruit count, of the kinds 0 to 4
    // or from 20 up and with a name; the kinds 0 to 4 and 25 get a percent sign.
    for (int32_t i = 0; const TimedBuff* const buff = self ? self->GetTimedBuff(i) : nullptr; i++)
        if (buff->source == fruit && ((buff->kind >= 0 && buff->kind <= lastPercent) || (buff->kind >= 20)) &&
            !NameOfKind(0, buff->kind).IsNone())
            lines += Format(u"<C23>\n%s : %d%s</C>", NameOfKind(0, buff->kind).Get(), int32_t(buff->value1),
                buff->kind <= lastPercent || buff->kind == percentToo ? u"%" : u"");
    // The heading goes in front only when there is something under it.
    if (!lines.empty())
        lines = Format(u"<C06>%s\n%s\n</C>", GetText_Interface(heading), NameOfSource(fruit).Get()) + lines;
    // Set even when empty, so that the old tip does not outlast the buffs it tells of.
    tabs[kBuffs]->SetToolTipText(lines.c_str());
}

void CFFortuneInfoDlg::FillBuffList()
{
    constexpr int32_t kEndless = 1899;
    // The list may belong to another tab by now, and its rows must not be replaced by buffs.
    if (tab != kBuffs)
        return;
    list->RemoveAllItems();
    cltCharClient* const self = FindOwnChar();
    const PackedTime* const now = pclClient->GetCurDateTime();
    // It reads the clock without a test. The loop below runs only when there is one, and the
    // paired buffs are behind a test of their own.
    const auto add = [&](TextId name, TextId kind, const TimedBuff& buff)
    {
        char16_t rest[128];
        // The text for an endless buff is the default, written over if the buff has an end.
        CopyText(rest, std::size(rest), GetText_Interface(kEndless));
        if (!buff.endless)
            FormatDurationText(*now, PeriodUntil(*now, buff.end), rest, std::size(rest));
        CDUIListBoxItem line;
        line.SetColumnText(0, name.Get());
        line.SetColumnText(1, kind.Get());
        line.SetColumnText(2, DescribeValue(buff) + u"/" + rest);
        list->AddItem(line);
    };
    // A null ends the loop, while entries with a negative source or kind or a value of 0 are just
    // passed over.
    for (int32_t i = 0; const TimedBuff* const buff = self && now ? self->GetTimedBuff(i) : nullptr; i++)
        if (buff->source >= 0 && buff->kind >= 0 && buff->value1 != 0)
            add(NameOfSource(buff->source), NameOfKind(buff->source, buff->kind), *buff);

    // Some help two ways at once, and more when both of a pair work.
    static constexpr struct
    {
        // The pairs are 73 with 74 and 75 with 76. Each of these buffs helps in its two kinds and
        // so gets two rows under one name.
        int32_t buff, name, kinds[2];
    } paired[] = { { 73, 5627, { 3, 1 } }, { 75, 5629, { 3, 1 } }, { 74, 5628, { 2, 0 } }, { 76, 5630, { 2, 0 } } };
    constexpr int32_t together = 5631;
    constexpr int16_t alone = 30, both = 20;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person || !now)
        return;
    const auto addRows = [&](int32_t name, std::initializer_list<int32_t> kinds, int16_t value, PackedTime end)
    {
        TimedBuff row;
        row.value1 = value;
        row.end = end;
        // The rows differ in their kind alone; value and end are shared.
        for (const int32_t kind : kinds)
        {
            row.kind = decltype(row.kind)(kind);
            add(InterfaceText(name), NameOfKind(0, kind), row);
        }
    };
    // The entry is used without a test, so ask only for a buff for which HasBuff holds.
    const auto endOf = [&](int32_t buff) { return person->GetBuffs().GetBuffEntry(buff)->end; };
    for (const auto& row : paired)
        if (person->HasBuff(row.buff))
            addRows(row.name, { row.kinds[0], row.kinds[1] }, alone, endOf(row.buff));
    // The joint rows are added to the separate ones above. The return below leaves the method, so
    // with all four buffs only 73 with 74 gets them.
    for (const int32_t first : { 73, 75 })
        if (person->HasBuff(first) && person->HasBuff(first + 1)) // one pair counts
        {
            // The joint help lasts until the first of the two ends. If buff 73 ends at minute 100
            // and 74 at 200, endsFirst is true, !endsFirst adds 0 and the end of 73 is taken; the
            // other way round it adds 1 and takes that of 74.
            const bool endsFirst = PackedDateToMinutes(endOf(first)) < PackedDateToMinutes(endOf(first + 1));
            return addRows(together, { 3, 1, 2, 0 }, both, endOf(first + !endsFirst));
        }
}
