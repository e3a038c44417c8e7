// A raid group: the player's party and those whom he invites. They come at once, and are ready when he asks.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Party.h"
#include "demo/server/Rules.h"
#include "demo/world/Fighting.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/RaidGroup.h"

#include <algorithm>
#include <array>

namespace
{
    constexpr Given<int16_t> kGroup{ 1 };
    constexpr int32_t kParties = 10;

    // The whole raid, kept in the state of the player who founded it. It exists from Found, which
    // creates it through StateOf, to Disband, which ends it. The other handlers look with
    // FindState and do nothing without one. Members stand in a fixed grid of parties and places,
    // and a place is free while isThere is 0. After a change the client gets whole parties, not
    // single members.
    struct Raid
    {
        std::array<RaidParty, kParties> parties;

        // The places in requests come from the client, so each is checked here before it is used
        // as an index; null means it lies outside the grid.
        RaidGroupMember* Find(RaidPlace place)
        {
            const bool isInside = place.IsSet() && place.party < kParties && place.member < RaidParty::kMembers;
            return isInside ? &parties[size_t(place.party)].members[place.member] : nullptr;
        }
        // Goes party by party, so a gap left by Expel is filled before a later party grows. Gives
        // an empty RaidPlace if no place is free.
        RaidPlace FindFree()
        {
            for (int32_t party = 0; party < kParties; party++)
                for (int32_t member = 0; member < RaidParty::kMembers; member++)
                    if (!Find({ party, member })->isThere)
                        return { party, member };
            return {};
        }
    };
}

// Life depends on the id alone, so that the bars differ but stay the same each time: the remainder
// by 4 is the number of tenths missing. Id 7 has 7 % 4 = 3 and so 7 tenths of full life; an id
// divisible by 4 has all of it. The multiplication comes before the division to keep the integer
// result exact to the point.
static RaidGroupMember MakeMember(int32_t id, std::u16string_view name, int32_t level, int32_t kind, int32_t role)
{
    RaidGroupMember member{ .isThere = 1,
        .id = id,
        .level = level,
        .maxLife = demo::MaxLife(level),
        .life = demo::MaxLife(level) * (10 - id % 4) / 10,
        .kind = kind,
        .role = role,
        .value = role == RaidGroupMember::kLeader ? 0 : -1,
        .postId = id };
    member.name = name;
    return member;
}

static RaidGroupMember MakeMember(const OtherPlayer& other)
{
    constexpr int32_t swordswoman = 11; // the lists show the sword alone
    return MakeMember(other.charId.Value(), other.name, other.level, swordswoman, RaidGroupMember::kMember);
}

// Call it only when the raid is known to exist: StateOf would otherwise create an empty one, and
// IsInRaid would then be true.
static void Tell(GamePeer& player, uint16_t type, int32_t party)
{
    player.Send(type, RaidPartyOf{ party, StateOf<Raid>(player).parties[size_t(party)] });
}

bool IsInRaid(const GamePeer& player) { return FindState<Raid>(player); }

static void Found(GamePeer& player, const int32_t&)
{
    Party& party = StateOf<Party>(player);
    // Only the leader of a party with members can found a raid, and not a second one. This must be
    // tested before StateOf below, which creates the raid.
    if (FindState<Raid>(player) || party.members.empty() || party.leader != player.GetConfig().charUnique)
        return;
    const ServerConfig& config = player.GetConfig();
    RaidParty& first = StateOf<Raid>(player).parties[0];
    RaidGroupMember* place = first.members;
    *place++ = MakeMember(
        config.charUnique.value, player.hero.name, player.hero.level, player.hero.kind, RaidGroupMember::kLeader);
    for (const CharId id : party.members)
        if (const OtherPlayer* const other = FindOtherPlayer(id))
            *place++ = MakeMember(*other);
    player.Send(GAMEMSG_RESPONSE_RAIDGROUPCREATE, RaidPartyOf{ kGroup, first });
}
ON_REQUEST(GAMEMSG_REQUEST_RAIDGROUPCREATE, Found);

static void Invite(GamePeer& player, const RaidInviteRequest& request)
{
    Raid* const raid = FindState<Raid>(player);
    const OtherPlayer* const invited = FindOtherPlayer(request.name);
    if (!raid || !invited)
        return;
    // Searched by id through all parties, so nobody can stand in two places.
    for (const RaidParty& party : raid->parties)
        if (std::ranges::find(party.members, invited->charId.Value(), &RaidGroupMember::id) != std::end(party.members))
            return;
    const RaidPlace place = raid->FindFree();
    *raid->Find(place) = MakeMember(*invited);
    Tell(player, GAMEMSG_RESPONSE_RAIDGROUPADDMEMBER, place.party);
    player.Send(GAMEMSG_RESPONSE_RAIDGROUPNOTIFYMSG, RaidNotice{ .kind = 0, .who = place });
}
ON_REQUEST(RaidInviteRequest::kType, Invite);

