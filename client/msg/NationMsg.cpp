// The nation that the player's guild belongs to, and the others.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFGuildCreateDlg.h"
#include "dialogs/community/CFNatioalWareHouseDlg.h"
#include "dialogs/community/CFNationBaseDlg.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationInviteAcceptDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationMessages.h"
#include "game/community/NationTable.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "net/MsgBody.h"
#include "net/UnpackedBody.h"
#include "net/records/MsgBoxRequests.h"
#include "ui/MsgBoxInfo.h"

#include <vector>

// Turns the server's messages about nations into gold lines, news, sounds, questions and window
// updates. The own record in NationTable is the state they share: MYNATIONINFO replaces it whole,
// while the notice and war messages change parts of it, and the windows are refreshed after that.
// Founding, ending, joining and leaving do not edit the record. Their handlers ask the server
// again through AskForOwnNation, and its answer brings the new state.
enum Sound : int16_t
{
    kSilent = 0,
    kBad = 3,
    kGood = 4,
};

// kSilent is 0 and so fails the test, which leaves such a report without a sound. The text goes
// both to the screen line and to the news.
static void Report(const std::u16string& text, Sound sound = kSilent)
{
    if (sound)
        pclClient->QueueEffectSound(sound);
    ShowLine(text, kLineGold);
    AddNews(text);
}

static void RefreshNationPage()
{
    if (auto* const community = pclClient->GetDialog<CFCommunityListDlg>())
        community->RefreshNation();
}

// For its chat, its page and letters to it.
static void AskForOwnNation() { pclClient->SendMsg(cltMsg(kRequestMyNation)); }

