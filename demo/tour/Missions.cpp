// Wins Harald over: bread, a riddle, and bread again. The diary counts a battle meanwhile.
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/mercenary/FPersuasionDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"

using namespace demo;

// Gives a mercenary one gift after another until he joins in a riddle, answers it and gives again
// until he is won. GiveBread presses the gift button and leaves 1.8 seconds for each gift, and the
// script watches which controls the talk offers to know what comes next. Before that it looks at
// the diary and the list of missions and has the server put bread into the bag. The order matters:
// the riddle comes after three gifts, and the prize after one more.
static Script GiveBread(int32_t times)
{
    for (int32_t i = 0; i < times; i++)
    {
        ClickControl(FPersuasionDlg::kId, u"button_Gift1");
        co_await Wait(1'800);
    }
}

SCRIPT(missions)
{
    // Static, so that the waiting lambdas can use them without a capture.
    static constexpr WindowId talk = FPersuasionDlg::kId, window = FMissionShortCutDlg::kId,
                              diary = CFDiaryMainDlg::kId;
    constexpr int32_t bread = 221, prize = 324;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenByMenu(u"button_charinfo", u"Diary");
    co_await Until(
        "the diary", [] { return IsOpen(diary); }, 5'000);
    co_await Wait(500);
    SavePicture("missions-diary");
    ClickControl(diary, u"button_close");

    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_dailymission");
    co_await Until(
        "the missions", [] { return IsOpen(window); }, 5'000);
    co_await Wait(500);
    SavePicture("missions-people");
    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_dailymission");

    AskServer(
        [](GamePeer& player)
        {
            // A copy of the bag is changed and then handed over whole by SetBag. Twenty loaves are
            // plenty, as four are given.
            GamePeer::Bag bag = player.bag;
            PutInto(bag, MakeThing(bread, 20));
            SetBag(player, bag);
        });
    co_await TalkTo(u"Harald", talk);
    co_await Wait(1'000);
    SavePicture("missions-greeting");
    ClickControl(talk, u"button_Start");
    co_await Until(
        "the gifts", [] { return IsOffered(talk, u"button_Gift1"); }, 5'000);
    co_await Wait(500);
    // The picture is taken after two gifts, while the gifts are still offered; the third brings
    // the riddle.
    co_await GiveBread(2);
    SavePicture("missions-gifts");
    co_await GiveBread(1);
    co_await Until(
        "the riddle", [] { return IsOffered(talk, u"editbox_Quiz"); }, 5'000);
    // Type names no field, so the click must first put the cursor into this one.
    ClickControl(talk, u"editbox_Quiz");
    Type("well");
    co_await Wait(300);
    SavePicture("missions-riddle");
    ClickControl(talk, u"button_MissionComplete");
    // The field for the answer goes away when the answer is accepted, so its absence is what to
    // wait for.
    co_await Until(
        "a good word", [] { return !IsOffered(talk, u"editbox_Quiz"); }, 5'000);
    co_await Wait(500);
    SavePicture("missions-answered");
    // The same button that sent the answer now leads on from his reply back to the gifts.
    ClickControl(talk, u"button_MissionComplete");
    co_await Until(
        "the gifts again", [] { return IsOffered(talk, u"button_Gift1"); }, 5'000);
    // Counted before the last loaf, because the prize may arrive during the wait inside GiveBread.
    const int32_t had = CountThings(prize);
    co_await GiveBread(1);
    // Both must happen: the talk closes by itself, and there is one more of the prize.
    co_await Until(
        "his thanks", [=] { return !IsOpen(talk) && CountThings(prize) == had + 1; }, 8'000);
    co_await Wait(500);
    SavePicture("missions-won");
    CompareBags("after the gifts");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
