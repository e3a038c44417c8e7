/*
 * Answers the village and guild quest questions with NOT_BUILT, without consulting any entry.
 */
#include "game/world/PersonQuestProgress.h"

#include "core/NotBuilt.h"

bool PersonQuestProgress::HasVillageQuest() const { return NOT_BUILT("has Village Quest"); }
bool PersonQuestProgress::HasGuildQuest() const { return NOT_BUILT("has Guild Quest"); }
