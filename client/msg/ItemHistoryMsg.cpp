// Who made an item: the player has asked for it.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFItemHistoryDlg.h"
#include "net/records/ItemHistory.h"

// Both answers end in the same window; the first passes 0 where the owner list passes the maker's
// server.
ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMHISTORYMAKEINFO)
{
    const auto maker = msg.Body<ItemMaker>();
    auto* const dialog = maker ? GetOrOpenDialog<CFItemHistoryDlg>() : nullptr;
    if (dialog)
        dialog->ShowMaker(*maker, 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMHISTORYOWNERLIST)
{
    const auto owners = msg.Body<ItemOwners>();
    // An owner list with a negative row count opens no window.
    auto* const dialog = owners && owners->rows >= 0 ? GetOrOpenDialog<CFItemHistoryDlg>() : nullptr;
    if (dialog)
        dialog->ShowMaker(owners->maker, owners->makerServer);
}
