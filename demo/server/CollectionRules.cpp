// The collection books: what goes in leaves the bag, and comes back for a fee.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/Collections.h"
#include "net/GameMsg.h"
#include "net/records/Dictionary.h"

#include <algorithm>

static void ChangeBook(GamePeer& player, const DictionaryRequest& request)
{
    constexpr int64_t fee = 100'000;
    constexpr int32_t bits = 64;
    const auto thing = std::ranges::find_if(demo::kCollected,
        [&](const demo::Collected& each) { return each.book == request.book && each.place == request.entry; });
    if (thing == std::end(demo::kCollected))
        return;
    uint64_t& word = player.books[thing->book];
    const uint64_t bit = uint64_t(1) << thing->place % bits;
    const bool registers = request.registers;
    GamePeer::Bag bag = player.bag;
    if (registers == bool(word & bit) || (!registers && player.money < fee))
        return;
    if (registers ? !TakeOut(bag, thing->unique, 1) : !PutInto(bag, MakeThing(thing->unique)))
        return;
    word ^= bit;
    SetBag(player, bag);
    if (!registers)
        ChangeMoney(player, -fee);
    player.Send(GAMEMSG_RESPONSE_SETDICTIONARYINFO, DictionaryChange{ .registers = registers,
                                                        .book = uint8_t(thing->book),
                                                        .entry = thing->place,
                                                        .low = uint32_t(word),
                                                        .high = uint32_t(word >> 32),
                                                        .count = registers,
                                                        .shownCount = registers });
}
ON_REQUEST(GAMEMSG_REQUEST_SETDICTIONARYINFO, ChangeBook);
