#include "dialogs/community/CFPostOfficeSendDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/community/PostMarks.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/item/CFSolInven.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/community/NationMessages.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/item/MarketPriceTable.h"
#include "game/item/PriceRecord.h"
#include "game/world/cltServerList.h"
#include "net/GameRequest.h"
#include "net/records/NpcTrade.h"
#include "net/records/PostOffice.h"
#include "net/records/ServerInfo.h"
#include "platform/File.h"
#include "platform/TextCoding.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <cstring>

static constexpr char16_t kRecentFile[] = u"Config/PostOfficeNewFriend.dat";
static constexpr int32_t kMaxText = 255, kFeePercent = 1;
static constexpr int64_t kMinMoney = 1'000, kMaxMoney = 50'000'000'000;

const DialogLayout& CFPostOfficeSendDlg::Layout() const
{
    using D = CFPostOfficeSendDlg;
    static constexpr const char16_t* grounds[] = { u"mode", u"mode_server", u"statictext_feerate", u"sendfee" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14518, u"imagestatic_detailline%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14520, u"imagestatic_itembg1", kNoMouse),
        Unnamed<CDUIImageStatic>(14528, u"imagestatic_itemname", kNoMouse),
        Unnamed<CDUIImageStatic>(14530, u"imagestatic_message", kNoMouse),
        Unnamed<CDUIImageStatic>(14533, u"imagestatic_detailline3", kNoMouse),
        Unnamed<CDUIImageStatic>(14534, u"imagestatic_%s", Each{ grounds }, kNoMouse),
        Unnamed<CDUIStatic>(14514, u"statictext_gold4", kNoMouse),
        Unnamed<CDUIStatic>(14517, u"statictext_gold3", kNoMouse),
        Unnamed<CDUIStatic>(14504, u"statictext_title", kNoMouse),
        Unnamed<CDUIStatic>(14505, u"statictext_recvname", kNoMouse),
        Bind<&D::groups>(14506, u"combobox_mode", Change<&D::ChooseGroup>),
        Bind<&D::servers>(14507, u"combobox_mode_server"),
        Bind<&D::recent>(
            14508, u"combobox_charname", Change<&D::TakeRecentName>, When<EVENT_DUI_COMBOBOX_OPENED, &D::ForgetName>),
        Bind<&D::name>(14509, u"editbox_charname"),
        Unnamed<CDUIStatic>(14510, u"statictext_feeratetitle", kNoMouse),
        Bind<&D::feeRate>(14511, u"statictext_feerate", kLineRight),
        Unnamed<CDUIStatic>(14512, u"statictext_sendfeetitle", kNoMouse),
        Bind<&D::fee>(14513, u"statictext_sendfee", DT_SINGLELINE),
        Unnamed<CDUIStatic>(14515, u"statictext_sendmoneytitle", kNoMouse),
        Bind<&D::money>(14516, u"editbox_sendmoney", kDigits, Change<&D::LimitMoney>),
        Bind<&D::item>(14521, u"listview_item"),
        Unnamed<CDUIStatic>(14522, u"statictext_itemnametitle", kNoMouse),
        Bind<&D::itemName>(14523, u"statictext_itemname", kLineLeft),
        Unnamed<CDUIStatic>(14524, u"statictext_itemnumtitle", kNoMouse),
        Bind<&D::count>(14525, u"editbox_itemnum", kDigits),
        Bind<&D::message>(14526, u"editbox_message"),
        Unnamed<CDUIButton>(14527, u"button_aniemoticon", Click<&D::ToggleEmoticons>),
        Bind<&D::summary>(14529, u"colorstatic_message"),
        Unnamed<CDUIButton>(14531, u"button_sendpost", Click<&D::Confirm>),
        Bind<&D::length>(14532, u"statictext_msglen", kLineLeft),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PostOffice/DLG_PostOfficeSend_new.ddf",
        .dialog = u"dialog_PostOfficeSend",
        .controls = controls,
        .hidden = true,
        .holds = Holds::Talismans,
        .sheet = kNewSheet };
    return layout;
}

