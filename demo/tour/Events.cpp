// Takes the gifts of those who come: the month's, the twenty days', the day's bingo. Looks at what is on.
#include "demo/server/Cues.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFAttendEventDlg.h"
#include "dialogs/event/CFEventAlarm2Dlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/event/CFRAttendEventDlg.h"
#include "dialogs/event/FDailyBingoDlg.h"
#include "dialogs/event/PandoraBoxFrame.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/cltClient.h"
#include "game/event/DailyBingoRecord.h"

#include <bit>

using namespace demo;

static Script TakeMonthGift()
{
    // The gift is given on the server's side, to each player there; the window then opens without
    // a click.
    GetServer().Do([](LoopbackServer& there) { there.ForEachPlayer(GiveDayGift); });
    co_await Until(
        "the month's gifts", [] { return IsOpen(CFRAttendEventDlg::kId); }, 5'000);
    co_await Wait(1000);
    SavePicture("events-month");
    pclClient->CloseDialog(CFRAttendEventDlg::kId);
}

static Script Attend()
{
    // Static and constant, so that the conditions below can use it without capturing it.
    static constexpr WindowId board = CFAttendEventDlg::kId;
    ClickControl(CFShortCutMenuDlg::kId, u"button_attendEvent");
    co_await Until(
        "the twenty days", [] { return IsOpen(board); }, 5'000);
    co_await Wait(700);
    SavePicture("events-days");
    // Checked before the click: otherwise the button's absence afterwards would prove nothing.
    Expect(IsOffered(board, u"button_Attend"), "a day can be counted");
    ClickControl(board, u"button_Attend");
    co_await Until(
        "the day's reward", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
    co_await Wait(700);
    SavePicture("events-day-counted");
    Expect(!IsOffered(board, u"button_Attend"), "a day counts once");
    // The message is answered before the board beneath it is closed.
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    pclClient->CloseDialog(board);
}

static Script PlayBingo()
{
    static constexpr WindowId bingo = FDailyBingoDlg::kId;
    // Each complete line is a bit of the card's mask, so their number is the number of bits set:
    // 0b101 means two lines.
    const auto complete = [] { return std::popcount(pclClient->GetDailyBingo().GetCard().lines); };
    ClickControl(CFShortCutMenuDlg::kId, u"button_dailybingo");
    co_await Until(
        "the bingo", [] { return IsOpen(bingo); }, 5'000);
    co_await Wait(700);
    SavePicture("events-bingo");
    // The card may have complete lines already, so the wait is for one more than before and not
    // for the first.
    const int32_t before = complete();
    ClickControl(bingo, u"button_reward");
    co_await Until(
        "a complete line", [=] { return complete() > before; }, 5'000);
    // The record knows of the line before the window has finished showing it; this picture is
    // taken in between, and the wait for the gift's button follows.
    co_await Wait(2000);
    SavePicture("events-bingo-turns");
    co_await Until(
        "the gift", [] { return IsOffered(bingo, u"button_Extra1"); }, 5'000);
    ClickControl(bingo, u"button_Extra1");
    // The button going away is the sign that the gift has been taken; the window stays open until
    // then.
    co_await Until(
        "the line's gift", [] { return !IsOffered(bingo, u"button_Extra1"); }, 5'000);
    co_await Wait(700);
    SavePicture("events-bingo-line");
    pclClient->CloseDialog(bingo);
}

static Script PlayLottery()
{
    static constexpr WindowId lottery = CFPandoraBoxDlg::kId;
    ClickControl(CFShortCutMenuDlg::kId, u"button_pandora");
    co_await Until(
        "the lottery", [] { return IsOpen(lottery); }, 5'000);
    // The window opens before its prizes have come, and the button is not offered until they are
    // there.
    co_await Until(
        "its prizes", [] { return IsOffered(lottery, u"button_challenge"); }, 5'000);
    co_await Wait(1'800);
    SavePicture("events-lottery-curtain");
    // The curtain is a window of its own that goes away by itself, so the script waits for it
    // instead of closing it.
    co_await Until(
        "the curtain's end", [] { return !IsOpen(kPandoraCurtainDlg); }, 10'000);
    SavePicture("events-lottery");
    ClickControl(lottery, u"button_challenge");
    // Long enough for the wheel to be seen turning; the prize has up to 20 seconds more.
    co_await Wait(3'000);
    SavePicture("events-lottery-turns");
    co_await Until(
        "a prize", [] { return IsOpen(kPandoraRewardDlg); }, 20'000);
    co_await Wait(500);
    SavePicture("events-lottery-won");
    // Both are asked for, since the prize's window may close before the next try is offered. The
    // exit is clicked when the lottery is at rest.
    co_await Until(
        "the next try", [] { return !IsOpen(kPandoraRewardDlg) && IsOffered(lottery, u"button_challenge"); }, 20'000);
    ClickControl(lottery, u"button_exit");
    co_await Until(
        "the way out", [] { return !IsOpen(lottery); }, 5'000);
}

SCRIPT(events)
{
    co_await GoToVillage();
    // No wait follows, as each visit waits for its own window. The request has to come first,
    // because the visits depend on what it opens.
    AskServer(OpenAllGames);
    co_await TakeMonthGift();
    co_await Attend();
    co_await PlayBingo();
    // Each of these visits closes its window before it returns, so the next one finds the menu's
    // buttons uncovered.
    co_await PlayLottery();
    ClickControl(CFShortCutMenuDlg::kId, u"button_EventNotice2");
    co_await Until(
        "what is on", [] { return IsOpen(CFEventAlarm2Dlg::kId); }, 5'000);
    co_await Wait(700);
    SavePicture("events-fair");
}
