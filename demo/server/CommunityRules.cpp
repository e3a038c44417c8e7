// Parties and friends: the other players say yes.
#include "core/Format.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Party.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "game/community/NFriendList_Client.h"
#include "net/GameMsg.h"
#include "net/records/ChatRequest.h"
#include "net/records/Friends.h"
#include "net/records/Party.h"
#include "net/records/PersonRequests.h"

#include <algorithm>

namespace
{
    // The set starts with kElin, so she counts as a friend before any request has been made. Being
    // a set it drops repeats, which Befriend uses to tell new friends from old ones.
    struct Friends
    {
        std::set<PersonId> persons = { kElin.personId };
    };
}

// --- Parties ---------------------------------------------------------------------------------------------------------

static constexpr Given<int32_t> kParty{ 1 };
// The player is counted too. FoundParty starts with two members, so TakeAlong has room for one
// more.
static constexpr int32_t kMaxMembers = 3;

static PartyPerson PersonOf(const OtherPlayer& player)
{
    PartyPerson person{ .charId = player.charId, .level = player.level };
    person.name = player.name;
    return person;
}

static PartyPerson PersonOf(const ServerConfig& config)
{
    PartyPerson person{ .charId = config.charUnique, .level = config.level };
    person.name = config.character;
    return person;
}

// Both ways into a party end here: the player's own request with playerLeads true, an accepted
// invitation with false. A player who already has members keeps that party, and nothing is sent.
static void FoundParty(GamePeer& player, const OtherPlayer& member, bool playerLeads, uint8_t mode)
{
    Party& party = StateOf<Party>(player);
    const PartyPerson self = PersonOf(player.GetConfig()), other = PersonOf(member);
    if (!party.members.empty())
        return;
    // The player's own id is in the list as well. An empty list therefore means no party, and the
    // smallest party has two entries.
    party.members = { self.charId, other.charId };
    party.leader = playerLeads ? self.charId : other.charId;
    party.mode = mode;
    player.Send(GAMEMSG_RESPONSE_PARTY_CREATEJOIN, PartyFounded{ .party = kParty,
                                                       .leader = playerLeads ? self : other,
                                                       .member = playerLeads ? other : self,
                                                       .mode = mode });
}

static const OtherPlayer* WhoIsMeant(CharId charId, PersonId personId) { return FindOtherPlayer(charId, personId); }

// The other player agrees at once, so the party is founded within the request itself. An unknown
// person gets no reply.
static void Found(GamePeer& player, const PartyFounding& request)
{
    if (const OtherPlayer* const member = WhoIsMeant(request.charId, request.personId))
        FoundParty(player, *member, true, request.mode);
}
ON_REQUEST(PartyFounding::kType, Found);

static void FindByName(GamePeer& player, const ChatOrder& wish)
{
    struct Found
    {
        int32_t result = 1; // 0: good
        int32_t charId = 0;
    };
    // Only an invitation to a party looks for the name. Any other order leaves the pointer null
    // and is answered like an unknown name, with result 1 and charId 0.
    const OtherPlayer* const other = wish.order == ChatOrder::InviteToParty ? FindOtherPlayer(wish.name) : nullptr;
    player.Send(GAMEMSG_RESPONSE_CHATORDER, other ? Found{ 0, other->charId.Value() } : Found());
}
ON_REQUEST(ChatOrder::kType, FindByName);

// This only puts the question and changes no state. The party comes into being in
// FollowInvitation, when the player's answer names the inviter again.
static void InviteToParty(GamePeer& player, const OtherPlayer& inviter)
{
    PartyQuestion question{ .inviter = inviter.charId };
    question.name = inviter.name;
    if (StateOf<Party>(player).members.empty())
        player.Send(GAMEMSG_RESPONSE_PARTY_CREATEINVITE, question);
}
ON_WISH(u"party", u"Come along, then.", InviteToParty);

// The inviter leads here, so FoundParty gets false, and the mode is the one sent with the answer.
static void FollowInvitation(GamePeer& player, const PartyFoundingAnswer& answer)
{
    if (const OtherPlayer* const inviter = FindOtherPlayer(answer.inviter))
        FoundParty(player, *inviter, false, answer.mode);
}
ON_REQUEST(PartyFoundingAnswer::kType, FollowInvitation);

