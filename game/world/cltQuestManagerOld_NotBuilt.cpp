#include "game/world/cltQuestManagerOld.h"

#include "core/NotBuilt.h"

bool cltQuestManagerOld::PlayQuestVoice() { return NOT_BUILT("quest voices"); }
void cltQuestManagerOld::OnQuestEvent(int32_t, int32_t, int32_t) { NOT_BUILT("quest events"); }
