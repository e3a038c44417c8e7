// The diary's mission board, while its event is on.
#include "client/msg/ClientMsgMap.h"
#include "core/Lasting.h"
#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/event/cltEventSwitchTable.h"

// Works on messages only while event 10 is on for the hero's level, because FindBoard gives null
// otherwise. The open message creates or refills the board and decides whether to show it. The
// later ones hand a price or a prize to a board that already exists.
static bool IsOn()
{
    constexpr int32_t event = 10;
    return FindOwnPerson() && pclClient->GetEventSwitches().IsEventOn(event, FindOwnPerson()->GetLevel());
}

static CFDiaryMissionBoardDlg* FindBoard() { return IsOn() ? pclClient->GetDialog<CFDiaryMissionBoardDlg>() : nullptr; }

ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_BINGOBOARD_OPEN)
{
    static OfHero<bool> hadOne = false;
    const auto news = msg.Body<MissionBoardNews>();
    if (!news || !IsOn())
        return;
    // A refresh leaves a waiting request untouched, because TakeMissionBoardRequest is then not
    // called.
    const bool isAsked = !news->isRefresh && TakeMissionBoardRequest();
    if (!std::exchange(hadOne, true) && !isAsked) // it comes with the hero
        return;
    // This must be read before GetOrOpenDialog, which would make the board exist.
    const bool wasThere = FindBoard();
    auto* const board = news->isRefresh ? FindBoard() : GetOrOpenDialog<CFDiaryMissionBoardDlg>();
    if (!board)
        return;
    board->SetBoard(news->board);
    const CDialogInterface* const roulette = GetDialog(CFCardRouletteDlg::kId);
    // Unasked news shows a board only when it has just created it. A visible roulette keeps even
    // an asked one hidden.
    if (!news->isRefresh && (isAsked || !wasThere) && (!roulette || !roulette->IsVisible()))
        board->Show();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_INITIALIZE_BINGOBOARD)
{
    if (const auto price = msg.Body<MissionBoardPrice>(); price && FindBoard())
        FindBoard()->AskForNewBoard(*price);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_MISSION_INITIALIZE)
{
    if (const auto price = msg.Body<MissionBoardPrice>(); price && FindBoard())
        FindBoard()->AskForNewMission(*price);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BINGOSYSTEM_REWARDITEM)
{
    if (const auto prize = msg.Body<MissionBoardPrize>(); prize && FindBoard())
        FindBoard()->AskToTake(*prize);
}
