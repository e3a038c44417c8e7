// The post office: letters to the other players, who write back. What a letter carries has left the bag at that moment,
// and lies with the letter until somebody takes it.
#include "base/NDate.h"
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Post.h"
#include "demo/server/Rules.h"
#include "game/community/PostLetter.h"
#include "net/GameMsg.h"
#include "net/records/PostOffice.h"
#include "platform/Clock.h"

#include <cstring>
#include <iterator>

namespace
{
    // Grows at the end with each letter sent or taken; ListRecords reads it backwards.
    struct PostRecord
    {
        std::vector<PostRecordEntry> entries; // what was sent and taken
    };
}

// The sender pays one hundredth on top of the money, rounded down: 250 coins cost 252, and less
// than 100 go without a fee.
static constexpr int64_t kFeeShare = 100;

// Box 0 is the post office and 1 the house; other numbers are dropped before they can index the
// mailbox. New letters are appended, so the list holds the 25 oldest, and later ones show up as
// those are taken.
static void ListLetters(GamePeer& player, const PostListRequest& request)
{
    constexpr size_t max = 25;
    if (request.box != 0 && request.box != 1)
        return;
    const std::vector<PostLetter>& letters = StateOf<Mailbox>(player).letters[size_t(request.box)];
    struct
    {
        uint16_t count;
        int16_t box;
        uint8_t unused[4];
        PostLetter letters[max];
    } list{};
    list.count = uint16_t(std::min(letters.size(), max));
    list.box = int16_t(request.box);
    std::copy_n(letters.begin(), list.count, list.letters);
    player.Send(GAMEMSG_RESPONSE_POSTOFFICE_RECVLIST, list);
}

static void AnswerWithLetters(GamePeer& player, const cltMsg& msg) // asked with one byte in a house
{
    // A message whose body does not make a full request is answered as if it held a default one.
    ListLetters(player, msg.Body<PostListRequest>().value_or(PostListRequest()));
}
ON_REQUEST(PostListRequest::kType, AnswerWithLetters);

static void ListRecords(GamePeer& player, const PostListRequest&)
{
    PostRecord& postRecord = StateOf<PostRecord>(player);
    constexpr size_t max = 80;
    struct
    {
        uint16_t count;
        uint8_t unused[6];
        PostRecordEntry entries[max];
    } list{};
    list.count = uint16_t(std::min(postRecord.entries.size(), max));
    // From the end backwards, so the newest entries come first and the oldest are left out beyond
    // 80.
    std::copy_n(postRecord.entries.rbegin(), list.count, list.entries);
    player.Send(GAMEMSG_RESPONSE_POSTOFFICE_GETRECORD, list);
}
ON_REQUEST(PostListRequest::kRecordType, ListRecords);

// Type 1 is a letter sent, from Post, and 2 a letter taken, from TakeLetters; name is the other
// side in both cases.
static void Note(GamePeer& player, uint8_t type, std::u16string_view name, const cltItem& item, int64_t money)
{
    PostRecordEntry entry{
        .type = type, .unique = item.unique, .count = item.count, .money = money, .server = kServerId
    };
    entry.date = DateToTime(foreign::Now());
    entry.name = name;
    StateOf<PostRecord>(player).entries.push_back(entry);
}

// --- Letters come ----------------------------------------------------------------------------------------------------

void SendByPost(GamePeer& player, std::u16string_view sender, std::u16string_view words, const cltItem& item,
    int64_t money, bool toHouse)
{
    constexpr int64_t twoWeeks = 14 * 86'400;
    // One count for all players and both boxes, since TakeLetters looks for an id in both boxes at
    // once.
    static int32_t lastId = 0;
    PostLetter letter{
        .item = item, .money = money, .id = GiveNumber<int32_t>(++lastId), .period = twoWeeks, .server = kServerId
    };
    letter.sender = sender;
    letter.message = words;
    StateOf<Mailbox>(player).letters[toHouse].push_back(letter);
    // The client gets the whole box again, so a new letter shows without being asked for.
    ListLetters(player, { toHouse });
}

