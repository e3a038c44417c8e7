// The player's things: he moves, wears, uses and drops them.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/Grades.h"
#include "demo/world/LevelPass.h"
#include "demo/world/StarStones.h"
#include "demo/world/TradeGoods.h"
#include "demo/world/Wardrobe.h"
#include "demo/world/Wonders.h"
#include "game/common/DateTexts.h"
#include "game/item/DropItemRecord.h"
#include "game/item/PackedItemEntry.h"
#include "game/item/UseItemRecord.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ItemMove.h"
#include "net/records/ItemUpdate.h"
#include "net/records/ItemWork.h"
#include "net/records/PackItems.h"
#include "net/records/PersonState.h"
#include "net/records/Repository.h"

#include <algorithm>
#include <cstring>

namespace
{
    // Serves what a player does with his things: moving, using, dropping, sorting and taking them
    // off. What he carries and wears lies in player.bag, while the quick bar, storage and extra
    // bags lie in Stores, kept for each player. Handlers describe a slot as a Place, Find turns it
    // into a pointer, and after a change Tell sends the new content to the client. Move and Use
    // hold the common rules, and the small handlers choose the container. MakeBag fills the bag he
    // starts with.
    struct Stores
    {
        using Page = std::array<cltItem, 90>;

        std::array<cltItem, 10> quickBar;
        std::array<Page, 2> pages; // of his storage
        // Find reaches a bag only while the rent with the same index has hours. It checks the
        // index against the length of rents, so the two arrays must stay equally long.
        std::array<std::array<cltItem, 15>, 4> extraBags;
        std::array<HourPeriod, 4> rents; // of them
    };

    using PlaceKind = ItemLocation::PlaceKind;

    // The address of one slot. For the bag and the quick bar page has to be 0, or Find gives null.
    struct Place
    {
        PlaceKind kind;
        int32_t page; // whose, or of the storage
        int32_t slot;
    };

    // Null is how a request gets refused: the slot is out of range, the extra bag is not rented,
    // or the bag or quick bar is asked for with a page other than 0. An empty slot is still a
    // valid result, so callers test for that themselves.
    cltItem* Find(GamePeer& player, const Place& place)
    {
        Stores& stores = StateOf<Stores>(player);
        const auto in = [&](auto& items)
        { return place.slot >= 0 && place.slot < int32_t(items.size()) ? &items[size_t(place.slot)] : nullptr; };
        const bool isStored = place.kind == ItemLocation::Storage && place.page < int32_t(stores.pages.size());
        const bool isInExtraBag = place.kind == ItemLocation::ExtraBag && place.page < int32_t(stores.rents.size()) &&
                                  stores.rents[size_t(place.page)].hours;
        return isStored                                                  ? in(stores.pages[size_t(place.page)])
               : isInExtraBag                                            ? in(stores.extraBags[size_t(place.page)])
               : place.kind == ItemLocation::QuickBar && place.page == 0 ? in(stores.quickBar)
               : place.kind == ItemLocation::Carried && place.page == 0  ? in(player.bag)
                                                                         : nullptr;
    }

    // Sends all 90 slots of the page. The flag opens is true when the player asks to see it and
    // false when an open page is refreshed after a change.
    void SendPage(GamePeer& player, int32_t page, bool opens)
    {
        constexpr int32_t forEver = -1;
        RepositoryAnswer answer{ .page = uint8_t(page), .opens = opens, .periodHours = forEver };
        // The items are copied as raw bytes, so a change to the page or to the message that makes
        // their sizes differ must stop the build.
        static_assert(sizeof answer.items == sizeof(Stores::Page));
        std::memcpy(answer.items, StateOf<Stores>(player).pages[size_t(page)].data(), sizeof answer.items);
        player.Send(GAMEMSG_RESPONSE_PERSONREPOSITORY, answer);
    }

