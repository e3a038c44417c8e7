// The team league: the player forms a team, alone or with others, and has a match as soon as it stands.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Duels.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/TeamLeague.h"

#include <algorithm>

namespace
{
    // The bit in the player's status that marks him as applied. NameMercenaries sets it; LeaveTeam
    // and EndMatch clear it.
    constexpr uint64_t kApplied = 0x10000000;
    constexpr Given<int32_t> kTeam{ 7 };
    constexpr int32_t kPrize = 201;
    // EndMatch writes this into the duel's result, and TellMatches picks out the team matches by
    // it.
    constexpr uint8_t kTeamMatch = 6; // among all results
    constexpr float kUntilMatch = 25;
    // These numbers go to the client as they are.
    enum Phase : uint8_t
    {
        kForming = 1,
        kMatches = 3,
        kOver = 7,
    };

    struct LeagueTeam
    {
        // Also the limit for Invite: no more others than this number may join, and with 0 nobody
        // can.
        int32_t mode = kThreeAgainstThree;
        // Borrowed pointers; the team does not own the players.
        std::vector<const OtherPlayer*> others;
        float left = 0; // until the match, in seconds; 0: the team does not stand yet
        // How many results the duel book held when the match began. One more than that means that
        // the match is over.
        size_t duels = 0;
        bool fights = false;
        int32_t point = 1'200;
    };
}

static void TellPhase(GamePeer& player, Phase phase, float seconds)
{
    // The client counts in thousandths: 25 seconds go out as 25000.
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_STATUS,
        TeamLeagueStatus{ .status = phase, .milliseconds = int32_t(1000 * seconds), .applicants = 12 });
}

static void OpenTeamLeague(GamePeer& player, const OtherPlayer&)
{
    StateOf<LeagueTeam>(player); // he may look for others
    // The 180 seconds are only shown. The countdown to a match begins in NameMercenaries.
    TellPhase(player, kForming, 180);
}
ON_WISH(u"team league", u"Find yourself a team.", OpenTeamLeague);

static void Apply(GamePeer& player, const int32_t&)
{
    // This only gives the team its number; the application is complete once NameMercenaries has
    // answered with kIsDone.
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_APPLY, TeamLeagueApplied{ .team = kTeam });
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_APPLY, Apply);

static void ChooseMode(GamePeer& player, const TeamLeagueModeRequest& request)
{
    LeagueTeam* const team = FindState<LeagueTeam>(player);
    if (!team)
        return;
    team->mode = request.mode;
    TeamLeagueModeNews news{ .mode = uint8_t(request.mode) };
    uint8_t* named = news.slots;
    // Place 0 is left out. The members that exist are written without gaps, so places 1 and 3 fill
    // the first two slots, and the loop ends when either the squad or the room in the message
    // does.
    for (int32_t place = 1; place < int32_t(BattlesOf(player).squad.size()) && named != std::end(news.slots); place++)
        if (FindMember(player, place))
            *named++ = uint8_t(place);
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_SETUSERMODE, news);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_SETUSERMODE, ChooseMode);

static void NameMercenaries(GamePeer& player, const TeamLeagueSlotsRequest&)
{
    LeagueTeam* const team = FindState<LeagueTeam>(player);
    if (!team)
        return;
    SetStatus(player, {}, kApplied, true);
    // From here StepTeamLeague counts down and begins the match. Naming them again starts the time
    // anew.
    team->left = kUntilMatch;
    player.Send(
        GAMEMSG_RESPONSE_BFTEAMLEAGUE_APPLY, TeamLeagueApplied{ .team = kTeam, .step = TeamLeagueApplied::kIsDone });
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_SETAPPLYSOL, NameMercenaries);

