#include "game/world/cltHousingFacilityManager.h"

#include "core/NotBuilt.h"

int32_t cltHousingFacilityManager::GetFacilityKind(const char16_t*) const { return NOT_BUILT("get Facility Kind"); }
int32_t cltHousingFacilityManager::GetFacilityTextId(int32_t) const { return NOT_BUILT("get Facility Text Id"); }
int32_t cltHousingFacilityManager::FindFacilitySlot(int32_t) const { return NOT_BUILT("find Facility Slot"); }
void cltHousingFacilityManager::RequestFacilityInfo() { NOT_BUILT("request Facility Info"); }
bool cltHousingFacilityManager::IsPeriodItem(int32_t) const { return NOT_BUILT("is Period Item"); }
bool cltHousingFacilityManager::IsPeriodItemValid(int32_t) const { return NOT_BUILT("is Period Item Valid"); }
int32_t cltHousingFacilityManager::GetRemainingTime(int32_t) const { return NOT_BUILT("get Remaining Time"); }
