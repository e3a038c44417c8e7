// The training dungeon of the highest level, from its offer to the ranks.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/dungeon/TrainingBoards.h"
#include "dialogs/event/CFMaxLevelIndunMissionLineDlg.h"
#include "dialogs/event/cltMaxLevIndun_BestRankChangeDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"

// The compiler deduces Record from the parameter of the method that is passed in, so that method's
// signature decides how the message's body is read. A body that can't be read as this record never
// reaches the manager.
template <class Record>
static void TellTraining(const cltMsg& msg, void (cltMaxlev_IndunManagerClient::*tell)(const Record&))
{
    if (const auto news = msg.Body<Record>())
        (pclClient->GetMaxlevIndunManager().*tell)(*news);
}

// Each use makes a whole handler. Whoever changes the parameter type of one of these manager
// methods also changes the layout that is expected from the server.
#define TRAINING_READS(name, Read)                                                                                     \
    ON_GAMEMSG(name) { TellTraining(msg, &cltMaxlev_IndunManagerClient::Read); }
TRAINING_READS(GAMEMSG_RESPONSE_MAXLEV_INDUN_APPLY, Offer);
TRAINING_READS(GAMEMSG_RESPONSE_MAXLEV_INDUN_ROUNDSTART, StartRound);
TRAINING_READS(GAMEMSG_RESPONSE_MAXLEV_INDUNMONSTERINFO, SetScore);
TRAINING_READS(GAMEMSG_RESPONSE_MAXLEV_INDUN_ROUNDCLEAR, ClearRound);
TRAINING_READS(GAMEMSG_RESPONSE_MAXLEV_POINTINFO, AddMissionPoints);
TRAINING_READS(GAMEMSG_RESPONSE_MAXLEV_INDUN_ALLCLEAR, End);
#undef TRAINING_READS

// What became of the run comes in a message of its own.
ON_GAMEMSG(GAMEMSG_RESPONSE_MAXLEV_INDUN_CLOSE) { GetMaxlevIndunManager().Close(); }
// Time running out ends in the same Close.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_MAXLEV_INDUN_TIMEOVER, GAMEMSG_RESPONSE_MAXLEV_INDUN_CLOSE);

ON_GAMEMSG(GAMEMSG_RESPONSE_MAXLEV_MISSIONINFO)
{
    const auto missions = msg.Body<TrainingMissions>();
    if (!missions)
        return;
    // This comes before the count is looked at, so a new list without missions still closes the
    // old window: isNew with a count of 0 closes it and then returns below.
    if (missions->isNew)
        CloseDialog(CFMaxLevelIndunMissionLineDlg::kId);
    if (missions->count < 1)
        return;
    // A list that isn't new goes into the window that is already open; one is opened only if there
    // is none.
    if (auto* const window = GetOrOpenDialog<CFMaxLevelIndunMissionLineDlg>())
        window->SetMissions(*missions);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_MAXLEV_INDUNOPEN, GAMEMSG_RESPONSE_MAXLEV_MISSIONINFO);

// --- Ranks -----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_MAXLEV_INDUN_RANKADD)
{
    const auto record = msg.Body<TrainingRecord>();
    // Without a readable record the pointer stays null, and no empty window is opened.
    if (auto* const board = record ? GetOrOpenDialog<cltMaxLevIndun_MyRankingDlg>() : nullptr)
        board->ShowRecord(*record);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAXLEV_INDUN_PERSONINFOGET)
{
    // Neither window is opened for this answer. Both get the whole message if both are open, since
    // the hall of fame shows this rank too.
    if (auto* const hall = GetDialog<CFHallofFameDlg>())
        hall->OnHighestDungeonRank(msg);
    if (auto* const board = GetDialog<cltMaxLevIndun_RankingDlg>())
        board->SetRanking(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MAXLEV_INDUN_BESTRANKCHANGE)
{
    const auto champion = msg.Body<TrainingChampion>();
    if (auto* const notice = champion ? GetOrOpenDialog<cltMaxLevIndun_BestRankChangeDlg>() : nullptr)
        notice->ShowBestRank(*champion);
}
