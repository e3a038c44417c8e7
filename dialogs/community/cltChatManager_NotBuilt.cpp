/*
 * Gives DispatchCommand a body that leaves the request untouched and returns what NOT_BUILT
 * yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/cltChatManager.h"

bool cltChatManager::DispatchCommand(cltChatRequest&) { return NOT_BUILT("chat commands"); }
