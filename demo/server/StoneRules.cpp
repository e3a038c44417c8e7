// Star stones: the book, sockets, and what fusing makes.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/StarStones.h"
#include "game/item/PackedItemEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Dictionary.h"
#include "net/records/StarStones.h"

#include <algorithm>

using namespace demo;

namespace
{
    // Keeps a book of star stones for each player, as one count for each kind and rank, and spends
    // from it. ChangeBook moves stones between bag and book; SetStones and Fuse then use up what
    // the book holds, while sockets are opened and renewed on items in the bag. A stone's place in
    // the book is its kind times kStoneRanks plus its rank less one, and Fuse relies on that
    // order. Steps that can fail half way work on copies, which replace the real state only when
    // all has gone well. The client gets an answer either way, with result 1 for success.
    struct StoneBook
    {
        std::array<int32_t, kStoneKinds * kStoneRanks> stones{};
    };
}

static constexpr int32_t kBook = 17, kStones = kStoneKinds * kStoneRanks;

// Turns StoneOf round by searching all places. It gives -1 for an id that is no stone, so test the
// result before using it as an index.
static int32_t PlaceOf(int32_t stone)
{
    for (int32_t place = 0; place < kStones; place++)
        if (StoneOf(place) == stone)
            return place;
    return -1;
}

// Describes the book as it is now, so call it after the change is written back. The place must be
// valid.
static StarStoneCount CountOf(GamePeer& player, int32_t place)
{
    const auto& stones = StateOf<StoneBook>(player).stones;
    StarStoneCount count{ .book = kBook, .entry = place, .count = int16_t(stones[size_t(place)]) };
    // One bit for each place that has at least one stone: stones at places 0 and 3 make 9. All
    // places have to fit into the 32 bits.
    for (int32_t i = 0; i < kStones; i++)
        count.low |= uint32_t(stones[size_t(i)] > 0) << i;
    return count;
}

static void TellStones(GamePeer& player)
{
    StarStoneValues values;
    // Ranks count from 1 and rows from 0. The maximum goes before the minimum in a row.
    for (int32_t rank = 1; rank <= kStoneRanks; rank++)
    {
        const StoneWeight weight = WeightOf(rank);
        const int32_t row[] = { rank, weight.threshold, weight.max, weight.min, 0 };
        std::ranges::copy(row, values.rows[rank - 1]);
    }
    player.Send(GAMEMSG_RESPONSE_STARSTONE_CONFIG, int32_t(1));
    player.Send(GAMEMSG_RESPONSE_STARSTONE_COMPOSITION_VALUE_SYNC, values);
}
ON_ENTRY(TellStones);

static bool TakeStones(GamePeer::Bag& bag, int32_t slot, int32_t place, int32_t count)
{
    // A slot outside the bag yields a blank item, which then fails the comparison. The comparison
    // also makes sure that the slot holds the very stone that the book entry stands for.
    const cltItem stone = slot >= 0 && slot < int32_t(bag.size()) ? bag[size_t(slot)] : cltItem();
    return stone.unique == StoneOf(place) && TakeOutOf(bag, slot, stone, count);
}

