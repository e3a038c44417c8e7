// The guilds that the client knows, the player's own first of all.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFGuildAddAcceptDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/community/CFNationBaseDlg.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationInviteAcceptDlg.h"
#include "dialogs/town/CFGuildDlg.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "dialogs/town/CFGuild_GuildInfoDlg.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"
#include "dialogs/town/CFStrBaseDlg.h"
#include "game/PlayerNews.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationMessages.h"
#include "game/community/NationTable.h"
#include "present/cltItemHelpManager.h"

#include <array>

// Keeps the client's picture of the guilds in step with the server. GUILDINFO builds a guild from
// a whole report; later messages change members, texts or the level piece by piece through
// ChangeGuild, which brings the listed guild and the own unit to the same state and refreshes the
// dialogs. When the player loses his guild, LeaveGuild runs before the guild or the member is
// removed. Later news about crafting and history is written to the own unit alone. The last group
// hands pages and answers to single windows.
static constexpr int32_t kGuildChat = 6;

// The own guild is kept twice: with all others, and by itself.
static void ChangeGuild(GuildId id, auto change)
{
    NGuildManager_Client& guilds = pclClient->GetGuildManager();
    NGuildUnit* const own = guilds.GetMyGuildInfo();
    // change runs once for each copy that is found, so twice for an own guild that is also listed.
    // It must therefore give the same result both times and must not move out of what it captured.
    // Another guild is changed in the list alone, and an unknown id changes nothing.
    for (NGuildUnit* const guild : { guilds.FindGuild(id), own && own->GetId() == id ? own : nullptr })
        if (guild)
            change(*guild);
    guilds.RefreshDialogs();
}

// He no longer speaks for his guild, through whom it was asked.
static void StepDown()
{
    CloseRulersWindows();
    InvitationDlg::SendHome(CFNationInviteAcceptDlg::kId);
}

// Undoes what hangs on the player's membership: the guild on his person, whatever is bound to
// LivesFor::Guild, and the windows he led with. The message handlers call it while the own guild
// can still be recognised, before they remove or replace it.
static void LeaveGuild()
{
    if (cltPersonInfoChild* const person = FindOwnPerson())
        person->ClearGuild();
    pclClient->EndOf(LivesFor::Guild);
    StepDown();
    RefreshDialog<CFNationBaseDlg>();
    MarkMenu({ kGuildBoardButton });
}

