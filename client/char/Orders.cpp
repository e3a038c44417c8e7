// Parameters of an order, by their offset: acts hold a float, a move two 16-bit cells, an attack a 16-bit id and two
// bytes; the rest is plain in each builder.
#include "game/char/Orders.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

// False when the slot yields no character, and also when the character turns the order down. A
// caller can't tell the two apart.
bool IssueOrder(CharSlot slot, const cltOrderData& order)
{
    cltCharClient* const character = FindCharacter(slot);
    return character && character->SetPendingOrder(order);
}

// --- Build -----------------------------------------------------------------------------------------------------------

static bool BuildPlain(cltOrderData& order, OrderKind kind, uint8_t flag)
{
    // A kind without parameters of its own needs nothing beyond Set. The constant true lets Issue
    // call this like the other builders.
    order.Set(kind, flag);
    return true;
}

// Packs the values one behind the other, so the argument types alone decide the layout. An int16_t
// and two uint8_t land at 0, 2 and 3; were the first a plain int, the other two would move to 4
// and 5. Casts at the calls are therefore part of the format.
template <class... Values>
static void Put(cltOrderData& order, Values... values)
{
    // The comma fold runs from left to right: a value is stored first, then the offset moves past
    // it.
    size_t offset = 0;
    ((order.SetParameter(offset, values), offset += sizeof values), ...);
}

bool BuildStop(cltOrderData& order, uint8_t flag) { return BuildPlain(order, OrderKind::Stop, flag); }
bool BuildStop2(cltOrderData& order, uint8_t flag) { return BuildPlain(order, OrderKind::Stop2, flag); }
bool BuildSolWait(cltOrderData& order, uint8_t flag) { return BuildPlain(order, OrderKind::SolWait, flag); }
bool BuildSolGetPresent(cltOrderData& order, uint8_t flag) { return BuildPlain(order, OrderKind::SolGetPresent, flag); }
bool BuildDie(cltOrderData& order, uint8_t flag) { return BuildPlain(order, OrderKind::Die, flag); }

bool BuildAct(cltOrderData& order, OrderKind kind, uint8_t flag, float value, int32_t a, int32_t b, int32_t c)
{
    order.Set(kind, flag);
    Put(order, value);
    // The second Put begins at offset 0 again, so it writes the same float over itself and adds a,
    // b and c at 4, 8 and 12. For other kinds these three are ignored.
    if (kind == OrderKind::Seat || kind == OrderKind::Sleep)
        Put(order, value, a, b, c);
    return true;
}

// Both coordinates are cut to 16 bits and must fit into -32768 to 32767; x lies at 0, y at 2.
bool BuildMove(cltOrderData& order, uint8_t flag, int32_t x, int32_t y, const cltOrderTarget* target)
{
    order.Set(OrderKind::Move, flag, target);
    Put(order, int16_t(x), int16_t(y));
    return true;
}

bool BuildRush(cltOrderData& order, uint8_t flag, int16_t bits, float x, float y, float z)
{
    order.Set(OrderKind::Rush, flag);
    // The zero cell fills bytes 2 and 3, so the floats start at 4, 8 and 12. Without it they would
    // begin at 2.
    Put(order, bits, int16_t(0), x, y, z);
    return true;
}

bool BuildAttack(cltOrderData& order, uint8_t flag, int32_t target, uint8_t a, uint8_t b, const cltOrderTarget* key)
{
    order.Set(OrderKind::Attack, flag, key);
    // Only the low 16 bits of the target go into the order, then a at 2 and b at 3.
    Put(order, int16_t(target), a, b);
    return true;
}

bool BuildTargeted(cltOrderData& order, OrderKind kind, uint8_t flag, const cltOrderTarget* target)
{
    order.Set(kind, flag, target);
    return true;
}

bool BuildFollow(cltOrderData& order, uint8_t flag, CharSlot followed)
{
    order.Set(OrderKind::Follow, flag);
    Put(order, int16_t(followed.value));
    return true;
}

bool BuildMagic(cltOrderData& order, uint8_t flag, bool again, int16_t magic, int16_t targetId, int16_t x, int16_t y,
    const cltOrderTarget* target)
{
    order.Set(again ? OrderKind::MagicAgain : OrderKind::Magic, flag, target);
    // Four 16-bit cells fill bytes 0 to 7; the two -1 follow as full 32-bit values at 8 and 12.
    Put(order, magic, targetId, x, y, int32_t(-1), int32_t(-1));
    return true;
}

bool BuildActOnFallen(cltOrderData& order, uint8_t flag, int16_t unique, const cltOrderTarget* target)
{
    order.Set(OrderKind::ActOnFallen, flag, target);
    Put(order, unique);
    return true;
}

bool BuildAttackObject(cltOrderData& order, uint8_t flag, int32_t a, int32_t b, int32_t c, const cltOrderTarget* target)
{
    order.Set(OrderKind::AttackObject, flag, target);
    Put(order, a, b, c);
    return true;
}

bool BuildIntoShip(cltOrderData& order, uint8_t flag, int32_t ship, const cltOrderTarget* target)
{
    order.Set(OrderKind::IntoShip, flag, target);
    Put(order, ship);
    return true;
}

bool BuildOutOfShip(cltOrderData& order, uint8_t flag, int32_t a, int32_t ship, const cltOrderTarget* target)
{
    order.Set(OrderKind::OutOfShip, flag, target);
    // The ship stands second here, at offset 4, while BuildIntoShip puts it at 0.
    Put(order, a, ship);
    return true;
}

// The array reference makes the compiler insist on exactly five values; they take offsets 0, 4, 8,
// 12 and 16.
bool BuildTrap(
    cltOrderData& order, OrderKind kind, uint8_t flag, const int32_t (&values)[5], const cltOrderTarget* target)
{
    order.Set(kind, flag, target);
    Put(order, values[0], values[1], values[2], values[3], values[4]);
    return true;
}

// --- Issue -----------------------------------------------------------------------------------------------------------

template <class Build, class... Values>
static bool Issue(CharSlot slot, Build build, Values... values)
{
    cltOrderData order;
    // The builder runs first, and if it returns false the character never sees the order.
    return build(order, values...) && IssueOrder(slot, order);
}

bool IssueStop(CharSlot slot, uint8_t flag) { return Issue(slot, BuildStop, flag); }
bool IssueSolWait(CharSlot slot) { return Issue(slot, BuildSolWait, uint8_t(0)); }
bool IssueSolGetPresent(CharSlot slot) { return Issue(slot, BuildSolGetPresent, uint8_t(0)); }
bool IssueFollow(CharSlot slot, CharSlot followed) { return Issue(slot, BuildFollow, uint8_t(0), followed); }
bool IssueAct(CharSlot slot, OrderKind kind, int16_t value)
{
    // The three zeros reach the order only for Seat and Sleep.
    return Issue(slot, BuildAct, kind, uint8_t(0), float(value), 0, 0, 0);
}
bool IssueMove(CharSlot slot, int32_t x, int32_t y)
{
    return Issue(slot, BuildMove, uint8_t(0), x, y, static_cast<const cltOrderTarget*>(nullptr));
}
bool IssueRush(CharSlot slot, int16_t bits, float x, float y, float z)
{
    return Issue(slot, BuildRush, uint8_t(0), bits, x, y, z);
}
