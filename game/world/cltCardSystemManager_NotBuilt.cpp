/*
 * ShowDueNotice only calls NOT_BUILT, with a label for notices of won items.
 */
#include "game/world/cltCardSystemManager.h"

#include "core/NotBuilt.h"

void cltCardSystemManager::ShowDueNotice() { NOT_BUILT("notices of won items"); }
