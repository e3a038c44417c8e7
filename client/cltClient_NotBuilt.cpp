/*
 * Two cltClient members whose bodies only hand NOT_BUILT a short description.
 */
#include "client/cltClient.h"
#include "core/NotBuilt.h"

cltBattleGageSlots* cltClient::GetBattleGageSkillRecord() { return NOT_BUILT("get battle gage skill record"); }

void cltClient::RefreshActionMode() { NOT_BUILT("refresh action mode"); }
