// Guests and hosts: the list of houses, praise for what is special in them, suppers, repairs and the move to a manor.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Rules.h"
#include "demo/world/Home.h"
#include "game/housing/HouseGuestMessages.h"
#include "game/item/ItemEntry.h"
#include "net/GameMsg.h"

#include <algorithm>
#include <functional>

// --- The list of houses ----------------------------------------------------------------------------------------------

static void ListHouses(GamePeer& player, const HouseBoardRequest&)
{
    // Both values grow with the level alone, so one sort puts both in order: an owner of level 10
    // has 400 and 70'000, one of level 11 has 440 and 77'000.
    constexpr int32_t kPerLevel = 40, kPraisePerLevel = 7'000;
    HouseBoard board;
    int32_t row = 0;
    for (const OtherPlayer& owner : kOtherPlayers)
    {
        // The board must have at least as many rows as there are other players.
        HouseBoard::Row& each = board.rows[row++];
        each.name = Format(u"%s's house", owner.name);
        each.popularity = kPerLevel * owner.level;
        each.praise = kPraisePerLevel * owner.level;
        each.house = owner.personId.Value();
    }
    std::ranges::sort(board.rows, std::greater(), &HouseBoard::Row::popularity); // most praised, too
    player.Send(GAMEMSG_RESPONSE_HOUSING_HOUSINGLISTINFO, board);
}
ON_REQUEST(HouseBoardRequest::kType, ListHouses);

// --- Praise ----------------------------------------------------------------------------------------------------------

static constexpr demo::HomeCode kSpecial[] = { demo::kPainting, demo::kBookcase };

// OpenHouse calls this for a visit, after it has put the player himself into the positions and
// before it sends the info. What is added to the info here still reaches the client with it.
void ReceiveGuest(GamePeer& player, HouseInfo& info)
{
    // Each visit begins anew: pieces praised last time can be praised again.
    HomeOf(player).found.clear();
    info.canPraise = 1;
    const OtherPlayer* const host = FindOtherPerson({ info.owner });
    if (!host)
        return;
    HouseVisitor owner;
    owner.figure.kind = uint16_t(host->kind);
    owner.figure.charId = host->charId;
    owner.figure.personValues[2] = host->personId.Value();
    owner.figure.level = uint8_t(host->level);
    owner.name = host->name;
    // The host's looks go out first; the info that follows places him by the same charId.
    player.Send(GAMEMSG_RESPONSE_HOUSINGSHAPECHARINFO, owner);
    // The positions count from 1. OpenHouse has used the first for the player, so the count
    // becomes 2 and the host gets positions[2].
    info.positions[++info.positionCount] = { .x = 95, .y = 95, .charId = host->charId, .kind = uint16_t(host->kind) };
}

static void Praise(GamePeer& player, const PraiseRequest& request)
{
    constexpr int32_t kHappy = 44, kDiscouraged = 45, kPoints = 30;
    PlayerHome& home = HomeOf(player);
    // The host is set only during a visit; at home it is 0 and there is nothing to praise.
    if (!home.host)
        return;
    // insert tells whether the piece is new: the painting earns 30 points the first time and none
    // the second. As the search comes first, only special pieces enter the set, and its size can
    // be compared with kSpecial to see whether all are found.
    const bool isNew =
        std::ranges::find(kSpecial, request.item) != std::end(kSpecial) && home.found.insert(request.item).second;
    player.Send(GAMEMSG_RESPONSE_OBTAINGOODEYE, PraiseNews{ .charId = player.GetConfig().charUnique,
                                                    .action = isNew ? kHappy : kDiscouraged,
                                                    .item = request.item,
                                                    .points = isNew ? kPoints : 0,
                                                    .isOver = home.found.size() == std::size(kSpecial) });
}
ON_REQUEST(PraiseRequest::kType, Praise);

// At home, what guests have praised; elsewhere, what can still be found.
static void ListPraised(GamePeer& player, const uint8_t& way)
{
    const PlayerHome& home = HomeOf(player);
    PraisedPieces praised{ .way = way };
    int32_t count = 0;
    // The numbers come from the player's own furniture, also during a visit. They fit the host's
    // house because Furnish numbers the pieces in the same order everywhere.
    for (const SofumRecord& record : home.furniture) // all houses are furnished alike at first
        if (record.isPlaced && std::ranges::find(kSpecial, record.code) != std::end(kSpecial) &&
            !home.found.contains(record.code))
            praised.sofums[count++] = record.number;
    player.Send(GAMEMSG_RESPONSE_HOUSING_STEWARDGOODEYELIST, praised);
}
ON_REQUEST(PraisedPieces::kRequest, ListPraised);

