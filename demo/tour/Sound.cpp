// Keeps his ears open: the front's tune, the village's, the hero's steps, and the quiet when he goes.
#include "core/Format.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFLoginDlg.h"
#include "game/FrontScreens.h"
#include "game/cltClient.h"

using namespace demo;

// Adds up the starts of eight files, Stone1.ogg to Stone4.ogg and Grass1.ogg to Grass4.ogg. It
// does not tell who walks, so callers compare two counts.
static int32_t CountSteps()
{
    int32_t count = 0;
    for (int32_t i = 1; i <= 4; i++)
        for (const char* const ground : { "Stone", "Grass" })
            count += GetHeardSound().CountStarts(Format("%s%d.ogg", ground, i));
    return count;
}

static int32_t CountHeard(const char* file) { return GetHeardSound().CountStarts(file); }

SCRIPT(sound)
{
    constexpr float kAudible = 0.005f;
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
    co_await Wait(2000);
    // Exactly one start: a tune that began afresh during the two seconds would be counted twice.
    Expect(CountHeard("Front.ogg") == 1, "the front has its tune");
    Expect(GetHeardSound().GetLoudness(1) > kAudible, "it can be heard");

    co_await GoToVillage();
    co_await Wait(4000);
    // The front's count must still be 1, so its tune has not begun again on the way.
    Expect(
        CountHeard("Village.ogg") == 1 && CountHeard("Front.ogg") == 1, "the village has its tune, from one start on");
    Expect(CountHeard("Arrival.ogg") == 1, "the arrival is heard");
    Expect(CountHeard("Click.ogg") > 1, "buttons click");

    // Others walk about; only the hero's steps are so regular.
    const int32_t before = CountSteps();
    HoldKey('w', true);
    co_await Wait(3000);
    HoldKey('w', false);
    // With 5 steps before and 13 after, 8 are his. Seven in three seconds is about one in 430 ms.
    const int32_t steps = CountSteps() - before;
    Expect(steps >= 7, "each of his steps is heard");

    pclClient->ReturnToFront(kLoginScreen);
    co_await Until("the login window again", [] { return IsOpen(CFLoginDlg::kId); });
    co_await Wait(3000);
    // The counts run on through the whole script, so the second start makes 2, not 1.
    Expect(CountHeard("Front.ogg") == 2, "the front's tune comes back");
    Expect(GetHeardSound().GetLoudness(1) > kAudible, "and is heard");
}
