// The jar: its stages, how often the player took part, and who leads in its areas.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/ScreenAnimation.h"
#include "dialogs/item/FJarApplyDlg.h"
#include "dialogs/item/FJarCloseRewardDlg.h"
#include "dialogs/item/FJarRefreshRankdPopupDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/world/cltJarManagerClient.h"

enum JarDialog : int32_t
{
    kStageInfo = 1011,
    kTurnInfo = 1012,
};

// --- Stages ----------------------------------------------------------------------------------------------------------

static void ShowStage(int32_t id)
{
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id))
        dialog->Refresh();
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_START(const cltMsg&)
{
    if (GetJar())
        GetJar()->EnterBattleRoom();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_START);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_STAGEINFO(const cltMsg& msg)
{
    const auto stage = msg.Body<JarStage>();
    if (!stage || !GetJar())
        return;
    GetJar()->SetStageInfo(*stage);
    ShowStage(kStageInfo);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_STAGEINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_TURNCOUNT(const cltMsg& msg)
{
    const auto turns = msg.Body<int32_t>();
    if (!turns || !GetJar())
        return;
    GetJar()->SetTurnCount(*turns);
    ShowStage(kStageInfo);
    ShowStage(kTurnInfo);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_TURNCOUNT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_STAGECLEAR(const cltMsg&) { PlayOnScreen(u"POPSTAGE_STAGECLEAR"); }
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_STAGECLEAR);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_STAGEFAIL(const cltMsg&) { PlayOnScreen(u"POPSTAGE_DEFEAT"); }
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_STAGEFAIL);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_BATTLEROOMCLOSE(const cltMsg& msg)
{
    const auto result = msg.Body<JarResult>();
    if (!result || !GetJar())
        return;
    CloseDialog(kStageInfo);
    CloseDialog(kTurnInfo);
    GetJar()->SetStageResult(*result);
    if (auto* const dialog = GetOrOpenDialog<FJarCloseRewardDlg>())
        dialog->ShowResult();
    GetJar()->LeaveBattleRoom();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_BATTLEROOMCLOSE);

// --- How often -------------------------------------------------------------------------------------------------------

static void Take(const JarCount& count)
{
    if (cltCharClient* const own = FindOwnChar()) // which passes over a counter above 2
        own->SetJarCounter(count.area, count.counter, count.value, count.resetKind);
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_CHANGECOUNT(const cltMsg& msg)
{
    if (const auto count = msg.Body<JarCount>())
        Take(*count);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_CHANGECOUNT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_GETCOUNTALL(const cltMsg& msg)
{
    struct AllCounts
    {
        JarCount counts[50];
    };
    if (const auto all = msg.Body<AllCounts>())
        for (const JarCount& count : all->counts)
            Take(count);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_GETCOUNTALL);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_RESETCOUNT(const cltMsg& msg)
{
    const auto reset = msg.Body<int32_t>();
    if (cltCharClient* const own = FindOwnChar(); own && reset)
        own->ResetJarCounters(*reset);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_RESETCOUNT);

// --- Areas -----------------------------------------------------------------------------------------------------------

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_AREAINFO(const cltMsg& msg)
{
    const auto state = msg.Body<JarAreaState>();
    if (!state || !GetJar() || !FindOwnChar())
        return;
    GetJar()->SetAreaInfo(*state);
    if (auto* const dialog = GetOrOpenDialog<FJarApplyDlg>())
        dialog->OnAreaInfoReceived();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_AREAINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_AREARANK(const cltMsg& msg)
{
    const auto ranks = msg.Body<JarRanks>();
    if (!ranks || !GetJar() || !FindOwnChar())
        return;
    GetJar()->SetRanks(*ranks);
    if (auto* const dialog = GetOrOpenDialog<FJarApplyDlg>())
        dialog->OnAreaRankReceived();
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_AREARANK);

void cltClient::DoMsg_GAMEMSG_RESPONSE_JAR_NOTICENEWRANK(const cltMsg& msg)
{
    const auto told = msg.Body<JarNewRank>();
    if (!told || !FindOwnChar() || GetServerKind() != ServerInfo::kWithJar)
        return;
    if (auto* const dialog = GetOrOpenDialog<FJarRefreshRankdPopupDlg>())
        dialog->ShowNotice(told->server, told->name, told->rank);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_NOTICENEWRANK);
