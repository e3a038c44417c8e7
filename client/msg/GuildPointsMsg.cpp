// The creature that guilds feed.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "client/present/NCameraControl.h"
#include "dialogs/contents/CFGuildCumulativePointBaseDlg.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_GCP_SEEDINFO(const cltMsg& msg)
{
    const auto seed = msg.Body<GuildPointsSeed>();
    const int32_t slot = seed ? FindCharSlot(seed->charId) : 0;
    if (!slot)
        return;
    if (GetCameraControl())
        GetCameraControl()->SetCameraNpc(GetCharManager()->GetChar(slot)->GetChar3DKey(), 0, false);
    if (auto* const dialog = GetOrOpenDialog<CFGuildCumulativePointBaseDlg>())
        dialog->OnSeedInfo(*seed);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_SEEDINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_GCP_GETLIST(const cltMsg& msg)
{
    const auto ranks = msg.Body<GuildPointsRanks>();
    if (auto* const dialog = ranks ? GetDialog<CFGuildCumulativePointBaseDlg>() : nullptr)
        dialog->ShowRank(*ranks);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_GETLIST);

void cltClient::DoMsg_GAMEMSG_RESPONSE_GCP_ADDPOINT(const cltMsg& msg)
{
    const auto gain = msg.Body<GuildPointsGain>();
    if (auto* const dialog = gain ? GetDialog<CFGuildCumulativePointBaseDlg>() : nullptr)
        dialog->OnAddPoint(*gain);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_ADDPOINT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_GCP_ERROR(const cltMsg& msg)
{
    const auto error = msg.Body<GuildPointsError>();
    if (error && error->kind == GuildPointsError::kNoFood)
        ShowLine(NotifyText(154).With(u"itemname", ItemName(error->unique)));
    else if (error && error->kind == GuildPointsError::kNoGuild)
        ShowLine(NotifyText(3358));
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_ERROR);