// --- What becomes of a nation ----------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CREATENATION)
{
    // The values are the server's numbers, and the refusals also serve as offsets: 724 + result
    // gives 725 for kPoor, 726 for kNoFounder and 727 for kNameTaken. Reordering them would show
    // the wrong texts.
    enum Result : uint8_t
    {
        kDone,
        kPoor,
        kNoFounder,
        kNameTaken,
        kOther, // news of another guild
    };
    const auto news = msg.Body<NationFounded>();
    if (!news)
        return;
    if (news->result == kOther)
    {
        Report(NotifyText(760).WithValues(news->nation, news->guild), kGood);
        const NGuildUnit* const own = GetGuildManager().GetMyGuildInfo();
        if (own && news->guild == own->GetName())
            AskForOwnNation(); // its chief has founded it
    }
    else if (news->result == kDone)
    {
        // The founder gets a window instead of a line, so Report is not used and the sound is
        // queued by hand.
        QueueEffectSound(kGood);
        if (auto* const notice = GetOrOpenDialog<CFGuildCreateDlg>())
        {
            notice->SetTexts(GetText_Interface(1940), GetText_Interface(1939));
            notice->Show();
        }
        AskForOwnNation();
    }
    else if (news->result <= kNameTaken)
        Report(NotifyText(724 + news->result).With(u"$8NationFee", GetNationFee()), kBad);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DESTROYNATION)
{
    // Result 0 gives text 741 with the good sound and a new request for the own nation, 1 gives
    // 733 with the bad one, and anything higher is ignored.
    const auto result = msg.Body<uint8_t>();
    if (result && *result <= 1)
        Report(NotifyText(*result ? 733 : 741).Get(), *result ? kBad : kGood);
    if (result && *result == 0)
        AskForOwnNation();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_INVITENATION)
{
    constexpr int32_t texts[] = { 761, 738, 739, 737 };
    // Results 0 to 3 pick a text, and 4, the length of the table, is the invitation itself.
    // Another text in the table would move that number.
    constexpr size_t isInvited = std::size(texts);
    const auto news = msg.Body<NationInvitationNews>();
    if (!news)
        return;
    if (news->result < isInvited)
        ShowLine(NotifyText(texts[news->result]).WithValues(news->name), kLineGold);
    else if (news->result == isInvited)
        InvitationDlg::Invite<CFNationInviteAcceptDlg>(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDGUILD)
{
    // Results 2 to 5 pick a refusal, so 3 gives refusals[1], text 746. Results 0 and 1 are taken
    // before the subtraction, which is unsigned and would wrap for them.
    constexpr int32_t refusals[] = { 744, 746, 745, 747 };
    const auto news = msg.Body<NationGuildNews>();
    if (!news)
        return;
    if (news->result == 0)
        Report(NotifyText(743).WithValues(news->second), kGood);
    else if (news->result == 1)
        Report(NotifyText(742).WithValues(news->first), kGood);
    else if (news->result - 2u < std::size(refusals))
        return Report(NotifyText(refusals[news->result - 2]).Get(), kBad);
    if (news->result <= 1)
        AskForOwnNation();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_REMOVEGUILD)
{
    const auto news = msg.Body<NationGuildNews>();
    if (!news || news->result > 1)
        return;
    // Text 762 is used as it stands; only 740 has a name filled in.
    Report(news->result ? NotifyText(762).Get() : NotifyText(740).WithValues(news->second), kGood);
    AskForOwnNation();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGECAPITALCITY_CHIEF)
{
    // The count is tested before GetVillage(0), so a guild without an entry ends here like an
    // unknown guild, and no question is asked.
    const auto id = msg.Body<GuildId>();
    NGuildUnit* const guild = id ? GetGuildManager().FindGuild(*id) : nullptr;
    const char16_t* const village =
        guild && guild->GetMemberCount() ? GetVillageManager().GetVillageName(guild->GetVillage(0)) : nullptr;
    if (!village)
        return;
    // Each button gets its own copy of the record, so the answer names the guild and village that
    // the question was about, even if the guild changes before the click. Reading *id is fine
    // here, since an empty id has already returned.
    const auto answer = [capital = CapitalCityAnswer{ .guild = *id, .village = guild->GetVillage(0) }](bool moves)
    {
        // It is mutable because the copy's accepted field is written at the click. A village
        // number of 0 or less sends nothing.
        return [capital, moves]() mutable
        {
            capital.accepted = moves;
            if (capital.village > 0)
                CDialogInterface::Send(GAMEMSG_REQUEST_CHANGECAPITALCITY_CHIEF_RESPONSE, capital);
        };
    };
    AskPlayer(MessageBoxText(623), MessageBoxText(822).WithValues(village), answer(true), answer(false));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NATION_LEVELUP)
{
    if (const auto level = msg.Body<int32_t>())
        ShowBox(MessageBoxText(858), MessageBoxText(857).With(u"$nationlevel", *level));
}

// --- What the windows show -------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_MYNATIONINFO)
{
    auto nation = msg.Body<MyNationInfo>();
    if (!nation)
        return;
    // Some servers name what the nation stores before the notice, which always ends the message.
    if (const size_t size = BodyOf(msg).size(); size > sizeof(MyNationInfo))
        nation->notice = FieldText(msg.Records<char16_t>(int32_t(size - sizeof nation->notice), kPostedLength));
    // Read before the record is overwritten below, as both tests compare old with new. From 3 to 5
    // both steps run, from 3 to none only EndOf, from none to 5 only the invitation goes, and from
    // 3 to 3 neither.
    const NationId former = GetNationTable().GetOwn().id;
    if (former && former != nation->id)
        EndOf(LivesFor::Nation);
    if (nation->id && former != nation->id) // his guild may have founded it
        InvitationDlg::SendHome(CFNationInviteAcceptDlg::kId);
    GetNationTable().GetOwn() = *nation;
    RefreshDialog<CFNationBaseDlg>();
    RefreshDialog<CFNationChiefBaseDlg>();
    RefreshNationPage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETNATIONNOTICE)
{
    const auto news = msg.Body<NationNoticeNews>();
    if (!news)
        return;
    // An empty own answer therefore keeps the stored notice, while an empty one that is not own
    // clears it.
    if (!news->isOwn || !std::u16string_view(news->text).empty()) // the chief's answer may be just that
        GetNationTable().GetOwn().notice = news->text;
    RefreshNationPage();
    if (auto* const window = news->isOwn ? GetDialog<CFNationChiefBaseDlg>() : nullptr)
        window->OnNoticeSet();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLNATIONINFO)
{
    const auto news = UnpackedBody(msg).Body<AllNations>();
    NationTable& table = GetNationTable();
    if (!news)
        return;
    // A single nation lies at index 0 of the record, whatever slot of the table it is meant for.
    if (news->kind == AllNations::kOne)
        table.SetNation(news->nations[0], news->slot);
    else if (news->kind == AllNations::kAll)
    {
        for (int32_t slot = 0; slot < NationTable::kMaxNations; slot++)
            table.SetNation(news->nations[slot], slot);
        table.SetWarHours(news->warStart, news->warLength);
    }
}

// Dialog and Record are deduced from the method pointer, so a handler names just the method. The
// window is looked up, not opened: data for one that does not exist is dropped.
template <class Dialog, class Record>
static void Pass(const cltMsg& msg, void (Dialog::*take)(const Record&))
{
    const auto record = msg.Body<Record>();
    if (Dialog* const dialog = record ? pclClient->GetDialog<Dialog>() : nullptr)
        (dialog->*take)(*record);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NATIONLISTINFO) { Pass(msg, &CFNationBaseDlg::SetNationListPage); }

ON_GAMEMSG(GAMEMSG_RESPONSE_MYNATIONWARINFO) { Pass(msg, &CFNationBaseDlg::SetRelations); }

ON_GAMEMSG(GAMEMSG_RESPONSE_NATION_GUILDUNIQUE) { Pass(msg, &CFNationOneNationInfoDlg::SetGuildList); }

ON_GAMEMSG(GAMEMSG_RESPONSE_NATIONALWAREHOUSE_UPDATEPAGE) { Pass(msg, &CFNatioalWareHouseDlg::SetPageData); }

ON_GAMEMSG(GAMEMSG_RESPONSE_NATIONALWAREHOUSE_RECALLITEM) { Pass(msg, &CFNatioalWareHouseDlg::RemoveRecalled); }

// --- Peace and war ---------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_DECLARENATIONWAR)
{
    constexpr int32_t refusals[] = { 771, 786, 774, 780 };
    const auto news = msg.Body<NationWarNews>();
    NationTable& nations = GetNationTable();
    if (!news)
        return;
    MyNationInfo& own = nations.GetOwn();
    const std::u16string_view first = nations.GetName(news->first);
    const std::u16string_view second = nations.GetName(news->second);
    // Clears the relation in both directions. The enemy's entry is overwritten with an empty id,
    // so the list keeps its length and the other entries their places.
    const auto endHostility = [&](NationId with)
    {
        nations.ChangeRelation(own.id, with, false);
        nations.ChangeRelation(with, own.id, false);
        std::ranges::replace(own.enemies, with, NationId());
        if (own.atWarWith == with)
            own.atWarWith = {};
    };
    // The own nation's opponent is whichever of the two it is not. If the own id is 3, then 3 and
    // 5 as well as 5 and 3 end the hostility with 5.
    const auto makePeace = [&] // the first has no war any more, whoever it was with
    {
        nations.EndWarOf(news->first);
        if (news->first == own.id)
            own.atWarWith = {};
        endHostility(news->first == own.id ? news->second : news->first);
    };
    // Kinds 0 and 7 both make peace but name the first and the second nation in their texts. Kinds
    // 3 to 6 index the refusals, so 5 gives 774. An unknown kind returns before the window is
    // refreshed.
    switch (news->kind)
    {
        case 0:
            Report(NotifyText(781).WithValues(first));
            makePeace();
            break;
        case 1: Report(NotifyText(770).WithValues(first, second)); break;
        case 2:
            own.atWarWith = {};
            std::ranges::fill(own.enemies, NationId());
            nations.ClearRelations();
            break;
        case 3:
        case 4:
        case 5:
        case 6: Report(NotifyText(refusals[news->kind - 3]).Get()); break;
        case 7:
            Report(NotifyText(782).WithValues(second));
            makePeace();
            break;
        case 8:
            if (own.atWarWith == news->second)
            {
                own.atWarWith = {};
                nations.ChangeRelation(own.id, news->second, false);
            }
            else
                endHostility(news->second);
            break;
        default: return;
    }
    if (auto* const window = GetDialog<CFNationBaseDlg>())
        window->RefreshRelations();
}
