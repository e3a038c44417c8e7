/*
 * Defines the three methods of CDeltavalue with bodies that only invoke NOT_BUILT.
 */
#include "game/item/CDeltavalue.h"

#include "core/NotBuilt.h"

bool CDeltavalue::PushTarget(uint32_t, double, int32_t) { return NOT_BUILT("push target"); }
double CDeltavalue::Update() { return NOT_BUILT("update"); }
void CDeltavalue::StartNext() { NOT_BUILT("start next"); }
