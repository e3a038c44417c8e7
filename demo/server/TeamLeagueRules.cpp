// The team league: the player forms a team, alone or with others, and has a match as soon as it stands.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/TeamLeague.h"

#include <algorithm>

namespace
{
    constexpr uint64_t kApplied = 0x10000000;
    constexpr int32_t kTeam = 7, kPrize = 201;
    constexpr uint8_t kTeamMatch = 6; // among all results
    constexpr float kUntilMatch = 25;
    enum Phase : uint8_t
    {
        kForming = 1,
        kMatches = 3,
        kOver = 7,
    };
}

struct LeagueTeam
{
    int32_t mode = kThreeAgainstThree;
    std::vector<const OtherPlayer*> others;
    float left = 0; // until the match, in seconds; 0: the team does not stand yet
    size_t duels = 0;
    bool fights = false;
    int32_t point = 1'200;
};

static void TellPhase(GamePeer& player, Phase phase, float seconds)
{
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_STATUS,
        TeamLeagueStatus{ .status = phase, .milliseconds = int32_t(1000 * seconds), .applicants = 12 });
}

void OpenTeamLeague(GamePeer& player, const OtherPlayer&)
{
    if (!player.team)
        player.team = std::make_shared<LeagueTeam>();
    TellPhase(player, kForming, 180);
}

static void Apply(GamePeer& player, const int32_t&)
{
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_APPLY, TeamLeagueApplied{ .team = kTeam });
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_APPLY, Apply);

static void ChooseMode(GamePeer& player, const TeamLeagueModeRequest& request)
{
    if (!player.team)
        return;
    player.team->mode = request.mode;
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_SETUSERMODE,
        TeamLeagueModeNews{ .mode = uint8_t(request.mode), .slots = { 1, 2, 3 } });
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_SETUSERMODE, ChooseMode);

static void NameMercenaries(GamePeer& player, const TeamLeagueSlotsRequest&)
{
    if (!player.team)
        return;
    SetStatus(player, {}, kApplied, true);
    player.team->left = kUntilMatch;
    player.Send(
        GAMEMSG_RESPONSE_BFTEAMLEAGUE_APPLY, TeamLeagueApplied{ .team = kTeam, .step = TeamLeagueApplied::kIsDone });
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_SETAPPLYSOL, NameMercenaries);

static void DescribeTeam(GamePeer& player, const int32_t&)
{
    constexpr int32_t heroine = 41;
    if (!player.team)
        return;
    BFTeamRoomInfo room{ .room = kTeam,
        .ownPoint = player.team->point,
        .mayInvite = 1,
        .mode = player.team->mode,
        .rating = player.team->point,
        .roomId = kTeam };
    for (size_t i = 0; i < player.team->others.size(); i++)
    {
        const OtherPlayer& other = *player.team->others[i];
        room.members[i].kind = heroine;
        room.members[i].level = other.level;
        room.members[i].name = other.name;
        room.mercenaries[i][0].kind = 102;
        room.mercenaries[i][1].kind = 103;
    }
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_ROOMINFO, room);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_ROOMINFO, DescribeTeam);

static void TellTimeLeft(GamePeer& player, const int32_t&)
{
    if (player.team && player.team->left > 0)
        TellPhase(player, kForming, player.team->left);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_STATUS, TellTimeLeft);

static void Invite(GamePeer& player, const cltMsg& msg)
{
    const OtherPlayer* const other = FindOtherPlayer(FieldText(msg.Records<char16_t>(0, 24)));
    const size_t max = player.team ? size_t(player.team->mode) : 0;
    if (!other || player.team->others.size() >= max ||
        std::ranges::find(player.team->others, other) != player.team->others.end())
        return;
    player.team->others.push_back(other);
    DescribeTeam(player, 0);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_INVITEPARTY, Invite);

static void LeaveTeam(GamePeer& player, const int32_t&)
{
    player.team.reset();
    SetStatus(player, {}, kApplied, false);
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_CANCLE, int32_t(1));
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_CANCLE, LeaveTeam);
static void LeaveParty(GamePeer& player, const int32_t& nothing) { LeaveTeam(player, nothing); }
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_PARTYLEAVE, LeaveParty);

// --- Matches ---------------------------------------------------------------------------------------------------------

static void ListMatches(GamePeer& player, const TeamLeagueMatchesRequest& request)
{
    TeamLeagueMatches list{ .page = 1 };
    for (const int32_t mode : { kOneAgainstOne, kThreeAgainstThree })
    {
        if ((request.filter == 1 && mode != kOneAgainstOne) || (request.filter == 2 && mode == kOneAgainstOne))
            continue;
        BFTeamMatchEntry& match = list.matches[list.total++];
        match.mode = uint8_t(mode);
        match.firstValue = 1'310 + mode;
        match.secondValue = 1'275;
        match.first = kOtherPlayers[0].name;
        match.second = kOtherPlayers[mode ? 2 : 1].name;
    }
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHLIST, list);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_MATCHLIST, ListMatches);

static void BeginMatch(GamePeer& player)
{
    LeagueTeam& team = *player.team;
    BFTeamMatchInfo match{ .ranks = { 14, 15 } };
    const auto name = [&](int32_t side, size_t place, std::u16string_view text)
    {
        BFTeamMatchInfo::Player& one = match.players[side][place];
        one.isLeader = place == 0;
        one.value52 = one.value56 = 0;
        one.name = text;
    };
    name(0, 0, player.hero.name);
    for (size_t i = 0; i < team.others.size(); i++)
        name(0, i + 1, team.others[i]->name);
    name(1, 0, kOtherPlayers[2].name);
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHINFO, match);
    TellPhase(player, kMatches, 120);
    team.fights = true;
    team.duels = player.duels.size();
    Duel(player, kOtherPlayers[2], 4);
}

static void EndMatch(GamePeer& player)
{
    const bool isWon = player.duels.back().isWon;
    player.duels.back().type = kTeamMatch;
    BFTeamRewardInfo reward{ .experience = isWon ? 900 : 300,
        .point = player.team->point + (isWon ? 24 : -18),
        .pointChange = isWon ? 24 : -18,
        .won = isWon,
        .lost = !isWon,
        .isVictory = isWon };
    if (GamePeer::Bag bag = player.bag; isWon && PutInto(bag, MakeThing(kPrize, 3)))
    {
        SetBag(player, bag, kGiven);
        reward.items[0] = kPrize;
        reward.counts[0] = 3;
    }
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_REWARD, reward);
    player.team.reset();
    SetStatus(player, {}, kApplied, false);
    TellPhase(player, kOver, 0);
}

static void TellMatches(GamePeer& player, const int32_t&)
{
    TeamLeagueResults told{ .team = kTeam };
    for (int32_t count = 0; const CompetitionResult& each : player.duels)
        if (each.type == kTeamMatch && count < TeamLeagueResults::kEntries)
        {
            TeamLeagueResult& match = told.lists[1][count];
            match.kind = 1;
            match.names[0] = each.name;
            match.result = each.isWon;
            match.match = ++count;
            match.time = each.time;
        }
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUERECENTRECORDINFO, told);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUERECENTRECORDINFO, TellMatches);

static void StepTeamLeague(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            if (!player.team || BattlesOf(player).fight)
                return;
            if (player.team->fights && player.duels.size() > player.team->duels)
                return EndMatch(player);
            if (player.team->left > 0 && (player.team->left -= seconds) <= 0)
                BeginMatch(player);
        });
}
ON_TICK(StepTeamLeague);
