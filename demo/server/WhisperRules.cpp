// Private words: the other players answer, and do what one asks them for.
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/records/PrivateChat.h"
#include "net/records/SecretChatRequest.h"

#include <algorithm>
#include <utility>

namespace
{
    // Lets the other players answer in private chat. What the player writes in a new channel, a
    // whisper or his room ends in Answer, which looks for the word of a wish in it, says the
    // wish's answer and then grants it. The wishes are registered with ON_WISH and listed once by
    // AllWishes. Talk keeps for each player whom he shuns and who is in his room; the handlers of
    // the reject list and of the room share it, and an empty room means that he has none.
    struct Talk
    {
        std::vector<PersonId> shunned; // who may not write to him
        std::vector<CharId> room;      // who is in his private one
    };
}

static PrivateChatMember MemberOf(const OtherPlayer& player)
{
    PrivateChatMember member{ .who{ kServerId, player.personId }, .charId = player.charId, .shownServer = kServerId };
    member.name = player.name;
    return member;
}

static void Say(GamePeer& player, const OtherPlayer& speaker, std::u16string_view text, int32_t room = 0)
{
    constexpr uint8_t colour = 6;
    Whisper whisper{ .room = room, .speaker = MemberOf(speaker), .colour = colour, .level = speaker.level };
    whisper.text = text;
    player.Send(GAMEMSG_RESPONSE_SECRETCHAT, whisper);
}

// Somebody who has never met the player writes to him.
static void Introduce(GamePeer& player, const OtherPlayer& partner)
{
    // Compared by address: kJoren himself names Mira, and whoever else is asked names Joren. A
    // copy of kJoren would count as somebody else and so introduce himself.
    const OtherPlayer& other = &partner == &kJoren ? kMira : kJoren;
    PrivateChatInvitation invitation{ .partner = MemberOf(other), .level = other.level };
    invitation.text = u"I hear that you look for company.";
    invitation.greeting = other.greeting;
    player.Send(GAMEMSG_RESPONSE_SUCCESSCHATCHANNEL, invitation);
}
ON_WISH(u"stranger", u"I know somebody.", Introduce);

static const std::vector<const Wish*>& AllWishes() // by their words
{
    // Built at the first call and kept from then on, so that call must come after the static
    // ON_WISH objects have been made.
    static const auto all = InOrder<Wish>(&Wish::word);
    return all;
}

void Grant(GamePeer& player, std::u16string_view word, const OtherPlayer& asked)
{
    // The whole word has to match here, while Answer finds it anywhere in a sentence. The wish's
    // answer is not said.
    const auto wish = std::ranges::find(AllWishes(), word, &Wish::word);
    if (wish == AllWishes().end())
        return LogError("nobody grants %s", ToUtf8(word));
    (*wish)->grant(player, asked);
}

static void Answer(GamePeer& player, const OtherPlayer& partner, std::u16string_view words, int32_t room = 0)
{
    const Wish* wish = nullptr; // the longest: a "team league" is none of the others
    // A word also counts inside another one: "war" is found in "toward". Of two words of equal
    // length the earlier in the list wins, since a later one has to be longer.
    for (const Wish* const one : AllWishes())
        if (words.find(one->word) != words.npos && (!wish || one->word.size() > wish->word.size()))
            wish = one;
    if (!wish)
    {
        constexpr size_t maxInLine = 90;
        std::u16string line = u"How are you? Say ";
        for (const Wish* const one : AllWishes())
        {
            // A full line is said and begun anew before the word that would take it past 90. The
            // separator is not counted: 84 characters and a word of 6 still fit, and make 92 with
            // the comma and the space.
            if (line.size() + one->word.size() > maxInLine)
                Say(player, partner, std::exchange(line, u""), room);
            line += std::u16string(one->word) + (one == AllWishes().back() ? u"." : u", ");
        }
        return Say(player, partner, line, room);
    }
    // The words go first, so that the player reads the answer before whatever the grant sends him.
    Say(player, partner, wish->answer, room);
    wish->grant(player, partner);
}

static void OpenChannel(GamePeer& player, const SecretChatRequest& request)
{
    // The name is tried when the numbers lead to nobody.
    const OtherPlayer* partner = FindOtherPlayer(request.partner.charId, request.partner.who.NumberThere());
    if (!partner)
        partner = FindOtherPlayer(request.partner.name);
    PrivateChatChannel channel;
    // Nobody found: the refusal is an empty invitation, under the same message with which
    // Introduce sends a real one.
    if (!partner)
        return player.Send(GAMEMSG_RESPONSE_SUCCESSCHATCHANNEL, PrivateChatInvitation());
    const std::u16string words(request.text);
    channel.partner = MemberOf(*partner);
    channel.text = words;
    channel.greeting = partner->greeting;
    channel.level = partner->level;
    // The channel is announced before anything is said in it. Without opening words he stays
    // silent; Answer would find no wish in an empty text and recite the whole list.
    player.Send(GAMEMSG_RESPONSE_MAKESECRETCHATCHANNEL, channel);
    if (!words.empty())
        Answer(player, *partner, words);
}
ON_REQUEST(SecretChatRequest::kType, OpenChannel);

// --- Who may not write to the player ---------------------------------------------------------------------------------

