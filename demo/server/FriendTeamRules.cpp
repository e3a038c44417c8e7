// Teams of friends: an experienced player writes tickets and leads, a newer one joins with a ticket.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/server/Travel.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/FriendTeam.h"

#include <algorithm>

namespace
{
    // The members are the friends won by public tickets. Their number is also the measure of the
    // gathered experience, so changing the list changes that too.
    struct FriendTeam // that he leads, or is in
    {
        std::vector<TicketRecord> tickets;
        std::vector<FriendTeamMember> members;
        int32_t status = 0;
    };
}

// Gathered counts 2,500 for each member, so two of them are enough.
static constexpr int32_t kLeadersLevel = 50, kNeeded = 5'000;

enum Status : int32_t // of the player
{
    kNone = 0,
    kMember = 1,
    kLeader = 2,
};

static void TellTickets(GamePeer& player)
{
    // The record has room for ten tickets. The limit in WriteTicket has to stay within that, as
    // the copy below does not check it.
    struct
    {
        TicketsHead head;
        TicketRecord tickets[10];
    } news;
    const auto& tickets = StateOf<FriendTeam>(player).tickets;
    news.head.count = int32_t(tickets.size());
    std::ranges::copy(tickets, news.tickets);
    player.Send(GAMEMSG_RESPONSE_TICKET_LIST, news);
}

static void ListTickets(GamePeer& player, const int32_t&) { TellTickets(player); }
ON_REQUEST(GAMEMSG_REQUEST_TICKET_LIST, ListTickets);

static void WriteTicket(GamePeer& player, const int32_t&)
{
    auto& tickets = StateOf<FriendTeam>(player).tickets;
    constexpr size_t max = 10;
    constexpr int32_t written = 1, noMore = 2;
    // A player below level 50 gets the same answer as one who has ten tickets already.
    const bool isGood = player.hero.level >= kLeadersLevel && tickets.size() < max;
    if (isGood)
    {
        TicketRecord& ticket = tickets.emplace_back(TicketRecord{ .type = 1, .status = TicketRecord::kUnused });
        // The ticket is in the list by now, so the first one counts as 1 and gets LANTERN32020,
        // the tenth LANTERN41137. As tickets are not removed from the list, even when used, no
        // code comes twice.
        ticket.code = Format(u"LANTERN%05d", 31'007 + 1'013 * int32_t(tickets.size()));
    }
    player.Send(GAMEMSG_RESPONSE_TICKET_MAKE, isGood ? written : noMore);
    TellTickets(player);
}
ON_REQUEST(GAMEMSG_REQUEST_TICKET_MAKE, WriteTicket);

// Somebody takes a public ticket at once.
static void PublishTicket(GamePeer& player, const TicketPublicity& wish)
{
    FriendTeam& own = StateOf<FriendTeam>(player);
    const auto ticket =
        std::ranges::find_if(own.tickets, [&](const TicketRecord& each) { return each.code == wish.code; });
    // The number of members picks the next friend below, so it has to stay under the number of
    // other players.
    if (ticket == own.tickets.end() || own.members.size() >= std::size(kOtherPlayers))
        return;
    // Taking a ticket back changes only its status; a friend who came by it stays in the team.
    ticket->status = wish.takeBack ? TicketRecord::kUnused : TicketRecord::kUsed;
    if (!wish.takeBack)
    {
        const OtherPlayer& friendly = kOtherPlayers[own.members.size()];
        // Friends of level 15 and above get state 2, the others 1.
        FriendTeamMember& member = own.members.emplace_back(FriendTeamMember{
            .personId = friendly.personId, .level = friendly.level, .state = friendly.level > 14 ? 2 : 1 });
        member.name = friendly.name;
        own.status = kLeader;
        player.Send(
            GAMEMSG_RESPONSE_FRIEND_TEAM_LEADERINFO, FriendTeamLeader{ .personId = player.GetConfig().personId });
    }
    TellTickets(player);
}
ON_REQUEST(GAMEMSG_REQUEST_TICKET_PUBLIC, PublishTicket);

// --- The team --------------------------------------------------------------------------------------------------------

static void TellTeam(GamePeer& player)
{
    struct
    {
        FriendTeamHead head;
        // As many places as there are other players, which is where PublishTicket stops adding
        // members.
        FriendTeamMember members[std::size(kOtherPlayers)];
    } news;
    const FriendTeam& own = StateOf<FriendTeam>(player);
    news.head = { int32_t(own.members.size()), own.status };
    std::ranges::copy(own.members, news.members);
    player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_LIST, news);
}

