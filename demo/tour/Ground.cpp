// The hero takes part in the battleground: he chooses who goes along, carries the others' flag home twice and spends
// his points.
#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/battlefield/CFBGAffairResultDlg.h"
#include "dialogs/battlefield/CFBGApplyGSDlg.h"
#include "dialogs/battlefield/CFBGPointRewardDlg.h"
#include "dialogs/battlefield/CFBGScoreDlg.h"
#include "dialogs/battlefield/CFBattleGroundEntryDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/battlefield/cltBattleGroundIndunClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

using namespace demo;

// Plays one match from the application to the results. The windows are clicked like a player
// would, but on the field the script gives its orders to the client directly and follows flag and
// score in the client's match. BringFlagHome does one whole round and uses WalkTo for both ways;
// it needs a match that has begun, so the script waits for the fighting phase first.
static constexpr Point kBlueFlag{ 262, 266 }, kRedGoal{ 250, 260 };

// The condition does the work itself: whenever he stands still short of the tile, he is sent off
// again, so a walk that was cut short goes on. One tile off in either direction is near enough;
// for 250, 260 he may stand anywhere from 249, 259 to 251, 261.
static Script WalkTo(Point tile)
{
    co_await Until("that he is there",
        [=]
        {
            cltCharClient& self = *FindOwnChar();
            const Point at = OwnTile();
            const bool isThere = std::abs(at.x - tile.x) <= 1 && std::abs(at.y - tile.y) <= 1;
            if (!isThere && !IsWalking())
                self.MoveToMapPos(self.GetMapIndex(), tile.x, tile.y);
            return isThere;
        });
}

static Script BringFlagHome()
{
    // The score to beat. A match must exist here, as the pointer is followed without a look.
    const int32_t before = pclClient->GetBattleGround().GetMatch()->GetScore(0);
    // He stops two tiles beside the flag, at 260, 266, and picks it up from there.
    co_await WalkTo({ kBlueFlag.x - 2, kBlueFlag.y });
    pclClient->GetBattleGround().BeginAcquire(kBlueFlag);
    co_await Until("the flag in his hands",
        []
        {
            const auto* const match = pclClient->GetBattleGround().GetMatch();
            return match && match->IsHolding(pclClient->GetClientCharUnique().value);
        });
    // Only the first round is pictured, while the score is still 0.
    if (before == 0)
        SavePicture("ground-flag");
    co_await WalkTo(kRedGoal);
    // A missing match counts as a goal too, since the last goal may end the match before the new
    // score is seen.
    co_await Until("the goal",
        [=]
        {
            const auto* const match = pclClient->GetBattleGround().GetMatch();
            return !match || match->GetScore(0) > before;
        });
}

SCRIPT(ground)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(1500);
    AskServer([](GamePeer& player) { Grant(player, u"battleground"); });
    co_await Until(
        "the applications", [] { return IsOpen(CFBGApplyGSDlg::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("ground-open");
    ClickControl(CFBGApplyGSDlg::kId, u"button_apply");
    co_await Until(
        "the squad", [] { return IsOpen(CFBattleGroundEntryDlg::kId); }, 5'000);
    co_await Wait(500);
    // The first row is the measure for the others. With a top of 100 and a height of 50, row 2 is
    // clicked at 100 + 24 + 100 = 224.
    const Rect first = PlaceOf(CFBattleGroundEntryDlg::kId, u"imagestatic_charbg");
    // Starts at 1, as row 0 is the hero himself. Empty places are passed over but keep their row,
    // so the row number is also the place in the squad.
    for (int32_t row = 1; row < cltPersonInfo::kSquad; row++)
    {
        if (!FindOwnPerson()->GetSol(row)->GetKind())
            continue;
        ClickAt({ first.right - 15, first.top + 24 + row * (first.bottom - first.top) });
        co_await Wait(200);
    }
    SavePicture("ground-squad");
    ClickControl(CFBattleGroundEntryDlg::kId, u"button_entry");
    co_await Until("the field", [] { return IsOpen(CFBGScoreDlg::kId); });
    pclClient->CloseDialog(CFNotifyMsgDlg::kId);
    co_await Wait(1000);
    SavePicture("ground-countdown");
    // The score window opens already during the countdown, so the phase has to be awaited
    // separately before he sets out.
    co_await Until("the beginning",
        [] { return pclClient->GetBattleGround().IsInBattleGround(cltBattleGroundIndunCommon::kFighting); });
    co_await Wait(500);
    co_await BringFlagHome();
    SavePicture("ground-goal");
    co_await BringFlagHome();
    co_await Until("the results", [] { return IsOpen(CFBGAffairResultDlg::kId); });
    co_await Wait(500);
    SavePicture("ground-result");
    pclClient->CloseDialog(CFBGAffairResultDlg::kId);
    // Opened directly by the script, without a visit to anyone in the village.
    pclClient->GetOrOpenDialog<CFBGPointRewardDlg>();
    co_await Wait(1000);
    SavePicture("ground-rewards");
}
