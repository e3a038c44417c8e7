// Packs that the player has opened.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFGetPackAllItemDlg.h"
#include "game/PlayerNews.h"
#include "game/common/cltServerResponseValue.h"
#include "ui/cltDUIManager.h"

// Puts the server's answers about a pack into one dialog. Both content lists first close queued
// dialogs and then fill the pack's window, while a confirmation goes to a window that is already
// open and never opens one.
static CFGetPackAllItemDlg* OpenPack()
{
    pclClient->GetDUIManager().CloseQueuedDialogs(); // the last pack's window may still be there
    return pclClient->GetOrOpenDialog<CFGetPackAllItemDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKALLITEMINFO)
{
    const auto contents = msg.Body<PackContents>();
    if (auto* const dialog = contents ? OpenPack() : nullptr)
        dialog->ShowContents(*contents);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GMTESTPACKALLITEMINFO)
{
    const auto list = msg.Body<PackTestList>();
    if (auto* const dialog = list ? OpenPack() : nullptr)
        dialog->ShowTestList(*list);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PACKALLITEMCONFIRM)
{
    const auto result = msg.Body<PackResult>();
    // With unique 0, count is handed on as a server return code. The dialog is confirmed either
    // way.
    if (result && result->unique == 0)
        ServerRtnValOperate({ .code = result->count });
    if (auto* const dialog =
            result ? FindOpenDialog<CFGetPackAllItemDlg>() : nullptr) // else he has confirmed it already
        dialog->Confirm(false);
}