void CFPostOfficeSendDlg::OnCreate()
{
    constexpr int32_t captions[] = { 249, 1434, 1319, 2678 }; // guild, friends, nation, one
    for (int32_t i = 0; i < int32_t(std::size(captions)); i++)
        groups->AddTextItem(InterfaceText(captions[i]).Get(), i);
    groups->SetSelectedIndex(int32_t(std::size(captions)) - 1);
    feeRate->SetText(Format(u"%d %%", kFeePercent));
    message->SetMaxLength(kMaxText);
    message->SetMode(CDUIEditBox::kMultiLine, true);
    name->SetMaxLength(23);
    OfferServers();
    recent->SetOpenEvent(true);
    LoadRecentNames();
    OfferRecentNames();
    ClearAttachment();
}

// Where players of several servers meet, a letter has to say to which of them it goes, and goes to one person.
void CFPostOfficeSendDlg::OfferServers()
{
    constexpr int32_t choose = 2132;
    const cltServerList& all = pclClient->GetServerList();
    const bool meets = pclClient->HasServerAttribute(kServerSeveralServers);
    const auto offer = [&](const WorldRecord& server) { servers->AddTextItem(server.name, server.id); };
    if (meets)
        servers->AddTextItem(InterfaceText(choose).Get(), 0);
    WorldRecord server;
    const bool isApart = pclClient->HasRoomValue(pclClient->GetOwnServer()); // shares nothing with others
    if (!meets || isApart)
    {
        server.id = pclClient->GetOwnServer();
        all.FindServer(server.id, server);
        offer(server);
    }
    for (int32_t number = 1; meets && !isApart && number <= all.GetCount(); number++)
        if (all.GetRecord(number, server) && server.id && server.open && !pclClient->HasRoomValue(server.id))
            offer(server);
    servers->SetSelectedIndex(0);
    servers->SetEnabled(meets);
    groups->SetEnabled(!meets);
}

int32_t CFPostOfficeSendDlg::GetServer() const
{
    const CDUIComboBoxItem* const chosen = servers->GetSelectedItem();
    return chosen ? int32_t(chosen->data) : 0;
}

CFSolInven& CFPostOfficeSendDlg::GetBag() const { return static_cast<CFPostOfficeBaseDlg*>(GetParent())->GetBag(); }

void CFPostOfficeSendDlg::InsertEmoticon(const char16_t* code) { Append(*message, code); }

void CFPostOfficeSendDlg::ToggleEmoticons() { CFAniEmoticonDlg::Toggle(*this); }

void CFPostOfficeSendDlg::Action()
{
    GetBag().Action();
    if (GetBag().TakeSelectionChanged())
        Attach();
    TakePreset();
    ShowSummary();
}

// --- Whom it is for --------------------------------------------------------------------------------------------------

void CFPostOfficeSendDlg::ChooseGroup()
{
    const int32_t index = groups->GetSelectedIndex();
    SetGroup(index > kNation ? kOne : index);
}

void CFPostOfficeSendDlg::SetGroup(int32_t newGroup)
{
    constexpr int32_t labels[] = { 2643, 2642, 2644 };
    group = newGroup;
    name->SetText(group == kOne ? u"" : InterfaceText(labels[group]).Get());
    name->SetEnabled(group == kOne);
    recent->SetEnabled(group == kOne);
    recent->SetSelectedIndex(-1);
    groups->SetSelectedIndex(group == kOne ? kNation + 1 : group);
}

