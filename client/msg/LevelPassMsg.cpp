// Level passes: what is open, and what was taken of it.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFLevelPassSystemDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "net/records/LevelPass.h"

// Keeps the state of a level pass in the own character and shows it in the pass window. The
// character is brought up to date first, whether a window exists or not. An info message opens the
// window and brings it up, an update only changes one that is there.
static void KeepPass(const PassNews& news)
{
    if (cltCharClient* const self = FindOwnChar())
        self->SetPassState(news.pass, news.taken, news.second);
}

static void ShowPass(CFLevelPassSystemDlg* window, const PassNews& news)
{
    if (!window)
        return;
    window->SetPass(news.context, news.pass, news.taken);
    window->RefreshCards();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PASSSYSTEM_INFO)
{
    const auto news = msg.Body<PassNews>();
    if (!news)
        return;
    KeepPass(*news);
    ShowPass(GetOrOpenDialog<CFLevelPassSystemDlg>(), *news);
    ShowDialog<CFLevelPassSystemDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PASSSYSTEM_UPDATE)
{
    const auto news = msg.Body<PassNews>();
    if (!news)
        return;
    KeepPass(*news);
    auto* const window = GetDialog<CFLevelPassSystemDlg>();
    // A hidden window may switch to any pass; a visible one is changed only if it shows this very
    // pass.
    if (window && (!window->IsVisible() || window->GetPass() == news->pass)) // else another one is read
        ShowPass(window, *news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PASSSYSTEM_REWARDITEM)
{
    if (const auto reward = msg.Body<PassReward>(); reward && reward->count)
        GetOrOpenDialog<CFLevelPassSystemDlg>();
}