static void ShowSpecial(GamePeer& player, const ItemEntry& glass)
{
    constexpr uint8_t kOn = 1;
    GamePeer::Bag bag = player.bag;
    // The glass must lie in the named slot. It is taken from a copy, and the bag changes only when
    // that has worked.
    if (!TakeOutOf(bag, glass.slot, glass.item, 1))
        return;
    SetBag(player, bag, kUsed);
    player.Send(GAMEMSG_RESPONSE_VISUALGOODEYE, kOn);
}
static constexpr uint16_t kUseGlass = 4408;
ON_REQUEST(kUseGlass, ShowSpecial);

// From now on TellOfGuests keeps silent, and OpenHouse sends the start switch as set.
static void EndGreeting(GamePeer& player, const int32_t&) { HomeOf(player).isNew = false; }
static constexpr uint16_t kStartSwitch = 3304;
ON_REQUEST(kStartSwitch, EndGreeting);

void TellOfGuests(GamePeer& player)
{
    struct News
    {
        int32_t count = 1;
        StewardVisitor visitor;
    } news;
    if (!HomeOf(player).isNew)
        return;
    news.visitor.name = u"Elin";
    news.visitor.points = kElinsPraise;
    player.Send(GAMEMSG_RESPONSE_HOUSING_STEWARDPOPUP_GOODEYE, news);
}

// --- Supper ----------------------------------------------------------------------------------------------------------

static bool AskToSupper(GamePeer& player, int32_t slot)
{
    constexpr int32_t kFriends = 1, kParty = 2, kMercenaries = 16;
    const cltItem& dish = player.bag[size_t(slot)];
    // False leaves any other item alone. For the feast the answer is true even when no supper can
    // be offered now; the dish then just stays in the bag.
    if (dish.unique != demo::kFeast)
        return false;
    // This only asks whom to invite. Nothing is used up before BeginSupper gets the reply.
    if (HomeOf(player).isOpen && HomeOf(player).supperLeft <= 0)
        player.Send(GAMEMSG_RESPONSE_HOUSING_SUPPERMEMBERSET,
            SupperGuests{ .groups = kFriends | kParty | kMercenaries, .dish = dish, .slot = uint16_t(slot) });
    return true;
}
ON_USE(AskToSupper);

// Dish and portions are read from the home, so the caller must have stored them before.
static void TellSupper(GamePeer& player, bool begins)
{
    const PlayerHome& home = HomeOf(player);
    player.Send(GAMEMSG_RESPONSE_HOUSINGSUPPERSET,
        SupperNews{ .dish = home.dish, .begins = begins, .portions = home.portions });
}

static void BeginSupper(GamePeer& player, const SupperRequest& request)
{
    constexpr int32_t kPortions = 12;
    constexpr float kSeconds = 300;
    PlayerHome& home = HomeOf(player);
    GamePeer::Bag bag = player.bag;
    // The conditions of AskToSupper are tested again, as things may have changed before the reply
    // came. The dish is taken last, when all else is in order.
    if (!home.isOpen || home.supperLeft > 0 || request.dish.unique != demo::kFeast ||
        !TakeOutOf(bag, request.slot, request.dish, 1))
        return;
    SetBag(player, bag, kUsed);
    home.dish = request.dish.unique;
    home.portions = kPortions;
    // A value above zero is what marks a supper as going on; ClearTable counts it down.
    home.supperLeft = kSeconds;
    TellSupper(player, true);
}
ON_REQUEST(SupperRequest::kType, BeginSupper);

static void ChangeShape(GamePeer& player, const SupperShapeRequest& request)
{
    PlayerHome& home = HomeOf(player);
    // Each shape costs a portion. After twelve there are no more, though the supper itself lasts
    // until its time is over.
    if (!home.isOpen || home.supperLeft <= 0 || home.portions < 1)
        return;
    home.portions--;
    player.Send(GAMEMSG_RESPONSE_HOUSING_SUPPERCHAHGEMONSTER,
        SupperShape{
            .charId = player.GetConfig().charUnique, .kind = request.kind, .portions = home.portions, .applies = 1 });
}
ON_REQUEST(SupperShape::kRequest, ChangeShape);