int32_t CFPostOfficeSendDlg::CountPeople(int32_t of) const
{
    const NGuildUnit* const guild = FindOwnGuild();
    switch (of)
    {
        case kGuild: return guild ? guild->GetMemberCount() - 1 : 0;
        case kFriends: return pclClient->GetFriendList().CountOnServer(pclClient->GetOwnServer());
        case kNation:
        {
            int32_t people = -1; // without himself
            for (const MyNationInfo::Guild& each : OwnNation().guilds)
                if (const NGuildUnit* const member = pclClient->GetGuildManager().FindGuild(each.id))
                    people += member->GetMemberCount();
            return std::max(people, 0);
        }
        default: return 0;
    }
}

void CFPostOfficeSendDlg::TakePreset()
{
    PostPreset& preset = pclClient->GetPostOffice().GetPreset();
    if (std::exchange(preset.changed, false))
    {
        SetGroup(kOne);
        name->SetText(preset.name);
        for (int32_t i = 0; preset.server && i < servers->GetCount(); i++)
            if (servers->GetItem(i)->data == preset.server)
                servers->SetSelectedIndex(i);
    }
}

void CFPostOfficeSendDlg::TakeRecentName()
{
    if (const CDUIComboBoxItem* const chosen = recent->GetSelectedItem())
        name->SetText(chosen->text);
}

void CFPostOfficeSendDlg::ForgetName() { name->ClearText(); }

void CFPostOfficeSendDlg::OfferRecentNames()
{
    const cltPersonInfoChild* const self = FindOwnPerson(); // all heroes of a computer share the names
    recent->RemoveAllItems();
    for (const std::u16string& one : recentNames)
        if (!one.empty() && !(self && one == self->GetName()))
            recent->AddTextItem(one, 0);
    recent->SetSelectedIndex(-1);
}

void CFPostOfficeSendDlg::LoadRecentNames()
{
    auto encoding = platform::TextEncoding::Utf16;
    const std::u16string text =
        platform::DecodeMarkedText(platform::ReadFile(kRecentFile).value_or(std::string()), encoding);
    size_t slot = 0;
    for (size_t at = 0; at < text.size() && slot < kRecentNames;)
    {
        const size_t end = std::min(text.find(u' ', at), text.size());
        if (end > at)
            recentNames[slot++] = text.substr(at, std::min<size_t>(end - at, 23));
        at = end + 1;
    }
}

void CFPostOfficeSendDlg::NoteRecentName(const std::u16string& newName)
{
    const auto known = std::ranges::find(recentNames, newName);
    auto free = std::ranges::find(recentNames, std::u16string());
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (known != recentNames.end() || (self && newName == self->GetName()))
        return;
    if (free == recentNames.end())
        free = std::ranges::rotate(recentNames, recentNames.begin() + 1).begin();
    *free = newName;
    OfferRecentNames();
    std::u16string text;
    for (const std::u16string& one : recentNames)
        text += (text.empty() ? u"" : u" ") + one;
    constexpr auto encoding = platform::TextEncoding::Utf16;
    platform::WriteFile(
        kRecentFile, std::string(platform::EncodingMark(encoding)) + platform::EncodeText(text, encoding));
}

// --- What it brings --------------------------------------------------------------------------------------------------

void CFPostOfficeSendDlg::ClearAttachment()
{
    attached = {};
    itemName->ClearText();
    count->ClearText();
    item->RemoveAllItems();
    itemFee = 0;
    ShowFee();
}

void CFPostOfficeSendDlg::Attach()
{
    const cltItem* const thing = GetBag().GetPicked().Find();
    ClearAttachment();
    if (!thing)
        return;
    Send(GAMEMSG_REQUEST_PRODUCTPRICE,
        ProductPriceRequest{ .unique = uint16_t(thing->unique), .variant = uint32_t(thing->variant) });
    if (thing->clientMark == 1)
        return Tell(InterfaceText(7176), kLineRed);
    if (group != kOne && !thing->IsWithoutGrade())
    {
        SetGroup(kOne);
        return Tell(NotifyText(1158), kLineRed);
    }
    const std::u16string fullName = FullName(*thing);
    if (fullName.empty())
        return;
    attached = GetBag().GetPicked();
    itemName->SetText(fullName);
    SetEditNumber(count, thing->count);
    SetItemInfoToListView(item, thing);
}