static bool IsOwnGuild(GuildId id)
{
    const NGuildUnit* const own = pclClient->GetGuildManager().GetMyGuildInfo();
    return own && own->GetId() == id;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDINFO)
{
    const auto report = msg.Body<GuildReport>();
    NGuildManager_Client& guilds = GetGuildManager();
    if (!report)
        return;
    SetGuildSystemOn(true); // the server speaks so
    // Done before AddGuild, so a switch from guild 5 to guild 9 first ends what is tied to 5. The
    // own guild is asked for anew below instead of being remembered from here.
    if (report->isOwn && guilds.GetMyGuildInfo() && !IsOwnGuild(report->guild.id))
        LeaveGuild(); // the former one, of which nothing else may tell
    guilds.AddGuild(report->guild);
    NGuildUnit* const guild = guilds.FindGuild(report->guild.id);
    if (!guild)
        return;
    if (report->isOwn && !guilds.GetMyGuildInfo())
        *guild = NGuildUnit(report->guild); // he may have been in it before: its days of work then are not these
    guild->ClearMembers();                  // the message brings them all
    for (int32_t place = 0; place < kPostedTexts; place++)
        guild->SetPostedText(place, report->posted[place]);
    for (const GuildMember& member : report->members)
        if (member.who)
            guild->AddMember(member);
    if (auto* const community = GetDialog<CFCommunityListDlg>())
        community->RefreshNation();
    if (report->isOwn)
    {
        NGuildUnit* const former = guilds.GetMyGuildInfo();
        if (!former)
        {
            InvitationDlg::SendHome(CFGuildAddAcceptDlg::kId); // he may have applied to this one, and others want him
            SendMsg(cltMsg(kRequestMyNation, 0, nullptr));     // for its chat, its page and letters to it
        }
        else
        { // what it makes is told by other messages
            // The unit set below replaces the former one, so the order, reservations,
            // contributions and history would be lost if they were not carried over first.
            guild->GetCraftOrder() = former->GetCraftOrder();
            guild->GetReservations() = former->GetReservations();
            guild->GetContributions() = former->GetContributions();
            guild->GetHistory() = former->GetHistory();
        }
        // A copy, not the list's unit itself: from here on both have to be changed, which
        // ChangeGuild does.
        guilds.SetMyGuildInfo(std::make_unique<NGuildUnit>(*guild));
        cltPersonInfoChild* const person = FindOwnPerson();
        // Has to come before SetGuild, since afterwards the person has a guild and a new founder
        // could not be told from an old member.
        if (person && IsGameEntered() && !person->HasGuild() && guild->GetMemberCount() == 1) // he has founded it
            ShowItemHelp(kHelpNewGuild, 0);
        if (person)
            person->SetGuild(guild->GetId(), guild->GetName(), report->guild.mark, report->value);
        MarkMenu({ kGuildBoardButton }, false);
    }
    guilds.RefreshDialogs();
    RefreshDialog<CFNationBaseDlg>(); // its nation's windows list it, and its master helps to lead
    if (auto* const table = GetDialog<CFNationChiefBaseDlg>())
        table->ShowGuilds();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDMEMBER)
{
    const auto news = msg.Body<GuildMemberNews>();
    if (!news)
        return;
    const GuildMember* const self = GetGuildManager().GetMyMemberInfo();
    // Compared before ChangeGuild runs, because self points to a member of the own unit and that
    // change would remove him.
    if (!news->joined && IsOwnGuild(news->guild) && self && self->who == news->member.who) // without his name, maybe
        LeaveGuild();
    ChangeGuild(news->guild, [&](NGuildUnit& guild)
        { news->joined ? guild.AddMember(news->member) : guild.RemoveMember(news->member.who); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDMEMBERCHANGE)
{
    const auto change = msg.Body<GuildMemberChange>();
    if (!change)
        return;
    ChangeGuild(change->guild,
        [&](NGuildUnit& guild)
        {
            // Looked up inside the change, as each copy of the guild holds its own members.
            GuildMember* const member = guild.FindMember(change->who);
            if (!member)
                return;
            switch (change->kind)
            {
                case GuildMemberChange::kFirstAmount: member->amounts[0] = change->value; break;
                case GuildMemberChange::kSecondAmount: member->amounts[1] = change->value; break;
                case GuildMemberChange::kRank: member->rank = uint8_t(change->value); break;
                case GuildMemberChange::kOnline:
                    member->online = change->value > 0;
                    member->lastLogin = change->lastLogin;
                    break;
                case GuildMemberChange::kLevel: member->level = uint8_t(change->value); break;
                default: break; // nothing that is shown
            }
        });
    // The rest concerns rights, and of the kinds above only a rank touches them.
    if (change->kind != GuildMemberChange::kRank)
        return;
    // Read after the change, so it is the new rank that counts. Whoever's rank was changed, it is
    // the player's own that decides whether he steps down.
    if (const GuildMember* const self = GetGuildManager().GetMyMemberInfo(); self && self->rank < kGuildMaster)
        StepDown();
    GetGuildManager().RefreshCrafts(); // an officer may take back what others have reserved
    RefreshDialog<CFNationBaseDlg>();  // and a guild's master helps to lead its nation
    RefreshDialog<CFNationChiefBaseDlg>();
    if (auto* const community = GetDialog<CFCommunityListDlg>())
        community->RefreshNation();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_MYGUILDHISTORY)
{
    constexpr int32_t max = 100;
    // Two messages share this body: the full history replaces the list with up to 100 events, the
    // other adds one event to its end.
    const bool whole = msg.GetType() == GAMEMSG_RESPONSE_CS_MYGUILDALLHISTORY;
    NGuildUnit* const own = GetGuildManager().GetMyGuildInfo();
    if (!own)
        return;
    auto& history = own->GetHistory();
    if (whole)
        history.clear();
    for (const GuildEvent event : msg.Records<GuildEvent>(0, whole ? max : 1))
        if (event.kind != GuildEvent::kNone)
            history.push_back(event);
    // Drops from the front, as new events are added at the end: with 101 events the first one goes
    // and the last 100 stay.
    if (history.size() > size_t(max))
        history.erase(history.begin(), history.end() - max);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_CS_MYGUILDALLHISTORY, GAMEMSG_RESPONSE_CS_MYGUILDHISTORY);

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDNOTICEREGIST)
{
    const auto posted = msg.Body<GuildText>();
    const NGuildUnit* const own = GetGuildManager().GetMyGuildInfo();
    if (!posted || !own)
        return;
    ChangeGuild(own->GetId(), [&](NGuildUnit& guild) { guild.SetPostedText(posted->place, posted->text); });
    if (auto* const menu = GetDialog<CFGuild_ChiefMenuDlg>())
        menu->OnBoardRegistered(posted->place);
}

// To what the guild is making.
static void SetContribution(NGuildUnit& guild, const FullPersonId& person, int64_t work)
{
    // Contributions are matched by name, so the id is first turned into a name through the
    // members; someone who is not in the guild is left out.
    const GuildMember* const member = guild.FindMember(person);
    if (!member)
        return;
    auto& all = guild.GetContributions();
    auto entry = std::ranges::find_if(all, [&](const GuildContribution& one) { return one.name == member->name; });
    if (entry == all.end())
    {
        entry = all.emplace(all.end());
        entry->name = member->name;
    }
    entry->work = work;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDCHANEINFO)
{
    const auto change = msg.Body<GuildChange>();
    NGuildManager_Client& guilds = GetGuildManager();
    NGuildUnit* const own = guilds.GetMyGuildInfo();
    if (!change || !own)
        return;
    // Joins two 32-bit halves, the low one first. The casts to unsigned matter: low -1 with high 0
    // gives 4294967295, where a sign-extended low half would wipe out the high one. Low 5 with
    // high 1 gives 4294967301.
    const auto pair = [](int32_t low, int32_t high) { return int64_t(uint64_t(uint32_t(high)) << 32 | uint32_t(low)); };
    const GuildMember* const member = own->FindMember(change->who);
    const std::u16string name = member ? std::u16string(member->name) : std::u16string();
    switch (change->kind)
    {
        case GuildChange::kMoney:
            guilds.OnMoneyChange(pair(change->a, change->b), pair(change->c, change->d), change->e, name);
            break;
        case GuildChange::kPoints: guilds.OnPointChange(change->a, change->b, change->c); break;
        case GuildChange::kMoneyNotice: guilds.OnMoneyNotice(pair(change->a, change->b), name); break;
        case GuildChange::kContribution:
            // e decides only about the chat line; the contribution itself is stored in either
            // case.
            if (change->e)
                AddChatMessage(own->GetName(),
                    NotifyText(1365).With(u"$guildcontribution", pair(change->c, change->d)).c_str(), kGuildChat);
            // The person is put together from the server of who and the number in a, not taken
            // from who as a whole.
            SetContribution(*own, { change->who.GetServer(), { change->a } }, pair(change->c, change->d));
            break;
        case GuildChange::kAffiliation: guilds.OnValueChange(change->a); break;
        case GuildChange::kCraft:
            own->GetCraftOrder().workDone = pair(change->a, change->b);
            if (auto* const chat = GetDialog<CFChatDlg>())
                chat->GetGuildCraftChat()->AddCraftLine(name, CFGuildCraftChat::kWorked);
            break;
        case GuildChange::kDay:
            ChangeGuild(own->GetId(), [&](NGuildUnit& each) { each.UpdateActivity(change->a, change->c); });
            break;
        case GuildChange::kGift:
            // Help about donations appears just for the player's own gift, the news line for the
            // gift of any known member.
            if (member && IsOwnPerson(change->who))
                ShowItemHelp(kHelpDonation, 0);
            if (member)
                AddNews(TextMgrText(124).With(u"userneme", name, u"$8gold", pair(change->a, change->b), u"$8total",
                            pair(change->c, change->d)),
                    kGuildChat);
            break;
        // Returns instead of breaking, so an unknown kind does not refresh the dialogs.
        default: return; // nothing that is shown
    }
    guilds.RefreshDialogs();
}

// What the guilds give their members, and for how long.
ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDTIMERINFO)
{
    struct Timer
    {
        GuildId guild;
        GuildBuff buff;
    };
    constexpr int32_t max = 100;
    // All three timer messages come through here with the same records, at most 100 of them. Each
    // one names its own guild, which need not be the player's.
    for (const Timer& timer : msg.Records<Timer>(0, max))
        GetGuildManager().SetGuildBuff(timer.guild, timer.buff);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_CS_GUILDTIMERINFOALL, GAMEMSG_RESPONSE_CS_GUILDTIMERINFO);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_CS_TOTALGUILDBUFFINFO, GAMEMSG_RESPONSE_CS_GUILDTIMERINFO);

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDDESTROY)
{
    const auto id = msg.Body<GuildId>();
    if (!id)
        return;
    // Asked before RemoveGuild, so LeaveGuild runs while the guild is still known.
    if (IsOwnGuild(*id))
        LeaveGuild();
    GetGuildManager().RemoveGuild(*id);
    GetGuildManager().RefreshDialogs();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDLEVELUP)
{
    constexpr int32_t kSpeaker = 249, kNeeded = 2052, kReached = 329, kTitle = 842, kText = 1210;
    const auto values = msg.Body<std::array<int32_t, 5>>();
    const NGuildUnit* const own = GetGuildManager().GetMyGuildInfo();
    if (!values || !own)
        return;
    // The five numbers in the order of the message; needed is the last and may be 0, in which case
    // no chat line speaks of it.
    const auto [level, first, second, third, needed] = *values;
    // ChangeGuild edits the units in place, so own stays valid, and the box below reads its member
    // counts after the new level is set.
    ChangeGuild(own->GetId(), [&](NGuildUnit& guild) { guild.GetRecord().level = level; });
    GetGuildManager().RefreshCrafts(); // there may be room for one more
    const char16_t* const speaker = InterfaceText(kSpeaker).Get();
    if (needed)
        AddChatMessage(speaker, NotifyText(kNeeded).With(u"$needguildpoint", needed).c_str(), kGuildChat);
    AddChatMessage(speaker, NotifyText(kReached).WithValues(level).c_str(), kGuildChat);
    ShowBox(MessageBoxText(kTitle),
        MessageBoxText(kText).With(u"$guildlevel", level, u"$current", own->GetMemberCount(), u"$total",
            own->GetMaxMembers(), u"$num1", first, u"$num2", second, u"$num3", third));
}

