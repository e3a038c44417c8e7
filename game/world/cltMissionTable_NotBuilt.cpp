/*
 * The four lookups return whatever NOT_BUILT yields for their name; the ids, values and texts
 * passed in are not looked at.
 */
#include "game/world/cltMissionTable.h"

#include "core/NotBuilt.h"

int32_t cltMissionTable::FindStartIndex(int32_t, int32_t) const { return NOT_BUILT("find Start Index"); }
int32_t cltMissionTable::GetStartKind(int32_t) const { return NOT_BUILT("get Start Kind"); }
bool cltMissionTable::IsQuizTextEqual(int32_t, const char16_t*) const { return NOT_BUILT("is Quiz Text Equal"); }
int32_t cltMissionTable::GetMissionTypeFromName(const char16_t*) const
{
    return NOT_BUILT("get Mission Type From Name");
}
