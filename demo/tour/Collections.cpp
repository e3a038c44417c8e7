// Gives a sword to the weapons' collection, and looks at what that earns.
#include "core/Format.h"
#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"

using namespace demo;

// Hands one spear to the weapon collection and then looks at what the collection gives. The book
// window is the base: the register window is opened from it, and so is the list of earnings after
// the gift. A fall in the number of spears in the bag shows that the gift was taken.
SCRIPT(collections)
{
    static constexpr WindowId book = kWeaponDictionaryWindow, giving = kWeaponRegisterWindow,
                              earnings = kCollectionBuffInfoWindow;
    constexpr int32_t spear = 103;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenByMenu(u"button_gameinfo", u"Collection: weapons");
    co_await Until(
        "the book", [] { return IsOpen(book); }, 5'000);
    co_await Wait(800);
    SavePicture("collections-weapons");
    ClickControl(book, u"button_weaponregister");
    co_await Until(
        "what could be given", [] { return IsOpen(giving); }, 5'000);
    co_await Wait(300);
    SavePicture("collections-giving");
    const int32_t had = CountThings(spear);
    // The rows' controls are numbered from 1, and the spear is found by its name, whatever row it
    // stands in. The loop does not stop at a hit, so each row whose name starts with Spear is
    // clicked; if there is none, nothing is chosen.
    for (int32_t row = 1; row <= 10; row++)
        if (TextOf(giving, Format(u"statictext_destname%d", row).c_str()).starts_with(u"Spear"))
            ClickControl(giving, Format(u"imagestatic_destselect%d", row).c_str());
    co_await Wait(300);
    ClickControl(giving, u"button_request");
    co_await Agree("collections-question");
    // With three spears before, this waits for two.
    co_await Until(
        "the gift", [=] { return CountThings(spear) == had - 1; }, 5'000);
    co_await Wait(500);
    SavePicture("collections-given");
    ClickControl(book, u"button_opencollectionInfo");
    co_await Until(
        "what it earns", [] { return IsOpen(earnings); }, 5'000);
    co_await Wait(500);
    SavePicture("collections-sums");
    ClickControl(earnings, u"button_currentcollection");
    co_await Wait(500);
    SavePicture("collections-sets");
    CompareBags("after the gift");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