static void ClearTable(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            // FindHome rather than HomeOf, which would furnish a house and send a letter for each
            // player at the first tick.
            PlayerHome* const home = FindHome(player);
            if (!home || home->supperLeft <= 0)
                return;
            home->supperLeft -= seconds;
            // Reached once for each supper: on the next tick the test above already returns. The
            // time may well fall below zero, so it is not compared for equality.
            if (home->supperLeft <= 0)
                TellSupper(player, false);
        });
}
ON_TICK(ClearTable);

// --- Repair and moving -----------------------------------------------------------------------------------------------

struct RepairRequest
{
    int32_t person;
    int16_t sofum, code;
    ItemEntry material;
};

// Thirty days of 720 each, 21'600, which is also what AddPiece gives a new piece.
static constexpr int32_t kFurnitureWax = 21293, kFullPeriod = 30 * 720;

static int32_t KitsFor(const SofumRecord& record)
{
    constexpr int32_t kHoursPerDay = 720, kDaysPerKit = 10;
    // Whole days only. A settle with 9 days left lacks 21 and needs 2 kits; one that lacks 5 days
    // still needs 1, and one that lacks less than a day needs none. Pieces in store need none
    // either.
    const int32_t missing = (kFullPeriod - record.period.hours) / kHoursPerDay;
    return record.isPlaced && missing > 0 ? std::max(missing / kDaysPerKit, 1) : 0;
}

// Pays for one piece and renews it, or does nothing at all when it needs no kit or the wax does
// not suffice.
static void Mend(GamePeer& player, SofumRecord& piece)
{
    GamePeer::Bag bag = player.bag;
    const int32_t kits = KitsFor(piece);
    if (kits < 1 || !TakeOut(bag, kFurnitureWax, kits))
        return;
    SetBag(player, bag);
    piece.period.hours = kFullPeriod;
    player.Send(GAMEMSG_RESPONSE_HOUSING_REPAIRFURNITUR, piece);
}

static void MendOne(GamePeer& player, const RepairRequest& request)
{
    auto& furniture = HomeOf(player).furniture;
    // The negative number is ruled out first, since the cast would turn it into a huge one.
    if (HomeOf(player).isOpen && request.sofum >= 0 && size_t(request.sofum) < furniture.size())
        Mend(player, furniture[size_t(request.sofum)]);
}
static constexpr uint16_t kMendOne = 3359, kMendAll = 3361;
ON_REQUEST(kMendOne, MendOne);

static void MendAll(GamePeer& player, const RepairRequest&)
{
    if (!HomeOf(player).isOpen)
        return;
    // Each piece is paid for by itself, in the order of the list. If the wax is too little for
    // one, a later one that needs less can still be mended.
    for (SofumRecord& record : HomeOf(player).furniture)
        Mend(player, record);
}
ON_REQUEST(kMendAll, MendAll);

static void MoveToManor(GamePeer& player, const HouseMoveRequest& request)
{
    constexpr int32_t kSilver = 302, kPrice = 3;
    PlayerHome& home = HomeOf(player);
    GamePeer::Bag bag = player.bag;
    // The silver is taken last, so that a refused move costs nothing. A manor cannot be moved out
    // of this way.
    if (!home.isOpen || request.row != 0 || home.type != HouseType::House || !TakeOut(bag, kSilver, kPrice))
        return;
    SetBag(player, bag);
    // Must precede OpenHouse, which chooses map, name and item by the type.
    home.type = HouseType::Mansion;
    const int32_t self = player.GetConfig().personId.value;
    player.Send(GAMEMSG_RESPONSE_HOUSINGMOVINGHOUSE, HouseMoveNews{ .person = self, .house = demo::kManorItem });
    // The same message as when he leaves; then OpenHouse sends the new rooms from the beginning.
    player.Send(GAMEMSG_RESPONSE_INITMYHOUSINGINFOR);
    OpenHouse(player, { .person = self });
}
ON_REQUEST(HouseMoveRequest::kType, MoveToManor);
