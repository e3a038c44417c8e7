#include "core/NotBuilt.h"
#include "dialogs/community/cltChatManager.h"

void cltChatManager::Init() { NOT_BUILT("cltChatManager::Init"); }
void cltChatManager::ProcessInput() { NOT_BUILT("cltChatManager::ProcessInput"); }
bool cltChatManager::SendChat(int16_t, const char16_t*, int32_t, int32_t, bool)
{
    return NOT_BUILT("cltChatManager::SendChat");
}
