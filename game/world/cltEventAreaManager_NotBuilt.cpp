/*
 * Neither method reads its arguments; both return what NOT_BUILT yields for their label.
 */
#include "game/world/cltEventAreaManager.h"

#include "core/NotBuilt.h"

bool cltEventAreaManager::IsInArea(int32_t, int32_t, int32_t, int32_t) const { return NOT_BUILT("is In Area"); }
int32_t cltEventAreaManager::GetGroupType(const char16_t*) const { return NOT_BUILT("get Group Type"); }
