// Nets and pots of embers that the squad lays on a battlefield. Who steps on one is held, or burned.
#include "demo/server/Bag.h"
#include "demo/server/FieldBattle.h"
#include "demo/world/Battlefield.h"
#include "net/GameMsg.h"

#include <algorithm>

// A trap is told by team and slot in x and y, then its corner and kind in the values. Laying,
// cancelling, finishing and springing all use this form.
static void TellTrap(
    GamePeer& player, BFOrderKind kind, const FieldFighter& actor, const FieldThing& trap, BattleActionKey key)
{
    BFOrder order{ .kind = kind, .character = int16_t(actor.index), .target = -1, .x = trap.team, .y = trap.slot };
    order.values[0] = trap.cells.left;
    order.values[1] = trap.cells.top;
    order.values[2] = trap.kind;
    order.key = key;
    player.Send(GAMEMSG_RESPONSE_BF_ORDER, order);
}

// Both kinds go into a copy of the bag, so he gets the two together or, if either does not fit,
// nothing.
void GiveTrapThings(GamePeer& player)
{
    constexpr int32_t each = 2;
    GamePeer::Bag bag = player.bag;
    if (PutInto(bag, MakeThing(demo::kNetThing, each)) && PutInto(bag, MakeThing(demo::kEmbersThing, each)))
        SetBag(player, bag, kGiven);
}

// True means an order about traps, even a refused one. One trap can be in work at a time, and
// trapInWork.life above 0 is the sign of it.
bool TakeTrapOrder(GamePeer& player, FieldBattle& field, FieldFighter& actor, const BFOrderRequest& order)
{
    constexpr int32_t firstSlot = 40;
    if (order.kind == kBFTrapCancelled)
    {
        if (field.trapInWork.life > 0)
            TellTrap(player, kBFTrapCancelled, actor, field.trapInWork, order.key);
        field.trapInWork.life = 0;
        return true;
    }
    if (order.kind != kBFPlantTrap)
        return false;
    const int32_t kind = order.second, thing = kind == demo::kFieldNet ? demo::kNetThing : demo::kEmbersThing;
    // The slot follows the length of the list: with three things there it is 43.
    const FieldThing trap{ .kind = kind,
        .team = kPlayerTeam,
        .slot = firstSlot + int32_t(field.things.size()),
        .cells = { order.y, order.first, order.y + 1, order.first + 1 },
        .max = 1,
        .life = 1 };
    GamePeer::Bag bag = player.bag;
    // The thing is taken from a copy, so a refusal at any of these tests leaves the player's bag
    // as it was.
    if (!trap.IsTrap() || field.trapInWork.life > 0 || !field.IsFree(trap.cells) || !TakeOut(bag, thing, 1))
        return true;
    SetBag(player, bag, kUsed);
    // Kept apart from field.things, where SpringTrap looks, so nobody can step on it before
    // GoOnTrapping adds it.
    field.trapInWork = trap;
    field.trapper = actor.index;
    actor.done = true;
    TellTrap(player, kBFPlantTrap, actor, trap, order.key);
    return true;
}

// It is ready when the next turn begins, if he is still there.
void GoOnTrapping(GamePeer& player, FieldBattle& field)
{
    // The copy is made before life is cleared. Otherwise the trap would join the field with no
    // life, and SpringTrap would pass over it.
    FieldThing trap = field.trapInWork;
    field.trapInWork.life = 0;
    const FieldFighter* const trapper = trap.life > 0 ? field.Find(field.trapper) : nullptr;
    if (!trapper)
        return;
    field.things.push_back(trap);
    TellTrap(player, kBFTrapPlanted, *trapper, trap, NextKey());
}

// Springs at most one trap for each call, and only under a foe; null means that none was met. The
// trap's corner is enough to test, as it covers one cell. A sprung trap stays in the list with
// life 0, so it cannot spring twice, and later slots, counted from the list's length, do not
// repeat its own.
const FieldThing* SpringTrap(GamePeer& player, FieldBattle& field, const FieldFighter& victim)
{
    const Rect cells = victim.GetCells();
    for (FieldThing& thing : field.things)
        if (victim.isFoe && thing.life > 0 && thing.IsTrap() && cells.Contains({ thing.cells.left, thing.cells.top }))
        {
            thing.life = 0;
            TellTrap(player, kBFObjectOrder, victim, thing, NextKey());
            return &thing;
        }
    return nullptr;
}