static void TellShunned(GamePeer& player, std::u16string_view changed = {}, bool isRemoval = false)
{
    RejectList list{ .isRemoval = isRemoval };
    size_t place = 0;
    // The whole list goes out after a change too, with the name it concerns. Each id is looked up
    // without a check for null, which holds because Shun lets in just those that FindOtherPerson
    // knows. It refuses repeats as well, so nobody takes two places.
    for (const PersonId personId : StateOf<Talk>(player).shunned)
    {
        list.entries[place].personId = personId;
        list.entries[place].name = FindOtherPerson(personId)->name;
        list.servers[place] = kServerId;
        list.online[place++] = true;
    }
    list.name = changed;
    player.Send(GAMEMSG_RESPONSE_REJECTPLAYERLIST, list);
}
static void ListShunned(GamePeer& player) { TellShunned(player); }
ON_REQUEST(RejectListRequest::kType, ListShunned);

static void LookForShunned(GamePeer& player, const RejectQuestion& question)
{
    // A mere lookup by name: the answer repeats the question and adds the id, or -1 in remove when
    // nobody is called so. The list stays as it is.
    RejectAnswer answer = question;
    if (const OtherPlayer* const other = FindOtherPlayer(question.name))
        answer.personId = other->personId;
    else
        answer.remove = -1;
    player.Send(GAMEMSG_RESPONSE_CONECT_CHARIC, answer);
}
ON_REQUEST(RejectQuestion::kType, LookForShunned);

static void Shun(GamePeer& player, const RejectChange& change)
{
    std::vector<PersonId>& shunned = StateOf<Talk>(player).shunned;
    const OtherPlayer* const other = FindOtherPerson(change.id);
    if (!other || std::ranges::count(shunned, change.id))
        return;
    shunned.push_back(change.id);
    TellShunned(player, other->name);
}
ON_REQUEST(RejectChange::kAdd, Shun);

static void HearAgain(GamePeer& player, const RejectChange& change)
{
    // The erase gives the number removed, so an id that was not in the list sends nothing.
    if (std::erase(StateOf<Talk>(player).shunned, change.id))
        TellShunned(player, FindOtherPerson(change.id)->name, true);
}
ON_REQUEST(RejectChange::kRemove, HearAgain);

// ---------------------------------------------------------------------------------------------------------------------

static void HearWhisper(GamePeer& player, const WhisperRequest& request)
{
    if (const OtherPlayer* const partner = FindOtherPerson(request.who.NumberThere()))
        Answer(player, *partner, request.text);
}
ON_REQUEST(WhisperRequest::kType, HearWhisper);

// --- Rooms -----------------------------------------------------------------------------------------------------------

static constexpr Given<int32_t> kRoom{ 1 }; // a player has one at a time

static void FoundRoom(GamePeer& player, const RoomFoundingRequest& request)
{
    const OtherPlayer* const partner = FindOtherPerson(request.partner.who.NumberThere());
    const OtherPlayer* const added = FindOtherPlayer(request.name);
    if (!partner)
        return;
    // The second guest must be somebody other than the partner, or the room would hold the same
    // person twice.
    if (!added || added == partner)
        return player.Send(GAMEMSG_RESPONSE_PRIVATECHATROOM_CANTMAKECHATCHANNE, MemberOf(*partner));
    // Replaces a room he may still have. The partner comes first, and InviteIntoRoom later names
    // whoever is in front as the one the room began with.
    StateOf<Talk>(player).room = { partner->charId, added->charId };
    player.Send(
        GAMEMSG_RESPONSE_PRIVATECHATROOM_CHANGEROOMMODE, RoomGrown{ kRoom, MemberOf(*partner), MemberOf(*added) });
    Say(player, *added, u"Hello, you two!", kRoom);
}
ON_REQUEST(RoomFoundingRequest::kType, FoundRoom);

static void InviteIntoRoom(GamePeer& player, const RoomInviteRequest& request)
{
    auto& room = StateOf<Talk>(player).room;
    const OtherPlayer* const added = FindOtherPlayer(request.name);
    // An invitation into another room, before a founding, of somebody unknown or of one who is
    // already inside is dropped without an answer.
    if (request.room != kRoom || room.empty() || !added || std::ranges::find(room, added->charId) != room.end())
        return;
    const OtherPlayer* const first = FindOtherPlayer(room.front());
    room.push_back(added->charId);
    player.Send(GAMEMSG_RESPONSE_PRIVATECHATROOM_ADDMEMBER,
        RoomGrown{ kRoom, first ? MemberOf(*first) : PrivateChatMember(), MemberOf(*added) });
}
ON_REQUEST(RoomInviteRequest::kType, InviteIntoRoom);

static void HearRoom(GamePeer& player, const RoomLineRequest& request)
{
    auto& room = StateOf<Talk>(player).room;
    // The length of the line chooses who answers: with two in the room, 7 characters give 7 % 2 =
    // 1, the second, and 8 give the first. The test for an empty room has to come before, as the
    // remainder would divide by zero.
    if (request.room == kRoom && !room.empty())
        if (const size_t who = std::u16string_view(request.text).size() % room.size();
            const OtherPlayer* const speaker = FindOtherPlayer(room[who]))
            Answer(player, *speaker, request.text, kRoom);
}
ON_REQUEST(RoomLineRequest::kType, HearRoom);

static void LeaveRoom(GamePeer& player, const RoomLeaveRequest&) { StateOf<Talk>(player).room.clear(); }
ON_REQUEST(RoomLeaveRequest::kType, LeaveRoom);
