#include "core/NotBuilt.h"
#include "game/common/cltVillageManager.h"

bool cltVillageManager::LoadVillage() { return NOT_BUILT("villages"); }

cltVillageInfo* cltVillageManager::GetVillageInfo(int32_t) const { return NOT_BUILT("villages"); }

const char16_t* cltVillageManager::GetVillageName(int32_t) const { return NOT_BUILT("villages"); }

uint8_t cltVillageManager::GetVillageByte(int32_t) const { return NOT_BUILT("villages"); }

int32_t cltVillageManager::GetVillageUniqueAt(int32_t) const { return NOT_BUILT("villages"); }

int32_t cltVillageManager::FindVillageByName(const char16_t*) const { return NOT_BUILT("villages"); }

int32_t cltVillageManager::FindNearestVillage(int32_t, int32_t, int32_t) const { return NOT_BUILT("villages"); }

int32_t cltVillageManager::GetRandomVillage() const { return NOT_BUILT("villages"); }

bool cltVillageManager::IsStructureNeeded(int32_t, int32_t) const { return NOT_BUILT("villages"); }

int32_t cltVillageManager::FindNationByKeyword(const char16_t*) { return NOT_BUILT("villages"); }

int32_t cltVillageManager::FindStructureKindByKeyword(const char16_t*) { return NOT_BUILT("villages"); }

void cltVillageManager::SetVillagePosition(int32_t, int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("villages"); }

bool cltVillageManager::LoadVillageNeedStrInfo() { return NOT_BUILT("villages"); }
