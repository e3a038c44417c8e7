#include "core/NotBuilt.h"
#include "game/common/cltVillageInfo.h"

#include <algorithm>

void cltVillageInfo::SumSites(int32_t (&sums)[8]) const
{
    std::ranges::fill(sums, 0);
    NOT_BUILT("what a village's props give it");
}
