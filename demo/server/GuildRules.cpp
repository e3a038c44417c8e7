// Three guilds have a board in the hall; The Lanterns need hands and take everybody, as their master's deputy.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Guild.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/MapWays.h"
#include "demo/world/Recipes.h"
#include "game/common/DateTexts.h"
#include "game/common/PackedTime.h"
#include "game/community/GuildCraftMessages.h"
#include "game/community/GuildMessages.h"
#include "game/community/NationMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/CharPlace.h"

#include <algorithm>
#include <array>
#include <ranges>

namespace
{
    // Where the numbers of the invented members begin.
    constexpr int32_t kFirstPerson = 9000;

    struct Person
    {
        const char16_t* name;
        uint8_t rank, level;
        bool online;
        int64_t points;
    };
    // The master has to stay first, because DescribeGuild takes the name from there. StartCraft
    // also goes through this list to hand out shares of the work.
    constexpr Person kPeople[] = { { kElin.name, kGuildMaster, 7, true, 5'210 },
        { u"Aldous", kGuildOfficer, 38, true, 1'940 }, { u"Sister Ava", 1, 24, false, 870 },
        { u"Bertram", 0, 3, true, 45 } };

    // Today's work is part of the lately done: TellGuild reports the remaining 940 - 120 = 820 as
    // yesterday's.
    constexpr int32_t kWorkToday = 120, kWorkLately = 940; // of all of them

    // Builds an entry for invented people and real players alike. Everybody gets the same fixed
    // day as last login.
    GuildMember MakeMember(
        int32_t id, std::u16string_view name, uint8_t rank, int32_t level, bool online, int64_t points)
    {
        GuildMember member{ .who{ kServerId, { id } }, .rank = rank, .online = online, .level = uint8_t(level) };
        member.name = name;
        member.lastLogin = { .year = 2026, .month = 4, .day = 17 };
        member.amounts[0] = foreign::Rich(points);
        return member;
    }

    // The vector is the true list of members. The member array inside the report stays unfilled
    // here, and TellGuild fills it in a copy.
    struct Guild
    {
        GuildReport report;
        std::vector<GuildMember> members;
    };
    // Made at the first call and kept until the program ends. All players share this one guild, so
    // a change by one of them shows for the others.
    Guild& Lanterns()
    {
        static Guild guild = []
        {
            Guild made;
            GuildRecord& record = made.report.guild;
            record.id = kLanterns;
            record.name = u"The Lanterns";
            record.level = 12;
            record.exp = 66'000;
            record.money = 84'000;
            record.point = 3'400;
            record.villages[0] = demo::kAshgrove;
            made.report.posted[0] = u"We meet at the well when the sun goes down.";
            made.report.posted[1] = u"foxes and wolves";
            // Elin keeps the number she has elsewhere. The counter moves on only for the others,
            // so Aldous starts from 9000, Sister Ava from 9001 and Bertram from 9002.
            for (int32_t id = kFirstPerson; const Person& person : kPeople)
                made.members.push_back(
                    MakeMember(person.name == kElin.name ? kElin.personId.Value() : GiveNumber<int32_t>(id++),
                        person.name, person.rank, person.level, person.online, person.points));
            return made;
        }();
        return guild;
    }

    // Null if nobody has this number. The pointer leads into the vector and is invalid once a
    // member is added or removed.
    GuildMember* FindMember(int32_t id)
    {
        auto& members = Lanterns().members;
        const auto found = std::ranges::find(members, FullPersonId{ kServerId, { id } }, &GuildMember::who);
        return found == members.end() ? nullptr : &*found;
    }

    // Goes to the one player given, not to the whole guild.
    void TellNews(GamePeer& player, const GuildMember& member, bool joined)
    {
        player.Send(
            GAMEMSG_RESPONSE_CS_GUILDMEMBER, GuildMemberNews{ .joined = joined, .guild = kLanterns, .member = member });
    }
}

bool IsInLanterns(const GamePeer& player) { return FindMember(player.GetConfig().personId.value); }

GuildRecord& GetLanterns() { return Lanterns().report.guild; }
int32_t CountLanterns() { return int32_t(Lanterns().members.size()); }

// LeadGuild leaves the rank of an earlier master alone, so several members can hold it. Searching
// from the back finds the one who stands last in the list. Without any master the name is empty.
std::u16string GetLanternsMaster() // whoever became it last
{
    for (const GuildMember& member : std::views::reverse(Lanterns().members))
        if (member.rank == kGuildMaster)
            return std::u16string(member.name);
    return {};
}

bool LeadsLanterns(const GamePeer& player)
{
    const GuildMember* const self = FindMember(player.GetConfig().personId.value);
    return self && self->rank == kGuildMaster;
}

// Declared early because TellGuild sends the workshop too, which is defined further down.
static void TellGuildCraft(GamePeer& player);

static void ListGuilds(GamePeer& player, const int16_t&)
{
    GuildListPage page{ .pages = 1, .page = 1 };
    // Fills one row of the page, which is spread over three arrays with the same index.
    const auto add =
        [&](int32_t place, GuildId id, const char16_t* name, int32_t members, int32_t level, const char16_t* words)
    {
        page.guilds[place] = { .id = id, .members = members, .level = level };
        page.guilds[place].name = name;
        page.words[place] = words;
        // Room grows by one for every two levels: level 12 gives 26 people, 33 gives 36 and 61
        // gives 50.
        page.capacities[place] = 20 + level / 2;
    };
    add(0, kLanterns, u"The Lanterns", int32_t(Lanterns().members.size()), 12, u"Come and join us!");
    add(1, kMillers, u"Millbrook Millers", kMillersPeople, 33, u"");
    add(2, kLongRoad, u"The Long Road", 48, 61, u"From level 50 on");
    player.Send(GAMEMSG_RESPONSE_CS_GUILDLIST, page);
}
ON_REQUEST(GAMEMSG_REQUEST_GUILDLIST, ListGuilds);

static void DescribeGuild(GamePeer& player, const GuildId& id)
{
    GuildPortrait portrait;
    if (id == kLanterns)
    {
        portrait.guild = Lanterns().report.guild;
        portrait.master = kPeople[0].name;
        portrait.posted[1] = Lanterns().report.posted[1];
        portrait.recentPoints = kWorkLately;
        portrait.pointsToday = kWorkToday;
        portrait.mayApply = 1;
    }
    else
    {
        // The other guilds exist only as a few fixed values. Any number that is neither The
        // Lanterns nor the Millers is described as The Long Road.
        portrait.guild.id = id;
        portrait.guild.name = id == kMillers ? u"Millbrook Millers" : u"The Long Road";
        portrait.guild.level = id == kMillers ? 33 : 61;
    }
    player.Send(GAMEMSG_RESPONSE_CS_ONEGUILDINFO, portrait);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_ONEGUILDINFO, DescribeGuild);

// --- The board where guilds look for people --------------------------------------------------------------------------

static void ShowGuildBoard(GamePeer& player, const GuildBoardRequest&)
{
    GuildBoardPage board;
    const auto post = [&](int32_t place, GuildId guild, const char16_t* name, int32_t writer,
                          const char16_t* writerName, const char16_t* text)
    {
        GuildBoardPost& one = board.posts[place];
        one.guild = guild;
        one.writer = writer;
        one.guildName = name;
        one.writerName = writerName;
        one.text = text;
    };
    post(0, kLanterns, u"The Lanterns", 3, u"Elin",
        u"We light the way for whoever is new here. Everybody can join, and nobody has to pay.");
    post(1, kMillers, u"Millbrook Millers", 2, u"Mira", u"Bread, trade and a roof. We are full, but ask in spring.");
    player.Send(GAMEMSG_RESPONSE_CS_GUILDBOARDLIST, board);
}
ON_REQUEST(GuildBoardRequest::kType, ShowGuildBoard);

static void TellDetail(GamePeer& player, const GuildDetailRequest& request)
{
    GuildDetail detail{ .guild = request.guild };
    // Only two guilds have a post on the board, so any other number than The Lanterns is taken for
    // the Millers.
    detail.name = request.guild == kLanterns ? u"The Lanterns" : u"Millbrook Millers";
    if (request.guild == kLanterns)
        detail.pointPolicy = u"foxes and wolves";
    player.Send(GAMEMSG_RESPONSE_CS_GUILDDETAILINFO, detail);
}
ON_REQUEST(GuildDetailRequest::kType, TellDetail);

static void GoToGuildVillage(GamePeer& player, const int32_t&)
{
    constexpr Point well{ 258, 262 };
    if (!IsInLanterns(player))
        return;
    // The server's own idea of his place changes along with the message, otherwise the two would
    // disagree about where he stands.
    player.place = well;
    player.Send(GAMEMSG_RESPONSE_SETPOS,
        CharPlaceOnly{ .charId = player.GetConfig().charUnique, .x = int16_t(well.x), .y = int16_t(well.y) });
}
ON_REQUEST(kRequestGuildVillageWarp, GoToGuildVillage);

// --- Members come and go ---------------------------------------------------------------------------------------------

static void TellGuild(GamePeer& player)
{
    // This also runs when a player enters a town, whether he is a member or not; those outside the
    // guild get nothing.
    if (!IsInLanterns(player))
        return;
    // A copy, because the member list and isOwn are filled in for this one answer and must not end
    // up in the shared report.
    GuildReport report = Lanterns().report;
    // The message has a fixed number of places. Members beyond it stay in the guild but are not
    // sent.
    for (size_t i = 0; i < std::min(Lanterns().members.size(), std::size(report.members)); i++)
        report.members[i] = Lanterns().members[i];
    report.isOwn = 1;
    player.Send(GAMEMSG_RESPONSE_CS_GUILDINFO, report);
    const int32_t today = PackedDateToDays(PackedTime::Make(1, 1, 1, 0));
    // Two entries, one for yesterday with 820 and one for today with 120, which add up to
    // kWorkLately.
    for (const auto& [day, points] : { std::pair(today - 1, kWorkLately - kWorkToday), std::pair(today, kWorkToday) })
        player.Send(
            GAMEMSG_RESPONSE_CS_GUILDCHANEINFO, GuildChange{ .kind = GuildChange::kDay, .a = day, .c = points });
    TellGuildCraft(player);
}
ON_ENTRY(TellGuild, EntryPhase::Town);

static void Join(GamePeer& player, const GuildId& guild)
{
    // Only The Lanterns take people in. The second check keeps a repeated request from listing him
    // twice.
    if (guild != kLanterns || IsInLanterns(player))
        return;
    // He starts as deputy, which is the rank that Expel and SetRank ask for.
    Lanterns().members.push_back(MakeMember(
        player.GetConfig().personId.value, player.hero.name, kGuildDeputy, player.GetConfig().level, true, 0));
    TellGuild(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDAPPLY, Join);

void LeadGuild(GamePeer& player)
{
    // Whoever is not a member yet joins with rank 0 first and is raised below like everybody else.
    if (!IsInLanterns(player))
        Lanterns().members.push_back(
            MakeMember(player.GetConfig().personId.value, player.hero.name, 0, player.GetConfig().level, true, 0));
    // Looked up only now, since push_back may move the members. It cannot be null, because he is
    // on the list by this point.
    FindMember(player.GetConfig().personId.value)->rank = kGuildMaster;
    TellGuild(player);
}

// Serves both leaving and expelling. The rank is not looked at here, so a caller who removes
// somebody else has to check it first, as Expel does.
static void Remove(GamePeer& player, int32_t person)
{
    const GuildMember* const member = FindMember(person);
    if (!member || !IsInLanterns(player))
        return;
    // Copied before erasing: erase_if shifts the entries, so the pointer would then show another
    // member or none. The news needs the old entry as well.
    const GuildMember gone = *member;
    std::erase_if(Lanterns().members, [&](const GuildMember& one) { return one.who == gone.who; });
    TellNews(player, gone, false);
}

static void LeaveGuild(GamePeer& player, const int32_t&) { Remove(player, player.GetConfig().personId.value); }
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDLEAVE, LeaveGuild);

static void Expel(GamePeer& player, const int32_t& person)
{
    const GuildMember* const member = FindMember(person);
    const GuildMember* const self = FindMember(player.GetConfig().personId.value);
    // It takes at least the rank of deputy, and the other must stand strictly lower. That also
    // rules out equals and the player himself.
    if (member && self && self->rank >= kGuildDeputy && member->rank < self->rank)
        Remove(player, person);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDFIRE, Expel);

// The single applicant. Whether he still waits is not stored but follows from his not being among
// the members.
static constexpr GuildApplicants::Entry kApplicant{ .person = 9100, .name{ u"Harald" }, .level = 9 };

// Whoever is outside the guild gets an empty list, and so does everybody once the applicant has
// been taken in.
static void ListApplicants(GamePeer& player, const int32_t&)
{
    GuildApplicants applicants;
    if (IsInLanterns(player) && !FindMember(kApplicant.person))
        applicants.entries[0] = kApplicant;
    player.Send(GAMEMSG_RESPONSE_GUILDAPPLYERLIST, applicants);
}
ON_REQUEST(GAMEMSG_REQUEST_GUILDAPPLYERLIST, ListApplicants);

static void AnswerApplicant(GamePeer& player, const GuildAnswer& answer)
{
    // A no changes nothing, so the applicant stays on the list. The last check keeps him from
    // being taken in twice.
    if (!IsInLanterns(player) || !answer.isYes || answer.person != kApplicant.person || FindMember(answer.person))
        return;
    Lanterns().members.push_back(MakeMember(kApplicant.person, kApplicant.name, 0, 5, true, 0));
    TellNews(player, Lanterns().members.back(), true);
    // Sends the list anew, which is empty now that he is a member.
    ListApplicants(player, 0);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDACCEPTAPPLYER, AnswerApplicant);

static void SetRank(GamePeer& player, const GuildRankChange& change)
{
    GuildMember* const member = FindMember(change.who.NumberThere().value);
    const GuildMember* const self = FindMember(player.GetConfig().personId.value);
    // The rules are those of Expel, with one more: a rank above kGuildOfficer is refused, so
    // nobody becomes deputy or master this way.
    if (!member || !self || self->rank < kGuildDeputy || member->rank >= self->rank || change.rank > kGuildOfficer)
        return;
    member->rank = uint8_t(change.rank);
    player.Send(GAMEMSG_RESPONSE_CS_GUILDMEMBERCHANGE,
        GuildMemberChange{
            .kind = GuildMemberChange::kRank, .guild = kLanterns, .who = member->who, .value = member->rank });
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDRANKSET, SetRank);

// --- Money and words -------------------------------------------------------------------------------------------------

static void GiveToGuild(GamePeer& player, const int64_t& amount)
{
    // The lower bound matters as much as the upper: a negative amount would move money out of the
    // guild to the player.
    if (!IsInLanterns(player) || amount < 1 || amount > player.money)
        return;
    Lanterns().report.guild.money += amount;
    ChangeMoney(player, -amount);
    // The whole report goes out again, as it carries the new sum.
    TellGuild(player);
}
ON_REQUEST(GAMEMSG_REQUEST_GUILDGIVEMONEY, GiveToGuild);

static void PostText(GamePeer& player, const GuildText& text)
{
    // place comes from the client and is used as an index below, so both ends are checked.
    if (!IsInLanterns(player) || text.place < 0 || text.place >= kPostedTexts)
        return;
    // Written into the shared guild, so others find the new text in their next report. The answer
    // itself goes to the writer alone.
    Lanterns().report.posted[text.place] = text.text;
    player.Send(GAMEMSG_RESPONSE_CS_GUILDNOTICEREGIST, text);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDNOTICEREGIST, PostText);

static void TellOfVote(GamePeer& player, const MasterCensure& question) // the masters are there every day
{
    player.Send(GAMEMSG_RESPONSE_MASTERCENSURE, MasterCensureAnswer{ .about = uint8_t(question.about) });
}
ON_REQUEST(GAMEMSG_REQUEST_MASTERCENSURE, TellOfVote);

// --- What the guild makes --------------------------------------------------------------------------------------------

static GuildCraftNews& Workshop()
{
    // One workshop for all, holding the reservations, the running order and the contributions.
    // Each change is followed by sending the whole record.
    static GuildCraftNews workshop;
    return workshop;
}

static void TellGuildCraft(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_CS_GUILDCRAFT_INFO, Workshop()); }

// Reaches every player on the server, so that the others see a change made by one of them.
static void TellAllOfCraft(GamePeer& player) { player.GetServer().ForEachPlayer(TellGuildCraft); }

static void ReserveCraft(GamePeer& player, const GuildCraftReservation& order)
{
    const demo::Recipe* const recipe = demo::FindRecipe(order.unique);
    // An entry whose unique is 0 is a free place. If none is left, the search ends behind the
    // array and the order is refused.
    auto* const free = std::ranges::find(Workshop().reservations, 0, &GuildReservation::unique);
    GamePeer::Bag bag = player.bag;
    // A count below one unit must be refused, since the division below would give 0 and nothing
    // would have to be paid.
    if (!IsInLanterns(player) || !recipe || free == std::end(Workshop().reservations) || order.count < recipe->unit ||
        order.count > cltItem::kMaxCount)
        return;
    // Needs are meant per unit: with a unit of 10, an order of 30 takes each of them three times.
    // A need without unique is an empty place. If one is missing, the method leaves, and what was
    // already taken came only from the copy.
    for (const demo::Recipe::Need& need : recipe->needs)
        if (need.unique && !TakeOut(bag, need.unique, need.count * (order.count / recipe->unit)))
            return;
    SetBag(player, bag);
    // Counted up before use, so the first id is made from 1. StartCraft turns away anything below
    // that.
    static int32_t lastId = 0;
    *free = { .id = GiveNumber<int32_t>(++lastId),
        .member{ kServerId, player.GetConfig().personId },
        .unique = order.unique,
        .count = order.count };
    // Set after the assignment above, which replaces the whole entry and would wipe the name.
    free->name = player.hero.name;
    TellAllOfCraft(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDCRAFT_RESERVATION, ReserveCraft);

static void StartCraft(GamePeer& player, const int32_t& id)
{
    constexpr int64_t workOfOne = 30'000;
    auto* const order = std::ranges::find(Workshop().reservations, id, &GuildReservation::id);
    // One order runs at a time. A unique other than 0 in the running order means that the workshop
    // is busy.
    if (!IsInLanterns(player) || id < 1 || order == std::end(Workshop().reservations) || Workshop().order.unique)
        return;
    GuildCraftOrder& work = Workshop().order;
    work = { .id = order->id,
        .member = order->member,
        .unique = order->unique,
        .count = order->count,
        .workNeeded = workOfOne * order->count };
    // The reservation is emptied right after this, so everything needed from it has to be copied
    // by now.
    work.name = order->name;
    *order = {};
    for (size_t i = 0; i < std::size(kPeople); i++) // they have begun already
    {
        Workshop().contributions[i].name = kPeople[i].name;
        // The first person has done a tenth of the work, the next ones a half, a third and a
        // quarter of that, each plus 2,000. For 10 pieces, 300,000 are needed, and the shares are
        // 32,000, 17,000, 12,000 and 9,500, together 70,500.
        Workshop().contributions[i].work = workOfOne * work.count / 10 / int64_t(i + 1) + 2'000;
        work.workDone += Workshop().contributions[i].work;
    }
    TellAllOfCraft(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDCRAFT_START, StartCraft);

static void CancelCraft(GamePeer& player, const int32_t& id)
{
    // This id stands for the order in progress; any other is looked for among the reservations.
    constexpr int32_t running = -1;
    if (!IsInLanterns(player))
        return;
    if (id == running)
        Workshop().order = {};
    else
        for (GuildReservation& order : Workshop().reservations)
            if (order.unique && order.id == id)
                order = {};
    // Sent even if no reservation had this id, so the client that asked gets the present state in
    // any case.
    TellAllOfCraft(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDCRAFT_RESERVE_CANCEL, CancelCraft);
