// The River League is at war with the Hill Union for a while, and elects an emperor.
#include "core/Format.h"
#include "demo/server/Guild.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Nations.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/server/Wishes.h"
#include "demo/world/MapWays.h"
#include "demo/world/VillageMap.h"
#include "game/common/PackedTime.h"
#include "game/community/NationTable.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/DungeonContribution.h"
#include "net/records/Election.h"
#include "net/records/NationWar.h"

#include <algorithm>
#include <memory>
#include <vector>

namespace
{
    // Plays a short war for one player at a time and answers questions about war, dungeon and
    // election from fixed tables. The wish for war fills this state and sets the time, each tick
    // takes time off and now and then soldiers, and the end sends a result that is settled
    // beforehand. Each player has a state of his own, so one player's war does not touch
    // another's. The vote is kept in the same state but has nothing to do with the war.
    struct NationWar
    {
        NationWarState state;
        float left = 0; // seconds; 0: there is peace
        // A new war resets the time and the armies but not this, so it does not bring a second
        // vote.
        bool hasVoted = false;
    };
}

// --- The war ---------------------------------------------------------------------------------------------------------

static void BeginNationWar(GamePeer& player, const OtherPlayer&)
{
    constexpr float seconds = 30;
    NationWar& own = StateOf<NationWar>(player);
    // Wishing again during a war starts it afresh with the full time.
    own.left = seconds;
    // Cleared first, so that nothing of a former war remains in the fields that are not set below.
    own.state = {};
    own.state.own = { .id = kRiverLeague, .capital = demo::kAshgrove, .soldiers = 240, .generals = 3 };
    own.state.enemies[0] = { .id = kHillUnion, .capital = 0, .soldiers = 310, .generals = 2 };
    own.state.own.name = u"The River League";
    own.state.enemies[0].name = u"The Hill Union";
    // The player gets the nations first, then the beginning of the war, then the armies and last
    // the time left.
    TellNations(player);
    player.Send(GAMEMSG_RESPONSE_NFSTATUS, NationWarStatus{ NationWarStatus::kBegins });
    player.Send(GAMEMSG_RESPONSE_NFMYNATION, own.state);
    // The state counts in seconds, but this message carries milliseconds: 30 becomes 30,000.
    player.Send(GAMEMSG_RESPONSE_NFSTATUS, NationWarStatus{ NationWarStatus::kTimeLeft, int32_t(seconds * 1000) });
}
ON_WISH(u"war", u"To the walls!", BeginNationWar);

static void EndWar(GamePeer& player)
{
    // The same victory each time, whatever the armies have come to. The gold is only told here; no
    // purse is changed.
    NationWarResult result{ .isWon = 1, .gold = 12'000, .people = 120, .village = demo::kAshgrove, .isLast = 1 };
    result.nation = u"The Hill Union";
    player.Send(GAMEMSG_RESPONSE_NFSTATUS, NationWarStatus{ NationWarStatus::kOver });
    player.Send(GAMEMSG_RESPONSE_NATIONWARRESULT, result);
}

static void Fight(GamePeer& player, float seconds)
{
    constexpr float blow = 2; // seconds between two
    NationWar& own = StateOf<NationWar>(player);
    // Numbers the two-second stretch the war is in, counted from the end; a blow falls when that
    // number changes. At 30 it is 15, and the first tick brings it to 14, so the first blow falls
    // at once and the next just after 28 is passed.
    const auto blowsBefore = int32_t(own.left / blow);
    own.left -= seconds;
    // Must come before the comparison below, since a little less than zero is also cut to 0 and
    // would look like the same stretch. With no time left GoOnFighting passes the player over, so
    // the war ends once.
    if (own.left <= 0)
        return EndWar(player);
    if (int32_t(own.left / blow) == blowsBefore)
        return;
    WarringNation& enemy = own.state.enemies[0];
    // With ticks shorter than two seconds there are 15 blows, which leave the enemy 310 - 255 = 55
    // soldiers and the League 240 - 75 = 165. A longer war or harder blows could take these
    // numbers below zero. A tick that spans several stretches still brings one blow.
    enemy.soldiers -= 17;
    own.state.own.soldiers -= 5;
    player.Send(
        GAMEMSG_RESPONSE_NFMYNATIONMINI, NationWarChange{ NationWarChange::kSoldiers, enemy.soldiers, enemy.id, 0 });
    player.Send(
        GAMEMSG_RESPONSE_NFMYNATIONMINI, NationWarChange{ NationWarChange::kSoldiers, own.state.own.soldiers, 0, 1 });
}

static void GoOnFighting(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [=](GamePeer& player)
        {
            // Zero is the state of peace, so who never wished for war is passed over.
            if (StateOf<NationWar>(player).left > 0)
                Fight(player, seconds);
        });
}
ON_TICK(GoOnFighting);

