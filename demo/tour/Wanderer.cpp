// A player who has time: walks about, talks, opens and closes windows, leaves and comes back each minute, and now and
// then the server is gone. He always gets back to a screen that can be used, and the program does not grow.
#include "core/Log.h"
#include "core/Random.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/cltClient.h"
#include "platform/Machine.h"

#include <algorithm>

using namespace demo;

// Turns for less than a second, then walks for less than four. Each key is released before the
// next is pressed, so nothing stays held when another deed follows.
static Script WalkAndTurn()
{
    const char turn = RandomBelow(2) ? 'a' : 'd';
    HoldKey(turn, true);
    co_await Wait(uint32_t(RandomBelow(1000)));
    HoldKey(turn, false);
    HoldKey('w', true);
    co_await Wait(uint32_t(RandomBelow(4000)));
    HoldKey('w', false);
}

// Also ends when he is out of the village, as the connection may go meanwhile. Callers therefore
// have to ask whether the menu is really open.
static Script OpenExitMenu()
{
    AskToClose();
    co_await Until(
        "the exit menu", [] { return IsOpen(CFExitGameModeDlg::kId) || !IsInVillage(); }, 5000);
}

static Script LookIntoExitMenu()
{
    co_await OpenExitMenu();
    co_await Wait(500);
    if (!IsOpen(CFExitGameModeDlg::kId))
        co_return;
    ClickControl(CFExitGameModeDlg::kId, u"button_menu0");
    co_await Until(
        "the exit menu's end", [] { return !IsOpen(CFExitGameModeDlg::kId); }, 5000);
}

static Script Talk()
{
    PressEnter();
    co_await Wait(200);
    Type("What a fine day!");
    co_await Wait(200);
    PressEnter();
    co_await Wait(500);
}

// Only clicks and does not wait for the outcome. LeaveSomehow() does that for all ways together.
static Script LeaveByMenu(const char16_t* way)
{
    co_await OpenExitMenu();
    if (IsOpen(CFExitGameModeDlg::kId))
        ClickControl(CFExitGameModeDlg::kId, way);
}

static Script WanderAbout(uint32_t milliseconds)
{
    // The time is looked at between two deeds only, so the last one may run over: a click on the
    // ground alone takes three seconds.
    const uint32_t start = pclClient->GetClock();
    // Of five numbers 0, 1 and 2 have a deed of their own, and 3 and 4 both make him walk, which
    // is two times in five on average. If he loses the village, the loop ends after the deed in
    // hand.
    while (IsInVillage() && pclClient->GetClock() - start < milliseconds)
        switch (RandomBelow(5))
        {
            case 1: co_await LookIntoExitMenu(); break;
            case 2: co_await Talk(); break;
            case 0:
                // From 200 to 799 across and from 200 to 549 down, which keeps the clicks away
                // from the upper and left edges.
                ClickAt({ 200 + RandomBelow(600), 200 + RandomBelow(350) });
                co_await Wait(3000);
                break;
            default: co_await WalkAndTurn(); break;
        }
}

// The ways take turns by the number of the visit: 0 cuts the connections, 2 stops the server, 5
// cuts them again. Five visits thus try each way once.
static Script LeaveSomehow(size_t time)
{
    switch (time % 5)
    {
        case 0: CutConnections(); break;
        case 1: co_await LeaveByMenu(u"button_menu3"); break;
        case 2:
            // The client runs on for eight seconds without a server. It is started again before
            // the wait below, so that ComeBack() has something to log in to.
            StopServer();
            co_await Wait(8000);
            StartServer();
            break;
        case 3: co_await LeaveByMenu(u"button_menu2"); break;
        default: co_await LeaveByMenu(u"button_menu1"); break;
    }
    co_await Until("a screen that can be used", [] { return !IsInVillage(); });
}

// From whatever screen he finds himself on. At the login nothing of the game should be left: what is held there tells.
static Script ComeBack(std::vector<int64_t>& heldAtLogin)
{
    // Each round deals with one screen: from the login to the worlds, then to the heroes, then
    // into the village. He may start at any of them, because the ways out do not all lead to the
    // same one.
    while (!IsInVillage())
    {
        co_await Until("a screen that can be used",
            []
            {
                return IsInVillage() || IsOpen(CFLoginDlg::kId) || IsOpen(CFSelectWorldListDlg::kId) ||
                       IsOpen(CFSelectCharDlg::kId);
            });
        // Closed before anything else is clicked, as a notice may lie over the screen below.
        if (IsOpen(CFNotifyMsgDlg::kId))
            ClickControl(CFNotifyMsgDlg::kId, u"button_close");
        co_await Wait(6000); // between two logins
        // Asked anew after the pause, since the screen may have changed in six seconds. The same
        // pause gives the click of the round before time to take effect.
        if (IsOpen(CFLoginDlg::kId))
        {
            // Taken before he logs in again, so that the numbers of different visits can be
            // compared.
            heldAtLogin.push_back(GetHeldMemory());
            LogInfo("wanderer: at the login %d KB are held, %d KB with the graphics driver's",
                heldAtLogin.back() / 1024, platform::HeapInUse() / 1024);
            co_await GoToWorlds();
        }
        else if (IsOpen(CFSelectWorldListDlg::kId))
            ClickControl(CFSelectWorldListDlg::kId, u"button_connection");
        else if (IsOpen(CFSelectCharDlg::kId))
            ClickControl(CFSelectCharDlg::kId, u"button_select");
    }
}

SCRIPT(wanderer)
{
    // A tenth of the time, at most a minute: five minutes of play make stays of 30 seconds, and
    // from ten minutes on it is 60.
    const uint32_t stay = std::min(60'000u, GetPlayTime() / 10);
    const uint32_t start = pclClient->GetClock();
    std::vector<int64_t> held;
    // The first visit takes place even if no time is given. A visit once begun is played to its
    // end.
    for (size_t visit = 0; visit == 0 || pclClient->GetClock() - start < GetPlayTime(); visit++)
    {
        co_await ComeBack(held);
        LogInfo("wanderer: in the village for the %d. time, %d KB held, %d KB resident", visit + 1,
            GetHeldMemory() / 1024, platform::ReadMemory().workingSet / 1024);
        co_await WanderAbout(stay);
        co_await LeaveSomehow(visit);
    }

    constexpr size_t settled = 3;                                  // then all that stays for good has been loaded
    constexpr int64_t perVisit = 100 * 1024, cached = 1024 * 1024; // laid-out texts are kept, up to a number
    // There is an entry only for each time he passed the login, not for each visit. The third one
    // is the measure: with seven entries, four came after it, and the last may hold 4 * 100 KB +
    // 1024 KB = 1424 KB more.
    if (held.size() > settled)
        Expect(held.back() - held[settled - 1] < perVisit * int64_t(held.size() - settled) + cached,
            "the program does not grow from visit to visit");
}