    // Each container has its own message: the storage resends its whole page, an extra bag sends
    // one entry, and the bag and quick bar share an update in which secondList tells them apart.
    // Reason and amount travel only with that last kind. The place must be one that Find accepts,
    // because its result is read without a test.
    void Tell(GamePeer& player, const Place& place, ItemReason reason = kSilently, int32_t amount = 1)
    {
        if (place.kind == ItemLocation::Storage)
            return SendPage(player, place.page, false);
        if (place.kind == ItemLocation::ExtraBag)
        {
            ExtraItemUpdate news{ .list = uint8_t(place.page), .entry = uint8_t(place.slot) };
            // Copies as many of the item's first bytes as identity holds.
            std::memcpy(news.identity, Find(player, place), sizeof news.identity);
            return player.Send(GAMEMSG_RESPONSE_EXTRAITEMINFO, news);
        }
        ItemUpdate update{ .position = int16_t(place.slot),
            .reason = reason,
            .amount = int16_t(amount),
            .secondList = place.kind == ItemLocation::QuickBar,
            .isNew = reason == kGiven };
        std::memcpy(update.item.bytes, Find(player, place), sizeof update.item);
        player.Send(GAMEMSG_RESPONSE_PERSONITEMINFO, update);
    }

    // Callers have already found the place and checked what lies there. Taking 1 of 3 leaves 2;
    // taking the last one resets the whole slot, so that no remains of the item stay behind.
    void Take(GamePeer& player, const Place& place, int32_t count, ItemReason reason)
    {
        cltItem& item = *Find(player, place);
        item.count = int16_t(item.count - count);
        if (item.count < 1)
            item.Init();
        Tell(player, place, reason);
    }

    // Between what is carried and another container, or inside one of them.
    void Move(GamePeer& player, const ItemMoveInfo& move, PlaceKind other, bool exchange)
    {
        struct Way
        {
            int32_t from, to;
        };
        // Turns the kind of move into the two containers it joins. An unknown kind gives -1 for
        // both and is refused below.
        const auto way = [&]() -> Way
        {
            switch (move.moveKind)
            {
                case kWithinCarried: return { ItemLocation::Carried, ItemLocation::Carried };
                case kFromQuickBar: return { ItemLocation::QuickBar, ItemLocation::Carried };
                case kWithinQuickBar: return { ItemLocation::QuickBar, ItemLocation::QuickBar };
                case kIntoQuickBar: return { ItemLocation::Carried, ItemLocation::QuickBar };
                case kFromExtraBag: return { ItemLocation::ExtraBag, ItemLocation::Carried };
                case kWithinExtraBag: return { ItemLocation::ExtraBag, ItemLocation::ExtraBag };
                case kFromExtraBagIntoQuickBar: return { ItemLocation::ExtraBag, ItemLocation::QuickBar };
                case kIntoExtraBag: return { ItemLocation::Carried, ItemLocation::ExtraBag };
                case kFromQuickBarIntoExtraBag: return { ItemLocation::QuickBar, ItemLocation::ExtraBag };
                case kFromStorage: return { ItemLocation::Storage, ItemLocation::Carried };
                case kIntoStorage: return { ItemLocation::Carried, ItemLocation::Storage };
                case kWithinStorage: return { ItemLocation::Storage, ItemLocation::Storage };
                default: return { -1, -1 };
            }
        }();
        // One end in the handler's container is enough: a move from the quick bar into the bag
        // passes for either of them, but one within the storage passes only for the storage.
        if (way.from < 0 || (way.from != other && way.to != other)) // the request is for another container
            return;
        const Place source{ PlaceKind(way.from), move.sourceMember, move.sourceSlot };
        const Place target{ PlaceKind(way.to), move.targetMember, move.targetSlot };
        cltItem* const from = Find(player, source);
        cltItem* const to = Find(player, target);
        // The thing must still be the one the client named, so a request made from an outdated
        // view changes nothing.
        if (!from || !to || from == to || from->unique != int16_t(move.unique) || move.count < 1)
            return;
        // Equal things without durability are piled up unless an exchange is wanted, and part of a
        // stack may go into an empty slot. In all other cases the two slots change places whole,
        // whatever count was asked for.
        const bool stacks = to->unique == from->unique && from->maxDurability == 0 && !exchange;
        const int16_t count = std::min(move.count, from->count);
        if (stacks || (to->IsEmpty() && count < from->count))
        {
            // Read before the copy overwrites it. Moving 5 of 12 onto a stack of 3 makes the
            // target 3 + 5 = 8 and leaves 7 in the source.
            const int32_t before = to->IsEmpty() ? 0 : to->count;
            *to = *from;
            to->count = int16_t(before + count);
            from->count = int16_t(from->count - count);
            if (from->count == 0)
                from->Init();
        }
        else
            std::swap(*from, *to);
        Tell(player, source);
        Tell(player, target);
    }
}