static void ListWarGuilds(GamePeer& player, const NationWarGuildsRequest& request)
{
    // Head and rows are sent as one block, so the rows have to follow the head directly.
    struct
    {
        NationWarGuilds head;
        NationWarGuilds::Row rows[2];
    } news;
    // The block always has two rows; this count tells how many are filled. The enemy has one
    // guild, the own side two.
    news.head = { .isEnemy = request.isEnemy, .nation = request.nation, .rows = request.isEnemy ? 1 : 2 };
    const auto set = [&](int32_t row, GuildId guild, const char16_t* name, int32_t level, int32_t deaths, int32_t kills)
    {
        news.rows[row] = { .guild = guild, .level = level, .deaths = deaths, .kills = kills };
        news.rows[row].name = name;
    };
    // Names and levels are written out here and do not follow the guild table or the record of The
    // Lanterns. A change there has to be repeated here.
    if (request.isEnemy)
        set(0, kLongRoad, u"The Long Road", 61, 44, 23);
    else
    {
        set(0, kMillers, u"Millbrook Millers", 33, 15, 31);
        set(1, kLanterns, u"The Lanterns", 12, 8, 13);
    }
    player.Send(GAMEMSG_RESPONSE_NATIONINFODETAIL, news);
}
ON_REQUEST(NationWarGuildsRequest::kType, ListWarGuilds);

static void GoToWarVillage(GamePeer& player)
{
    constexpr int16_t square = 256;
    // The player stays on his map and is only put at 256, 256. Without a map nothing happens.
    if (player.map)
        MoveToMap(player, player.map, square, square);
}
ON_REQUEST(kRequestWarVillage, GoToWarVillage);

// --- In the nation's dungeon -----------------------------------------------------------------------------------------

static void RankGuilds(GamePeer& player, const GuildContributionsRequest&)
{
    // The entries belong together by place: the first level and points are those of the Millers,
    // the second those of The Lanterns.
    GuildContributions ranking{ .levels = { 33, 12 }, .points = { 1'240, 310 } };
    ranking.guilds[0] = u"Millbrook Millers";
    ranking.guilds[1] = u"The Lanterns";
    player.Send(GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEGUILDINFO, ranking);
}
ON_REQUEST(GuildContributionsRequest::kType, RankGuilds);

static void RankPersons(GamePeer& player, const PersonContributionsRequest& request)
{
    static constexpr const char16_t* people[] = { u"Mira", u"Elin", u"Joren" };
    // Three villagers and the player, who is always last. Another name in the list above would
    // also need a higher count and rank here. The page asked for is only sent back; the rows are
    // the same on each.
    PersonContributions ranking{ .page = request.page, .people = 4, .ownRank = 4, .ownPoints = 40 };
    const auto add = [&](size_t row, std::u16string_view name, const char16_t* guild, int32_t points)
    {
        ranking.names[row] = name;
        ranking.guilds[row] = guild;
        ranking.points[row] = points;
    };
    // Points fall by 240 a row: 700, 460, 220, all above the player's 40, so the rows stay in
    // order.
    for (size_t i = 0; i < std::size(people); i++)
        add(i, people[i], i ? u"The Lanterns" : u"Millbrook Millers", 700 - int32_t(i) * 240);
    // The row after the last villager, 3, which is rank 4 when counted from one.
    add(std::size(people), player.hero.name, u"The Lanterns", ranking.ownPoints);
    player.Send(GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEPERSONINFO, ranking);
}
ON_REQUEST(PersonContributionsRequest::kType, RankPersons);

// --- The election ----------------------------------------------------------------------------------------------------

static void ListCandidates(GamePeer& player, const int32_t&)
{
    CandidatePage page;
    const auto add = [&](int32_t row, Given<PersonId> person, const char16_t* name, int32_t level, NationId id,
                         const char16_t* nation, const char16_t* title, const char16_t* pledge)
    {
        EmperorCandidate& each = page.candidates[row];
        // The nation's level comes from the row: 3 for row 0 and 5 for row 1, the levels with
        // which the League and the Union start. Swapping the candidates would swap these too.
        each = { .person = person.Value(), .level = level, .nation = id, .nationLevel = 3 + 2 * row };
        each.name = name;
        each.nationName = nation;
        each.title = title;
        each.pledge = pledge;
    };
    add(0, kMira.personId, kMira.name, 12, kRiverLeague, u"The River League", u"Bread for everybody",
        u"A mill for each village, and bread for everybody.");
    add(1, 152, u"Osric", 61, kHillUnion, u"The Hill Union", u"Safe roads", u"I drive the bandits out of the hills.");
    player.Send(GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_GETLIST, page);
    player.Send(GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_ADDINFOMATION,
        ElectionInfo{ .end = PackedTime::Make(1, 1, 9, 0).value, .deposit = 50'000, .votingLevel = 1 });
}
ON_REQUEST(GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_GETLIST, ListCandidates);
static constexpr uint16_t kBack = kRequestFormerCandidates, kOn = kRequestNextCandidates;
// ListCandidates does not read the number, so turning the page in either direction shows the same
// two candidates.
static void TurnBack(GamePeer& player, const int32_t& page) { ListCandidates(player, page); }
ON_REQUEST(kBack, TurnBack);
static void TurnOn(GamePeer& player, const int32_t& page) { ListCandidates(player, page); }
ON_REQUEST(kOn, TurnOn);

static void OpenElection(GamePeer& player, const OtherPlayer&)
{
    // Only tells the player that voting is on. No phase is stored, and Vote does not ask for one.
    player.Send(GAMEMSG_RESPONSE_EMPERORVOTE_GETMODE, int32_t(ElectionPhase::Voting));
}
ON_WISH(u"election", u"Your voice counts, too.", OpenElection);

static void Vote(GamePeer& player, const int32_t&)
{
    // The exchange sets the mark and hands back the old value in one step, so the first vote is
    // answered and later ones get silence. The choice itself is not kept.
    if (!std::exchange(StateOf<NationWar>(player).hasVoted, true))
        player.Send(GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_VOTE);
}
ON_REQUEST(kRequestVote, Vote);
