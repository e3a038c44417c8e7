// Rankings of villages, for the window that asked.
#include "client/cltClient.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/world/CFVillageDetailInfo.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_VILLAGEDETAILINFO(const cltMsg& msg)
{
    if (auto* const dialog = GetDialog<CFVillageDetailInfo>())
        dialog->ShowVillageDetailInfo(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGEDETAILINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_VILLAGEDETAILINFO2(const cltMsg& msg)
{
    if (auto* const dialog = GetDialog<CFVillageDetailInfo>())
        dialog->ShowVillageDetailInfo2(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGEDETAILINFO2);