// This handler and those that follow differ only in the container they serve and in whether equal
// things pile up or change places.
static void MoveItem(GamePeer& player, const ItemMoveInfo& move) { Move(player, move, ItemLocation::Carried, false); }
ON_REQUEST(GAMEMSG_REQUEST_ITEMMOVE, MoveItem);

static void ExchangeItems(GamePeer& player, const ItemMoveInfo& move)
{
    Move(player, move, ItemLocation::Carried, true);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMCHANGE, ExchangeItems);

static void MoveQuick(GamePeer& player, const ItemMoveInfo& move) { Move(player, move, ItemLocation::QuickBar, false); }
ON_REQUEST(GAMEMSG_REQUEST_QUICKITEMMOVE, MoveQuick);

static void ExchangeQuick(GamePeer& player, const ItemMoveInfo& move)
{
    Move(player, move, ItemLocation::QuickBar, true);
}
ON_REQUEST(GAMEMSG_REQUEST_QUICKITEMCHANGE, ExchangeQuick);

static void MoveStored(GamePeer& player, const ItemMoveInfo& move) { Move(player, move, ItemLocation::Storage, false); }
ON_REQUEST(GAMEMSG_REQUEST_PERSONREPOSITORY_MOVEITEM, MoveStored);

static void MoveExtra(GamePeer& player, const ItemMoveInfo& move) { Move(player, move, ItemLocation::ExtraBag, false); }
ON_REQUEST(GAMEMSG_REQUEST_EXTRAITEMMOVE, MoveExtra);

static void ExchangeExtra(GamePeer& player, const ItemMoveInfo& move)
{
    Move(player, move, ItemLocation::ExtraBag, true);
}
ON_REQUEST(GAMEMSG_REQUEST_EXTRAITEMCHANGE, ExchangeExtra);

// Each ticket is good for a week.
static void RentBag(GamePeer& player, const ExtraBagRequest& request)
{
    // A real day counts as 30 game days, so a week comes to 7 * 30 * 24 = 5,040 game hours.
    constexpr int32_t gameDays = 30, week = 7 * gameDays * 24; // of the players' own days
    Stores& stores = StateOf<Stores>(player);
    GamePeer::Bag bag = player.bag;
    // The index is checked before TakeOut, so a request for a bag that does not exist costs no
    // ticket.
    if (request.bag < 0 || request.bag >= int32_t(stores.rents.size()) || !TakeOut(bag, demo::kBagTicket, 1))
        return;
    SetBag(player, bag, kUsed);
    HourPeriod& rent = stores.rents[size_t(request.bag)];
    // Only the first ticket sets the start. Later ones lengthen the same period, so two tickets
    // give 10,080 hours from that start.
    if (!rent.hours)
        rent.start = PackedDateToHours(PackedTime::Make(1, 1, 1, 0)).count();
    rent.hours += week;
    player.Send(GAMEMSG_RESPONSE_SETEXTRAINVENINFO, ExtraBagRent{ request.bag, rent.start, rent.hours });
}
ON_REQUEST(ExtraBagRequest::kType, RentBag);

