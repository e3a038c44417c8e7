// Talvesse takes books: ten of a series for a better one, any other for a surprise.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/SmithThings.h"
#include "game/item/PackedItemEntry.h"
#include "net/GameRequest.h"
#include "net/records/EquipExchange.h"

// Trades things from the player's bag for books, and hands out pages when wished for. Both
// functions work on a copy of the bag and store it with SetBag at the end, so an early return
// leaves the player as he was. ExchangeBook takes the money only after that.
static void ExchangeBook(GamePeer& player, const ItemEntryBytes& request)
{
    constexpr int32_t ten = 10, firstBook = 350;
    constexpr int64_t priceOfTen = 10'000, priceOfOne = 1'000;
    const ItemEntry offered = Unpack(request);
    const bool isSeries = offered.item.unique == demo::kTornPages;
    const int32_t count = offered.item.count;
    GamePeer::Bag bag = player.bag;
    // A count of 0 would pass the remainder test, hence the lower bound. 30 of the series pass, 35
    // do not.
    if (!FindNamed(bag, offered) || (!isSeries && offered.item.unique != demo::kCraftsmansBook) ||
        (isSeries ? count < ten || count % ten != 0 : count != 1))
        return;
    const int64_t price = isSeries ? count / ten * priceOfTen : priceOfOne;
    const cltItem gained =
        isSeries ? MakeThing(demo::kCraftsmansBook, count / ten) : MakeThing(firstBook + RandomBelow(3));
    // TakeOutOf runs before PutInto, so that the room it frees can serve the new book.
    if (price > player.money || !TakeOutOf(bag, offered.slot, offered.item, count) || !PutInto(bag, gained))
        return;
    SetBag(player, bag, kGiven);
    ChangeMoney(player, -price);
}
ON_REQUEST(GAMEMSG_REQUEST_BOOKEXCHANGE, ExchangeBook);

static void GivePages(GamePeer& player, const OtherPlayer&)
{
    GamePeer::Bag bag = player.bag;
    if (PutInto(bag, MakeThing(demo::kTornPages, 36)))
        SetBag(player, bag, kGiven);
}
ON_WISH(u"pages", u"They lay in my attic.", GivePages);
