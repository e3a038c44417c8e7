// Work in the hero's house: Otto gets a present and makes a sword, and the herb bed is tended.
#include "demo/tour/AtHome.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Recipes.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CHouseFacilityDlg.h"
#include "dialogs/housing/CHouseFacility_RightclickDlg.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharManager.h"

using namespace demo;

// Asks the house anew at each call, so no reference to him is held across a co_await, when the
// list may change. There must be at least one employee.
static const HouseEmployee& Otto() { return House().GetEmployees()[0]; }

// The present comes first, and his energy is checked before the talk turns to work. The order is
// then given in the craft window, but the finished sword is fetched from another one,
// CFPrivateCraft.
static Script MakeSword()
{
    static constexpr WindowId talk = CFHouseEmployeeDlg::kId, craft = CFHouseCraftDlg::kId;
    constexpr int32_t sword = 102;
    co_await TalkAtHome(cltHousingCharManager::kFirstEmployee, talk);
    SavePicture("work-1-talk");
    co_await Answer(talk, u"anything that you need");
    SavePicture("work-2-wish");
    co_await Answer(talk, u"Here is one");
    Expect(Otto().GetEnergy() == HouseEmployee::kFullEnergy, "the potion has done him good");
    co_await Answer(talk, u"glad");
    co_await Answer(talk, u"what you can make");
    co_await Until(
        "what he can make", [=] { return IsOpen(craft); }, 5'000);
    co_await Wait(500);
    const Rect things = PlaceOf(craft, u"listbox_smalllist");
    // A point near the top left corner of the list chooses its first entry.
    ClickAt({ things.left + 40, things.top + 10 });
    co_await Wait(300);
    SavePicture("work-3-craft");
    // Counted before the work starts, since he may own such swords already: with 2 in the bag, the
    // last wait wants 3.
    const int32_t had = CountThings(sword);
    ClickControl(craft, u"button_start");
    co_await Agree("work-4-question");
    // This wait must stay ahead of the one for the sword, which reads the state of the job without
    // testing the pointer for null.
    co_await Until(
        "his work", [] { return House().FindCraft(false) && Otto().workState == HouseEmployee::kWorks; }, 5'000);
    co_await Wait(2000); // the camera comes back from him
    SavePicture("work-5-works");
    co_await Until(
        "the sword", [] { return House().FindCraft(false)->state == CraftJob::Finished; }, 40'000);
    co_await Wait(500);
    SavePicture("work-6-done");
    ClickControl(CFPrivateCraft::kId, u"button_getitem1");
    co_await Until(
        "it in the bag", [=] { return CountThings(sword) == had + 1; }, 5'000);
    CompareBags("after the work");
}

// Opens the bed's menu twice, first to harvest and then to look at the details, where dung raises
// the bed's level.
static Script TendHerbs()
{
    static constexpr WindowId menu = CHouseFacility_RightclickDlg::kId, details = CHouseFacilityDlg::kId;
    const int32_t herbs = CountThings(kHerbs);
    // Brings the hero near the bed first; the pause gives him time to walk.
    ClickAt(PlaceInHouse(110, -60, 1));
    co_await Wait(4000);
    ClickAt(PieceOnScreen(kHerbBed));
    co_await Until(
        "the bed's menu", [=] { return IsOpen(menu); }, 5'000);
    co_await Wait(300);
    SavePicture("work-7-menu");
    ClickControl(menu, u"button_menu");
    // Any gain will do, so the size of the harvest is not fixed here.
    co_await Until(
        "some herbs", [=] { return CountThings(kHerbs) > herbs; }, 15'000);
    SavePicture("work-8-herbs");
    ClickAt(PieceOnScreen(kHerbBed));
    co_await Until(
        "the bed's menu", [=] { return IsOpen(menu); }, 5'000);
    const Rect first = PlaceOf(menu, u"button_menu"); // the second one below it has the same name
    // ClickControl would find the upper button again, so the click goes by distance: if that one
    // ends at 122, it lands at 132, inside the lower one.
    ClickAt({ first.left + 10, first.bottom + 10 });
    co_await Until(
        "how it thrives", [=] { return IsOpen(details); }, 5'000);
    co_await Wait(300);
    SavePicture("work-9-bed");
    const Rect water = PlaceOf(details, u"button_start"); // and below it, dung
    ClickAt({ water.left + 10, water.bottom + 10 });
    // The wait means something only while the bed starts below level 2.
    co_await Until(
        "a better bed", [] { return House().GetFacility(0)->level == 2; }, 15'000);
    co_await Wait(600);
    SavePicture("work-10-better");
    CompareBags("after the garden");
}

SCRIPT(housework)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await GoHome();
    co_await MakeSword();
    co_await TendHerbs();
}