static void TakeAlong(GamePeer& player, const PartyInviteRequest& request)
{
    Party& party = StateOf<Party>(player);
    const OtherPlayer* const member = WhoIsMeant(request.charId, request.personId);
    // Only the leader of an existing party may add someone, and nobody twice. With two members the
    // size test passes, since 2 is below 3; with three the request is dropped without a reply. The
    // null test has to come first, because the last test reads member->charId.
    if (!member || party.members.empty() || party.members.size() >= kMaxMembers ||
        party.leader != player.GetConfig().charUnique ||
        std::ranges::find(party.members, member->charId) != party.members.end())
        return;
    party.members.push_back(member->charId);
    player.Send(GAMEMSG_RESPONSE_PARTY_ADDUSER,
        PartyNewMember{ .person = PersonOf(*member), .mode = party.mode, .refuseDouble = 1 });
}
ON_REQUEST(PartyInviteRequest::kType, TakeAlong);

// Nobody is a party alone.
static void GoOut(GamePeer& player, CharId charId)
{
    // A reference, so that erasing and clearing change the stored party and not a copy.
    auto& members = StateOf<Party>(player).members;
    struct PartyId
    {
        int32_t party = kParty;
    };
    const auto gone = std::ranges::find(members, charId);
    // Ids that are not in the party end here, so Leave and Expel need no membership test of their
    // own and a repeated request sends nothing.
    if (gone == members.end())
        return;
    members.erase(gone);
    player.Send(GAMEMSG_RESPONSE_PARTY_DELUSER, PartyMemberGone{ .charId = { charId } });
    // Someone else has left and at least two remain, so the party goes on. Of three members one is
    // expelled, two are left, and the function returns here.
    if (charId != player.GetConfig().charUnique && members.size() > 1)
        return;
    // Of two members the other one is expelled and one is left, so the party is dissolved and the
    // player told. If the player is the one who left, the message about the departure is the only
    // one.
    if (charId != player.GetConfig().charUnique)
        player.Send(GAMEMSG_RESPONSE_PARTY_DELETE, PartyId());
    // Emptiness is what marks the end: FoundParty and InviteToParty look at nothing else before a
    // new party may begin.
    members.clear();
}

static void Leave(GamePeer& player, const PartyLeave&) { GoOut(player, player.GetConfig().charUnique); }
ON_REQUEST(PartyLeave::kType, Leave);

static bool Leads(const GamePeer& player) { return StateOf<Party>(player).leader == player.GetConfig().charUnique; }

static void Expel(GamePeer& player, const PartyExpel& request)
{
    // Leaders cannot expel themselves; going out of one's own accord is left to Leave.
    if (Leads(player) && request.charId != player.GetConfig().charUnique)
        GoOut(player, request.charId);
}
ON_REQUEST(PartyExpel::kType, Expel);

static void HandOver(GamePeer& player, const PartyNewLeader& request)
{
    Party& party = StateOf<Party>(player);
    const OtherPlayer* const leader = FindOtherPlayer(request.charId);
    // The new leader must be a known other player and already a member. Once the leader is
    // changed, Leads turns false for the player, who can then no longer expel, take along or hand
    // over.
    if (!leader || !Leads(player) || std::ranges::find(party.members, request.charId) == party.members.end())
        return;
    party.leader = request.charId;
    PartyLeaderChange change{ .charId = request.charId };
    change.name = leader->name;
    player.Send(GAMEMSG_RESPONSE_PARTY_CHANGELEADER, change);
}
ON_REQUEST(PartyNewLeader::kType, HandOver);

static void LookForOthers(GamePeer& player, const PartyModeChange& request)
{
    Party& party = StateOf<Party>(player);
    struct Mode
    {
        uint8_t mode;
    };
    party.mode = uint8_t(request.mode);
    if (Leads(player))
        player.Send(GAMEMSG_RESPONSE_CHANGE_SEARCHMODE, Mode{ party.mode });
}
ON_REQUEST(PartyModeChange::kType, LookForOthers);

