#include "game/world/cltTrainingCenterRank.h"

#include "core/NotBuilt.h"

const TrainingCenterRankRow* cltTrainingCenterRank::GetRow(int32_t) const { return NOT_BUILT("get Row"); }
int32_t cltTrainingCenterRank::GetCount() const { return NOT_BUILT("get Count"); }
