/*
 * OnQuestEvent ignores its three numbers and only hands a label to NOT_BUILT.
 */
#include "game/world/cltQuestManagerOld.h"

#include "core/NotBuilt.h"

void cltQuestManagerOld::OnQuestEvent(int32_t, int32_t, int32_t) { NOT_BUILT("quest events"); }