static void GiveBagTickets(GamePeer& player, const OtherPlayer&)
{
    GamePeer::Bag bag = player.bag;
    // He gets all three tickets or, if the bag has no room, nothing changes.
    if (PutInto(bag, MakeThing(demo::kBagTicket, 3)))
        SetBag(player, bag, kGiven);
}
ON_WISH(u"bags", u"You can never have enough of them.", GiveBagTickets);

// --- Using and dropping ----------------------------------------------------------------------------------------------

static constexpr PackContents kPack = {
    .pack = 321, .uniques = { 202, 221, 302 }, .counts = { 2, 5, 3 }, .grades = { 5, 5, 5 }
};

// Offers the slot to the registered rules in turn. Once one has accepted, the || keeps the others
// from being called, so at most one acts on the item.
static bool UseByItsRules(GamePeer& player, int32_t slot)
{
    bool isUsed = false;
    Registered<ItemUse>::ForEach([&](const ItemUse& one) { isUsed = isUsed || one.use(player, slot); });
    return isUsed;
}

// The first branch that fits decides, and the last one uses up one of whatever is left, so a new
// special kind has to stand before it. Registered rules receive a bare slot number, which is why
// they are asked only about carried things; what they accept is not taken away here.
static void Use(GamePeer& player, const UseItemRecord& use, PlaceKind kind)
{
    const Place place{ kind, use.place, use.position };
    const cltItem* const item = Find(player, place);
    if (!item || item->IsEmpty() || item->unique != use.unique)
        return;
    // Tools are not used up. A pack also stays in its slot here, until TakeFromPack receives the
    // player's answer.
    if (item->unique == demo::kCraftTools)
        player.Send(GAMEMSG_RESPONSE_PRODUCTKIT); // the work begins
    else if (item->unique == demo::kHealersFlask)
    {
        // The flask is spent only if Restore reports success; the remedies below depend on Heal in
        // the same way.
        if (Restore(player, use.targetPlace))
            Take(player, place, 1, kUsed);
    }
    else if (kind == ItemLocation::Carried && UseByItsRules(player, place.slot))
        return;
    else if (item->unique == kPack.pack)
        player.Send(GAMEMSG_RESPONSE_PACKALLITEMINFO, kPack);
    else if (const auto* const remedy = std::ranges::find(demo::kRemedies, item->unique, &demo::Remedy::unique);
             remedy != std::end(demo::kRemedies))
    {
        if (Heal(player, use.targetPlace, remedy->life))
            Take(player, place, 1, kUsed);
    }
    else
        Take(player, place, 1, kUsed);
}

static void UseItem(GamePeer& player, const UseItemRecord& use) { Use(player, use, ItemLocation::Carried); }
ON_REQUEST(GAMEMSG_REQUEST_USEITEM, UseItem);

static void UseQuick(GamePeer& player, const UseItemRecord& use) { Use(player, use, ItemLocation::QuickBar); }
ON_REQUEST(GAMEMSG_REQUEST_QUICKITEMUSE, UseQuick);

static void UseExtra(GamePeer& player, const UseItemRecord& use) { Use(player, use, ItemLocation::ExtraBag); }
ON_REQUEST(GAMEMSG_REQUEST_EXTRAITEMUSE, UseExtra);

static void TakeFromPack(GamePeer& player, const PackAllConfirm& answer)
{
    GamePeer::Bag bag = player.bag;
    // The pack leaves the copy first, so the slot it may free can hold part of its contents. As
    // soon as one step fails, the && skips the rest.
    bool fits = !answer.closed && answer.pack == kPack.pack && TakeOut(bag, answer.pack, 1);
    // The list ends at the first zero or at the end of the array.
    for (size_t i = 0; i < std::size(kPack.uniques) && kPack.uniques[i]; i++)
        fits = fits && PutInto(bag, MakeThing(kPack.uniques[i], kPack.counts[i]));
    // The pack is lost only if all of its contents fit.
    if (fits)
        SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_PACKALLITEMCONFIRM, TakeFromPack);

