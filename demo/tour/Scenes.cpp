// Rosa's ring: three short scenes on the way, each shown in another way.
#include "demo/server/Bag.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFSmallLiteCutSceneDlg.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/cltClient.h"
#include "game/quest/PersonQuestProgress.h"

using namespace demo;

static constexpr WindowId kTalk = CFNewQuestDlg::kId;
static constexpr int32_t kRosa = 7004, kQuest = 40;

static int16_t Stage() { return FindOwnQuests()->GetEntry(kQuest)->stage; }

static Script TalkToRosa()
{
    co_await Until("Rosa's talk",
        []
        {
            // Until asks this again on later passes, so the walk is ordered only while the hero
            // stands; without the check each pass would order it anew.
            if (!IsWalking())
                GoAndTalkToKind(kRosa);
            return IsOpen(kTalk);
        });
    co_await Wait(800);
}

SCRIPT(scenes)
{
    // Static, so that the lambdas below can name them without a capture.
    static constexpr WindowId stage = CFLiteCutSceneBaseDlg::kId, small = CFSmallLiteCutSceneDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await TalkToRosa();
    // The scene is looked for before each click, so no page is turned once it is open; after ten
    // pages the Until below does the waiting.
    for (int32_t page = 0; page < 10 && !IsOpen(stage); page++)
    {
        ClickControl(kTalk, u"button_next");
        co_await Wait(2000);
    }
    co_await Until("the scene", [] { return IsOpen(stage); });
    co_await Wait(1500);
    SavePicture("scene-first");
    ClickControl(stage, u"button_next");
    co_await Wait(1500);
    SavePicture("scene-second");
    PressEscape();
    co_await Agree("scene-leave");
    co_await Until("the scene's end", [] { return !IsOpen(stage); });
    co_await Wait(500);
    SavePicture("scene-over");
    // TalkToRosa ends as soon as this window is open, so one left over from the first talk would
    // end the second at once.
    if (IsOpen(kTalk))
        ClickControl(kTalk, u"button_exit");
    AskServer(
        [](GamePeer& player)
        {
            // PutInto works on a copy, and the player's bag is set only when it reports success.
            GamePeer::Bag bag = player.bag;
            if (PutInto(bag, MakeThing(302, 2)))
                SetBag(player, bag);
        });
    // Before a Wait ends, the server has answered what it was asked, so the second talk comes
    // after the change to the bag.
    co_await Wait(1500);
    co_await TalkToRosa();
    ClickControl(kTalk, u"button_start");
    co_await Until("her thanks", [] { return Stage() == QuestProgressEntry::Complete; });
    co_await Wait(500);
    ClickControl(kTalk, u"button_next");
    co_await Until("the small scene", [] { return IsOpen(small); });
    co_await Wait(1000);
    SavePicture("scene-small");
    ClickControl(small, u"imagestatic_BG");
    co_await Wait(800);
    ClickControl(small, u"imagestatic_BG");
    co_await Until("its end", [] { return !IsOpen(small); });
    if (IsOpen(kTalk))
        ClickControl(kTalk, u"button_exit");
    co_await OpenBag();
    co_await UseThing(221);
    co_await Wait(700);
    SavePicture("scene-over-game");
    // Asked last, so that it takes in what the steps above have sent.
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
