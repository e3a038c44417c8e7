// Goes through the town's buildings: money into the bank, a thing into the warehouse and back, and a look at the rest.
#include "core/WindowIds.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/town/CFGuildDlg.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "dialogs/town/CFGuild_GuildInfoDlg.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"
#include "dialogs/town/CFHospitalDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/town/CFWarpStationDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/town/cltWareHouseManager.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// The panel whose buttons `button_str0` to `button_str6` lead into the buildings. It has to be
// open whenever GoInto is called.
static constexpr WindowId kPanel = kVillageStrInfoWindow;

// Looks the hero up anew at each call, so that conditions which are polled see his present state.
// It may be called only while he exists, since the pointer is followed unchecked.
static const cltPersonInfoChild& Person() { return *FindOwnPerson(); }

// `building` is copied into the condition, which is polled while this coroutine is suspended. The
// long rest lets the building's contents arrive before the picture.
static Script GoInto(const char16_t* button, WindowId building, const char* picture)
{
    ClickControl(kPanel, button);
    co_await Until(
        "the building", [=] { return IsOpen(building); }, 5'000);
    co_await Wait(1500);
    SavePicture(picture);
}

// Shared with other scripts through Tour.h. Unlike GoInto it opens the panel first and takes no
// picture.
Script demo::GoToBank()
{
    ClickControl(CFShortCutMenuDlg::kId, u"button_village");
    co_await Until("the village's panel", [] { return IsOpen(kPanel); });
    co_await Wait(500);
    ClickControl(kPanel, u"button_str1");
    co_await Until("the bank", [] { return IsOpen(kBankWindow); });
    co_await Wait(1000);
}

static void ClickClose(WindowId window)
{
    const Rect place = PlaceOf(window);
    ClickAt({ place.right - 13, place.top + 13 });
}

// Returns only when the window has gone, so that the next building is not chosen while this one
// still covers the screen.
static Script Leave(WindowId building)
{
    ClickClose(building);
    co_await Until(
        "the way out", [=] { return !IsOpen(building); }, 5'000);
}

// The tabs lie in a row 150 below the top of the window, and `left` says how far from its left
// edge. With a window at 200, 100, a `left` of 110 clicks at 310, 250.
static Script OpenPage(WindowId building, int32_t left, const char* picture)
{
    constexpr int32_t kRow = 150;
    const Rect window = PlaceOf(building);
    ClickAt({ window.left + left, window.top + kRow });
    co_await Wait(1000);
    SavePicture(picture);
}

// Draws out everything first, so that the account is empty and the later amounts can be foretold.
// With 1000 carried and 200 saved, he holds 1200, and 700 after the deposit.
static Script UseBank()
{
    co_await GoInto(u"button_str1", kBankWindow, "town-bank");
    // Read before the click, since both amounts change with it.
    const int64_t carried = Person().GetMoney(), saved = Person().GetBankMoney();
    ClickControl(kBankWindow, u"button_output_all");
    co_await Until(
        "the money", [=] { return Person().GetMoney() == carried + saved; }, 5'000);
    ClickControl(kBankWindow, u"editbox_deposit");
    Type("500");
    co_await Wait(500);
    SavePicture("town-bank-typed");
    ClickControl(kBankWindow, u"button_input");
    // Of 500 the fee would be 7.5; the expected 493 means that 7 are taken. The figure holds only
    // because the account was emptied before.
    co_await Until(
        "the account", [] { return Person().GetBankMoney() == 493; }, 5'000); // less the fee of 1.5%
    co_await Wait(300);                                                       // money is told after things
    Expect(Person().GetMoney() == carried + saved - 500, "the deposit is paid once");
    co_await Wait(800);
    SavePicture("town-bank-paid");
    co_await Leave(kBankWindow);
}

// The first place on the shelf serves as the sign: 0 means empty. The shelf's first place must be
// empty at the start, or the wait after storing would end at once.
static Script GoToWarehouse()
{
    const auto stored = [] { return pclClient->GetWareHouseManager().GetPage().items[0].unique; };
    co_await GoInto(u"button_str3", kWareHouseWindow, "town-warehouse");
    const Rect bag = PlaceOf(kWareHouseWindow, u"listview_solinven"),
               shelf = PlaceOf(kWareHouseWindow, u"listview_ware");
    // Takes whatever lies in the first cell of the bag, so the hero must carry something there.
    ClickAt({ bag.left + 20, bag.top + 20 });
    co_await Wait(500);
    ClickControl(kWareHouseWindow, u"button_store");
    co_await Until(
        "the thing on the shelf", [=] { return stored() != 0; }, 5'000);
    co_await Wait(800);
    // Selects the stored thing in the first cell of the shelf, the same place that `stored` looks
    // at.
    ClickAt({ shelf.left + 20, shelf.top + 20 });
    co_await Wait(500);
    SavePicture("town-warehouse-stored");
    ClickControl(kWareHouseWindow, u"button_restore");
    co_await Until(
        "the thing in the bag", [=] { return stored() == 0; }, 5'000);
    co_await Leave(kWareHouseWindow);
}

// Goes as far as the price and then cancels, so the hero stays in this town for the visits that
// follow.
static Script AskForWarp()
{
    static constexpr WindowId station = CFWarpStationDlg::kId, question = CFMsgBoxDlg::kId;
    co_await GoInto(u"button_str4", station, "town-warp");
    const auto* const list = Find<CDUIListBox>(station, u"listbox_village");
    const Rect place = PlaceOf(station, u"listbox_village");
    Expect(list && list->GetCount() == 1, "the station names the other town");
    // The header takes 20 and another 10 lead into the first row, so the click is 30 below the
    // top.
    ClickAt({ place.left + 60, place.top + 20 + 10 }); // below the header
    co_await Wait(300);
    ClickControl(station, u"button_warp");
    co_await Until(
        "the price", [=] { return IsOpen(question); }, 5'000);
    co_await Wait(300);
    SavePicture("town-warp-price");
    ClickControl(question, u"button_Cancel");
    co_await Wait(300);
    co_await Leave(station);
}

// Finds a thing by its name, narrows the offers down and buys the cheapest. The numbers 3 and 41
// depend on what the server has on offer for this search.
static Script GoShopping()
{
    static constexpr WindowId market = CFMarketDlg::kId;
    constexpr int32_t potion = 201;
    co_await GoInto(u"button_str6", market, "town-stall");
    co_await OpenPage(market, 110, "town-market");
    ClickControl(market, u"editbox_serch");
    Type("Red potion");
    ClickControl(market, u"button_serch");
    co_await Wait(300);
    // Row 1 is the second line of the list, as Choose counts from 0.
    co_await Choose(market, u"combobox_item", 1); // behind the large one
    const auto* const offers = Find<CDUIListBox>(market, u"listbox_orderlist");
    // Without a list the condition stays false and the wait runs out, so a missing control shows
    // up here.
    co_await Until(
        "the offers", [=] { return offers && offers->GetCount() == 3; }, 5'000);
    const Rect place = PlaceOf(market, u"listbox_orderlist");
    ClickAt({ place.left + 60, place.top + 10 }); // the cheapest
    co_await Wait(800);
    SavePicture("town-market-offers");
    // Money and count are noted before the purchase and only the differences are checked, so it
    // does not matter what he had before.
    const int64_t money = Person().GetMoney();
    const int32_t had = Person().CountMasterItems(potion, 0);
    ClickControl(market, u"button_buy");
    co_await Until(
        "the potion", [=] { return Person().CountMasterItems(potion, 0) == had + 1; }, 5'000);
    co_await Wait(300); // money is told after things
    Expect(Person().GetMoney() == money - 41, "the cheapest potion costs 41 gold");
    co_await Leave(market);
}

// Joins the first guild of the list, then looks into the menus for members and leaders. The hall
// stays open all the while, as the menus are opened from its buttons.
static Script JoinGuild()
{
    static constexpr WindowId hall = CFGuildDlg::kId, facts = CFGuild_GuildInfoDlg::kId,
                              members = CFGuild_MemberMenuDlg::kId, leaders = CFGuild_ChiefMenuDlg::kId;
    co_await GoInto(u"button_str5", hall, "town-guild");
    co_await OpenPage(hall, 100, "town-guilds");
    const Rect place = PlaceOf(hall, u"listbox_guildlist");
    ClickAt({ place.left + 80, place.top + 10 });
    // The window alone is not enough: the button to apply must be offered too, because it is
    // clicked next.
    co_await Until("the guild's portrait", [=] { return IsOpen(facts) && IsOffered(facts, u"button_applyguild"); });
    co_await Wait(500);
    SavePicture("town-guild-facts");
    ClickControl(facts, u"button_applyguild");
    // Read from the hero himself, so the wait ends when membership has reached the client's data.
    co_await Until(
        "the guild", [] { return Person().HasGuild(); }, 5'000);
    // The page at 40 is opened after joining, since its picture and the two menu buttons are meant
    // for a member.
    co_await OpenPage(hall, 40, "town-guild-joined");
    ClickControl(hall, u"button_membermenu");
    co_await Until(
        "the members' menu", [=] { return IsOpen(members); }, 5'000);
    ClickControl(members, u"button_givemoney");
    co_await Wait(500);
    SavePicture("town-guild-member");
    ClickClose(members);
    ClickControl(hall, u"button_chiefmenu");
    co_await Until(
        "the leaders' menu", [=] { return IsOpen(leaders); }, 5'000);
    co_await Wait(500);
    SavePicture("town-guild-leaders");
    ClickControl(leaders, u"button_guildnotice");
    co_await Wait(500);
    SavePicture("town-guild-notice");
    ClickClose(leaders);
    co_await Leave(hall);
}

// Starts no server of its own and uses the one that RunTour has started, with its default hero.
// Each visit ends with the building closed and the panel ready for the next one.
SCRIPT(town)
{
    static constexpr WindowId hospital = CFHospitalDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    // The button is pressed only if the panel is missing, as it may be open already on arrival.
    if (!IsOpen(kPanel))
        ClickControl(CFShortCutMenuDlg::kId, u"button_village");
    co_await Until(
        "the village's panel", [] { return IsOpen(kPanel); }, 5'000);
    co_await Wait(800);
    SavePicture("town-panel");

    // The bank comes before the market, and leaves in the hero's hands all his money but the 500
    // he has paid in.
    co_await UseBank();
    co_await GoToWarehouse();
    co_await GoInto(u"button_str2", hospital, "town-medicine");
    // Three tabs of the same window are opened in turn, at 90, 145 and 205 from its left edge.
    co_await OpenPage(hospital, 90, "town-awaken");
    co_await OpenPage(hospital, 145, "town-heal");
    co_await OpenPage(hospital, 205, "town-about");
    co_await Leave(hospital);
    co_await AskForWarp();
    co_await GoShopping();
    co_await JoinGuild();
    co_await GoInto(u"button_str0", kCityhallWindow, "town-hall");
    co_await OpenPage(kCityhallWindow, 110, "town-treasury");
    co_await Leave(kCityhallWindow);
}
