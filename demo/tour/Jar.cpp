// Lets himself be led to the great jar of Millbrook, and fights for a rank in it.
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/MapWays.h"
#include "dialogs/dungeon/FJarApplyDlg.h"
#include "dialogs/dungeon/FJarCloseRewardDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"

using namespace demo;

SCRIPT(jar)
{
    static constexpr WindowId counter = FJarApplyDlg::kId, areas = kJarApplyAreaWindow,
                              result = FJarCloseRewardDlg::kId;
    // The level is set before the hero enters the world, so he arrives in the village with it.
    StartServer({ .level = 40 });
    co_await GoToVillage();
    co_await Wait(1500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_jar");
    co_await Agree("jar-question");
    // He already stands in a village when he agrees, so IsInVillage alone would hold at once; the
    // map tells that the journey is over.
    co_await Until(
        "Millbrook", [] { return OwnMap() == kMillbrookMap && IsInVillage(); }, 30'000);
    co_await Wait(2500);
    SavePicture("jar-outside");
    co_await TalkTo(u"Sefa", counter);
    co_await Wait(800);
    SavePicture("jar-counter");
    ClickControl(counter, u"button_Mode1");
    co_await Wait(800);
    SavePicture("jar-ranks");
    // The rank is chosen in a window of its own, but the button to enter is back at the counter.
    ClickControl(areas, u"button_Area0");
    co_await Wait(500);
    ClickControl(counter, u"button_Enter");
    // Each round waits for a battle and fights it out. After the third no further battle is
    // awaited, but the result, so the number of stages must match what the server gives for this
    // rank.
    for (int32_t stage = 1; stage <= 3; stage++)
    {
        co_await Until("the next stage", IsFighting, 30'000);
        co_await Wait(1500);
        SavePicture(stage == 1 ? "jar-stage-1" : stage == 2 ? "jar-stage-2" : "jar-stage-3");
        co_await FightToTheEnd();
        co_await Wait(1000);
        if (stage == 1)
            SavePicture("jar-cleared");
    }
    co_await Until(
        "the result", [] { return IsOpen(result); }, 10'000);
    co_await Wait(500);
    SavePicture("jar-result");
    ClickControl(result, u"button_Close");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