// The container comes out of the packed location in the request, so this serves every kind of
// place that Find knows, and DropQuick can simply pass its request on. The whole stack goes,
// provided the slot still holds the named thing.
static void DropItem(GamePeer& player, const DropItemRecord& drop)
{
    const ItemLocation where = Unpack(drop.where);
    const Place place{ where.GetKind(), where.place, where.position };
    const cltItem* const item = Find(player, place);
    if (item && !item->IsEmpty() && item->unique == drop.item.unique)
        Take(player, place, item->count, kDropped);
}
ON_REQUEST(GAMEMSG_REQUEST_INVDROP, DropItem);

static void DropQuick(GamePeer& player, const DropItemRecord& drop) { DropItem(player, drop); }
ON_REQUEST(GAMEMSG_REQUEST_QUICKITEMDROP, DropQuick);

// --- The storage: two pages that stay his for ever -------------------------------------------------------------------

static void ShowPage(GamePeer& player, const uint8_t& page)
{
    // The page number is unsigned, so a single comparison covers its range.
    if (page < StateOf<Stores>(player).pages.size())
        SendPage(player, page, true);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONREPOSITORY, ShowPage);

static void SortPage(GamePeer& player, const RepositorySort& sort)
{
    auto& pages = StateOf<Stores>(player).pages;
    if (sort.page < 0 || sort.page >= int32_t(pages.size()))
        return;
    // Empty slots get the highest key and gather at the end. Things of the same kind keep their
    // order and are not merged into one stack.
    std::ranges::stable_sort(pages[size_t(sort.page)], {},
        [](const cltItem& item) { return item.IsEmpty() ? INT32_MAX : int32_t(item.unique); });
    SendPage(player, sort.page, false);
}

// A sort command counts as served even if SortPage refuses its page, since no other handler should
// be offered it.
static bool ServeStorage(GamePeer& player, const cltMsg& msg)
{
    const auto sort = msg.Body<RepositorySort>();
    if (!sort || sort->command != RepositorySort::kCommand)
        return false;
    SortPage(player, *sort);
    return true;
}
ON_COMMAND(ServeStorage);

// Many commands arrive under this one message type. The registered handlers are asked until one
// returns true, so a handler must return false for whatever is not its own. A command that nobody
// serves gets no answer from here.
static void AnswerCommand(GamePeer& player, const cltMsg& msg)
{
    bool isServed = false;
    Registered<ServerCommand>::ForEach(
        [&](const ServerCommand& command) { isServed = isServed || command.serve(player, msg); });
}
ON_REQUEST(GAMEMSG_REQUEST_TGAMEMSG, AnswerCommand);

// --- What is worn ----------------------------------------------------------------------------------------------------

static void TakeAllOff(GamePeer& player, const int32_t& member)
{
    // Worn things fill the first slots of the bag, so the search for room begins behind them. The
    // position is kept from one worn slot to the next, since everything before it is known to be
    // full.
    int32_t free = kWornSlots;
    // For any member other than 0 the loop does not run at all.
    for (int32_t slot = 0; slot < kWornSlots && member == 0; slot++)
    {
        while (free < int32_t(player.bag.size()) && !player.bag[size_t(free)].IsEmpty())
            free++;
        // When no room is left, the remaining things stay on.
        if (player.bag[size_t(slot)].IsEmpty() || free >= int32_t(player.bag.size()))
            continue;
        // The target is empty, so the swap moves the thing and leaves the worn slot empty.
        std::swap(player.bag[size_t(slot)], player.bag[size_t(free)]);
        Tell(player, { ItemLocation::Carried, 0, slot });
        Tell(player, { ItemLocation::Carried, 0, free });
    }
}
ON_REQUEST(GAMEMSG_REQUEST_SOL_EQUIPMENT_OFF, TakeAllOff);

