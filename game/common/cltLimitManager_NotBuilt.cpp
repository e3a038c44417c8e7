#include "core/NotBuilt.h"
#include "game/common/cltLimitManager.h"

cltLimitManager::cltLimitManager() { NOT_BUILT("limits"); }

cltLimitManager::~cltLimitManager() {}

int32_t cltLimitManager::FindSystemLimit(const char16_t*) { return NOT_BUILT("limits"); }

int32_t cltLimitManager::FindQuestLimit(const char16_t*) const { return NOT_BUILT("limits"); }

bool cltLimitManager::IsQuestReplaced(int32_t) const { return NOT_BUILT("limits"); }

bool cltLimitManager::IsStrengthLimited(int32_t, int32_t) const { return NOT_BUILT("limits"); }

bool cltLimitManager::IsItemUseLimited(int32_t, int32_t) const { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitCharInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitItemInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitVillageInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitMapInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitGateInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitSystemInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitQuestInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadLimitSolSkinInfo() { return NOT_BUILT("limits"); }

void cltLimitManager::LoadItemUseMapLimitInfo() { NOT_BUILT("limits"); }

bool cltLimitManager::LoadStrengthLimitInfo() { return NOT_BUILT("limits"); }

bool cltLimitManager::LoadCraftItemLimitInfo() { return NOT_BUILT("limits"); }
