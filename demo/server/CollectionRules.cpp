// The collection books: what goes in leaves the bag, and comes back for a fee. Some of it the hero can show instead of
// what he wears; and a key opens its door from its book, too.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/Barrow.h"
#include "demo/world/Collections.h"
#include "demo/world/Wardrobe.h"
#include "game/char/cltTitleInfo.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Collection.h"
#include "net/records/Dictionary.h"
#include "net/records/ItemUse.h"

#include <algorithm>
#include <array>

// Keeps which things a player has put into his books, how many keys lie there, and what he shows
// instead of what he wears. ChangeBook moves things between bag and book, UseKey spends a key on a
// journey, and SetLook picks from what was given. They share the Books state, where a look may
// stand only while the bit of its thing is set. State is changed first and the client told
// afterwards, since the messages are built from it.
static constexpr int32_t kKeyBook = 6;

namespace
{
    struct Books // of his collections
    {
        std::map<int32_t, uint64_t> given; // what he has given to each, a bit for a thing
        std::map<int32_t, int32_t> looks;  // what he shows instead of what he wears
        // For a thing of the key book, its bit in given is set exactly while this count is above
        // zero.
        std::map<int32_t, int32_t> keys;   // how many, by their place in the book
    };

    constexpr int32_t kTiers = 4;
    using Shelf = std::array<int32_t, kTiers>; // the books of plain things and of better ones
    // A row holds the plain book first and the better ones after it, with -1 where there is none.
    // kLooks refers to rows by index, so their order matters. Book 12 is in row 1 at tier 2.
    constexpr Shelf kShelves[] = { { 0, 1, 9, 13 }, { 4, 5, 12, 16 }, { 2, 7, 10, 14 }, { 3, 8, 11, 15 },
        { kKeyBook, -1, -1, -1 }, { 21, 24, 27, 30 }, { 22, 25, 28, 31 }, { 23, 26, 29, 32 } };
    constexpr struct
    {
        int32_t look, shelf;
    } kLooks[] = { { 14, 0 }, { 8, 1 }, { 7, 2 }, { 9, 3 } };

    const Shelf* FindShelf(int32_t book)
    {
        const auto* const found = std::ranges::find_if(
            kShelves, [=](const Shelf& shelf) { return std::ranges::find(shelf, book) != shelf.end(); });
        return found == std::end(kShelves) ? nullptr : found;
    }

    const demo::Collected* FindThing(int32_t book, int32_t place)
    {
        const auto* const found = std::ranges::find_if(
            demo::kCollected, [=](const demo::Collected& each) { return each.book == book && each.place == place; });
        return found == std::end(demo::kCollected) ? nullptr : found;
    }

    int32_t FeeOf(int32_t book)
    {
        constexpr int64_t caps = 2, dresses = 3;
        // The fee follows the plain book of the row: book 10 stands in the row of book 2 and costs
        // 20'000, book 12 in that of book 4 and costs 100'000. The book must be on a shelf, as the
        // pointer is not tested.
        const int32_t plain = (*FindShelf(book))[0];
        return plain == kKeyBook ? 0 : plain == caps || plain == dresses ? 20'000 : 100'000;
    }

    bool Has(const GamePeer& player, const demo::Collected& thing)
    {
        // Looking up with find leaves the map as it is, where [] would add an empty book.
        auto& given = StateOf<Books>(player).given;
        const auto book = given.find(thing.book);
        return book != given.end() && book->second >> thing.place & 1;
    }

    void SetInBook(GamePeer& player, const demo::Collected& thing, bool on)
    {
        uint64_t& book = StateOf<Books>(player).given[thing.book];
        // The one is widened before the shift, because places from 32 up would not fit a 32-bit
        // number. A place must stay below 64.
        const uint64_t bit = uint64_t(1) << thing.place;
        book = on ? book | bit : book & ~bit;
    }

    // As the client reads it: the plain thing's place first, then that of the better one.
    void TellChange(GamePeer& player, const demo::Collected& thing, bool registers, int32_t count)
    {
        const Shelf& shelf = *FindShelf(thing.book);
        // The cast keeps the lower 32 bits after the shift, so place 40 shows up as bit 8 of the
        // high half.
        const auto half = [&](int32_t book, int32_t shift)
        { return uint32_t(StateOf<Books>(player).given[book] >> shift); };
        DictionaryChange change{ .registers = registers,
            .book = uint8_t(shelf[0]),
            .entry = thing.place,
            .low = half(shelf[0], 0),
            .high = half(shelf[0], 32),
            .count = uint16_t(count),
            .shownCount = uint16_t(count) };
        const auto tier = std::ranges::find(shelf, thing.book) - shelf.begin();
        // A thing from book 12 has tier 2 and fills better[1], while the main fields still
        // describe the plain book 4. A plain thing leaves better untouched.
        if (tier > 0)
            change.better[tier - 1] = { .book = uint8_t(thing.book),
                .entry = thing.place,
                .low = half(thing.book, 0),
                .high = half(thing.book, 32) };
        player.Send(GAMEMSG_RESPONSE_SETDICTIONARYINFO, change);
    }

    void TellLooks(GamePeer& player)
    {
        struct Looks
        {
            int32_t count = 0;
            CustomShape shown[std::size(kLooks)];
        } looks;
        // The array cannot overflow: SetLook admits only kinds listed in kLooks, and the map holds
        // each kind once.
        for (const auto& [look, item] : StateOf<Books>(player).looks)
            looks.shown[looks.count++] = { look, item };
        player.Send(GAMEMSG_RESPONSE_CUSTOM_SHAPE_GET, looks);
    }
}

