/*
 * Passes the three use-key functions to NOT_BUILT, with neither key nor value read.
 */
#include "game/world/EventMapKeyTable.h"

#include "core/NotBuilt.h"

int32_t GetBuffKindByUseKind(int32_t) { return NOT_BUILT("get Buff Kind By Use Kind"); }
int32_t FindUseKindByUseKey(const char16_t*) { return NOT_BUILT("find Use Kind By Use Key"); }
void SetValueByUseKey(const char16_t*, int32_t) { NOT_BUILT("set Value By Use Key"); }
