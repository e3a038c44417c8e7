// The connection is lost in the midst of everything, and servers hand him on to one that is down. Each time he comes
// back as if nothing had been.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Wishes.h"
#include "demo/tour/AtHome.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/trade/CFNPCSellDlg.h"
#include "game/cltClient.h"
#include "present/CNLoading.h"
#include "present/managers/cltEventTournamentManager.h"

using namespace demo;

// Breaks the connection in different situations and checks that the next login leads to a village
// that looks and works as before. Both scripts note the open windows once at the start, and
// LogInAgain compares with that list after each return and then takes a short walk.
// LoseAndComeBack stops the server and waits for the notice before it logs in again, while
// handed_nowhere stops it only when the client is already on its way elsewhere. LogInAgain starts
// the server itself, so it has to be stopped before.
static constexpr uint32_t kBetweenLogins = 5000;

// The tutorial hint is cut out together with the blank before it, so that the two lists can be
// compared as plain text whether or not it happens to be open.
static std::string OpenWindows()
{
    constexpr std::string_view hint = " CFTutorialMsgDlg"; // comes and goes
    std::string names = NamesOfOpenWindows();
    if (const size_t at = names.find(hint); at != names.npos)
        names.erase(at, hint.size());
    return names;
}

static Script LogInAgain(std::string usual, const char* picture)
{
    // After a failed handing on there may be no notice, so it is closed only if it is there.
    if (IsOpen(CFNotifyMsgDlg::kId))
        ClickControl(CFNotifyMsgDlg::kId, u"button_close");
    StartServer();
    co_await Wait(kBetweenLogins);
    co_await GoToVillage();
    co_await Wait(2500);
    SavePicture(picture);
    const std::string windows = OpenWindows();
    Expect(windows == usual, Format("the usual windows are open, not %s", windows).c_str());
    // He is sent eight tiles to the right, but any step that way is enough, so an obstacle further
    // on does no harm.
    const Point tile = OwnTile();
    co_await WalkTo(tile.x + 8, tile.y);
    Expect(OwnTile().x > tile.x, "he walks");
}

// The list is taken by value, so this script keeps its own copy through all its waits.
static Script LoseAndComeBack(std::string usual, const char* picture)
{
    StopServer();
    co_await Until("a notice at the login", [] { return IsOpen(CFNotifyMsgDlg::kId) && IsOpen(CFLoginDlg::kId); });
    co_await LogInAgain(usual, picture);
}

SCRIPT(lost_anywhere)
{
    co_await GoToVillage();
    co_await Wait(2500);
    const std::string usual = OpenWindows();

    co_await GoHome();
    co_await Wait(1000);
    co_await LoseAndComeBack(usual, "from-home");

    co_await TalkTo(u"Greta", CFNPCSellDlg::kId);
    co_await Wait(1000);
    co_await LoseAndComeBack(usual, "from-a-talk");

    AskServer([](GamePeer& player) { StartBattle(player, 0); });
    co_await Until("the battle", IsFighting);
    co_await Wait(1500);
    ClickEnemy();
    co_await Wait(700);
    co_await LoseAndComeBack(usual, "from-a-battle");

    AskServer([](GamePeer& player) { Grant(player, u"penalties"); });
    co_await Until("the form", [] { return IsOpen(CFEventTournamentApplyDlg::kId); });
    co_await Wait(1500);
    ClickControl(CFEventTournamentApplyDlg::kId, u"button_apply");
    co_await Until(
        "the pitch", [] { return pclClient->GetEventTournaments().IsInMatch(cltEventTournamentManager::kShootOut); });
    co_await Wait(4000);
    co_await LoseAndComeBack(usual, "from-the-pitch");

    // Here the connections are cut and the server is not started anew, so he can log in by hand as
    // far as the characters. LogInAgain would go on to the village, and the loss is to come before
    // that.
    CutConnections();
    co_await Until("the login", [] { return IsOpen(CFNotifyMsgDlg::kId) && IsOpen(CFLoginDlg::kId); });
    ClickControl(CFNotifyMsgDlg::kId, u"button_close");
    co_await Wait(kBetweenLogins);
    co_await GoToCharacters();
    co_await Wait(300);
    ClickControl(CFSelectCharDlg::kId, u"button_select");
    co_await Wait(40); // the village loads
    co_await LoseAndComeBack(usual, "from-the-way");
}

SCRIPT(handed_nowhere)
{
    co_await GoToVillage();
    co_await Wait(2500);
    const std::string usual = OpenWindows();
    for (const int32_t kind : { 1, 2, 3 })
    {
        HandOn(kind);
        co_await Until("the way", [] { return !pclClient->IsInGame(); });
        // Stopped only after the client has left the game; earlier it would be an ordinary loss in
        // the village.
        StopServer();
        // The login must be open and the loading screen gone, or the picture would show the
        // latter.
        co_await Until("the login", [] { return IsOpen(CFLoginDlg::kId) && !pclClient->GetLoading().IsShown(); });
        co_await Wait(700);
        SavePicture(Format("nobody-there-%d", kind).c_str());
        // The formatted name is a temporary that lives until the whole co_await is done, so its
        // pointer holds while LogInAgain waits.
        co_await LogInAgain(usual, Format("back-%d", kind).c_str());
    }
}