// --- For one window --------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDLIST)
{
    const auto page = msg.Body<GuildListPage>();
    // Set before the page is looked at, so even an unreadable page switches the guild system on.
    SetGuildSystemOn(true);
    if (auto* const hall = page ? GetDialog<CFGuildDlg>() : nullptr)
        hall->ShowGuilds(*page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDEVENTPOINTLIST)
{
    const auto page = msg.Body<GuildRankPage>();
    if (auto* const hall = page ? GetDialog<CFGuildDlg>() : nullptr)
        hall->ShowRanks(*page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_ONEGUILDINFO)
{
    const auto portrait = msg.Body<GuildPortrait>();
    if (auto* const dialog = portrait ? GetDialog<CFGuild_GuildInfoDlg>() : nullptr)
        dialog->Show(*portrait);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDAPPLYERLIST)
{
    const auto applicants = msg.Body<GuildApplicants>();
    if (auto* const menu = applicants ? GetDialog<CFGuild_ChiefMenuDlg>() : nullptr)
        menu->SetApplicants(*applicants);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDBUFFINFO)
{
    const auto values = msg.Body<std::array<int16_t, 3>>();
    if (auto* const menu = values ? GetDialog<CFGuild_ChiefMenuDlg>() : nullptr)
        menu->OnGuildBuffInfo((*values)[0], (*values)[1], (*values)[2]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MASTERCENSURE)
{
    const auto answer = msg.Body<MasterCensureAnswer>();
    if (!answer)
        return;
    // A vote about the guild's master opens the member menu at its censure page, while one about
    // the nation only updates a window that is already there.
    if (answer->about == MasterCensure::kGuild)
    {
        if (auto* const menu = GetOrOpenDialog<CFGuild_MemberMenuDlg>())
            menu->ShowPage(CFGuild_MemberMenuDlg::kCensure, answer->canVote);
    }
    else if (auto* const table = GetDialog<CFNationChiefBaseDlg>())
        table->EnableImpeach(answer->canVote);
}
