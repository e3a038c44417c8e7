#include "core/NotBuilt.h"
#include "game/common/cltStrategyManager.h"

void cltStrategyManager::LoadTroopInfoData() { NOT_BUILT("troops"); }

int32_t cltStrategyManager::FindTroopIndex(const char16_t*) const { return NOT_BUILT("troops"); }

const TroopInfo* cltStrategyManager::GetTroop(int32_t) const { return NOT_BUILT("troops"); }

int32_t cltStrategyManager::AppendMonsterKinds(int32_t, int32_t, int32_t*, int32_t*, int32_t, int32_t) const
{
    return NOT_BUILT("troops");
}

int32_t cltStrategyManager::AppendKindPositions(int32_t, int32_t, TroopInfo::Pair*, int32_t) const
{
    return NOT_BUILT("troops");
}

bool cltStrategyManager::LoadTroopInfoDataUnit(const std::u16string&, TroopInfo&) { return NOT_BUILT("troops"); }
