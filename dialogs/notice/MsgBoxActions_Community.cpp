/*
 * Logs out of the messenger, opens the web page and requests the exit, without reading the
 * question.
 */
#include "dialogs/notice/MsgBoxActions.h"
#include "game/cltClient.h"
#include "messenger/CQYCOClientObject.h"

// The publisher's page takes over.
bool LeaveCommunity(const MsgBoxQuestion&)
{
    constexpr int32_t page = 18;
    GetMessengerClientObject().LogoutAuth();
    pclClient->OpenWebPageById(page);
    cltCommonLogic::RequestExit(false);
    return true;
}