static void Move(GamePeer& player, const RaidMoveRequest& request)
{
    Raid* const raid = FindState<Raid>(player);
    if (!raid || !raid->Find(request.from) || !raid->Find(request.to))
        return;
    // An exchange covers both cases: with an empty place it is a simple move, with a taken one the
    // two members trade. Both parties are sent, even if they are the same.
    std::swap(*raid->Find(request.from), *raid->Find(request.to));
    player.Send(GAMEMSG_RESPONSE_RAIDGROUPMEMBERCHANGE,
        RaidExchange{ { request.from.party, request.to.party },
            { raid->parties[size_t(request.from.party)], raid->parties[size_t(request.to.party)] } });
}
ON_REQUEST(RaidMoveRequest::kType, Move);

static void Promote(GamePeer& player, const RaidPromotion& request)
{
    Raid* const raid = FindState<Raid>(player);
    RaidGroupMember* const member = raid ? raid->Find(request.who) : nullptr;
    if (!member || !member->isThere || request.role < RaidGroupMember::kMember ||
        request.role > RaidGroupMember::kLeader)
        return;
    // There is one leader, so the old one becomes a member first and his party is told. The new
    // role must be set after this loop, which would otherwise take it away again.
    if (request.role == RaidGroupMember::kLeader)
        for (int32_t party = 0; party < kParties; party++)
            for (RaidGroupMember& other : raid->parties[size_t(party)].members)
                if (other.role == RaidGroupMember::kLeader)
                {
                    other.role = RaidGroupMember::kMember;
                    Tell(player, GAMEMSG_RESPONSE_RAIDGROUPLIST, party);
                }
    member->role = request.role;
    Tell(player, GAMEMSG_RESPONSE_RAIDGROUPLIST, request.who.party);
}
ON_REQUEST(RaidPromotion::kType, Promote);

static void Expel(GamePeer& player, const RaidExpulsion& request)
{
    Raid* const raid = FindState<Raid>(player);
    RaidGroupMember* const member = raid ? raid->Find(request.who) : nullptr;
    // The player cannot expel himself; he goes with Leave, which ends the raid.
    if (!member || member->id == player.GetConfig().charUnique.value)
        return;
    *member = {};
    Tell(player, GAMEMSG_RESPONSE_RAIDGROUPDELLMEMBER, request.who.party);
}
ON_REQUEST(RaidExpulsion::kType, Expel);

static void Disband(GamePeer& player, const int32_t&)
{
    EndState<Raid>(player);
    player.Send(GAMEMSG_RESPONSE_RAIDGROUPDELETE, uint8_t(0));
}
ON_REQUEST(GAMEMSG_REQUEST_RAIDGROUPDELETE, Disband);

// The raid lives in his state alone, so his leaving and its end are the same thing.
static void Leave(GamePeer& player, const RaidLeaving&) { Disband(player, 0); }
ON_REQUEST(RaidLeaving::kType, Leave);

static void CheckReadiness(GamePeer& player, const RaidReadyCheck&)
{
    constexpr int32_t milliseconds = 5'000;
    // Only starts the wait of five seconds; who is ready is told by TellReadiness, on a request of
    // its own.
    if (FindState<Raid>(player))
        player.Send(GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLE, milliseconds);
}
ON_REQUEST(RaidReadyCheck::kType, CheckReadiness);

static void TellReadiness(GamePeer& player, const RaidReadyQuestion&)
{
    Raid* const raid = FindState<Raid>(player);
    for (int32_t party = 0; raid && party < kParties; party++)
    {
        RaidParty& members = raid->parties[size_t(party)];
        // Worked out anew at each question: whoever is there is ready, except Joren, and an empty
        // place is not.
        for (RaidGroupMember& member : members.members)
            member.isReady = member.isThere && member.id != kJoren.charId.Value(); // he dreams
        if (members.members[0].isThere)
            Tell(player, GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLERESULT, party);
    }
}
ON_REQUEST(RaidReadyQuestion::kType, TellReadiness);

static void GiveMoney(GamePeer& player, const int32_t& amount)
{
    Raid* const raid = FindState<Raid>(player);
    // Starts at -1 to leave out the player himself, who is counted among the members. Without a
    // raid it stays -1, and the test below refuses.
    int64_t others = -1;
    for (int32_t party = 0; raid && party < kParties; party++)
        others += std::ranges::count(raid->parties[size_t(party)].members, 1, &RaidGroupMember::isThere);
    const int64_t total = others * amount;
    // Amount is for each of the others, and a hundredth of the sum is paid on top. 500 for each of
    // four makes 2,000 and a fee of 20, so he needs 2,020. The fee is rounded down, so below a sum
    // of 100 there is none.
    if (amount > 0 && others > 0 && total + total / 100 <= player.money)
        ChangeMoney(player, -(total + total / 100));
}
ON_REQUEST(GAMEMSG_REQUEST_RAIDGROUPGIVEMONEY, GiveMoney);
