// A day off: the hero sits down on the square, walks to the lake, catches something, and shows it to Albert.
#include "demo/world/Fishing.h"

#include "demo/server/Bag.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/MapWays.h"
#include "dialogs/community/CFEmoInfoDlg.h"
#include "dialogs/world/CFFishDlg.h"
#include "dialogs/world/CFFishPoint.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"

#include <algorithm>
#include <cstdlib>

using namespace demo;

// The number of the motion that the hero is in: the script below takes 1 for sitting and 0 for
// none.
static uint32_t OwnGesture() { return FindOwnChar()->GetStatus().motion; }

// The picture is taken before the gesture is clicked, so it shows the choice and not the effect.
// Callers wait for the effect themselves.
static Script Gesture(const char16_t* button, const char* picture)
{
    co_await OpenByMenu(u"button_charinfo", u"Gestures");
    ClickControl(CFEmoInfoDlg::kId, u"button_tab_animation");
    co_await Wait(300);
    SavePicture(picture);
    ClickControl(CFEmoInfoDlg::kId, button);
    co_await Wait(300);
    CloseWindow(CFEmoInfoDlg::kId);
}

// Adds up the kinds in kFish, as it is not known beforehand which one will bite.
static int32_t CountFish()
{
    int32_t count = 0;
    for (const Fish& fish : kFish)
        count += CountThings(fish.unique);
    return count;
}

SCRIPT(fishing)
{
    constexpr uint32_t sits = 1;
    // Static, so that the lambdas without captures can name them.
    static constexpr WindowId window = CFFishDlg::kId, albert = CFFishPoint::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await Gesture(u"button_item1", "fishing-gestures");
    co_await Until(
        "he sits", [] { return OwnGesture() == sits; }, 5'000);
    co_await Wait(2500);
    SavePicture("fishing-sits");
    AskServer(
        [](GamePeer& player)
        {
            // Works on a copy and hands the whole bag back at the end. The three worms set how
            // many fish can be caught, and the five of the first kind make sure that Albert has
            // something to take.
            GamePeer::Bag bag = player.bag;
            PutInto(bag, MakeThing(kRod));
            PutInto(bag, MakeThing(kWorms, 3));
            PutInto(bag, MakeThing(kFish[0].unique, 5));
            SetBag(player, bag, kGiven);
        });

    // Where the way back from the lake arrives is also where the way there begins, so the hero
    // starts beside it.
    const BarrowDoor& wayBack = kMapWays[1].door;
    co_await BeginNear(wayBack.arrivalX, wayBack.arrivalY);
    FindOwnChar()->MoveToMapPos(int16_t(kLakeMap), 212, 343);
    co_await Until("the lake", [] { return OwnMap() == kLakeMap && IsInVillage(); });
    // He was still sitting when the walk was ordered, so this checks that walking ended the
    // gesture.
    Expect(OwnGesture() == 0, "who walks does not sit");
    // The larger of the two distances counts, so he may be up to 3 tiles off in either direction:
    // 210, 346 is near enough, 216, 343 is not.
    co_await Until(
        "its shore: behind the gate he goes on",
        [] { return std::max(std::abs(OwnTile().x - 212), std::abs(OwnTile().y - 343)) <= 3; }, 20'000);
    co_await Wait(2000);
    co_await Gesture(u"button_item4", "fishing-lake");
    co_await Until(
        "the fishing window", [] { return IsOpen(window); }, 5'000);
    ClickControl(window, u"button_auto");
    co_await Wait(1200);
    SavePicture("fishing-window");
    // Counted before the first throw, because the given fish are in the bag already. From 5, the
    // waits below look for more than 5 and then for exactly 8, one fish for each worm.
    const int32_t had = CountFish();
    ClickControl(window, u"button_run");
    co_await Wait(3000);
    SavePicture("fishing-throws");
    ClickControl(window, u"button_mini");
    co_await Wait(1000);
    SavePicture("fishing-small");
    co_await Until(
        "a fish", [=] { return CountFish() > had; }, 20'000);
    // The same button brings the small window back to its full size.
    ClickControl(window, u"button_mini");
    co_await Until(
        "the end of the worms", [=] { return CountFish() == had + 3; }, 60'000);
    co_await Until(
        "he stops", [] { return OwnGesture() == 0; }, 20'000);
    co_await Wait(1200);
    SavePicture("fishing-done");
    CompareBags("at the lake");
    CloseWindow(window);

    co_await WalkInto(wayBack);
    // IsInVillage was true at the lake as well, so the map's number has to tell the two apart.
    co_await Until("the village", [] { return OwnMap() == kVillageMapNumber && IsInVillage(); });
    co_await BeginNear(248, 264);
    co_await TalkTo(u"Albert", albert);
    co_await Wait(800);
    co_await PickInBag(albert, kFish[0].unique);
    SavePicture("fishing-albert");
    ClickControl(albert, u"button_exchange");
    // The exchange takes the whole stock of this kind, those given at the start and those caught.
    co_await Until(
        "no roach", [] { return CountThings(kFish[0].unique) == 0; }, 5'000);
    co_await Wait(800);
    SavePicture("fishing-points");
    CompareBags("after Albert");
    // Stands at the end so that it covers the messages of the whole day.
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
