// The River League: the millers lead it, and The Lanterns belong to it. The Hill Union does not like it. Their master
// can take The Lanterns out of it and found a nation of their own.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Guild.h"
#include "demo/server/Nations.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/MapWays.h"
#include "game/community/GuildRecord.h"
#include "game/community/NationMessages.h"
#include "game/community/NationStore.h"
#include "game/community/NationTable.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/MsgBoxRequests.h"

#include <algorithm>
#include <array>

namespace
{
    // Answers players' requests about nations from one list that lives as long as the program and
    // is shared by all players. A handler first finds its nation by id or by a guild in it. The
    // chief's requests go through LedNation, which gives a nation only to the master of The
    // Lanterns, and only while The Lanterns stand first in it. A change is written into the list
    // at once, and replies go to the asking player alone. Pointers into the list hold only until a
    // nation is added or taken out, so some handlers look theirs up again.
    constexpr int64_t kFoundingFee = 3'000'000; // in the first years of this world

    // Fixed facts that no request changes. Which nation such a guild is in stands in
    // Nation::guilds instead, since that does change.
    struct Guild // beside The Lanterns
    {
        Given<GuildId> id;
        const char16_t *name, *master;
        Given<PersonId> masterId;
        const char16_t* people;
        int16_t level, members;
        int32_t village;
    };
    constexpr Guild kGuilds[] = { { kMillers, u"Millbrook Millers", kMira.name, kMira.personId, u"Miller", 33,
                                      kMillersPeople, demo::kMillbrook },
        { kLongRoad, u"The Long Road", u"Osric", 310'905, u"Wayfarer", 61, 48, 0 } };

    struct Nation
    {
        NationId id;
        std::u16string name;
        // Must not be empty: Describe and LedNation read the first guild without a check.
        // RemoveGuild refuses to take out the leader, and InviteGuild drops a nation that has lost
        // its last guild.
        std::vector<GuildId> guilds; // the first one leads
        int32_t capital = 0;
        int16_t level = 1;
        int64_t exp = 0;
        std::u16string notice;
        // ChangeHostility writes both sides, so it needs to look at only one of the two lists to
        // know whether there is hostility.
        std::vector<NationId> hostile; // against it
    };
    std::vector<Nation>& Nations()
    {
        // Made at the first call and changed in place afterwards, so a change by one player is
        // seen by the others.
        static std::vector<Nation> nations = { { .id = kRiverLeague,
                                                   .name = u"The River League",
                                                   .guilds = { kMillers, kLanterns },
                                                   .capital = demo::kAshgrove,
                                                   .level = 3,
                                                   .exp = 2750,
                                                   .notice = u"The bridge needs new planks. Bring wood.",
                                                   .hostile = { kHillUnion } },
            { .id = kHillUnion,
                .name = u"The Hill Union",
                .guilds = { kLongRoad },
                .level = 5,
                .exp = 4100,
                .hostile = { kRiverLeague } } };
        return nations;
    }
    Nation* FindNation(NationId id)
    {
        // The pointer leads into the vector itself. It must not be used after a nation is added or
        // erased, because the elements may move.
        const auto found = std::ranges::find(Nations(), id, &Nation::id);
        return found == Nations().end() ? nullptr : &*found;
    }
    Nation* NationOf(GuildId guild) // null: it is in none
    {
        // The count serves as a yes or no. The first nation in the list that names the guild is
        // the answer.
        const auto found = std::ranges::find_if(
            Nations(), [&](const Nation& nation) { return std::ranges::count(nation.guilds, guild); });
        return found == Nations().end() ? nullptr : &*found;
    }

    // The Lanterns are read from their living record, the other guilds from the fixed table. An id
    // found in neither keeps the defaults, apart from the room worked out at the end.
    NationGuildEntry Describe(GuildId id)
    {
        NationGuildEntry entry;
        if (const Nation* const nation = NationOf(id))
            entry.nation = nation->id;
        if (id == kLanterns)
        {
            entry.name = GetLanterns().name;
            entry.master = GetLanternsMaster();
            entry.level = int16_t(GetLanterns().level);
            entry.members = int16_t(CountLanterns());
        }
        for (const Guild& guild : kGuilds)
            if (guild.id == id)
            {
                entry.name = guild.name;
                entry.master = guild.master;
                entry.level = guild.level;
                entry.members = guild.members;
            }
        // Room grows by one for every two levels, and an odd level is rounded down: level 33 gives
        // 20 + 16 = 36, level 61 gives 20 + 30 = 50.
        entry.maxMembers = int16_t(20 + entry.level / 2);
        return entry;
    }

    NationEntry Describe(const Nation& nation)
    {
        NationEntry entry{ .capital = nation.capital,
            .guilds = int16_t(nation.guilds.size()),
            .level = nation.level,
            .id = nation.id,
            .experience = nation.exp };
        // The nation needs at least one guild here. Its first guild supplies both the leading
        // guild's name and the chief, so LetLead changes both by changing the order alone.
        const NationGuildEntry first = Describe(nation.guilds[0]);
        entry.name = nation.name;
        entry.emperorGuild = first.name;
        entry.chief = first.master;
        // Nothing stores the total; it is added up anew each time, so it follows The Lanterns as
        // people join or leave. The Hill Union with The Long Road alone comes to 48.
        for (const GuildId guild : nation.guilds)
            entry.members = int16_t(entry.members + Describe(guild).members);
        return entry;
    }

    // The nation whose chief the player is.
    Nation* LedNation(const GamePeer& player)
    {
        Nation* const nation = NationOf(kLanterns);
        // The order of the tests matters: the guild list is read only once a nation is known to
        // exist. A master of The Lanterns whose guild is a mere member gets null, as does everyone
        // else.
        return nation && LeadsLanterns(player) && nation->guilds[0] == kLanterns ? nation : nullptr;
    }
}

// Sends a report for each guild of the nation that is in the fixed table, then the nation itself.
// Who is not in The Lanterns, or finds them without a nation, still gets the last message, with
// nothing filled in.
static void TellOwnNation(GamePeer& player)
{
    constexpr int32_t firstMember = 9400;
    MyNationInfo news;
    const Nation* const nation = IsInLanterns(player) ? NationOf(kLanterns) : nullptr;
    if (nation)
    {
        TellLevels(player);
        news = { .id = nation->id, .capital = nation->capital, .experience = nation->exp };
        news.level = nation->level;
        news.name = nation->name;
        news.notice = nation->notice;
        for (size_t i = 0; i < nation->guilds.size(); i++)
        {
            // Only the place in the list makes a guild the leading one; the others get rank 1.
            news.guilds[i] = { i == 0 ? MyNationInfo::kEmperor : 1, nation->guilds[i] };
            const auto* const guild = std::ranges::find(kGuilds, nation->guilds[i], &Guild::id);
            // The Lanterns are not in the table, so no report is made up for them here.
            if (guild == std::end(kGuilds))
                continue;
            GuildReport report;
            report.guild.id = guild->id;
            report.guild.level = guild->level;
            report.guild.name = guild->name;
            report.guild.villages[0] = guild->village;
            // The master takes row 0, which is why the loop below begins at 1 and the member count
            // includes him.
            GuildMember& master = report.members[0];
            master = { .who{ kServerId, guild->masterId }, .rank = kGuildMaster, .online = true };
            master.name = guild->master;
            for (int32_t member = 1; member < guild->members; member++)
            {
                // Each guild has its own block of a hundred ids, by its place in the table. The
                // Long Road is at place 1, so its members run from 9400 + 100 + 1 = 9501 to 9547.
                // A guild of more than 100 members would run into the next block.
                report.members[member].who = { kServerId,
                    GiveNumber<PersonId>(firstMember + 100 * (guild - kGuilds) + member) };
                // The master counts as number one, so the first made-up name is "Wayfarer 2" and
                // the last "Wayfarer 48".
                report.members[member].name = Format(u"%s %d", guild->people, member + 1);
            }
            player.Send(GAMEMSG_RESPONSE_CS_GUILDINFO, report);
        }
    }
    player.Send(GAMEMSG_RESPONSE_MYNATIONINFO, news);
}
ON_REQUEST(kRequestMyNation, TellOwnNation);

// The number in the request is not read: whichever page is asked for, the answer is the front of
// the list.
static void ListNations(GamePeer& player, const int16_t&)
{
    NationPage page;
    // The page has a fixed number of rows, so nations beyond it are left out.
    for (size_t i = 0; i < std::min<size_t>(Nations().size(), NationPage::kNations); i++)
        page.nations[i] = Describe(Nations()[i]);
    player.Send(GAMEMSG_RESPONSE_NATIONLISTINFO, page);
}
ON_REQUEST(kRequestNationPage, ListNations);

static void TellRelations(GamePeer& player, const NationId& id)
{
    const Nation* const nation = FindNation(id);
    NationRelations relations{ .list = NationRelations::kHostile };
    // An unknown nation gets no answer at all, unlike in TellGuilds, which answers with an empty
    // record.
    if (!nation)
        return;
    relations.head = Describe(*nation);
    // An id whose nation is no longer in the list is passed over, and its row keeps the defaults.
    for (size_t i = 0; i < nation->hostile.size(); i++)
        if (const Nation* const other = FindNation(nation->hostile[i]))
            relations.nations[i] = Describe(*other);
    player.Send(GAMEMSG_RESPONSE_MYNATIONWARINFO, relations);
}
ON_REQUEST(kRequestNationRelations, TellRelations);

static void TellGuilds(GamePeer& player, const NationId& id)
{
    NationGuilds news;
    if (const Nation* const nation = FindNation(id))
        for (size_t i = 0; i < nation->guilds.size(); i++)
            news.guilds[i] = Describe(nation->guilds[i]);
    player.Send(GAMEMSG_RESPONSE_NATION_GUILDUNIQUE, news);
}
ON_REQUEST(kRequestNationGuilds, TellGuilds);

// Besides the entry into a town, this is called after a nation is founded or dissolved, a guild is
// won over or hostility changes, so that the player's picture of the nations is replaced as a
// whole.
void TellNations(GamePeer& player)
{
    const auto all = std::make_unique<AllNations>();
    all->kind = AllNations::kAll;
    for (size_t i = 0; i < Nations().size(); i++)
    {
        all->nations[i].id = Nations()[i].id;
        all->nations[i].name = Nations()[i].name;
        std::ranges::copy(Nations()[i].hostile, all->nations[i].enemies);
    }
    player.SendPacked(GAMEMSG_RESPONSE_ALLNATIONINFO, *all);
}
ON_ENTRY(TellNations, EntryPhase::Town);

// --- A nation of their own -------------------------------------------------------------------------------------------

static void FoundNation(GamePeer& player, const NationFounding& request)
{
    enum Result : uint8_t
    {
        kFounded,
        kImpossible,
        kPoor,
        kNameTaken,
    };
    constexpr int32_t levelNeeded = 30;
    // The name ends at the first zero, or at the end of the field if there is none. A field that
    // begins with a zero gives an empty name, which is refused below.
    const std::u16string name(std::begin(request.name), std::ranges::find(request.name, u'\0'));
    GuildRecord& guild = GetLanterns();
    NationFounded news{ .result = kFounded };
    // The first reason that fits is the one told. A guild of level 29 with an empty purse hears
    // kImpossible and not kPoor. A guild already in a nation has to leave it first.
    if (!LeadsLanterns(player) || NationOf(kLanterns) || guild.level < levelNeeded || guild.villages[0] < 1 ||
        name.empty())
        news.result = kImpossible;
    else if (guild.money < kFoundingFee)
        news.result = kPoor;
    else if (std::ranges::count(Nations(), name, &Nation::name))
        news.result = kNameTaken;
    if (news.result == kFounded)
    {
        // Ids 1 and 2 belong to the two nations of the start, and the number is raised before use,
        // so the first new nation gets 3. It never goes down, so the id of a dissolved nation is
        // not given out again.
        static int32_t last = 2;
        // Paid from the guild's purse, not the master's own. A purse of exactly 3,000,000 is
        // enough and ends at 0.
        guild.money -= kFoundingFee;
        // The Lanterns are the only guild and so lead, which makes their master the chief. Level,
        // experience and hostility start from the defaults, and the guild's first village becomes
        // the capital.
        Nations().push_back({ .id = GiveNumber<NationId>(++last),
            .name = name,
            .guilds = { kLanterns },
            .capital = guild.villages[0] });
        news.id = Nations().back().id;
        news.nation = name;
        news.guild = guild.name;
        // Goes out before the answer, so the new id is already in the player's list when the
        // answer names it.
        TellNations(player);
    }
    player.Send(GAMEMSG_RESPONSE_CREATENATION, news);
}
ON_REQUEST(NationFounding::kType, FoundNation);

// The id is taken by value because DestroyNation passes it from the very nation that is erased
// here. A reference would change its meaning while the elements move up.
static void Dissolve(GamePeer& player, NationId id)
{
    std::erase_if(Nations(), [&](const Nation& nation) { return nation.id == id; });
    // The others must forget the id too, or they would stay hostile to a nation that is gone.
    for (Nation& nation : Nations())
        std::erase(nation.hostile, id);
    TellNations(player);
}

static void DestroyNation(GamePeer& player)
{
    constexpr uint8_t done = 0, impossible = 1;
    const Nation* const nation = LedNation(player);
    if (nation)
        Dissolve(player, nation->id);
    // After Dissolve the pointer no longer leads to the player's nation. It still tells whether
    // there was one, and must not be used for more.
    player.Send(GAMEMSG_RESPONSE_DESTROYNATION, nation ? done : impossible);
}
ON_REQUEST(kRequestDestroyNation, DestroyNation);

// --- Guilds come and go ----------------------------------------------------------------------------------------------

static void InviteGuild(GamePeer& player, const NationInvitation& request)
{
    enum Result : uint8_t
    {
        kAsked,
        kUnknown,
        kHasNation,
        kImpossible,
    };
    Nation* const nation = LedNation(player);
    // The whole name must match. The Lanterns are not in this table, so their own name counts as
    // unknown.
    const auto* const guild =
        std::ranges::find_if(kGuilds, [&](const Guild& one) { return request.guild == std::u16string_view(one.name); });
    NationInvitationNews news{ .result = kAsked };
    news.name = request.guild;
    if (!nation)
        news.result = kImpossible;
    else if (guild == std::end(kGuilds))
        news.result = kUnknown;
    else if (std::ranges::count(nation->guilds, guild->id))
        news.result = kHasNation;
    // The guild does not think it over: after this answer it joins at once, within the same
    // request.
    player.Send(GAMEMSG_RESPONSE_INVITENATION, news);
    if (news.result != kAsked)
        return;
    // Membership of another nation is no hindrance. If the guild led that nation, the next one in
    // its list leads from now on.
    if (Nation* const former = NationOf(guild->id)) // they like the new one better
        std::erase(former->guilds, guild->id);
    // Keeps the rule that a nation has a guild to lead it. When The Long Road is won over from The
    // Hill Union, nobody is left there and the Union goes.
    std::erase_if(Nations(), [](const Nation& one) { return one.guilds.empty(); });
    // Looked up again because the erasing may have moved the nation: with the player's at place 2
    // and the Union erased from place 1, it now stands at place 1. It cannot be null, as The
    // Lanterns still lead it.
    LedNation(player)->guilds.push_back(guild->id);
    TellNations(player);
    NationGuildNews joined{ .result = 0 };
    joined.second = guild->name;
    player.Send(GAMEMSG_RESPONSE_ADDGUILD, joined);
}
ON_REQUEST(NationInvitation::kType, InviteGuild);

static void RemoveGuild(GamePeer& player, const NationGuildRemoval& request)
{
    constexpr uint8_t other = 0, own = 1;
    // Two cases share this request: the chief sends another guild away, or the master of The
    // Lanterns takes his own guild out of a nation that another guild leads.
    Nation* const nation = request.isOther ? LedNation(player) : LeadsLanterns(player) ? NationOf(kLanterns) : nullptr;
    // The leading guild can neither leave nor be sent away, so at least one guild remains. To go,
    // it must first hand over the lead or dissolve the nation.
    if (!nation || nation->guilds[0] == request.guild || !std::ranges::count(nation->guilds, request.guild) ||
        (!request.isOther && request.guild != kLanterns))
        return;
    NationGuildNews news{ .result = request.isOther ? other : own };
    news.second = Describe(request.guild).name;
    std::erase(nation->guilds, request.guild);
    player.Send(GAMEMSG_RESPONSE_REMOVEGUILD, news);
}
ON_REQUEST(NationGuildRemoval::kType, RemoveGuild);

// InviteLanterns sends this number and AnswerInvitation wants it back; it is the same for every
// invitation.
static constexpr int32_t kInvitation = 5'417;

// The League asks The Lanterns to come back.
static void InviteLanterns(GamePeer& player, const OtherPlayer& asked)
{
    constexpr uint8_t invited = 4;
    if (!LeadsLanterns(player) || NationOf(kLanterns))
        return;
    // The League is gone if its last guild was won over by another nation. It then comes back at
    // the front of the list with the Millers alone, at level 1 and without its old notice or
    // hostilities.
    if (!FindNation(kRiverLeague))
        Nations().insert(Nations().begin(),
            { .id = kRiverLeague, .name = u"The River League", .guilds = { kMillers }, .capital = demo::kAshgrove });
    NationInvitationNews news{ .result = invited, .nation = kRiverLeague, .invitation = kInvitation };
    news.first = FindNation(kRiverLeague)->name;
    news.second = asked.name;
    player.Send(GAMEMSG_RESPONSE_INVITENATION, news);
}
ON_WISH(u"nation", u"We have missed you.", InviteLanterns);

static void AnswerInvitation(GamePeer& player, const NationInvitationAnswer& answer)
{
    constexpr uint8_t ownJoined = 1, refused = 3;
    Nation* const nation = FindNation(answer.nation);
    // Asked again here, since The Lanterns may have changed their master or entered a nation
    // between question and answer.
    if (!nation || answer.invitation != kInvitation || !LeadsLanterns(player) || NationOf(kLanterns))
        return;
    // Joining at the end leaves the lead where it is. A refusal changes nothing but is still
    // answered.
    if (answer.accepted)
        nation->guilds.push_back(kLanterns);
    NationGuildNews news{ .result = answer.accepted ? ownJoined : refused };
    news.first = nation->name;
    player.Send(GAMEMSG_RESPONSE_ADDGUILD, news);
}
ON_REQUEST(NationInvitationAnswer::kType, AnswerInvitation);

// --- The chief's work ------------------------------------------------------------------------------------------------

static void LetLead(GamePeer& player, const GuildId& guild)
{
    Nation* const nation = LedNation(player);
    // Without a nation there is no list to search, so an empty iterator stands in. The test below
    // looks at the nation first and never compares it.
    const auto found = nation ? std::ranges::find(nation->guilds, guild) : std::vector<GuildId>::iterator();
    // Moves the guild to the front and keeps the order of the rest: A, B, C with C chosen becomes
    // C, A, B. When The Lanterns give up the first place this way, LedNation gives their master
    // null from then on.
    if (nation && found != nation->guilds.end())
        std::rotate(nation->guilds.begin(), found, found + 1);
}
ON_REQUEST(kRequestNewEmperorGuild, LetLead);

static void PostNationNotice(GamePeer& player, const NationNotice& notice)
{
    Nation* const nation = LedNation(player);
    if (!nation)
        return;
    nation->notice = notice.text;
    NationNoticeNews news;
    news.text = notice.text;
    player.Send(GAMEMSG_RESPONSE_SETNATIONNOTICE, news); // as all others hear it
    // The same record is used again for the chief's own confirmation, this time without the text.
    news.text = u"";
    news.isOwn = 1;
    player.Send(GAMEMSG_RESPONSE_SETNATIONNOTICE, news);
}
ON_REQUEST(NationNotice::kType, PostNationNotice);

// The master of the village's guild is asked before it becomes the capital.
static void AskForCapital(GamePeer& player, const GuildId& guild)
{
    const Nation* const nation = LedNation(player);
    // Nothing changes yet. The capital moves only when the answer reaches MoveCapital, which tests
    // the chief and the guild once more.
    if (nation && std::ranges::count(nation->guilds, guild))
        player.Send(GAMEMSG_RESPONSE_CHANGECAPITALCITY_CHIEF, guild);
}
ON_REQUEST(kRequestCapital, AskForCapital);

static void MoveCapital(GamePeer& player, const CapitalCityAnswer& answer)
{
    Nation* const nation = LedNation(player);
    if (!nation || !answer.accepted || !std::ranges::count(nation->guilds, answer.guild))
        return;
    nation->capital = answer.village;
    TellOwnNation(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CHANGECAPITALCITY_CHIEF_RESPONSE, MoveCapital);

static void ChangeHostility(GamePeer& player, const NationHostility& request)
{
    enum Kind : uint8_t
    {
        kHostile = 1,
        kAlready = 3,
        kPeace = 7,
    };
    Nation* const own = LedNation(player);
    Nation* const other = FindNation(request.nation);
    // A nation cannot be hostile to itself, and both must exist, since both lists are written
    // below.
    if (!own || !other || own == other)
        return;
    const bool isHostile = std::ranges::count(own->hostile, other->id);
    NationWarNews news{ .kind = request.begins ? kHostile : kPeace, .first = own->id, .second = other->id };
    // Leaves the lists alone, so that no id gets into them twice.
    if (request.begins && isHostile)
        news.kind = kAlready;
    else if (request.begins)
    {
        own->hostile.push_back(other->id);
        other->hostile.push_back(own->id);
    }
    else
    {
        // Erasing an id that is not there does nothing, so peace between nations that were not
        // hostile is still answered with kPeace.
        std::erase(own->hostile, other->id);
        std::erase(other->hostile, own->id);
    }
    TellNations(player);
    player.Send(GAMEMSG_RESPONSE_DECLARENATIONWAR, news);
}
ON_REQUEST(NationHostility::kType, ChangeHostility);

// --- The warehouse ---------------------------------------------------------------------------------------------------

static void ShowStore(GamePeer& player, const NationStorePageRequest& request)
{
    constexpr int32_t bread = 221, ore = 301;
    NationStorePage page;
    // Any other nation or page gets an empty page, not silence.
    if (request.nation == kRiverLeague && request.page == 0)
        for (const auto& [slot, unique, count] : { std::array{ 0, bread, 40 }, std::array{ 1, ore, 12 } })
        {
            page.items[slot].SetNew(unique);
            page.items[slot].count = int16_t(count);
            page.slots[slot].deposited = PackedTime::Make(1, 1, 1, 0);
            page.people[slot].from = u"Mira";
        }
    player.Send(GAMEMSG_RESPONSE_NATIONALWAREHOUSE_UPDATEPAGE, page);
}
ON_REQUEST(GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATEPAGE, ShowStore);

// The request is accepted and gets no reply.
static void TellWhatChanged(GamePeer&, const int32_t&) {}
ON_REQUEST(GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATELIST, TellWhatChanged);