static void ListTeam(GamePeer& player, const int32_t&) { TellTeam(player); }
ON_REQUEST(GAMEMSG_REQUEST_FRIEND_TEAM_LIST, ListTeam);

static void JoinTeam(GamePeer& player, const FriendTeamMake& wish)
{
    constexpr int32_t wrongTicket = 3316;
    constexpr std::u16string_view good = u"LANTERN12345";
    FriendTeam& own = StateOf<FriendTeam>(player);
    // A public wish needs no code. One who already leads or belongs to a team is turned away with
    // the same number as one with a wrong ticket.
    if (own.status != kNone || (!wish.isPublic && wish.code != good))
        return player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_MAKE, wrongTicket);
    own.status = kMember;
    const OtherPlayer& leader = kOtherPlayers[2];
    // The player learns who leads him, then that it worked (0), then the team as it stands. The
    // leader is not entered in members, so that list stays empty here.
    FriendTeamLeader news{ .personId = leader.personId, .level = leader.level };
    news.name = leader.name;
    player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_LEADERINFO, news);
    player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_MAKE, int32_t(0));
    TellTeam(player);
}
ON_REQUEST(GAMEMSG_REQUEST_FRIEND_TEAM_MAKE, JoinTeam);

static void Release(GamePeer& player, const FriendTeamRelease& wish)
{
    constexpr int32_t done = 3, left = 1, gone = 4;
    FriendTeam& own = StateOf<FriendTeam>(player);
    // Leaving dissolves the whole list and frees him to join again, while his tickets remain.
    // Otherwise one member is sent away: the status stays as it is, and a person who is not in the
    // team gets no answer.
    if (wish.kind == FriendTeamRelease::kLeaves)
    {
        own.members.clear();
        own.status = kNone;
        return player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_RELEASE, FriendTeamAnswer{ .kind = done, .result = left });
    }
    if (std::erase_if(own.members, [&](const FriendTeamMember& member) { return member.personId == wish.personId; }))
        player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_RELEASE, FriendTeamAnswer{ .kind = done, .result = gone });
}
ON_REQUEST(GAMEMSG_REQUEST_FRIEND_TEAM_RELEASE, Release);

// Worked out from the team each time and stored nowhere: one member makes 2,500, two make 5,000.
static int64_t Gathered(GamePeer& player) { return int64_t(StateOf<FriendTeam>(player).members.size()) * 2'500; }

static void TellExperience(GamePeer& player, const uint8_t&)
{
    player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_GET,
        FriendTeamExperience{ .gathered = Gathered(player), .needed = kNeeded });
}
ON_REQUEST(GAMEMSG_REQUEST_FRIEND_TEAM_ACC_EXP_GET, TellExperience);

static void TellFriendTeams(GamePeer& player) { player.SendPacked(GAMEMSG_RESPONSE_FRIEND_TEAM_ENABLE, int32_t(1)); }

static void UseExperience(GamePeer& player, const int32_t& place)
{
    Fighter* const member = FindMember(player, place);
    // The place comes from the request, so it may name nobody. That and too little experience end
    // here without an answer.
    if (!member || Gathered(player) < kNeeded)
        return;
    member->level++;
    TellMember(player, place);
    // Emptying the team is what spends the experience, because Gathered counts the members. With
    // three of them all 7,500 are gone, though only 5,000 were needed. The status does not change.
    StateOf<FriendTeam>(player).members.clear(); // they have to gather anew
    player.Send(GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_USE, int64_t(kNeeded));
    TellTeam(player);
}
ON_REQUEST(GAMEMSG_REQUEST_FRIEND_TEAM_ACC_EXP_USE, UseExperience);

// They all are in the village.
static void GoToFriend(GamePeer& player, const FriendTeamWarp& wish)
{
    const ServerConfig& config = player.GetConfig();
    // Wherever the friend is listed, the way leads to the starting place of the server's settings.
    // During a fight the wish is ignored, so that nobody leaves a battle by it.
    if (FindOtherPerson(wish.personId) && !BattlesOf(player).fight)
        MoveToMap(player, config.map, config.x, config.y);
}
ON_ENTRY(TellFriendTeams);
ON_REQUEST(GAMEMSG_REQUEST_FRIEND_TEAM_WARP, GoToFriend);