static void ListMembers(GamePeer& player, const PartyMembersRequest&)
{
    Party& party = StateOf<Party>(player);
    PartyMembers all{ .mode = party.mode, .party = kParty };
    for (size_t i = 0; i < party.members.size(); i++)
    {
        // An id that belongs to no other player is taken for the player's own. That holds because
        // the list is filled with the player's id and ids of known other players alone.
        const OtherPlayer* const other = FindOtherPlayer(party.members[i]);
        const PartyPerson person = other ? PersonOf(*other) : PersonOf(player.GetConfig());
        // The index is used unchecked, so the record array must have room for kMaxMembers entries.
        PartyMemberRecord& record = all.members[i];
        record = { .isUsed = 1,
            .isLeader = party.leader == person.charId,
            .charId = person.charId,
            .level = person.level,
            .maxLife = 100,
            .life = 100 };
        record.name = person.name;
    }
    player.Send(GAMEMSG_RESPONSE_PARTY_ALLUSER, all);
}
ON_REQUEST(PartyMembersRequest::kType, ListMembers);

// --- Friends ---------------------------------------------------------------------------------------------------------

static FriendRecord RecordOf(const OtherPlayer& other)
{
    FriendRecord record{ .key = { kServerId, other.personId }, .level = other.level, .online = 1 };
    record.name = other.name;
    return record;
}

static void TellFriends(GamePeer& player)
{
    struct
    {
        // There is room for every other player, so the count cannot run past the end even if all
        // of them are friends. The array is sent at full length, with the friends packed at the
        // front.
        FriendRecord friends[std::size(kOtherPlayers)];
    } list;
    size_t count = 0;
    for (const OtherPlayer& other : kOtherPlayers)
        if (StateOf<Friends>(player).persons.contains(other.personId))
            list.friends[count++] = RecordOf(other);
    player.Send(GAMEMSG_RESPONSE_FRIENDLIST, list);
}
ON_ENTRY(TellFriends, EntryPhase::Village);

static void Befriend(GamePeer& player, const OtherPlayer& other)
{
    // insert reports true in second only for a new entry. A friend who is asked or accepted again
    // therefore causes no second message.
    if (StateOf<Friends>(player).persons.insert(other.personId).second)
        player.Send(GAMEMSG_RESPONSE_FRIENDADDACCEPT, RecordOf(other));
}

static void AskFriend(GamePeer& player, const FriendRequest& request)
{
    if (const OtherPlayer* const other = FindOtherPlayer(request.name))
        Befriend(player, *other);
}
ON_REQUEST(FriendRequest::kType, AskFriend);

// Only a question, and none for somebody who is a friend already. The friendship is entered when
// the answer reaches AcceptFriend.
static void AskForFriendship(GamePeer& player, const OtherPlayer& asking)
{
    FriendAsks question{ .key = { kServerId, asking.personId } };
    question.name = asking.name;
    if (!StateOf<Friends>(player).persons.contains(asking.personId))
        player.Send(GAMEMSG_RESPONSE_FRIENDADD, question);
}
ON_WISH(u"friend", u"I hoped you would ask.", AskForFriendship);

static void AcceptFriend(GamePeer& player, const FriendAcceptance& answer)
{
    if (const OtherPlayer* const other = FindOtherPerson(answer.key.NumberThere()))
        Befriend(player, *other);
}
ON_REQUEST(FriendAcceptance::kType, AcceptFriend);

static void ForgetFriend(GamePeer& player, const FriendRemoval& request)
{
    // erase returns how many entries went, 0 or 1, so the removal is confirmed only if there was a
    // friendship to end. The request itself serves as the reply.
    if (StateOf<Friends>(player).persons.erase(request.key.NumberThere()))
        player.Send(GAMEMSG_RESPONSE_FRIENDDEL, request);
}
ON_REQUEST(FriendRemoval::kType, ForgetFriend);

// The memo goes straight back to the player and is not kept in Friends. Notes on persons who are
// no friends get no reply.
static void NoteOnFriend(GamePeer& player, const FriendMemo& request)
{
    struct
    {
        FullPersonId key;
        TextField<24> name;
        TextField<64> memo;
    } noted{ request.key, {}, {} };
    noted.memo = request.memo;
    if (StateOf<Friends>(player).persons.contains(request.key.NumberThere()))
        player.Send(GAMEMSG_RESPONSE_FRIENDMEMO, noted);
}
ON_REQUEST(FriendMemo::kType, NoteOnFriend);
