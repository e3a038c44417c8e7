/*
 * Every HeldItemEntry member here forwards a label to NOT_BUILT, and the bool ones return its
 * result.
 */
#include "client/managers/HeldItemEntry.h"

#include "core/NotBuilt.h"

bool HeldItemEntry::Matches(uint8_t, int16_t, int16_t) const { return NOT_BUILT("matches"); }

void HeldItemEntry::Hold(const ItemEntry&, int32_t) { NOT_BUILT("hold"); }

void HeldItemEntry::Release(int32_t, int16_t) { NOT_BUILT("release"); }

bool HeldItemEntry::HasHolder(int32_t) const { return NOT_BUILT("has holder"); }

// The slot reference is not written, so it keeps the caller's value.
bool HeldItemEntry::TakeHeldSlot(int16_t&) { return NOT_BUILT("take held slot"); }

bool HeldItemEntry::TakeReleasedSlot(int16_t&) { return NOT_BUILT("take released slot"); }
