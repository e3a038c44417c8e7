/*
 * Both methods consist of a NOT_BUILT with their name as text.
 */
#include "game/world/cltMentorManager.h"

#include "core/NotBuilt.h"

bool cltMentorManager::IsMentorLocked() const { return NOT_BUILT("is Mentor Locked"); }
void cltMentorManager::ClearMembers() { NOT_BUILT("clear Members"); }
