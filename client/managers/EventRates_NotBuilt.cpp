/*
 * The rate functions and the slot test only call NOT_BUILT; SetPartyExpRate stores nothing that
 * GetPartyExpRate could return.
 */
#include "client/managers/EventRates.h"

#include "core/NotBuilt.h"

int32_t cltEnhancedStoneEventRate::Apply(int32_t) const { return NOT_BUILT("apply"); }

int32_t GetPartyExpRate(int32_t) { return NOT_BUILT("get party exp rate"); }

void SetPartyExpRate(int32_t, int32_t) { NOT_BUILT("set party exp rate"); }

bool IsReservedEventMapSlot(int32_t) { return NOT_BUILT("is reserved event map slot"); }
