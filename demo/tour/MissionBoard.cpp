// The board of missions: a victory completes its first row, and the row has a prize.
#include "demo/server/Counters.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"

using namespace demo;

// Completes a row of the mission board, takes its prize and then pays to reset another, watching
// the bag for both. The count that completes the row is raised on the server, so no battle is
// needed. Afterwards the board gives way to the diary, which is only opened and pictured.
SCRIPT(missionboard)
{
    static constexpr WindowId board = CFDiaryMissionBoardDlg::kId;
    constexpr int32_t potion = 201, silver = 302;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await OpenByMenu(u"button_charinfo", u"Missions");
    co_await Until(
        "the board", [] { return IsOpen(board); }, 5'000);
    co_await Wait(500);
    SavePicture("board-begun");
    AskServer([](GamePeer& player) { CountToday(player, u"MONSTERCLEAR"); }); // as after a battle
    // The client shows this image when the news of the count has arrived; before that there is no
    // prize to click.
    co_await Until(
        "a complete row", [] { return IsOffered(board, u"imagestatic_GetItem0"); }, 5'000);
    // Both are counted before any click, since the waits below look for one potion more and one
    // silver less.
    const int32_t had = CountThings(potion), hadSilver = CountThings(silver);
    ClickControl(board, u"listview_RewardItem_0");
    co_await Agree("board-prize");
    co_await Until(
        "the prize", [=] { return CountThings(potion) == had + 1; }, 5'000);
    // Resetting the row costs one silver, and its going is the sign that the server agreed.
    ClickControl(board, u"button_Reset_4");
    co_await Agree();
    co_await Until(
        "the price", [=] { return CountThings(silver) == hadSilver - 1; }, 5'000);
    co_await Wait(500);
    SavePicture("board-taken");
    CompareBags("after the board");

    ClickControl(board, u"button_exit");
    co_await OpenByMenu(u"button_charinfo", u"Diary");
    co_await Until(
        "the diary", [] { return IsOpen(CFDiaryMainDlg::kId); }, 5'000);
    co_await Wait(300);
    SavePicture("diary");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