static void DescribeTeam(GamePeer& player, const int32_t&)
{
    LeagueTeam* const team = FindState<LeagueTeam>(player);
    constexpr int32_t heroine = 41;
    if (!team)
        return;
    BFTeamRoomInfo room{ .room = kTeam,
        .ownPoint = team->point,
        .mayInvite = 1,
        .mode = team->mode,
        .rating = team->point,
        .roomId = kTeam };
    // The others only; the player himself is not among these members. Their number is held down by
    // the limit in Invite.
    for (size_t i = 0; i < team->others.size(); i++)
    {
        const OtherPlayer& other = *team->others[i];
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
    LeagueTeam* const team = FindState<LeagueTeam>(player);
    // There is no answer while no countdown runs.
    if (team && team->left > 0)
        TellPhase(player, kForming, team->left);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_STATUS, TellTimeLeft);

static void Invite(GamePeer& player, const cltMsg& msg)
{
    LeagueTeam* const team = FindState<LeagueTeam>(player);
    // The name is a field of 24 characters at the start of the message.
    const OtherPlayer* const other = FindOtherPlayer(FieldText(msg.Records<char16_t>(0, 24)));
    // Unknown names, a full team and somebody who is already in it are passed over without an
    // answer. The team is tested before its list is read.
    if (!other || !team || team->others.size() >= size_t(team->mode) ||
        std::ranges::find(team->others, other) != team->others.end())
        return;
    team->others.push_back(other);
    // Sends the whole room again, just as if the client had asked; the number is not used.
    DescribeTeam(player, 0);
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_INVITEPARTY, Invite);

static void LeaveTeam(GamePeer& player, const int32_t&)
{
    // With the state gone StepTeamLeague finds no team, so a running countdown ends as well.
    EndState<LeagueTeam>(player);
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
        // Filter 1 leaves only one against one, 2 only the other mode, and any other value lists
        // both.
        if ((request.filter == 1 && mode != kOneAgainstOne) || (request.filter == 2 && mode == kOneAgainstOne))
            continue;
        // The total is the index of the next entry and, at the end, the number of entries.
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
    LeagueTeam& team = StateOf<LeagueTeam>(player);
    BFTeamMatchInfo match{ .ranks = { 14, 15 } };
    const auto name = [&](int32_t side, size_t place, std::u16string_view text)
    {
        BFTeamMatchInfo::Player& one = match.players[side][place];
        // The first of each side leads it.
        one.isLeader = place == 0;
        one.value52 = one.value56 = 0;
        one.name = text;
    };
    name(0, 0, player.hero.name);
    // The player has place 0, so the others move up by one.
    for (size_t i = 0; i < team.others.size(); i++)
        name(0, i + 1, team.others[i]->name);
    // The other side has a single name, the same player that the duel below is fought against.
    name(1, 0, kOtherPlayers[2].name);
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHINFO, match);
    TellPhase(player, kMatches, 120);
    team.fights = true;
    // Must be noted before the duel starts, so that its result is seen as a new one.
    team.duels = StateOf<DuelBook>(player).results.size();
    Duel(player, kOtherPlayers[2], 4);
}

static void EndMatch(GamePeer& player)
{
    auto& results = StateOf<DuelBook>(player).results;
    // There has to be a last result. StepTeamLeague makes sure of it by calling only when the book
    // has grown since the match began.
    const bool isWon = results.back().isWon;
    results.back().type = kTeamMatch;
    // The message carries the new points and the change: from 1200 a victory leads to 1224, a
    // defeat to 1182.
    BFTeamRewardInfo reward{ .experience = isWon ? 900 : 300,
        .point = StateOf<LeagueTeam>(player).point + (isWon ? 24 : -18),
        .pointChange = isWon ? 24 : -18,
        .won = isWon,
        .lost = !isWon,
        .isVictory = isWon };
    // The prize goes into a copy of the bag first. Without room for it the reward is still sent,
    // but names no things.
    if (GamePeer::Bag bag = player.bag; isWon && PutInto(bag, MakeThing(kPrize, 3)))
    {
        SetBag(player, bag, kGiven);
        reward.items[0] = kPrize;
        reward.counts[0] = 3;
    }
    player.Send(GAMEMSG_RESPONSE_BFTEAMLEAGUE_REWARD, reward);
    // Only now, since the reward above has read the team's points. Whoever wants another match has
    // to form a new team.
    EndState<LeagueTeam>(player);
    SetStatus(player, {}, kApplied, false);
    TellPhase(player, kOver, 0);
}

static void TellMatches(GamePeer& player, const int32_t&)
{
    TeamLeagueResults told{ .team = kTeam };
    // Results stand in the order in which they were added. If there are more team matches than
    // entries, the first ones are told.
    for (int32_t count = 0; const CompetitionResult& each : StateOf<DuelBook>(player).results)
        if (each.type == kTeamMatch && count < TeamLeagueResults::kEntries)
        {
            TeamLeagueResult& match = told.lists[1][count];
            match.kind = 1;
            match.names[0] = each.name;
            match.result = each.isWon;
            // Raised only here, after count has served as the index: entry 0 is match 1.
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
            LeagueTeam* const team = FindState<LeagueTeam>(player);
            // While a fight is on, neither the countdown nor the end of a match is looked at.
            if (!team || BattlesOf(player).fight)
                return;
            // EndMatch removes the team, so the pointer must not be used afterwards; hence the
            // return.
            if (team->fights && StateOf<DuelBook>(player).results.size() > team->duels)
                return EndMatch(player);
            // Only the tick that brings the time to 0 or below begins the match. Later ticks fail
            // the first test, so it begins once.
            if (team->left > 0 && (team->left -= seconds) <= 0)
                BeginMatch(player);
        });
}
ON_TICK(StepTeamLeague);
