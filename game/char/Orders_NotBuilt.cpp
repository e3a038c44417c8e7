/*
 * Gives each order function of the header a body that passes its own label to NOT_BUILT and
 * returns what comes back as the bool. Callers of the Issue and Build functions can thus be
 * compiled and linked against this unit. No argument is read, so no character gets an order here
 * and no record is filled.
 */
#include "game/char/Orders.h"

#include "core/NotBuilt.h"

// The header writes CharSlot where int32_t stands here. The two agree only while CharSlot is
// another name for int32_t; as a type of its own it would make these overloads and leave the
// declared functions undefined.
bool IssueOrder(int32_t, const cltOrderData&) { return NOT_BUILT("issue order"); }
bool IssueStop(int32_t, uint8_t) { return NOT_BUILT("issue stop"); }
bool IssueAct(int32_t, OrderKind, int16_t) { return NOT_BUILT("issue act"); }
bool IssueSolWait(int32_t) { return NOT_BUILT("issue sol wait"); }
bool IssueSolGetPresent(int32_t) { return NOT_BUILT("issue sol get present"); }
bool IssueMove(int32_t, int32_t, int32_t) { return NOT_BUILT("issue move"); }
bool IssueRush(int32_t, int16_t, float, float, float) { return NOT_BUILT("issue rush"); }
bool IssueFollow(int32_t, int32_t) { return NOT_BUILT("issue follow"); }
// From here on the record comes in by reference but has no name, so it returns to the caller
// exactly as it was passed in.
bool BuildStop(cltOrderData&, uint8_t) { return NOT_BUILT("build stop"); }
bool BuildStop2(cltOrderData&, uint8_t) { return NOT_BUILT("build stop2"); }
bool BuildSolWait(cltOrderData&, uint8_t) { return NOT_BUILT("build sol wait"); }
bool BuildSolGetPresent(cltOrderData&, uint8_t) { return NOT_BUILT("build sol get present"); }
bool BuildDie(cltOrderData&, uint8_t) { return NOT_BUILT("build die"); }
bool BuildAct(cltOrderData&, OrderKind, uint8_t, float, int32_t, int32_t, int32_t) { return NOT_BUILT("build act"); }
bool BuildMove(cltOrderData&, uint8_t, int32_t, int32_t, const cltOrderTarget*) { return NOT_BUILT("build move"); }
bool BuildRush(cltOrderData&, uint8_t, int16_t, float, float, float) { return NOT_BUILT("build rush"); }
bool BuildAttack(cltOrderData&, uint8_t, int32_t, uint8_t, uint8_t, const cltOrderTarget*)
{
    return NOT_BUILT("build attack");
}
bool BuildTargeted(cltOrderData&, OrderKind, uint8_t, const cltOrderTarget*) { return NOT_BUILT("build targeted"); }
bool BuildFollow(cltOrderData&, uint8_t, int32_t) { return NOT_BUILT("build follow"); }
bool BuildMagic(cltOrderData&, uint8_t, bool, int16_t, int16_t, int16_t, int16_t, const cltOrderTarget*)
{
    return NOT_BUILT("build magic");
}
bool BuildActOnFallen(cltOrderData&, uint8_t, int16_t, const cltOrderTarget*)
{
    return NOT_BUILT("build act on fallen");
}
bool BuildAttackObject(cltOrderData&, uint8_t, int32_t, int32_t, int32_t, const cltOrderTarget*)
{
    return NOT_BUILT("build attack object");
}
bool BuildIntoShip(cltOrderData&, uint8_t, int32_t, const cltOrderTarget*) { return NOT_BUILT("build into ship"); }
bool BuildOutOfShip(cltOrderData&, uint8_t, int32_t, int32_t, const cltOrderTarget*)
{
    return NOT_BUILT("build out of ship");
}
// The array's length is part of the signature: a caller has to pass exactly five values, and a
// shorter array does not compile.
bool BuildTrap(cltOrderData&, OrderKind, uint8_t, const int32_t (&)[5], const cltOrderTarget*)
{
    return NOT_BUILT("build trap");
}
