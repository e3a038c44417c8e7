// The player gives his wolf and a hat to the collections, shows the hat, and would like to have the wolf
// back; then he looks for a key, and gives his earrings away for points.
#include "demo/world/Wardrobe.h"

#include "core/WindowIds.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// Takes the first thing the window offers, so the one named by unique has to stand there. The gift
// counts as made when none of it is left in his bags, which means he must bring just one. Some
// books ask once more before they take it, and asks tells which.
static Script Give(WindowId book, WindowId giving, const char16_t* button, int32_t unique, bool asks)
{
    ClickControl(book, button);
    co_await Until(
        "what could be given", [=] { return IsOpen(giving); }, 5'000);
    co_await Wait(300);
    ClickControl(giving, u"imagestatic_destselect1");
    co_await Wait(200);
    ClickControl(giving, u"button_request");
    if (asks)
        co_await Agree();
    co_await Until(
        "the gift", [=] { return CountThings(unique) == 0; }, 5'000);
    co_await Wait(500);
}

SCRIPT(wardrobe)
{
    // Static, so that the lambdas below can use them without capturing anything.
    static constexpr WindowId mounts = kRideDictionaryWindow, clothes = kClothesDictionaryWindow,
                              keys = kKeyDictionaryWindow, points = kRidingPointWindow;
    co_await GoToVillage();
    co_await Wait(1500);
    // The wolf must cost more to get back than he has left of this sum, or the refusal below would
    // not come.
    co_await HaveMoney(2'500);
    co_await OpenByMenu(u"button_gameinfo", u"Collection: mounts");
    co_await Until(
        "the book of mounts", [] { return IsOpen(mounts); }, 5'000);
    co_await Wait(600);
    co_await Give(mounts, kRideRegisterWindow, u"button_rideregister", kWolfMount, true);
    SavePicture("wardrobe-mounts");
    ClickControl(mounts, u"button_outride");
    co_await Agree("wardrobe-back");
    // A refusal changes nothing that could be waited for, so a fixed time passes before the bags
    // are looked at.
    co_await Wait(500);
    Expect(CountThings(kWolfMount) == 0, "who cannot pay for it does not get it back");

    // The books share one window of bookmarks, so he turns to the next one without going through
    // the menu again.
    ClickControl(kBookMarkWindow, u"button_bookmarkhave3");
    co_await Until(
        "the book of clothes", [] { return IsOpen(clothes); }, 5'000);
    co_await Wait(600);
    co_await Give(clothes, kClothesRegisterWindow, u"button_clothesregister", kStrawHat, true);
    SavePicture("wardrobe-clothes");
    ClickControl(clothes, u"button_setcustomshapecap");
    co_await Agree("wardrobe-show");
    // His list of looks has to be empty until now. It fills when the server's answer has come, not
    // at the click.
    co_await Until(
        "everybody sees the hat", [] { return !FindOwnPerson()->GetMaster().GetLookList().empty(); }, 5'000);
    co_await Wait(500);
    SavePicture("wardrobe-shown");

    ClickControl(kBookMarkWindow, u"button_bookmarkhave4");
    co_await Until(
        "the book of keys", [] { return IsOpen(keys); }, 5'000);
    co_await Wait(600);
    // This book takes the key without a question. Waiting for one to agree to would hold up the
    // script.
    co_await Give(keys, kKeyRegisterWindow, u"button_keyregister", kBarrowKey, false);
    SavePicture("wardrobe-keys");
    // The books are put away before he walks over to somebody, so that they do not lie over the
    // talk.
    CloseWindow(CFPGameInfoDlg::kId);

    co_await TalkTo(u"Felicity", points);
    co_await Wait(800);
    // Unlike the books, this window is filled from the bag, so the earrings are named and not
    // taken by their place.
    co_await PickInBag(points, kEarrings);
    SavePicture("wardrobe-points");
    ClickControl(points, u"button_exchange");
    co_await Agree();
    co_await Until(
        "the points", [] { return FindOwnPerson()->GetPointCounter(cltPersonInfo::Deposit) >= kEarringPoints; }, 5'000);
    co_await Wait(500);
    SavePicture("wardrobe-paid");
    // Comes last, when all gifts are made: client and server must agree on what is left, and no
    // message on the way may have been a fault to the server.
    CompareBags("after the gifts");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
