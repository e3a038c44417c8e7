// Buys a second house, chooses between the two, and finds a mount in its stable.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/PlayerHome.h"
#include "demo/tour/AtHome.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/housing/CFHouseMenuDlg.h"
#include "dialogs/housing/CFHouseNPCSellItemDlg.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

using namespace demo;

// Gives the hero what the second house asks for, buys it, and then uses it: he goes in by the
// choice between the two, puts on a cap, finds a mount in the stable, and is called away to a
// battle. Buying and moving are done by clicks, while money, mount and battle come from the
// server. The purchase must come first, because the window with the choice is only of use to
// someone who owns two houses.
static Script BuyManor()
{
    static constexpr WindowId shop = CFHouseNPCSellItemDlg::kId;
    constexpr int32_t plenty = 20'000, price = 6'000;
    constexpr int16_t oldEnough = 80;
    AskServer([](GamePeer& player) { ChangeMoney(player, plenty); });
    // Set directly on the client's own person, and before the shop is opened.
    FindOwnPerson()->GetSol(0)->SetLevel(oldEnough);
    co_await TalkTo(u"Minette", shop);
    co_await Until(
        "what she has", [] { return IsOffered(shop, u"imagestatic_selectback2"); }, 5'000);
    ClickControl(shop, u"imagestatic_selectback2");
    co_await Wait(500);
    SavePicture("homes-shop");
    // Read just before the purchase, so that the price can be checked exactly: 26,000 must become
    // 20,000.
    const int64_t had = FindOwnPerson()->GetMoney();
    ClickControl(shop, u"button_buy");
    co_await Agree("homes-question");
    co_await Until(
        "the price", [=] { return FindOwnPerson()->GetMoney() == had - price; }, 5'000);
    // Awaited apart from the money, as the choice of houses later depends on the client knowing of
    // both.
    co_await Until(
        "two houses", [] { return House().OwnsTwoHouses(); }, 5'000);
    pclClient->CloseDialog(shop);
}

SCRIPT(homes)
{
    static constexpr WindowId choice = CFHouseWarpDlg::kId;
    constexpr int32_t wolf = 390;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await BuyManor();
    ClickControl(CFShortCutMenuDlg::kId, u"button_houseing");
    // An open window is not enough; the second house must be offered in it before it can be
    // clicked.
    co_await Until(
        "the two houses", [=] { return IsOpen(choice) && IsOffered(choice, u"button_house2"); }, 5'000);
    co_await Wait(300);
    SavePicture("homes-two");
    ClickControl(choice, u"button_house2");
    co_await Until(
        "the manor", [] { return House().IsInside() && IsOpen(CFHouseMenuDlg::kId); }, 20'000);
    Expect(House().GetHouseType() == HouseType::Mansion, "it is the manor");
    constexpr int32_t cap = 151;
    SavePicture("homes-bareheaded");
    // Put on inside the house, so that the pictures before and after show whether his figure there
    // changes with what he wears.
    co_await UseThing(cap);
    CloseBag();
    co_await Wait(1500);
    SavePicture("homes-capped");
    co_await Wait(3000);
    ClickAt(PlaceInHouse(-60, -40, 1)); // the stable is before the house
    co_await Wait(2500);
    // Place 0 of the stable is the one that kFirstMount looks at below.
    AskServer([](GamePeer& player) { PutMount(player, 0, wolf); });
    // Asked anew at each look, since there is no such figure until the client has made it.
    const auto mount = [] { return pclClient->GetHousingChars().GetChar(cltHousingCharManager::kFirstMount); };
    co_await Until(
        "a mount in the stable", [=] { return mount() != nullptr; }, 5'000);
    co_await Wait(2000);
    SavePicture("homes-stable");

    // Begins while he is still in the house, to see that a battle takes him out of it. Afterwards
    // he must be on the road, and the house must no longer count him as inside.
    AskServer([](GamePeer& player) { StartBattle(player, 0); }); // as a match that begins does
    co_await Until("the battle", IsFighting);
    co_await Wait(2500);
    SavePicture("homes-fight");
    co_await FightToTheEnd();
    co_await Until("the road", IsInVillage);
    Expect(!House().IsInside(), "he is out of the house");
    SavePicture("homes-road");
}
