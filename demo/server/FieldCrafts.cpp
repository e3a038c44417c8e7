// What the squad has at the river besides itself: a ferry that carries it over, a yard that builds a stone thrower, and
// a hound that came when he was called.
#include "demo/server/Bag.h"
#include "demo/server/FieldBattle.h"
#include "demo/world/Battlefield.h"
#include "demo/world/VillageGround.h"
#include "net/GameMsg.h"

#include <algorithm>
#include <cstdlib>

// AddCraft treats an own fighter in slot 9 or above as a craft. A ferry takes one more aboard
// while fewer than five fighters name it as their ship.
static constexpr int32_t kFirstCraftSlot = 9, kSeats = 5; // behind the squad's; of a ferry

// Appends the craft to the fighters, so callers can take it from fighters.back(). Its index is the
// new length of the list and thus starts at 1, which leaves 0 free to mean "aboard no ship".
// Whether the cell is free is not asked here.
void AddCraft(FieldBattle& field, int32_t kind, Point cell)
{
    constexpr int32_t kLife = 260, kHoundLife = 140, kLevel = 8;
    const bool isHound = kind == demo::kFieldHound;
    const int32_t life = isHound ? kHoundLife : kLife;
    // Fallen ones are counted too, so a slot is not given out again while they stay in the list:
    // with crafts in 9 and 10 the next gets 11.
    const auto others = std::ranges::count_if(
        field.fighters, [](const FieldFighter& one) { return !one.isFoe && one.squadSlot >= kFirstCraftSlot; });
    field.fighters.push_back({ .index = int32_t(field.fighters.size()) + 1,
        .kind = kind,
        .level = kLevel,
        .life = life,
        .max = life,
        .squadSlot = kFirstCraftSlot + int32_t(others),
        .cell = cell,
        .size = isHound ? 1 : 2,
        .isSummoned = isHound });
}

static bool IsCraft(const FieldFighter& fighter)
{
    return fighter.kind == demo::kFieldFerry || fighter.kind == demo::kFieldThrower;
}

// As the land is there: its corner of the village's country.
static bool IsLand(Point cell)
{
    // A cell is 1.6 wide and is measured at its middle, and rows run towards negative depth: cell
    // (10, 4) is looked up at 16.8, -7.2. Ground a little under zero still counts as land, down to
    // -0.6.
    constexpr float kCell = 1.6f, kDeep = -0.6f;
    return cell.x >= 0 && cell.y >= 0 &&
           demo::GroundHeight((float(cell.x) + 0.5f) * kCell, -(float(cell.y) + 0.5f) * kCell) > kDeep;
}

// The passenger must be aboard when this is called. His ship is cleared before the order is told,
// so its number is kept aside for the message. He may act again once ashore.
static void LandAt(GamePeer& player, FieldFighter& passenger, Point cell, BattleActionKey key)
{
    constexpr int32_t kHasLeft = 1;
    const int32_t ship = std::exchange(passenger.ship, 0);
    passenger.cell = cell;
    passenger.done = false;
    TellOrder(player, kBFLeaveShip, passenger, ship, cell, key, kHasLeft);
}

// Searches row by row around the ferry, up to three cells off: with left 10 and right 12 it tries
// x from 7 to 14. LandAt clears passenger.ship, and that is what ends both loops. Whoever is not
// aboard this ferry is left alone, and if no cell will do he stays aboard and nothing is sent.
static void LandNear(GamePeer& player, FieldBattle& field, FieldFighter& passenger, const FieldFighter& ferry)
{
    constexpr int32_t kReach = 3;
    const Rect side = ferry.GetCells();
    for (int32_t y = side.top - kReach; passenger.ship == ferry.index && y < side.bottom + kReach; y++)
        for (int32_t x = side.left - kReach; passenger.ship == ferry.index && x < side.right + kReach; x++)
            if (IsLand({ x, y }) && field.IsFree({ x, y, x + 1, y + 1 }))
                LandAt(player, passenger, { x, y }, NextKey());
}

// True means that the order was of a kind handled here, even if it was refused; a refusal sends
// nothing. False leaves the order to the caller.
bool TakeCraftOrder(GamePeer& player, FieldBattle& field, FieldFighter& actor, const BFOrderRequest& order)
{
    // When all are to leave, the ferry itself is the character of the order; otherwise it is the
    // target.
    FieldFighter* const ship = field.Find(order.kind == kBFLeaveAll ? order.character : order.target);
    const bool isFerry = ship && ship->kind == demo::kFieldFerry;
    const Point cell{ order.x, order.y };
    switch (order.kind)
    {
        case kBFBoard:
            if (!isFerry || actor.ship ||
                std::ranges::count(field.fighters, ship->index, &FieldFighter::ship) >= kSeats)
                return true;
            // From here on this number is what ties him to the ferry: the count of seats and both
            // ways of leaving go by it.
            actor.ship = ship->index;
            actor.cell = ship->cell;
            TellOrder(player, kBFBoard, actor, ship->index, ship->cell, order.key);
            return true;
        case kBFLeaveShip:
            if (!isFerry || actor.ship != ship->index)
                return true;
            if (IsLand(cell) && field.IsFree({ cell.x, cell.y, cell.x + 1, cell.y + 1 }))
                LandAt(player, actor, cell, order.key);
            else // where he wanted to go there is water, or somebody stands
                LandNear(player, field, actor, *ship);
            return true;
        case kBFLeaveAll:
            // The whole list can be offered to LandNear, since it passes over those who are not
            // aboard. The test for a ferry also keeps a null ship from being dereferenced.
            for (FieldFighter& passenger : field.fighters)
                if (isFerry)
                    LandNear(player, field, passenger, *ship);
            return true;
        case kBFMechanicUsedUp:
            // A ferry with somebody aboard is not used up, else its passengers would be tied to a
            // ship without life.
            if (!IsCraft(actor) || std::ranges::count(field.fighters, actor.index, &FieldFighter::ship))
                return true;
            TellOrder(player, kBFMechanicUsedUp, actor, -1, actor.cell, order.key);
            actor.life = 0;
            return true;
        default: return false;
    }
}

