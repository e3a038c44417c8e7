/*
 * Answers the three lookups in the league's list through NOT_BUILT. GetEntry leaves the caller's
 * kind and value as they were.
 */
#include "game/world/cltLeagueSolList.h"

#include "core/NotBuilt.h"

bool cltLeagueSolList::GetEntry(int32_t, int32_t&, int32_t&) const { return NOT_BUILT("get Entry"); }
int32_t cltLeagueSolList::FindPosForKind(int32_t) const { return NOT_BUILT("find Pos For Kind"); }
int32_t cltLeagueSolList::FindValueForKind(int32_t) const { return NOT_BUILT("find Value For Kind"); }