static void WelcomeByPost(GamePeer& player)
{
    SendByPost(
        player, u"Elin", u"Welcome to the village! Here is something for the road. Write to me.", MakeThing(221, 3), 0);
}
ON_ENTRY(WelcomeByPost, EntryPhase::Village);

static void Post(GamePeer& player, const PostSendRequest& request)
{
    const OtherPlayer* const addressee = FindOtherPlayer(request.name);
    // Things are taken from a copy, which becomes the real bag only after every check below has
    // passed; a refused letter costs nothing.
    GamePeer::Bag bag = player.bag;
    const int64_t cost = request.money + request.money / kFeeShare;
    cltItem thing;
    // Positions below kWornSlots are left out, so worn things cannot be sent. With a bad position,
    // thing stays empty and fails the comparison with request.unique below.
    if (request.unique && request.position >= kWornSlots && request.position < int32_t(bag.size()))
    {
        thing = bag[size_t(request.position)];
        thing.count = request.count;
    }
    // A letter without a thing passes at once; otherwise the slot must still hold the kind that
    // the client named, and give up the count.
    const bool hasThing =
        !request.unique || (thing.unique == request.unique && TakeOutOf(bag, request.position, thing, request.count));
    if (!addressee || !hasThing || request.money < 0 || cost > player.money)
        return;
    SetBag(player, bag);
    ChangeMoney(player, -cost);
    // The record shows the money without the fee.
    Note(player, 1, addressee->name, thing, request.money);
    SendByPost(player, addressee->name,
        thing.unique || request.money ? u"Thank you! That is too kind of you." : u"How good to hear from you!", {}, 0);
}
ON_REQUEST(PostSendRequest::kType, Post);

// --- … and are taken -------------------------------------------------------------------------------------------------

static void TakeLetters(GamePeer& player, std::span<const int32_t> ids)
{
    Mailbox& mailbox = StateOf<Mailbox>(player);
    GamePeer::Bag bag = player.bag;
    int64_t money = 0;
    const auto isMeant = [&](const PostLetter& letter) { return std::ranges::find(ids, letter.id) != ids.end(); };
    // Copies from both boxes, so that the whole choice can be tried on the bag before anything
    // changes. An id named twice still finds its letter once, as the letters are walked and not
    // the ids.
    std::vector<PostLetter> taken;
    for (const auto& letters : mailbox.letters)
        std::ranges::copy_if(letters, std::back_inserter(taken), isMeant);
    for (const PostLetter& letter : taken)
    {
        // One thing that does not fit stops it all: the bag copy is dropped, and every letter
        // stays where it is with its money.
        if (letter.item.unique && !PutInto(bag, letter.item))
            return;
        money += letter.money;
    }
    for (const PostLetter& letter : taken)
        Note(player, 2, letter.sender, letter.item, letter.money);
    SetBag(player, bag, kGiven);
    ChangeMoney(player, money);
    for (size_t box = 0; box < mailbox.letters.size(); box++)
    {
        for (const PostLetter& letter : mailbox.letters[box])
            if (isMeant(letter))
                player.Send(
                    GAMEMSG_RESPONSE_LIST_DELITEM, PostLetterRemoved{ .letter = letter.id, .box = uint8_t(box) });
        // Only after the loop above, which reads the ids of the letters to tell the client which
        // ones go.
        std::erase_if(mailbox.letters[box], isMeant);
    }
}

static void TakeOne(GamePeer& player, const PostTakeRequest& request) { TakeLetters(player, { &request.id, 1 }); }
ON_REQUEST(PostTakeRequest::kType, TakeOne);

static void TakeMany(GamePeer& player, const PostTakeManyRequest& request)
{
    // The bounds keep the span within the array of the request.
    if (request.count > 0 && request.count <= PostTakeManyRequest::kMax)
        TakeLetters(player, { request.ids, size_t(request.count) });
}
ON_REQUEST(PostTakeManyRequest::kType, TakeMany);
