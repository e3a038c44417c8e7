/*
 * Answers the facility slot search and the information request through NOT_BUILT, reading no
 * argument.
 */
#include "game/world/cltHousingFacilityManager.h"

#include "core/NotBuilt.h"

int32_t cltHousingFacilityManager::FindFacilitySlot(int32_t) const { return NOT_BUILT("find Facility Slot"); }
void cltHousingFacilityManager::RequestFacilityInfo() { NOT_BUILT("request Facility Info"); }
