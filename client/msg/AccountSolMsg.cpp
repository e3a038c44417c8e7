// Mercenaries that go from one character of the account to another.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/login/CFAccountSolTransDlg.h"
#include "game/PlayerNews.h"

// Both answers end here. One for another character, or one that comes when the window isn't open,
// is dropped.
static void OnAnswer(CharId charId)
{
    if (auto* const window = pclClient->GetDialog<CFAccountSolTransDlg>();
        window && pclClient->IsClientCharUnique(charId))
        window->OnAnswer();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_SET)
{
    if (const auto sent = msg.Body<AccountSolSent>())
        OnAnswer(sent->charId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_DELETE)
{
    // This body is a bare number, so it is wrapped as a CharId first.
    if (const auto charId = msg.Body<int32_t>())
        OnAnswer({ *charId });
}

// Both lists go to the window's own methods without passing through OnAnswer.
DIALOG_READS(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_GET, CFAccountSolTransDlg, SetReceiveList);
DIALOG_READS(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_LISTGET, CFAccountSolTransDlg, SetRecordList);
