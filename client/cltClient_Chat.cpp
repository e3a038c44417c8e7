#include "dialogs/community/cltChatManager.h"
#include "game/cltClient.h"

void cltClient::ChatOperation()
{
    if (GetChatManager())
        GetChatManager()->ProcessInput();
}
