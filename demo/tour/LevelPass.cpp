// Opens the level pass with its ticket and takes the first rewards.
#include "demo/world/LevelPass.h"

#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFLevelPassSystemDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"

using namespace demo;

// Walks from the shortcut menu through the list of passes to the pass itself and presses the same
// button there twice. The first press asks a question and uses up the ticket, the second brings
// ten potions. Each step waits for its window or its change in the bag before the next click, and
// at the end the server must have counted no faults.
SCRIPT(levelpass)
{
    // Static, so that the lambdas below can name them without capturing them.
    static constexpr WindowId menu = kPassMenuWindow, window = CFLevelPassSystemDlg::kId;
    constexpr int32_t potion = 201;
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_levelpass");
    co_await Until(
        "the passes", [] { return IsOpen(menu); }, 5'000);
    co_await Wait(300);
    SavePicture("levelpass-menu");
    ClickControl(menu, u"button_pass_0");
    co_await Until(
        "the pass", [] { return IsOpen(window); }, 5'000);
    co_await Wait(500);
    SavePicture("levelpass-closed");
    ClickControl(window, u"button_getitem");
    co_await Agree("levelpass-question");
    co_await Until(
        "the ticket's end", [] { return CountThings(kPassTicket) == 0; }, 5'000);
    co_await Wait(500);
    // Counted before the click, so the wait looks for ten more than he had, however many that was.
    const int32_t had = CountThings(potion);
    ClickControl(window, u"button_getitem");
    co_await Until(
        "the potions", [=] { return CountThings(potion) == had + 10; }, 5'000);
    co_await Wait(500);
    SavePicture("levelpass-taken");
    CompareBags("after the rewards");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
