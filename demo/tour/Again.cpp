// Wants to play another hero, then on another world: he is led back to the choice, and in again. Then the servers hand
// him on, whatever he is doing.
#include "demo/server/BattleRules.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/CFSimpleLoginDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "game/FrontScreens.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/GameMsg.h"
#include "net/records/ServerChange.h"
#include "present/CNLoading.h"

using namespace demo;

// A dialog can already be open while the loading picture still covers it. Both are checked, so
// that no click or picture comes too early.
static bool MayChoose(WindowId dialog) { return IsOpen(dialog) && !pclClient->GetLoading().IsShown(); }

SCRIPT(again)
{
    co_await GoToVillage();
    co_await Wait(1000);
    pclClient->ReturnToFront(kCharactersScreen);
    co_await Until("the heroes", [] { return MayChoose(CFSelectCharDlg::kId); });
    co_await Wait(1500);
    SavePicture("again-heroes");
    // The note must be closed before the choice goes on, as it opens together with the heroes.
    Expect(IsOpen(CFNotifyMsgDlg::kId), "he reads where he is");
    CloseWindow(CFNotifyMsgDlg::kId);
    co_await Wait(300);
    ClickControl(CFSelectCharDlg::kId, u"button_select");
    co_await Until("the village", IsInVillage);

    co_await Wait(1000);
    pclClient->ReturnToFront(kWorldsScreen);
    co_await Until("the short question", [] { return MayChoose(CFSimpleLoginDlg::kId); });
    co_await Wait(500);
    SavePicture("again-question");
    // On the way to the worlds a short question comes first. Only its cancel button leads on to
    // the full list, so the list must not be open yet.
    Expect(!IsOpen(CFSelectWorldListDlg::kId), "the list waits");
    ClickControl(CFSimpleLoginDlg::kId, u"button_cancel");
    co_await Until("the worlds", [] { return MayChoose(CFSelectWorldListDlg::kId); });
    co_await Wait(1500);
    SavePicture("again-worlds");
}

// Lets the server tell the client to log in again elsewhere. The message names this same server,
// so the client comes back to it; the mode decides whether it lands in the game, at the heroes or
// at the worlds.
void demo::HandOn(int32_t mode)
{
    AskServer(
        [mode](GamePeer& player) {
            player.Send(
                GAMEMSG_RESPONSE_RELOGIN_ITSSERVER, ServerHandover{ kServerId, mode, TextField<10>{ u"next" } });
        });
}

// Hands the player on three times, each time in the middle of something: walking, trading and
// fighting. After each it checks that this has ended.
SCRIPT(handed)
{
    const auto isAway = [] { return !pclClient->IsInGame(); };
    co_await GoToVillage();
    co_await Wait(1000);
    // Twelve tiles are far enough that he is still walking after the 500 ms pause, which the next
    // check needs.
    FindOwnChar()->MoveToMapPos(FindOwnChar()->GetMapIndex(), OwnTile().x + 12, OwnTile().y);
    co_await Wait(500);
    Expect(IsWalking(), "he is on his way");
    HandOn(cltClientLoginMgr::kIntoGame);
    // He is in the village already, so waiting for the village alone would end at once. He must
    // first be seen to leave the game.
    co_await Until("the way to the other server", isAway);
    co_await Until("the village, without a click", IsInVillage);
    co_await Wait(1500);
    Expect(!IsWalking(), "he stands where he has come to");
    SavePicture("handed-on-the-way");

    co_await TalkTo(u"Greta", CFNPCSellDlg::kId);
    HandOn(cltClientLoginMgr::kToCharacters);
    co_await Until("the heroes", [] { return MayChoose(CFSelectCharDlg::kId); });
    Expect(!IsOpen(CFNPCSellDlg::kId), "nobody trades any more");
    co_await Wait(1500);
    SavePicture("handed-to-the-heroes");
    CloseWindow(CFNotifyMsgDlg::kId);
    co_await Wait(300);
    ClickControl(CFSelectCharDlg::kId, u"button_select");
    co_await Until("the village", IsInVillage);

    co_await Wait(1500);
    AskServer([](GamePeer& player) { StartBattle(player, 0); });
    co_await Until("the battle", IsFighting);
    co_await Wait(1500);
    HandOn(cltClientLoginMgr::kToWorlds);
    co_await Until("the short question", [] { return MayChoose(CFSimpleLoginDlg::kId); });
    co_await Wait(500);
    SavePicture("handed-to-the-worlds");
    // Here the question is answered with OK, which leads straight to the heroes and passes over
    // the list of worlds.
    ClickControl(CFSimpleLoginDlg::kId, u"button_ok");
    co_await Until("the heroes", [] { return MayChoose(CFSelectCharDlg::kId); }); // his last one is chosen
    co_await Wait(1500);
    Expect(!IsFighting(), "the fight is over");
    SavePicture("handed-back");
}
