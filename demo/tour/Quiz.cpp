// Answers a riddle in Elin's quiz room, then opens a room of his own and asks.
#include "demo/server/Bag.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/world/Fair.h"
#include "dialogs/event/CFQuizCreateDlg.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/CFQuizSettingDlg.h"
#include "dialogs/event/CFQuizUserListDlg.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIListBox.h"

#include <chrono>

using namespace demo;

static constexpr WindowId kRooms = CFQuizWaitRoomListDlg::kId, kRoom = CFQuizJoinDlg::kId,
                          kDesk = CFQuizSettingDlg::kId, kBox = CFMsgBoxDlg::kId;

static int64_t Money() { return FindOwnPerson()->GetMoney(); }

// The window must hold the list when this is called, which is why the first wait asks IsOpen
// before it counts.
static int32_t Rows(WindowId window, const char16_t* list) { return Find<CDUIListBox>(window, list)->GetCount(); }

// Counts on rows 20 high under a header, and aims at the middle of a row: row 0 is hit 30 below
// the list's top, row 1 at 50. A list without a header needs 0 for the last argument.
static void ClickRow(WindowId window, const char16_t* list, int32_t row, int32_t header = 20)
{
    const Rect place = PlaceOf(window, list);
    ClickAt({ place.left + 30, place.top + header + 20 * row + 10 });
}

static Script AnswerARiddle()
{
    ClickControl(CFShortCutLeftMenuDlg::kId, u"button_quiz");
    co_await Until(
        "the quiz rooms", [] { return IsOpen(kRooms) && Rows(kRooms, u"listbox_waitroomlist") == 1; }, 5'000);
    ClickRow(kRooms, u"listbox_waitroomlist", 0);
    co_await Wait(400);
    SavePicture("quiz-rooms");
    ClickControl(kRooms, u"button_JoinRoom");
    co_await Agree("quiz-going-in");
    // The room can be open before its first question has come, so the text must be there too;
    // typing an answer makes sense only then.
    co_await Until(
        "the question", [] { return IsOpen(kRoom) && !TextOf(kRoom, u"editbox_QuizShow").empty(); }, 15'000);
    ClickControl(kRoom, u"editbox_AnswerInput");
    Type("old king");
    co_await Wait(1200);
    SavePicture("quiz-question");
    // Both are noted before the answer is sent: the money to measure the prize, the question to
    // tell a new one from the one just answered.
    const int64_t before = Money();
    const std::u16string question = TextOf(kRoom, u"editbox_QuizShow");
    ClickControl(kRoom, u"button_SendAnswer");
    co_await Agree();
    // After an answer the button must be dead. If it is offered, that is right only when the next
    // question has already taken the place of the old one.
    Expect(!IsOffered(kRoom, u"button_SendAnswer") || TextOf(kRoom, u"editbox_QuizShow") != question,
        "one answer a question");
    // The sum noted before is copied into the condition, and the prize has to be exactly 500. The
    // long limit leaves time for the round to end.
    co_await Until(
        "the prize", [=] { return Money() == before + 500; }, 40'000);
    co_await Wait(600);
    SavePicture("quiz-prize");
    ClickControl(kBox, u"button_OK");
    ClickControl(kRoom, u"button_ShowUserList");
    co_await Wait(600);
    SavePicture("quiz-people");
    // The room is left first, and the list of rooms is closed only when the room has really gone.
    CloseWindow(kRoom);
    co_await Until(
        "the way out", [] { return !IsOpen(kRoom); }, 5'000);
    CloseWindow(kRooms);
}

static Script OpenARoom()
{
    static constexpr WindowId creation = CFQuizCreateDlg::kId;
    // Runs on the server's side. The bell goes into a copy of the bag, and SetBag then puts the
    // whole copy in place of the old bag. The money is for the prize, which the asker pays himself
    // later.
    AskServer(
        [](GamePeer& player)
        {
            GamePeer::Bag bag = player.bag;
            PutInto(bag, MakeThing(kQuizBell));
            SetBag(player, bag);
            ChangeMoney(player, 50'000);
        });
    // The server's gift takes a moment to reach the client, and the bell can't be used before the
    // client counts it.
    co_await Until(
        "the bell", [] { return CountThings(kQuizBell) == 1; }, 5'000);
    co_await UseThing(kQuizBell);
    co_await Until(
        "the window for a new room", [] { return IsOpen(creation); }, 5'000);
    CloseBag();
    ClickControl(creation, u"button_QuizInput");
    Type("Old tales");
    ClickControl(creation, u"button_entrydesc");
    Type("20");
    co_await Wait(500);
    SavePicture("quiz-new-room");
    ClickControl(creation, u"button_createroom");
    co_await Until(
        "the desk", [] { return IsOpen(kDesk) && IsOpen(kRoom); }, 5'000);
    // Checked only after the room is open, because the bell is the price of opening it and not of
    // seeing the window.
    Expect(CountThings(kQuizBell) == 0, "the bell is used up");
}

static Script AskAQuestion()
{
    ClickControl(kDesk, u"editbox_quiz_input");
    Type("What does Greta sell to hungry");
    Type(" travellers?");
    ClickControl(kDesk, u"editbox_answer_input");
    Type("Bread");
    ClickControl(kDesk, u"editbox_repay_input");
    Type("10000");
    const auto since = std::chrono::steady_clock::now(); // the others come by the server's clock, which nothing hurries
    // Measures six seconds of real time on the steady clock instead of using Wait. Starting the
    // quiz sooner could leave the two guests out, and the wait for two rows of answers would run
    // out.
    co_await Until("the others", [=] { return std::chrono::steady_clock::now() - since > std::chrono::seconds(6); });
    ClickControl(kDesk, u"button_quizstart");
    co_await Until(
        "the answers", [] { return Rows(kDesk, u"listbox_joinlist") == 2; }, 30'000);
    SavePicture("quiz-answers");
    ClickControl(kDesk, u"button_answeropen");
    // Row 1 is the second of the two guests, and the button pressed below pays whoever is chosen
    // here.
    ClickRow(kDesk, u"listbox_joinlist", 1);
    co_await Wait(300);
    const int64_t before = Money();
    ClickControl(kDesk, u"button_answer");
    // The prize comes out of the asker's own money, and the sum is the 10000 typed as the reward
    // above; the two must be changed together.
    co_await Until(
        "the prize is paid", [=] { return Money() == before - 10'000; }, 5'000);
    co_await Wait(600);
    SavePicture("quiz-paid");
    CloseWindow(kDesk);
    co_await Agree();
    // Closing the desk asks first, and agreeing must end both windows, since the asker has the
    // room open beside his desk.
    co_await Until(
        "the end of the quiz", [] { return !IsOpen(kDesk) && !IsOpen(kRoom); }, 5'000);
}

SCRIPT(quiz)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // The order matters: the second part leaves the desk and the room open, and the third begins
    // to type into that desk at once.
    co_await AnswerARiddle();
    co_await OpenARoom();
    co_await AskAQuestion();
    CompareBags("after the quiz");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
