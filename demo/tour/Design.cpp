// Puts up a signpost beside the hero, and sees it smoke.
#include "demo/server/Cues.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "dialogs/town/CFCityhallDesignDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIListBox.h"

using namespace demo;

SCRIPT(design)
{
    static constexpr WindowId window = CFCityhallDesignDlg::kId;
    constexpr Point ground{ 640, 480 };
    // Find's answer is used without a test for null, so the window must be open whenever this is
    // called.
    const auto countProps = [] { return Find<CDUIListBox>(window, u"listbox_sofum")->GetCount(); };
    co_await GoToVillage();
    co_await Wait(1500);
    co_await BeginNear(266, 212);
    pclClient->GetOrOpenDialog<CFCityhallDesignDlg>(); // as the ruler does in the city hall
    co_await Wait(500);
    co_await Choose(window, u"combobox_objtype", 1);
    const Rect list = PlaceOf(window, u"listbox_object");
    ClickAt({ list.left + 30, list.top + 10 });
    co_await Wait(800);
    SavePicture("design-choice");
    ClickControl(window, u"button_select");
    // The pointer goes there first without a click, so that the picture shows the place before
    // anything is put up.
    PointAt(ground);
    co_await Wait(800);
    SavePicture("design-place");
    ClickAt(ground);
    co_await Agree();
    // Exactly one, as nothing has been put up before this; the list grows once the question has
    // been agreed to.
    co_await Until(
        "the signpost", [=] { return countProps() == 1; }, 10'000);
    co_await Wait(800);
    SavePicture("design-done");
    for (int32_t victory = 0; victory < 2; victory++)
        AskServer(CallToHunt); // raiders set fire to what stands there
    // The picture needs the smoke to have risen, and there is no condition to wait for, so a fixed
    // time is given.
    co_await Wait(4000);
    SavePicture("design-smoke");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
