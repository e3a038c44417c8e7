#include "game/world/cltCorpsManager.h"

#include "core/NotBuilt.h"

int32_t cltCorpsManager::GetCorpsValue1(int32_t) const { return NOT_BUILT("get Corps Value1"); }
int32_t cltCorpsManager::GetCorpsValue2(int32_t) const { return NOT_BUILT("get Corps Value2"); }
int32_t cltCorpsManager::FindCorpsByName(const char16_t*) const { return NOT_BUILT("find Corps By Name"); }
void cltCorpsManager::CollectCorpsIds(std::vector<int32_t>&) const { NOT_BUILT("collect Corps Ids"); }
void cltCorpsManager::CollectCorpsKinds(int32_t, std::vector<int32_t>&) const { NOT_BUILT("collect Corps Kinds"); }
int32_t cltCorpsManager::GetCorpsOfKind(int32_t) const { return NOT_BUILT("get Corps Of Kind"); }
bool cltCorpsManager::IsCorpsKind(int32_t) const { return NOT_BUILT("is Corps Kind"); }
int32_t cltCorpsManager::GetLevelCap(int32_t) const { return NOT_BUILT("get Level Cap"); }
int32_t cltCorpsManager::GetComposeCost(int32_t) const { return NOT_BUILT("get Compose Cost"); }
int32_t cltCorpsManager::GetUpgradeValue(int32_t) const { return NOT_BUILT("get Upgrade Value"); }
int32_t cltCorpsManager::GetMaxHallKey() const { return NOT_BUILT("get Max Hall Key"); }
void cltCorpsManager::ToggleCorpsDialog() { NOT_BUILT("toggle Corps Dialog"); }
void cltCorpsManager::RequestCorpsRefresh() { NOT_BUILT("request Corps Refresh"); }
int32_t cltCorpsManager::GetRandomAlarmKind() const { return NOT_BUILT("get Random Alarm Kind"); }
int32_t cltCorpsManager::GetCorpsBonus(const cltCharCommon*, const cltSolInfo&, int32_t, bool) const
{
    return NOT_BUILT("corps bonus");
}