// The choice is not stored here, only sent back together with the character's number.
static void ShowParts(GamePeer& player, const uint32_t& parts)
{
    player.Send(GAMEMSG_RESPONSE_SETSHOWSHAPE, ShownParts{ .charId = player.GetConfig().charUnique, .parts = parts });
}
ON_REQUEST(GAMEMSG_REQUEST_SETSHOWSHAPE, ShowParts);

// Builds the starting bag from a table of slot, kind, count, durability and grade. A durability of
// 0 marks a thing without wear: it gets no serial and a maximum of 0, which is what lets Move pile
// it up.
GamePeer::Bag GamePeer::MakeBag()
{
    static constexpr struct
    {
        int32_t slot, unique, count, durability;
        uint8_t grade;
    } things[] = { { 0, 101, 1, 100, 5 }, { 3, 152, 1, 80, 5 }, { 6, 155, 1, 80, 5 }, { 15, 102, 1, 100, 7 },
        { 16, 103, 1, 100, 5 }, { 17, 104, 1, 34, 5 }, { 18, 151, 1, 80, 6 }, { 19, 153, 1, 5, 5 },
        { 20, 154, 1, 80, 5 }, { 25, 201, 12, 0, 5 }, { 26, 202, 3, 0, 5 }, { 27, 221, 5, 0, 5 }, { 28, 321, 1, 0, 5 },
        { 35, 301, 40, 0, 5 }, { 36, 302, 7, 0, 5 }, { 37, 21574, 60, 0, 5 }, { 38, 21564, 60, 0, 5 },
        { 39, 28000, 5, 0, 5 }, { 40, 390, 1, 0, 5 }, { 29, 341, 2, 0, 5 }, { 34, 21559, 30, 0, 5 },
        { 45, 21300, 1, 0, 5 }, { 46, 303, 20, 0, 5 }, { 47, 304, 20, 0, 5 }, { 48, 305, 20, 0, 5 },
        { 49, 306, 20, 0, 5 }, { 55, demo::kAwl, 1, 0, 5 }, { 56, demo::kCube, 1, 0, 5 },
        { 57, demo::kSmallBox, 30, 0, 5 }, { 58, demo::kLuckyBag, 3, 0, 5 }, { 65, 371, 1, 0, 5 }, { 66, 372, 1, 0, 5 },
        { 67, demo::kPassTicket, 1, 0, 5 }, { 59, demo::kChoiceBox, 3, 0, 5 }, { 70, demo::StoneOf(0), 8, 0, 5 },
        { 71, demo::StoneOf(5), 4, 0, 5 }, { 72, demo::StoneOf(10), 2, 0, 5 }, { 75, demo::kStrawHat, 1, 0, 5 },
        { 76, demo::kFoxMask, 1, 0, 5 }, { 77, demo::kGreenCloak, 1, 0, 5 }, { 78, demo::kBarrowKey, 2, 0, 5 },
        { 79, demo::kEarrings, 1, 60, 7 }, { 80, demo::kBallot, 5, 0, 5 } };
    constexpr int32_t first = kFirstCarried, places = 90, step = 37;
    Bag bag;
    for (const auto& thing : things)
    {
        // With foreign::IsOn the carried things are spread over the bag, while those in lower
        // slots stay put. The step 37 has no factor in common with 90, so two things never land in
        // the same place: offset 1 goes to 37, and offset 3 to 111 % 90 = 21.
        const bool moves = foreign::IsOn() && thing.slot >= first;
        cltItem& item = bag[size_t(moves ? first + (thing.slot - first) * step % places : thing.slot)];
        item = MakeThing(thing.unique, thing.count);
        // Made from the slot in the table, not from the shifted one, so the number is the same in
        // both arrangements. Adding 1 keeps slot 0 from passing a zero.
        item.serial = thing.durability ? GiveNumber<uint64_t>(thing.slot + 1) : 0;
        item.grade = thing.grade;
        item.durability = int16_t(thing.durability);
        // The maximum is 100 even where the thing starts out worn, like the one in slot 17 with
        // 34.
        item.maxDurability = int16_t(thing.durability ? 100 : 0);
    }
    return bag;
}