static void ChangeBook(GamePeer& player, const DictionaryRequest& request)
{
    Books& books = StateOf<Books>(player);
    const demo::Collected* const thing = FindThing(request.book, request.entry);
    if (!thing)
        return;
    const bool registers = request.registers, counts = thing->book == kKeyBook, has = Has(player, *thing);
    GamePeer::Bag bag = player.bag;
    // Only keys go in by number, and a request for zero or fewer counts as one. Taking back is one
    // at a time.
    const int32_t count = counts && registers ? std::max(request.count, 1) : 1;
    const int32_t fee = registers ? 0 : FeeOf(thing->book);
    // A key may be added to those already there, anything else only once. Taking back needs the
    // thing in the book and the fee in hand.
    if ((registers ? has && !counts : !has) || player.money < fee)
        return;
    if (registers ? !TakeOut(bag, thing->unique, count) : !PutInto(bag, MakeThing(thing->unique)))
        return;
    int32_t& keys = books.keys[thing->place];
    if (counts)
        keys += registers ? count : -1;
    // With three keys given and one taken back, two remain and the bit stays; it goes out with the
    // last one. Other things follow the request directly.
    SetInBook(player, *thing, counts ? keys > 0 : registers);
    SetBag(player, bag);
    if (fee)
        ChangeMoney(player, -fee);
    TellChange(player, *thing, registers, counts ? keys : registers);
    // A thing taken back can no longer be shown, so its look goes too, and the client hears of it
    // only if one was removed.
    if (std::erase_if(books.looks, [&](const auto& look) { return !registers && look.second == thing->unique; }))
        TellLooks(player);
}
ON_REQUEST(GAMEMSG_REQUEST_SETDICTIONARYINFO, ChangeBook);

static void UseKey(GamePeer& player, const DictionaryUseRequest& request)
{
    const demo::Collected* const key = request.book == kKeyBook ? FindThing(request.book, request.entry) : nullptr;
    if (!key || !Has(player, *key))
        return;
    int32_t& left = StateOf<Books>(player).keys[key->place];
    // Has was true, so at least one key was left and the count cannot fall below zero.
    SetInBook(player, *key, --left > 0);
    // Read after SetInBook, so that the message carries the bit as it now stands.
    const uint64_t word = StateOf<Books>(player).given[kKeyBook];
    player.Send(GAMEMSG_RESPONSE_USEDICTIONARYITEM, DictionaryNews{ .book = uint8_t(kKeyBook),
                                                        .entry = key->place,
                                                        .low = int32_t(word),
                                                        .high = int32_t(word >> 32),
                                                        .count = uint16_t(left) });
    // The entry of the key plays no part here: each key leads to this same place.
    const demo::BarrowDoor& door = demo::kBarrowExit; // in front of the barrow
    MoveToMap(player, demo::kVillageMapNumber, door.arrivalX, door.arrivalY);
}
ON_REQUEST(DictionaryUseRequest::kType, UseKey);

// --- What the hero shows ---------------------------------------------------------------------------------------------

static void TellWardrobe(GamePeer& player)
{
    struct
    {
        int32_t charId;
        cltTitleInfo titles;
    } own{ .charId = player.GetConfig().charUnique.value, .titles = {} };
    own.titles.SetItemTitle(demo::kFoxTitleNumber, true);
    player.Send(GAMEMSG_RESPONSE_TITLEITEMINFO, own);
    struct Allowed
    {
        int32_t count = int32_t(std::size(kLooks));
        int32_t looks[std::size(kLooks)];
    } allowed;
    // The list is filled from kLooks, so a row added there is announced as well.
    for (size_t i = 0; i < std::size(kLooks); i++)
        allowed.looks[i] = kLooks[i].look;
    player.Send(GAMEMSG_RESPONSE_CUSTOM_SHAPE_INFO, allowed);
}
ON_ENTRY(TellWardrobe);

static bool MayShow(const GamePeer& player, const CustomShape& shape)
{
    const auto* const look = std::ranges::find(kLooks, shape.kind, &std::remove_cvref_t<decltype(kLooks[0])>::look);
    const auto* const thing = std::ranges::find(demo::kCollected, shape.item, &demo::Collected::unique);
    // The end tests come first because thing is dereferenced after them. FindShelf returns a
    // pointer into kShelves, so comparing addresses compares rows: kind 8 accepts a thing from
    // book 12, in row 1, but not one from book 7, in row 2. The thing must also lie in the
    // player's book.
    return look != std::end(kLooks) && thing != std::end(demo::kCollected) &&
           FindShelf(thing->book) == kShelves + look->shelf && Has(player, *thing);
}

static void CheckLook(GamePeer& player, const CustomShape& shape)
{
    constexpr int32_t notThere = 1;
    // This only answers and stores nothing; 0 means the thing may be shown.
    player.Send(GAMEMSG_RESPONSE_CUSTOM_SHAPE_CHECK,
        CustomShapeCheck{ .kind = shape.kind, .result = MayShow(player, shape) ? 0 : notThere });
}
ON_REQUEST(GAMEMSG_REQUEST_CUSTOM_SHAPE_CHECK, CheckLook);

static void SetLook(GamePeer& player, const CustomShape& shape)
{
    // The test is made again here, as nothing obliges the client to ask CheckLook first.
    if (!MayShow(player, shape))
        return;
    // Each kind has one entry, so a new choice replaces the former one.
    StateOf<Books>(player).looks[shape.kind] = shape.item;
    TellLooks(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CUSTOM_SHAPE_SET, SetLook);
