#include "client/cltClient.h"
#include "dialogs/community/cltChatManager.h"

void cltClient::ChatOperation()
{
    if (GetChatManager())
        GetChatManager()->ProcessInput();
}
