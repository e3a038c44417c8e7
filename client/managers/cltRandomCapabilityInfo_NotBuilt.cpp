/*
 * Both members only name themselves to NOT_BUILT; GetRate leaves its value reference unwritten.
 */
#include "client/managers/cltRandomCapabilityInfo.h"

#include "core/NotBuilt.h"

void cltRandomCapabilityInfo::SetAll(const cltMsg&) { NOT_BUILT("set all"); }

float cltRandomCapabilityInfo::GetRate(int32_t&, uint16_t, uint8_t) const { return NOT_BUILT("get rate"); }
