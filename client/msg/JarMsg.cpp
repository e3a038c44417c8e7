// The jar: its stages, how often the player took part, and who leads in its areas.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/dungeon/FJarCloseRewardDlg.h"
#include "dialogs/dungeon/FJarRefreshRankdPopupDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "present/ScreenAnimation.h"

// --- Stages ----------------------------------------------------------------------------------------------------------

static void ShowStage(WindowId id)
{
    // The windows are known here only by their ids, so they are reached through the common base,
    // whose Refresh takes no values. Whatever they are to show has to be stored in the jar before
    // this call.
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id))
        dialog->Refresh();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_START) { GetJar().EnterBattleRoom(); }

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_STAGEINFO)
{
    const auto stage = msg.Body<JarStage>();
    if (!stage)
        return;
    // Stored first: neither of the two windows is handed the stage.
    GetJar().SetStageInfo(*stage);
    ShowStage(kJarStageInfoWindow);
    RefreshDialog(kJarTurnInfoWindow); // which counts anew
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_TURNCOUNT)
{
    const auto turns = msg.Body<int32_t>();
    if (!turns)
        return;
    // The count stands in both windows, so both are opened or refreshed once it is stored.
    GetJar().SetTurnCount(*turns);
    ShowStage(kJarStageInfoWindow);
    ShowStage(kJarTurnInfoWindow);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_STAGECLEAR) { PlayOnScreen(u"POPSTAGE_STAGECLEAR"); }

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_STAGEFAIL) { PlayOnScreen(u"POPSTAGE_DEFEAT"); }

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_BATTLEROOMCLOSE)
{
    const auto result = msg.Body<JarResult>();
    if (!result)
        return;
    GetJar().LeaveBattleRoom();
    // ShowResult takes no values either, so the result has to be kept before the window is asked
    // for it.
    GetJar().SetStageResult(*result);
    if (auto* const dialog = GetOrOpenDialog<FJarCloseRewardDlg>())
        dialog->ShowResult();
}

// --- How often -------------------------------------------------------------------------------------------------------

static void Take(const JarCount& count)
{
    // Without an own character the count is dropped; nothing keeps it for later.
    if (cltCharClient* const own = FindOwnChar()) // which passes over a counter above 2
        own->SetJarCounter(count.area, count.counter, count.value, count.resetKind);
}

static void ShowCounts() // a new day, week or month begins while the player reads them
{
    // An open window is told as if the area had come anew, but only once an area has been told at
    // all. Before that there is nothing the counts could stand beside.
    if (auto* const dialog = pclClient->GetJar().IsAreaTold() ? pclClient->GetDialog<FJarApplyDlg>() : nullptr)
        dialog->OnAreaInfoReceived();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_CHANGECOUNT)
{
    // The window is told even if the body could not be read; it then shows the old counts again.
    if (const auto count = msg.Body<JarCount>())
        Take(*count);
    ShowCounts();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_GETCOUNTALL)
{
    // The message has a fixed length: all 50 records must be there, or none is taken.
    struct AllCounts
    {
        JarCount counts[50];
    };
    if (const auto all = msg.Body<AllCounts>())
        for (const JarCount& count : all->counts)
            Take(count);
    // Once after the whole list, not for each record.
    ShowCounts();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_RESETCOUNT)
{
    const auto reset = msg.Body<int32_t>();
    // Both are needed: the counters belong to the character, and the number says which of them
    // begin anew.
    if (cltCharClient* const own = FindOwnChar(); own && reset)
        own->ResetJarCounters(*reset);
    ShowCounts();
}

// --- Areas -----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_AREAINFO)
{
    const auto state = msg.Body<JarAreaState>();
    // Nothing is stored before there is an own character; the ranks below keep the same rule.
    if (!state || !FindOwnChar())
        return;
    GetJar().SetAreaInfo(*state);
    if (auto* const dialog = GetDialog<FJarApplyDlg>())
        dialog->OnAreaInfoReceived();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_AREARANK)
{
    const auto ranks = msg.Body<JarRanks>();
    if (!ranks || !FindOwnChar())
        return;
    // As with the area, the manager is filled before the window hears of it. A closed window is
    // not opened for ranks.
    GetJar().SetRanks(*ranks);
    if (auto* const dialog = GetDialog<FJarApplyDlg>())
        dialog->OnAreaRankReceived();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JAR_NOTICENEWRANK)
{
    const auto told = msg.Body<JarNewRank>();
    // The popup opens by itself, so it is held back on servers of another kind.
    if (!told || !FindOwnChar() || GetServerKind() != ServerInfo::kWithJar)
        return;
    if (auto* const dialog = GetOrOpenDialog<FJarRefreshRankdPopupDlg>())
        dialog->ShowNotice(told->server, told->name, told->rank);
}
