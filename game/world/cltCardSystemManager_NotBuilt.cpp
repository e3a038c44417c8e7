#include "game/world/cltCardSystemManager.h"

#include "core/NotBuilt.h"

int32_t cltCardSystemManager::GetStampNumber(int32_t) const { return NOT_BUILT("get Stamp Number"); }
const char16_t* cltCardSystemManager::GetBackgroundName(int32_t) const { return NOT_BUILT("get Background Name"); }
const char16_t* cltCardSystemManager::GetTextureName(int32_t) const { return NOT_BUILT("get Texture Name"); }
void cltCardSystemManager::ShowDueNotice() { NOT_BUILT("show Due Notice"); }
