// An experienced hero takes part in the weekend cup: he applies, beats one opponent after the other and gets the prize.
#include "demo/server/OtherPlayers.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/battle/CFBattleObserverDlg.h"
#include "dialogs/battle/CFBattleUseMagicListDlg.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/pvp/CFGNGWCApplyDlg.h"
#include "dialogs/pvp/CFGNGWCVsDlg.h"
#include "dialogs/pvp/CFReservationObserveDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CFWeekTMMatchDlg.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIStatic.h"

using namespace demo;

// Reserves a seat at a match of others and gives it back, so that the hero is free for his own. It
// starts from the cup's apply window and closes only the list of matches at the end.
static Script WatchOthers()
{
    ClickControl(CFWeekTMApplyDlg::kId, u"button_detailview");
    co_await Until(
        "the matches", [] { return IsOpen(CFWeekTMMatchDlg::kId); }, 5'000);
    co_await Wait(500);
    const Rect list = PlaceOf(CFWeekTMMatchDlg::kId, u"listbox_fight");
    // A fixed point in the list, so it depends on the order in which the matches are shown.
    ClickAt({ list.left + 80, list.top + 50 }); // that of the others
    co_await Wait(300);
    SavePicture("cup-matches");
    ClickControl(CFWeekTMMatchDlg::kId, u"button_observe");
    co_await Until(
        "the offer of a seat", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("cup-seat");
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    co_await Until(
        "the seat", [] { return IsOpen(CFReservationObserveDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("cup-reserved");
    ClickControl(CFReservationObserveDlg::kId, u"button_cancel");
    // The list is closed only once the reservation has gone, so that cancelling is finished before
    // the script moves on.
    co_await Until(
        "the seat is free again", [] { return !IsOpen(CFReservationObserveDlg::kId); }, 5'000);
    pclClient->CloseDialog(CFWeekTMMatchDlg::kId);
    co_await Wait(300);
}

// One round: the notice of an opponent is closed, the match is fought, and the hero is back in the
// village. WinCup calls it twice in a row, and the wait at the end keeps the second call from
// starting during the first match.
static Script FightRound(const char* picture)
{
    co_await Until("the opponent", [] { return IsOpen(CFNotifyMsgDlg::kId); });
    co_await Wait(300);
    ClickControl(CFNotifyMsgDlg::kId, u"button_close");
    co_await Until("the match", IsFighting);
    co_await Wait(1500);
    SavePicture(picture);
    co_await FightToTheEnd();
    co_await Until("the end of the match", IsInVillage);
}

// The script applies, watches and fights; everything between is decided by the server. Waits for a
// direct answer have a limit of 5'000, while those for the table and the opponents use the
// default.
static Script WinCup()
{
    AskServer([](GamePeer& player) { Grant(player, u"tournament"); });
    co_await Until(
        "the weekend cup", [] { return IsOpen(CFWeekTMApplyDlg::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("cup-open");
    ClickControl(CFWeekTMApplyDlg::kId, u"button_apply");
    // The button's own caption shows whether the application was accepted: it changes to interface
    // text 93. Comparing with the table instead of a fixed string keeps the check independent of
    // the language.
    co_await Until(
        "that he takes part", [] { return TextOf(CFWeekTMApplyDlg::kId, u"button_apply") == InterfaceText(93).Get(); },
        5'000);
    SavePicture("cup-applied");
    // The button for the matches is offered later than the application is confirmed, and
    // WatchOthers clicks it first of all.
    co_await Until("the table of matches", [] { return IsOffered(CFWeekTMApplyDlg::kId, u"button_detailview"); });
    co_await WatchOthers();
    SavePicture("cup-match");
    co_await FightRound("cup-fight");
    SavePicture("cup-won");
    co_await FightRound("cup-final");
    co_await Until(
        "the praise", [] { return IsOpen(CFCelebrateMsgDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("cup-praise");
    // The script has not closed this window itself, so the check shows that the client removed it
    // when the cup ended.
    Expect(!IsOpen(CFWeekTMApplyDlg::kId), "the cup is over");
    CompareBags("after the cup");
}

// Ends at the window of the opponents; no match is awaited or fought here.
static Script SeeChampionship()
{
    AskServer([](GamePeer& player) { Grant(player, u"championship"); });
    co_await Until(
        "the championship", [] { return IsOpen(CFGNGWCApplyDlg::kId); }, 5'000);
    co_await Wait(500);
    SavePicture("championship-open");
    ClickControl(CFGNGWCApplyDlg::kId, u"button_apply");
    co_await Until("the opponent", [] { return IsOpen(CFGNGWCVsDlg::kId); });
    co_await Wait(300);
    SavePicture("championship-versus");
}

// Asks the battle manager, not a window, so the script can tell a real spectator from one whose
// windows merely are open.
static bool IsWatching() { return pclClient->GetBattleManager().IsObserver(); }

SCRIPT(spectator)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(2000);
    // The wish to look on is sent as a message straight away, without a click in the game. It
    // names the player whose battle is to be watched by her character id.
    CDialogInterface::Send(GAMEMSG_REQUEST_BATTLEJOINOBSERVER, CharId(kMira.charId));
    // Both the state and the window are needed: the state alone could be set before there is
    // anything to see.
    co_await Until("the battle of the others", [] { return IsWatching() && IsOpen(CFBattleObserverDlg::kId); });
    co_await Wait(2000);
    SavePicture("spectator-sides");
    // Nothing the script does brings this list up; it waits until one of the fighters uses a
    // magic.
    co_await Until("a magic", [] { return IsOpen(CFBattleUseMagicListDlg::kId); });
    co_await Wait(1500);
    SavePicture("spectator-magic");
    // Folds the list without closing it, so it is still there to be cleared away when the battle
    // ends.
    ClickControl(CFBattleUseMagicListDlg::kId, u"button_mini");
    co_await Wait(500);
    SavePicture("spectator-folded");
    co_await Until("the end of the battle", [] { return !IsWatching() && IsInVillage(); });
    // Neither window was closed by the script. Both must have gone with the battle, also the
    // folded one.
    Expect(!IsOpen(CFBattleObserverDlg::kId), "the sides are gone");
    Expect(!IsOpen(CFBattleUseMagicListDlg::kId), "the magics are gone");
    SavePicture("spectator-end");
}

// Both contests are played by the same hero on the same server. The championship can follow at
// once, because WinCup ends after the cup's window has gone.
SCRIPT(tournaments)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(2000);
    co_await WinCup();
    co_await SeeChampionship();
}
