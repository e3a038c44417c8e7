/*
 * Answers both busy checks through NOT_BUILT, without looking at the mercenary's id.
 */
#include "game/world/cltHousingSolManager.h"

#include "core/NotBuilt.h"

bool cltHousingSolManager::IsSolBusy(int64_t) const { return NOT_BUILT("is Sol Busy"); }
bool cltHousingSolManager::CheckBusyNotice(int64_t) const { return NOT_BUILT("check Busy Notice"); }