static void ChangeBook(GamePeer& player, const DictionaryRequest& request)
{
    StarStoneBookChange answer{ .registers = request.registers, .moved = request.count };
    GamePeer::Bag bag = player.bag;
    const int32_t place = request.entry;
    // The place is used as an index right after this. A count below 1 is refused because a
    // negative one would turn the direction of the move round.
    const bool isStone = place >= 0 && place < kStones && request.count > 0;
    int32_t* const count = isStone ? &StateOf<StoneBook>(player).stones[size_t(place)] : nullptr;
    // Into the book, the bag must give the stones; out of it, the book must have enough and the
    // bag must take them. With 5 in the book, taking 2 leaves 3, while asking for 6 changes
    // nothing. The bag is a copy until SetBag, so a failed move leaves no trace.
    if (count &&
        (request.registers ? TakeStones(bag, request.position, place, request.count)
                           : *count >= request.count && PutInto(bag, MakeThing(StoneOf(place), request.count))))
    {
        *count += request.registers ? request.count : -request.count;
        SetBag(player, bag);
        answer.result = 1;
        answer.stone = CountOf(player, place);
    }
    player.Send(GAMEMSG_RESPONSE_STARSTONE_DICTIONARY_UPDATE, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_STARSTONE_DICTIONARY_UPDATE, ChangeBook);

// --- Sockets ---------------------------------------------------------------------------------------------------------

static int32_t DrawSockets() { return 1 + RandomBelow(cltItem::kSlotCount); }

static void OpenSockets(GamePeer& player, const ItemEntryBytes& request)
{
    StarStoneSocketsOpened answer;
    ItemEntry entry = Unpack(request);
    // Only an item without sockets is served here; one that has some goes through RenewSockets,
    // which has a price. The pointer leads into the player's own bag, so the item changes at once.
    if (cltItem* const item = FindNamed(player.bag, entry); item && item->CountSockets() == 0)
    {
        item->OpenSockets(DrawSockets());
        entry.item = *item;
        answer = { .result = 1, .item = BytesOf(entry) };
    }
    player.Send(GAMEMSG_RESPONSE_STARSTONE_SETSOCKETHOLE, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_STARSTONE_SETSOCKETHOLE, OpenSockets);

static void RenewSockets(GamePeer& player, const StarStoneResetRequest& request)
{
    StarStoneSocketsReset answer;
    ItemEntry entry = Unpack(request.target);
    const int32_t material = Unpack(request.material).item.unique;
    const auto price = std::ranges::find(kResetPrices, material, &ResetPrice::item);
    GamePeer::Bag bag = player.bag;
    // The item is looked up in the copy of the bag, where the price is paid too, so SetBag brings
    // both changes to the player together.
    cltItem* const item = FindNamed(bag, entry);
    // TakeOut stands last because it alone changes something: the material is touched only when
    // item, sockets and price are in order.
    if (item && item->CountSockets() > 0 && price != std::end(kResetPrices) && TakeOut(bag, price->item, price->count))
    {
        item->OpenSockets(DrawSockets());
        entry.item = *item;
        answer = { .item = BytesOf(entry), .result = 1 };
        SetBag(player, bag, kUsed);
    }
    player.Send(GAMEMSG_RESPONSE_STARSTONE_INITSOCKETHOLE, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_STARSTONE_INITSOCKETHOLE, RenewSockets);

static void SetStones(GamePeer& player, const StarStoneInsertRequest& request)
{
    StoneBook& stoneBook = StateOf<StoneBook>(player);
    StarStoneInserted answer;
    // Place 0 is a real entry, so -1 has to mark the sockets for which nothing was used.
    for (StarStoneCount& used : answer.used)
        used.entry = -1;
    ItemEntry entry = Unpack(request.target);
    auto stones = stoneBook.stones;
    cltItem* const item = FindNamed(player.bag, entry);
    cltItem changed = item ? *item : cltItem();
    bool good = item;
    for (int32_t socket = 0; socket < cltItem::kSlotCount; socket++)
        if (const int32_t stone = request.stones[socket])
        {
            const int32_t place = PlaceOf(stone);
            // The tests stop at the first failure, so a place of -1 is never used as an index.
            // Each stone is taken off the copied counts at once: with one stone in the book and
            // the same one wanted for two sockets, the second try reaches -1 and the whole request
            // fails.
            good = good && place >= 0 && --stones[size_t(place)] >= 0 && changed.FillSocket(socket, stone);
        }
    if (good)
    {
        *item = changed;
        stoneBook.stones = stones;
        entry.item = changed;
        answer.item = BytesOf(entry);
        answer.result = 1;
        // The counts are read only now, after the book has been written, so they show what is
        // left. Sockets that were not asked for keep the -1.
        for (int32_t socket = 0; socket < cltItem::kSlotCount; socket++)
            if (request.stones[socket])
                answer.used[socket] = CountOf(player, PlaceOf(request.stones[socket]));
    }
    player.Send(GAMEMSG_RESPONSE_STARSTONE_INSERT_STONE, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_STARSTONE_INSERT_STONE, SetStones);

// --- Fusing ----------------------------------------------------------------------------------------------------------

static int32_t ReachedRank(int32_t sum)
{
    // Climbs as long as the threshold of the next rank is reached, so a sum below that of rank 2
    // gives 1. The test against kStoneRanks comes first, so no weight is asked for beyond the last
    // rank.
    int32_t rank = 1;
    while (rank < kStoneRanks && WeightOf(rank + 1).threshold <= sum)
        rank++;
    return rank;
}

// The stones' least and greatest weights are summed apart; the two sums give the lowest and
// highest rank that can come out, and chance picks one between them. Empty fields of the request
// are skipped, and at least three stones are needed.
static void Fuse(GamePeer& player, const StarStoneComposeRequest& request)
{
    StoneBook& stoneBook = StateOf<StoneBook>(player);
    constexpr int32_t fewest = 3;
    StarStoneComposed answer;
    for (StarStoneCount& used : answer.used)
        used.entry = -1;
    auto stones = stoneBook.stones;
    int32_t count = 0, kind = 0, max = 0, min = 0, cost = 0;
    bool good = true;
    for (const int32_t stone : request.stones)
    {
        const int32_t place = PlaceOf(stone);
        if (stone == 0)
            continue;
        // Counted down in the copy, so a stone named twice must be there twice.
        good = good && place >= 0 && --stones[size_t(place)] >= 0;
        if (!good)
            break;
        const StoneWeight weight = WeightOf(RankOf(place));
        // The first stone sets the kind for certain, the second replaces it with a chance of 1 in
        // 2, the third with 1 in 3. So of three stones each has the same third, and a kind that is
        // there twice has two thirds.
        if (RandomBelow(++count) == 0) // each may give its kind
            kind = place / kStoneRanks;
        max += weight.max;
        min += weight.min;
        cost += FusingCost(RankOf(place));
    }
    if (good && count >= fewest && player.money >= cost)
    {
        const int32_t low = ReachedRank(min), high = ReachedRank(max);
        // Low less one turns the rank into an offset within the kind. With low 2 and high 4 the
        // draw adds 0, 1 or 2, which gives rank 2, 3 or 4. High must not be below low, so a rank's
        // greatest weight must not be under its least.
        const int32_t made = kind * kStoneRanks + low - 1 + RandomBelow(high - low + 1);
        stones[size_t(made)]++;
        stoneBook.stones = stones;
        ChangeMoney(player, -cost);
        // If the stone made equals one that was used, the count shown for the used one already
        // includes it.
        for (int32_t i = 0; i < StarStoneComposeRequest::kStones; i++)
            if (request.stones[i])
                answer.used[i] = CountOf(player, PlaceOf(request.stones[i]));
        answer.made = CountOf(player, made);
        answer.result = 1;
    }
    player.Send(GAMEMSG_RESPONSE_STARSTONE_COMPOSITION, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_STARSTONE_COMPOSITION, Fuse);