void CFPostOfficeSendDlg::LimitMoney()
{
    constexpr int32_t parts = 100;
    const cltPersonInfoChild* const self = FindOwnPerson();
    moneyFee = LimitNumber(money, self ? self->GetMoney() : 0, true) * kFeePercent / parts;
    ShowFee();
}

void CFPostOfficeSendDlg::ShowFee() { fee->SetText(GroupedNumber(moneyFee + itemFee)); }

std::u16string CFPostOfficeSendDlg::MakeSummary() const
{
    constexpr int64_t surcharges[] = { 100'000, 50'000, 500'000 };
    constexpr int32_t groupLines[] = { 2664, 2669, 1879 };
    std::u16string text;
    const auto add = [&](const std::u16string& line) { text.append(u"\r\n").append(line); };
    const int32_t people = CountPeople(group);
    if (*name->GetText())
        add(InterfaceText(582).With(u"sender", name->GetText()));
    if (group != kOne && people > 0)
        add(InterfaceText(groupLines[group]).With(u"$num", people));
    int64_t amount = 0;
    ParseInt64Text(money->GetText(), amount);
    if (amount > 0 && group == kOne)
    {
        add(InterfaceText(1801).With(u"sendmoney", GroupedNumber(amount).c_str(), u"hanmoney",
            SpelledAmount(amount).c_str(), u"sendfee", GroupedNumber(moneyFee).c_str()));
    }
    else if (amount > 0)
        add(InterfaceText(2663).With(u"sendmoney", GroupedNumber(amount).c_str(), u"totalmoney",
            GroupedNumber(amount * people).c_str(), u"feemoney", GroupedNumber(moneyFee * people).c_str()));
    const int32_t things = std::min<int32_t>(GetControlNumber(count), cltItem::kMaxCount);
    if (*itemName->GetText() && things > 0)
    {
        add(group == kOne ? texts::ItemTimes.With(u"itemname", itemName->GetText(), u"$itemnum", things)
                          : InterfaceText(2666).With(
                                u"itemname", itemName->GetText(), u"$itemnum", things, u"$totalnum", things * people));
        if (itemFee > 0)
            text += u"    " + InterfaceText(7182).With(u"$8Fee", itemFee);
    }
    if (group != kOne)
        add(InterfaceText(2646).With(u"exfee", GroupedNumber(surcharges[group]).c_str()));
    return text;
}

void CFPostOfficeSendDlg::ShowSummary()
{
    constexpr int64_t feeShare = 100;
    const cltItem* const thing = attached.Find();
    const PriceRecord* const price = thing ? pclClient->GetItemManager().GetPriceTable()->Find(*thing) : nullptr;
    if (const int64_t newFee = price ? price->price / feeShare : 0; newFee != itemFee)
    {
        itemFee = newFee;
        ShowFee();
    }
    length->SetText(InterfaceText(1800).With(u"$curlen", message->GetLength(), u"$maxlen", kMaxText));
    std::u16string text = MakeSummary();
    if (text == shownSummary)
        return;
    summary->SetText(text);
    shownSummary = std::move(text);
}

// --- Sending ---------------------------------------------------------------------------------------------------------

std::optional<CFPostOfficeSendDlg::Letter> CFPostOfficeSendDlg::ReadLetter()
{
    const auto refuse = [](const std::u16string& why)
    {
        pclClient->ShowNotifyMsg(InterfaceText(59).Get(), why.c_str());
        return std::nullopt;
    };
    Letter letter{ .group = group, .name = name->GetText(), .message = message->GetText(), .server = GetServer() };
    if (pclClient->HasServerAttribute(kServerSeveralServers) && !letter.server)
        return Tell(NotifyText(2116)), std::nullopt;
    if (letter.name.empty())
        return refuse(MessageBoxText(300).Get());
    if (pclClient->GetPrivateChats().IsRejectedName(letter.name.c_str(), letter.server))
        return Tell(NotifyText(1944), kLineGold), std::nullopt;
    if (!MayWriteTo(group == kOne ? letter.name.c_str() : u""))
        return std::nullopt;
    if (*itemName->GetText())
    {
        const cltItem* const thing = attached.Find();
        letter.thing = attached;
        if (!thing)
            return refuse(MessageBoxText(301).Get());
        letter.count = GetControlNumber(count);
        if (letter.count < 1 || letter.count > thing->count)
            return refuse(MessageBoxText(302).Get());
    }
    ParseInt64Text(money->GetText(), letter.money);
    if (letter.money > kMaxMoney)
        return refuse(NotifyText(1064).WithValues(kMaxMoney));
    if (*money->GetText() && letter.money < kMinMoney)
        return refuse(MessageBoxText(306).Get());
    return letter;
}

void CFPostOfficeSendDlg::Confirm()
{
    const auto letter = ReadLetter();
    const char16_t* const server = servers->GetItemText(servers->GetSelectedIndex());
    if (letter)
        Ask(InterfaceText(59),
            MessageBoxText(1325).With(u"recvname", letter->name.c_str(), u"recvserver", server ? server : u"").c_str(),
            [this, letter = *letter] { Post(letter); });
}

// Another window named the person: a letter to somebody else is most likely a slip. The next one goes.
bool CFPostOfficeSendDlg::IsAsPreset(std::u16string_view wanted)
{
    constexpr int16_t refused = 4731;
    PostPreset& preset = pclClient->GetPostOffice().GetPreset();
    if (preset.name.empty() || wanted == preset.name)
        return true;
    for (const int32_t why : { 1493, 1969 })
    {
        Tell(NotifyText(why));
        pclClient->QueueEffectSound(refused);
    }
    preset = {};
    return false;
}

void CFPostOfficeSendDlg::Post(const Letter& letter)
{
    const cltItem* const thing = letter.count > 0 ? letter.thing.Find(letter.count) : nullptr;
    const int32_t to = letter.group, people = CountPeople(to);
    if (letter.count > 0 && !thing)
        return Tell(MessageBoxText(301));
    if (!MayWriteTo(to == kOne ? letter.name.c_str() : u""))
        return;
    if ((to == kGuild && !FindOwnGuild()) || (to == kNation && !OwnNation().id))
        return Tell(NotifyText(1172), kLineRed);
    if (to != kOne && people < 1)
        return Tell(NotifyText(to == kFriends ? 1173 : 1171), kLineRed);
    if (to != kOne && thing && !thing->IsWithoutGrade())
        return Tell(NotifyText(1158), kLineRed);
    if (to != kOne && thing && letter.count * people > thing->count)
        return Tell(NotifyText(1169), kLineRed);
    if (to == kOne && !IsAsPreset(letter.name))
        return;
    PostSendRequest request{ .money = letter.money, .group = to };
    request.name = letter.name;
    request.message = letter.message;
    if (thing)
    {
        request.owner = letter.thing.GetOwner();
        request.position = letter.thing;
        request.unique = thing->unique;
        request.count = int16_t(letter.count);
    }
    if (to == kOne)
    {
        request.server = letter.server;
        NoteRecentName(letter.name);
    }
    else
    {
        const NGuildUnit* const guild = to == kGuild ? FindOwnGuild() : nullptr;
        request.held = thing ? thing->count : 0;
        request.people = people;
        request.groupId = to == kNation ? OwnNation().id.value : guild ? guild->GetId().value : 0;
    }
    Send(to == kOne ? PostSendRequest::kType : PostSendRequest::kToManyType, request);
    ClearAttachment();
}