// --- The yard --------------------------------------------------------------------------------------------------------

static void TellMaking(GamePeer& player, const FieldThing& yard, BFMaking::State state, int32_t character = -1)
{
    constexpr int32_t kThrower = 1; // the second row that counts
    player.Send(GAMEMSG_RESPONSE_BF_SIEGEWEAPON, BFMaking{ .team = kPlayerTeam,
                                                     .product = kThrower,
                                                     .character = character,
                                                     .state = state,
                                                     .buildingTeam = uint8_t(yard.team),
                                                     .buildingSlot = uint8_t(yard.slot) });
}

// The first yard in the list, or null on a field without one, where both users of it do nothing.
static FieldThing* FindYard(FieldBattle& field)
{
    const auto yard = std::ranges::find(field.things, demo::kFieldYard, &FieldThing::kind);
    return yard != field.things.end() ? &*yard : nullptr;
}

// field.madeIn holds the turns still to go, and 0 means that nothing is being made. The price is
// taken when work starts, and stopping does not give it back.
void UseYard(GamePeer& player, FieldBattle& field, const BFObjectActionRequest& request)
{
    enum Action
    {
        kMake = 3,
        kStop = 4,
    };
    constexpr int32_t kTurns = 1;
    const FieldThing* const yard = FindYard(field);
    if (!yard)
        return;
    // The exchange runs only for a stop, so other actions leave the work as it is. A stop with
    // nothing in work is not answered.
    if (request.action == kStop && std::exchange(field.madeIn, 0) > 0)
        TellMaking(player, *yard, BFMaking::kGivenUp);
    const bool hasOne = std::ranges::any_of(
        field.fighters, [](const FieldFighter& one) { return one.kind == demo::kFieldThrower && one.life > 0; });
    // A stop ends here as well. Asking again while one is being made is passed over in silence,
    // whereas a lack of money or a thrower that still lives is answered with a refusal.
    if (request.action != kMake || field.madeIn > 0)
        return;
    if (hasOne || player.money < demo::kFieldYardPrice)
        return TellMaking(player, *yard, BFMaking::kRefused);
    ChangeMoney(player, -demo::kFieldYardPrice);
    field.madeIn = kTurns;
    TellMaking(player, *yard, BFMaking::kWorks);
}

// Each call takes one turn off the work, and the call that reaches 0 delivers the thrower.
void GoOnMaking(GamePeer& player, FieldBattle& field)
{
    const FieldThing* const yard = FindYard(field);
    // The count goes down only if it is above 0, so an idle yard stays at 0. From 1 it drops to 0
    // and the thrower is made; from 2 it would drop to 1 and wait.
    if (!yard || field.madeIn <= 0 || --field.madeIn > 0)
        return;
    const Point beside{ yard->cells.left - 2, yard->cells.top + 1 };
    AddCraft(field, demo::kFieldThrower, beside);
    ShowFighter(player, field.fighters.back());
    TellOwnList(player, field);
    // The state is the same as when work began; the character's number in place of -1 sets this
    // message apart.
    TellMaking(player, *yard, BFMaking::kWorks, field.fighters.back().index);
}

// --- What bars the way -----------------------------------------------------------------------------------------------

void StrikeThing(GamePeer& player, FieldBattle& field, const BFObjectActionRequest& request)
{
    // Nothing happens unless a squad member who is ashore and has not acted strikes a thing of
    // another team in the squad's own turn.
    FieldFighter* const actor = field.Find(request.character);
    FieldThing* const thing = field.FindThing(request.team, request.slot);
    if (!actor || actor->isFoe || actor->done || actor->ship || !thing || thing->team == kPlayerTeam ||
        field.turnTeam != kPlayerTeam)
        return;
    // The move, the blow and both changes share this key, which marks them as one deed.
    const BattleActionKey key = NextKey();
    if (request.order == kBFMoveAndAttackObject)
    {
        actor->cell = { request.x, request.y };
        TellOrder(player, kBFMove, *actor, -1, actor->cell, key);
    }
    // A thrower does 120 to 159, others 20 to 29, but no more than the thing has left: a blow of
    // 25 against 10 counts as 10, so life stops at 0.
    const int32_t damage =
        std::min(actor->kind == demo::kFieldThrower ? 120 + std::rand() % 40 : 20 + std::rand() % 10, thing->life);
    thing->life -= damage;
    // A thing has no fighter's index, so it is named by team and slot, and its corner goes along
    // in y and the first value.
    BFOrder order{ .kind = kBFAttackObject,
        .character = int16_t(actor->index),
        .target = int16_t(thing->team),
        .x = thing->slot,
        .y = thing->cells.left };
    order.values[0] = thing->cells.top;
    order.key = key;
    player.Send(GAMEMSG_RESPONSE_BF_ORDER, order);
    BFCharInfo hit{ .charId = int16_t(actor->index),
        .second = uint16_t(thing->team),
        .third = uint16_t(thing->slot),
        .key = key,
        .kind = kBFObjectHit };
    hit.values[0] = damage;
    player.Send(GAMEMSG_RESPONSE_BF_CHARINFO, hit);
    // The same record goes out again: the damage stays in the first value and the life that is
    // left joins it.
    hit.kind = kBFObjectChange;
    hit.values[1] = thing->life;
    player.Send(GAMEMSG_RESPONSE_BF_CHARINFO, hit);
}
