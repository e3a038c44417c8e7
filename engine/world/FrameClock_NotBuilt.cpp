/*
 * Tick measures nothing here and returns what NOT_BUILT yields.
 */
#include "core/NotBuilt.h"
#include "engine/world/FrameClock.h"

bool FrameClock::Tick() { return NOT_BUILT("FrameClock::Tick"); }
