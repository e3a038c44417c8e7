// Two collectors in the village pay with points: Hamid for mounts, Felicity for jewellery.
#include "demo/server/Bag.h"
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/world/Wardrobe.h"
#include "net/GameMsg.h"
#include "net/records/PersonState.h"
#include "net/records/PointExchange.h"

#include <algorithm>

static void ExchangeForPoints(GamePeer& player, const PointExchangeRequest& request)
{
    constexpr uint8_t ridingPoints = 6, depositPoints = 7;
    constexpr int32_t percentForStep = 20;
    const bool forMounts = request.mode == 0;
    GamePeer::Bag bag = player.bag;
    if (request.member != 0 || request.slot < kWornSlots || request.slot >= int32_t(bag.size()))
        return;
    const cltItem thing = bag[size_t(request.slot)];
    const bool isMount = thing.unique == demo::kWolfMount || thing.unique == demo::kFoxMount;
    if (thing.unique != request.unique || (forMounts ? !isMount : thing.unique != demo::kEarrings) ||
        !TakeOutOf(bag, request.slot, thing, request.count))
        return;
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
