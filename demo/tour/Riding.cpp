// The player rides his wolf across the village, looks at somebody else, and looks something up.
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

using namespace demo;

// Holds the key for a second and a half, takes the picture while he is still moving, and lets go.
// The tile is compared only after another second, and any other tile than the first will do.
static Script Ride(const char* picture)
{
    const Point start = OwnTile();
    HoldKey('w', true);
    co_await Wait(1'500);
    SavePicture(picture);
    HoldKey('w', false);
    co_await Wait(1'000);
    Expect(!(OwnTile() == start), "he gets on");
}

SCRIPT(riding)
{
    static constexpr WindowId menu = CFRightMouseMenuDlg::kId;
    constexpr int32_t wolf = 390;
    co_await GoToVillage();
    co_await Wait(2'000);
    co_await UseThing(wolf);
    co_await Wait(1'000);
    SavePicture("ride-bag");
    // While he rides, the wolf is worn and no longer counted among the things in the bag.
    Expect(CountThings(wolf) == 0, "the wolf is not in the bag any more");
    CloseBag();
    co_await Wait(1'000);
    SavePicture("ride-stand");
    co_await Ride("ride-go");

    static constexpr WindowId worn = CFSolEquipInven::kId;
    co_await OpenBag();
    // The order is fixed: the list has to drop down before its checkbox can be clicked, and the
    // choice counts only after the last button.
    for (const char16_t* const control : { u"button_Dropdown", u"checkbox_ShowRide", u"button_Commit" })
    {
        ClickControl(worn, control);
        co_await Wait(300);
    }
    // The carrier is the 3D figure that bears him; when it is his own, no wolf is under him.
    co_await Until(
        "who does not show his wolf goes on foot",
        [] { return FindOwnChar()->GetCarrier() == FindOwnChar()->GetChar3DKey(); }, 5'000);
    CloseBag();
    co_await Wait(300);

    co_await OpenMenuOf(u"Mira", menu);
    co_await Wait(300);
    ClickControl(menu, u"button_detailinfo");
    co_await Until(
        "what Mira is like", [] { return IsOpen(CFCharInfoDlg::kId); }, 5'000);
    co_await Wait(1'000);
    SavePicture("look-at-player");
    const Rect window = PlaceOf(CFCharInfoDlg::kId);
    // Clicks the closing cross by its place, 13 in from the upper right corner, so a change to the
    // window's frame would make this miss.
    ClickAt({ window.right - 13, window.top + 13 });
    co_await Wait(300);
    Expect(!IsOpen(CFCharInfoDlg::kId), "it can be closed");

    ShowGameHelper(148);
    co_await Wait(1'000);
    SavePicture("help");
}
