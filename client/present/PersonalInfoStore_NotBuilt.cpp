/*
 * Passes the three store operations to NOT_BUILT; no summary or detail record is kept, so Reset
 * has nothing to clear.
 */
#include "client/present/PersonalInfoStore.h"

#include "core/NotBuilt.h"

void PersonalInfoStore::SetSummary(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("set summary"); }

bool PersonalInfoStore::SetDetails(const PersonalInfoDetail*, int32_t) { return NOT_BUILT("set details"); }

void PersonalInfoStore::Reset() { NOT_BUILT("reset"); }
