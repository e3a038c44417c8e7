#include "client/cltClient.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/cltChatManager.h"
#include "platform/Keys.h"

// Enter opens the line to type in; a line that was typed goes out.
void cltClient::ChatOperation()
{
    if (GetChatManager())
        GetChatManager()->ProcessInput();
    auto* const chat = GetDialog<CFChatDlg>();
    if (chat && WasKeyPressed(platform::kKeyEnter))
        chat->OpenInput();
}
