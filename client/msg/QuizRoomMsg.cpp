// Quiz rooms: the list of them, and what happens in the one where the player is.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/CFQuizSettingDlg.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/cltCharClient.h"
#include "ui/MsgBoxInfo.h"

// Keeps the number of open quiz rooms and passes quiz messages on to the room list, the room
// window and the examiner's desk. Messages that change the number go through OfferRooms, which
// stores it before it looks for the menu, so it holds even without one. Entering a room may open
// windows; what happens inside mostly goes through InRoom, which drops a message when there is no
// room window or no readable body. Leaving a room and its closing both end in EnableJoin, so that
// the list offers joining again.
static void EnableJoin()
{
    if (auto* const list = pclClient->GetDialog<CFQuizWaitRoomListDlg>())
        list->EnableJoin();
}

// --- The list --------------------------------------------------------------------------------------------------------

static OfConnection<int32_t> openRooms;

// With isNew the menu button starts to blink; without it the blinking is left as it is, not
// switched off.
static void OfferRooms(int32_t count, bool isNew)
{
    // Held at 0 or above: a room that goes while the number is 0 gives -1, which is stored as 0,
    // so that the next new room counts as 1.
    openRooms = std::max(count, 0);
    auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    if (!menu)
        return;
    menu->SetQuizWaitCount(count);
    if (isNew)
        menu->SetQuizBlink(true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDQUIZROOM)
{
    const auto room = msg.Body<NewQuizRoom>();
    if (!room)
        return;
    // Counted whether or not the list is open; only the row itself needs the open list.
    OfferRooms(openRooms + 1, true);
    if (auto* const list = FindOpenDialog<CFQuizWaitRoomListDlg>())
        list->AddRoom(*room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATEALLQUIZROOMLIST)
{
    const auto room = msg.Body<QuizRoom>();
    if (!room)
        return;
    // Each listed room brings the whole number with it, so it replaces the one counted here
    // instead of being added to it.
    OfferRooms(room->openRooms, false);
    if (auto* const list = FindOpenDialog<CFQuizWaitRoomListDlg>())
        list->AddListedRoom(*room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MINUSQUIZROOM)
{
    const auto gone = msg.Body<QuizRoomGone>();
    if (!gone)
        return;
    // The body only has to be readable; which room went is not looked at, and the open list loads
    // all its rooms anew.
    OfferRooms(openRooms - 1, false);
    if (auto* const list = FindOpenDialog<CFQuizWaitRoomListDlg>())
        list->ReloadRooms();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETQUIZENTRYCOUNT)
{
    const auto count = msg.Body<QuizEntryCount>();
    auto* const list = FindOpenDialog<CFQuizWaitRoomListDlg>();
    if (count && list)
        list->SetEntryCount(count->room, count->entrants, count->max);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FAILMAXENTRYOVER)
{
    if (auto* const list = FindOpenDialog<CFQuizWaitRoomListDlg>())
        list->OnRoomFull();
}

// --- In and out ------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CREATEQUIZROOM_EXAMINER)
{
    const auto entered = msg.Body<QuizRoomEntered>();
    // Without a readable body no window is opened at all.
    auto* const desk = entered ? GetOrOpenDialog<CFQuizSettingDlg>() : nullptr;
    if (!desk)
        return;
    // The desk learns its room before it is shown.
    desk->SetRoom(entered->room);
    desk->Show();
    // Only a game master gets the question bank beside the desk.
    if (::IsGameMaster(FindOwnChar()))
        ShowDialog(CFQuizBankDlg::kId);
    if (auto* const room = GetOrOpenDialog<CFQuizJoinDlg>())
        room->EnterRoom(*entered);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_JOINQUIZROOM)
{
    const auto entered = msg.Body<QuizRoomEntered>();
    if (auto* const room = entered ? GetOrOpenDialog<CFQuizJoinDlg>() : nullptr)
        room->EnterRoom(*entered);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CLOSEQUIZROOM)
{
    // The room window is told of the end and not closed here, with 0 when the message holds no
    // number. The desk and the bank are closed outright.
    if (auto* const room = GetDialog<CFQuizJoinDlg>())
        room->NotifyRoomClosed(msg.Body<int32_t>().value_or(0));
    CloseDialog(CFQuizSettingDlg::kId);
    CloseDialog(CFQuizBankDlg::kId);
    EnableJoin();
}

ON_GAMEMSG(GAMEMSG_RESPONESE_OUTQUIZROOM)
{
    CloseDialog(CFQuizJoinDlg::kId);
    EnableJoin();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_INVITEUSER)
{
    const auto invitation = msg.Body<QuizInvitation>();
    if (!invitation)
        return;
    // The request is built now and captured by value, because the invitation is a local that is
    // gone by the time the player answers.
    AskPlayer(MessageBoxText(684), MessageBoxText(785).With(u"playername", invitation->host),
        [room = JoinQuizRoomRequest{ invitation->personId, invitation->room }]
        {
            // Checked when the player answers, not when the question appears: he may have entered
            // a room in the meantime. Negative ids are not sent either.
            if (IsInQuizRoom() || room.personId.value < 0 || room.room < 0)
                return;
            CDialogInterface::Send(room);
            if (auto* const rooms = pclClient->GetDialog<CFQuizWaitRoomListDlg>(); rooms && rooms->IsVisible())
                rooms->ReloadRooms();
        });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FORCEOUTUSER)
{
    // Kind 1 shows text 783 and kind 0 text 784; other kinds are ignored.
    if (const auto kind = msg.Body<int32_t>(); kind && (*kind == 0 || *kind == 1))
        ShowNotice(MessageBoxText(682), MessageBoxText(*kind ? 783 : 784));
}

// --- In the room -----------------------------------------------------------------------------------------------------

template <class T, class Use>
static void InRoom(const cltMsg& msg, Use use)
{
    // The body is read only if the window exists. Both references handed to use are good for the
    // length of the call, so use must not keep the one to the body, which is a local here.
    auto* const room = pclClient->GetDialog<CFQuizJoinDlg>();
    if (const auto body = room ? msg.Body<T>() : std::nullopt)
        use(*room, *body);
}

// Nothing but one text field makes up the body. Its length is part of the message's layout and
// cannot be changed on this side alone.
struct QuestionText
{
    TextField<100> text;
};
struct SolutionText
{
    TextField<40> text;
};

ON_GAMEMSG(GAMEMSG_RESPONSE_STARTQUIZ)
{
    // The string is a temporary that lives until StartQuestion returns, so the pointer must not be
    // kept beyond that. The same goes for the answer below.
    InRoom<QuestionText>(msg, [](CFQuizJoinDlg& room, const QuestionText& question)
        { room.StartQuestion(std::u16string(question.text).c_str()); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SHOWANSWER)
{
    InRoom<SolutionText>(msg,
        [](CFQuizJoinDlg& room, const SolutionText& answer) { room.ShowAnswer(std::u16string(answer.text).c_str()); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_INITQUIZ)
{
    // The two windows are cleared independently, as an examiner can have both and an entrant only
    // the room.
    if (auto* const room = GetDialog<CFQuizJoinDlg>())
        room->ClearQuestion();
    if (auto* const desk = GetDialog<CFQuizSettingDlg>())
        desk->ClearAnswers();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SENDANSWER)
{
    const auto answer = msg.Body<QuizAnswer>();
    auto* const desk = GetDialog<CFQuizSettingDlg>();
    if (answer && desk)
        desk->AddAnswer(*answer);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PRIZEMONEY)
{
    InRoom<int64_t>(msg, [](CFQuizJoinDlg& room, int64_t prize) { room.ShowPrizeMoney(prize); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SENDQUIZROOMCHAT)
{
    InRoom<QuizRoomLine>(msg, [](CFQuizJoinDlg& room, const QuizRoomLine& line) { room.AddChatLine(line); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ANSWERNOTICE)
{
    // Three messages share this handler, and the type picks the text: 699 for joining, 702 for
    // leaving, 709 for the answer notice itself.
    const int32_t text = msg.GetType() == GAMEMSG_RESPONSE_QUIZROOMJOINNOTICE  ? 699
                         : msg.GetType() == GAMEMSG_RESPONSE_QUIZROOMOUTNOTICE ? 702
                                                                               : 709;
    InRoom<QuizRoomNotice>(msg,
        [text](CFQuizJoinDlg& room, const QuizRoomNotice& notice)
        {
            // All three values are offered whichever text was picked, so one call serves the three
            // messages.
            room.AddNotice(MessageBoxText(text).With(
                u"playername", notice.player, u"answer", notice.answer, u"$8money", notice.prize));
        });
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_QUIZROOMJOINNOTICE, GAMEMSG_RESPONSE_ANSWERNOTICE);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_QUIZROOMOUTNOTICE, GAMEMSG_RESPONSE_ANSWERNOTICE);

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDROOMUSERLIST)
{
    InRoom<QuizEntrant>(msg, [](CFQuizJoinDlg& room, const QuizEntrant& entrant) { room.AddEntrant(entrant); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DELROOMUSERLIST)
{
    InRoom<int32_t>(msg, [](CFQuizJoinDlg& room, int32_t id) { room.RemoveEntrant(id); });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUTOQUIZSTARTMSG)
{
    // Reads no body; the type alone chooses between 1873 for the start and 1876 for the shown
    // answer.
    if (auto* const room = GetDialog<CFQuizJoinDlg>())
        room->AddNotice(InterfaceText(msg.GetType() == GAMEMSG_RESPONSE_AUTOQUIZSTARTMSG ? 1873 : 1876).Get());
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_AUTOANSWERSHOWMSG, GAMEMSG_RESPONSE_AUTOQUIZSTARTMSG);

ON_GAMEMSG(GAMEMSG_RESPONSE_AUTOCATEGORYMSG)
{
    InRoom<int32_t>(msg, [](CFQuizJoinDlg& room, int32_t category) { room.AddCategoryNotice(category); });
}
