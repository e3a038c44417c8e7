// Two collectors in the village pay with points: Hamid for mounts, Felicity for jewellery. What they, victories and
// fish are worth is spent at Old Quentin's.
#include "demo/server/Bag.h"
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/world/Wardrobe.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/BattleGround.h"
#include "net/records/PersonState.h"
#include "net/records/PointExchange.h"

#include <algorithm>

// Turns things into points and points into things, with the balances kept by kind in the player's
// Points. ExchangeForPoints takes mounts or earrings out of the bag and credits one of two kinds.
// ShowPointShop and BuyForPoints first ask FindShop whether a registered shop covers the kind, and
// hand the request over if so; otherwise the common list kForPoints serves, paid from whichever
// kind was named. Bag changes are made on a copy and kept only when all checks have passed.
static void ExchangeForPoints(GamePeer& player, const PointExchangeRequest& request)
{
    constexpr uint8_t ridingPoints = 6, depositPoints = 7;
    constexpr int32_t percentForStep = 20;
    const bool forMounts = request.mode == 0;
    GamePeer::Bag bag = player.bag;
    // Slots below kWornSlots hold what he wears, which can't be exchanged. The upper bound keeps
    // the index below inside the bag.
    if (request.member != 0 || request.slot < kWornSlots || request.slot >= int32_t(bag.size()))
        return;
    const cltItem thing = bag[size_t(request.slot)];
    const bool isMount = thing.unique == demo::kWolfMount || thing.unique == demo::kFoxMount;
    // The thing in the slot must be the one that the client named and must suit the mode. Only
    // then does TakeOutOf try to take the count from the copy.
    if (thing.unique != request.unique || (forMounts ? !isMount : thing.unique != demo::kEarrings) ||
        !TakeOutOf(bag, request.slot, thing, request.count))
        return;
    // Each grade above plain adds a fifth of the base to earrings: two grades up gives 140
    // percent, cut to a whole number. A grade below plain counts as plain, and mounts are worth
    // the same at any grade.
    const int32_t steps = std::max(thing.grade - cltItem::kPlainGrade, 0);
    const int32_t worth =
        forMounts ? demo::kMountPoints : demo::kEarringPoints + steps * demo::kEarringPoints * percentForStep / 100;
    int32_t& points = StateOf<Points>(player).amounts[forMounts ? ridingPoints : depositPoints];
    points += worth * request.count;
    SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_BONUSPOINT,
        PointChange{
            .kind = forMounts ? ridingPoints : depositPoints, .points = points, .gained = worth * request.count });
}
ON_REQUEST(PointExchangeRequest::kType, ExchangeForPoints);

// --- What points buy -------------------------------------------------------------------------------------------------

namespace
{
    struct PointOffer
    {
        int32_t item, count, price;
    };
    // The first row gives three of item 201 for 20 points.
    constexpr PointOffer kForPoints[] = { { 201, 3, 20 }, { 202, 1, 30 }, { 302, 2, 45 }, { 2000, 1, 60 },
        { 221, 5, 15 } };
}

static void TellPoints(GamePeer& player, uint8_t kind)
{
    player.Send(
        GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = kind, .points = StateOf<Points>(player).amounts[kind] });
}

static const PointShop* FindShop(uint8_t kind) // null: Old Quentin's
{
    const PointShop* found = nullptr;
    // The search runs through all registered shops, so if two covered the same kind, the one
    // visited last would be taken.
    Registered<PointShop>::ForEach(
        [&](const PointShop& shop) { found = kind >= shop.firstKind && kind <= shop.lastKind ? &shop : found; });
    return found;
}

static void ShowPointShop(GamePeer& player, const BattleGroundRewardsRequest& request)
{
    const uint8_t kind = request.kind;
    if (const PointShop* const shop = FindShop(kind))
        return shop->show(player, request);
    BattleGroundRewards list{ .kind = kind };
    // A kind without a balance still gets its answer, a list with empty rows. For the others the
    // balance is sent before the list.
    if (kind < StateOf<Points>(player).amounts.size())
    {
        TellPoints(player, kind);
        for (size_t i = 0; i < std::size(kForPoints); i++)
            list.rows[i] = { .index = int16_t(i),
                .item = kForPoints[i].item,
                .count = kForPoints[i].count,
                .price = kForPoints[i].price };
    }
    player.Send(GAMEMSG_RESPONSE_REWARDITEMLIST, list);
}
ON_REQUEST(GAMEMSG_REQUEST_REWARDITEMLIST, ShowPointShop);

static void BuyForPoints(GamePeer& player, const BattleGroundExchange& wish)
{
    auto& amounts = StateOf<Points>(player).amounts;
    constexpr int32_t max = 500;
    if (const PointShop* const shop = FindShop(wish.kind))
        return shop->sell(player, wish);
    const auto* const offer = std::ranges::find(kForPoints, wish.item, &PointOffer::item);
    GamePeer::Bag bag = player.bag;
    // The order matters: the kind is checked before it is used as an index, and the offer before
    // it is read. The limit on the count keeps the products small: 500 times the highest price,
    // 60, is 30000. PutInto comes last, on the copy.
    if (wish.kind >= amounts.size() || offer == std::end(kForPoints) || wish.count < 1 || wish.count > max ||
        wish.count * offer->price > amounts[wish.kind] ||
        !PutInto(bag, MakeThing(offer->item, wish.count * offer->count)))
        return;
    // The count is of offers, not pieces: two of the first row cost 40 points and bring six
    // pieces.
    amounts[wish.kind] -= wish.count * offer->price;
    SetBag(player, bag, kGiven);
    TellPoints(player, wish.kind);
}
ON_REQUEST(GAMEMSG_REQUEST_GETREWARDITEM, BuyForPoints);
