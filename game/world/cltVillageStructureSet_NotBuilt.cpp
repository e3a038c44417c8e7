#include "game/world/cltVillageStructureSet.h"

#include "core/NotBuilt.h"

bool cltVillageStructureSet::GetStructureNameByRank(int32_t, char16_t*, int32_t) const
{
    return NOT_BUILT("get Structure Name By Rank");
}
int32_t cltVillageStructureSet::GetStructureRank(int32_t) const { return NOT_BUILT("get Structure Rank"); }
int32_t cltVillageStructureSet::FindStructureIndex(int32_t) const { return NOT_BUILT("find Structure Index"); }
