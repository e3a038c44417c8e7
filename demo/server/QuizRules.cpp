// Quiz rooms. Elin asks her riddles all day; whoever rings a quiz bell opens a room of his own, and the others come.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/Fair.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/QuizRooms.h"

#include <algorithm>

using namespace demo;

// Runs quiz rooms in which each player has a Quiz state of his own, and its `in` decides what the
// handlers and the tick do. In Elin's room the clock drives everything: StepQuiz has AskOrSolve
// put a riddle and later solve it, and Answer only notes whether the player was right. In a room
// of his own the player asks by request, and the tick brings guests and their answers. Both rooms
// end through CloseRoom when the time runs out.
enum RoomNumber : int16_t
{
    kNone = -1,
    kElins = 3,
    kOwn = 4,
};

namespace
{
    // The handlers and StepQuiz share this state. While his own room is open, own.entrants is the
    // number of guests plus one, the examiner; Create, Come and SendAway must keep the two in
    // step.
    struct Quiz
    {
        RoomNumber in = kNone;
        QuizRoom own; // open while it has a number
        std::vector<PersonId> guests;
        // sinceGuest counts up from the opening of his own room and is not set back when a guest
        // comes. left counts down in either room.
        float sinceGuest = 0, left = 0; // seconds
        // Grows without end and is wrapped where it is used, so a player who comes back goes on
        // with the riddle he had reached.
        size_t riddle = 0;              // that Elin asks
        float untilNext = 0;            // seconds: a question, or its solution
        bool isAsked = false;
        bool isRight = false;   // the player's answer
        float untilAnswers = 0; // of the guests; 0: nothing was asked
        // Kept after it is sent, because AnswerOf looks it up among the riddles when the guests
        // reply.
        std::u16string question;
    };
}

// Counted in seconds on the server (10 * 60 = 600) and sent to the client in milliseconds
// (600,000).
static constexpr int32_t kRoomMinutes = 10;
static constexpr int64_t kElinsPrize = 500;

// Elin and Mira are always there, which makes two; the player is the third once he has joined.
// ListEntrants names the same people, so change both together.
static QuizRoom ElinsRoom(const Quiz& quiz)
{
    QuizRoom room{ .entrants = int16_t(quiz.in == kElins ? 3 : 2), .max = 50, .room = kElins };
    room.title = u"Riddles";
    room.examiner = kElin.name;
    return room;
}

static int32_t CountRooms(const Quiz& quiz) { return quiz.own.room == kOwn ? 2 : 1; }

static void ListRooms(GamePeer& player)
{
    const Quiz& quiz = StateOf<Quiz>(player);
    // Goes through copies, so the count of open rooms can be written into each without touching
    // the player's state. Each room is a message of its own.
    for (QuizRoom room : { ElinsRoom(quiz), quiz.own })
    {
        room.openRooms = CountRooms(quiz);
        if (room.room != kNone)
            player.Send(GAMEMSG_RESPONSE_UPDATEALLQUIZROOMLIST, room);
    }
}
ON_REQUEST(GAMEMSG_REQUEST_UPDATEALLQUIZROOMLIST, ListRooms);

// Only the news of a right answer uses prize and answer; those of coming and going leave them at
// nothing.
static void Notice(
    GamePeer& player, uint16_t type, std::u16string_view who, int64_t prize = 0, std::u16string_view answer = {})
{
    QuizRoomNotice notice{ .prize = prize };
    notice.player = who;
    notice.answer = answer;
    player.Send(type, notice);
}

static void AddEntrant(GamePeer& player, std::u16string_view name, PersonId id)
{
    QuizEntrant entrant{ .id = id.value };
    entrant.name = name;
    player.Send(GAMEMSG_RESPONSE_ADDROOMUSERLIST, entrant);
}

// The player comes first, then the two who sit in Elin's room, then the guests of his own. Guests
// enter the list only through Come, with ids that belong to known persons, so the lookup finds a
// name.
static void ListEntrants(GamePeer& player)
{
    const Quiz& quiz = StateOf<Quiz>(player);
    AddEntrant(player, player.hero.name, player.GetConfig().personId);
    if (quiz.in == kElins)
        for (const PersonId guest : { kElin.personId, kMira.personId })
            AddEntrant(player, FindOtherPerson(guest)->name, guest);
    for (const PersonId guest : quiz.guests)
        AddEntrant(player, FindOtherPerson(guest)->name, guest);
}
ON_REQUEST(QuizEntrantsRequest::kType, ListEntrants);

static void Say(GamePeer& player, std::u16string_view speaker, std::u16string_view text, int32_t colour)
{
    QuizRoomLine line{ .colour = colour };
    line.speaker = speaker;
    line.text = text;
    player.Send(GAMEMSG_RESPONSE_SENDQUIZROOMCHAT, line);
}

static void Chat(GamePeer& player, const QuizRoomChatRequest& request)
{
    // What he says is sent back to him only if it was meant for the room he is in.
    if (StateOf<Quiz>(player).in == request.room)
        Say(player, player.hero.name, request.text, request.colour);
}
ON_REQUEST(QuizRoomChatRequest::kType, Chat);

// --- One who answers -------------------------------------------------------------------------------------------------

static void Join(GamePeer& player, const JoinQuizRoomRequest& request)
{
    Quiz& quiz = StateOf<Quiz>(player);
    // Only Elin's room can be joined, and only from outside: his own is entered by Create, which
    // sets up more than this does.
    if (request.room != kElins || quiz.in != kNone)
        return;
    quiz.in = kElins;
    quiz.left = kRoomMinutes * 60;
    // The first riddle comes after two seconds. AskOrSolve turns isAsked round before it looks at
    // it, so it must be false here for the first call to ask and not to solve.
    quiz.untilNext = 2;
    quiz.isAsked = false;
    player.Send(GAMEMSG_RESPONSE_JOINQUIZROOM, QuizRoomEntered{ .room = kElins, .timeLimit = kRoomMinutes * 60'000 });
    Notice(player, GAMEMSG_RESPONSE_QUIZROOMJOINNOTICE, player.hero.name);
    Say(player, kElin.name, u"Welcome! Listen well, and type what you think.", 3);
}
ON_REQUEST(JoinQuizRoomRequest::kType, Join);

// A text of fixed length as the whole record: questions go out with N = 100 and solutions with N =
// 40, so the type sent and N must be chosen together.
template <size_t N>
struct QuizText
{
    TextField<N> text;
};

template <size_t N>
static void SendText(GamePeer& player, uint16_t type, std::u16string_view text)
{
    QuizText<N> record;
    record.text = text;
    player.Send(type, record);
}

// Each call turns from question to solution or back, and sets the time until the next. After
// joining, a riddle is put at 2 seconds, solved at 22, and the next one put at 28.
static void AskOrSolve(GamePeer& player, Quiz& quiz)
{
    constexpr float toThink = 20, pause = 6;
    // A reference into the table, not into the state: it still means the solved riddle after
    // quiz.riddle has moved on below.
    const Riddle& riddle = kRiddles[quiz.riddle % std::size(kRiddles)];
    quiz.isAsked = !quiz.isAsked;
    quiz.untilNext = quiz.isAsked ? toThink : pause;
    if (quiz.isAsked)
    {
        player.Send(GAMEMSG_RESPONSE_INITQUIZ);
        player.Send(GAMEMSG_RESPONSE_AUTOCATEGORYMSG, riddle.category);
        return SendText<100>(player, GAMEMSG_RESPONSE_STARTQUIZ, riddle.question);
    }
    SendText<40>(player, GAMEMSG_RESPONSE_SHOWANSWER, riddle.answer);
    // Moves on only with the solution, so that Answer compares with the riddle on show as long as
    // it is open.
    quiz.riddle++;
    // Reads the mark and clears it in one step, so a right answer is paid once and does not count
    // for the next riddle.
    if (!std::exchange(quiz.isRight, false))
        return;
    Notice(player, GAMEMSG_RESPONSE_ANSWERNOTICE, player.hero.name, kElinsPrize, riddle.answer);
    player.Send(GAMEMSG_RESPONSE_PRIZEMONEY, kElinsPrize);
    ChangeMoney(player, kElinsPrize);
}

// Drops the spaces, makes A to Z small (they lie 32 below a to z) and cuts a leading "the". "The
// Well" becomes "thewell" and then "well", the same as "well" itself. Other signs stay, so "well?"
// is a different answer. The cut also hits words that merely begin so, but both sides go through
// here and equal words stay equal.
static std::u16string Plain(std::u16string_view text) // as one compares answers
{
    std::u16string plain;
    for (const char16_t letter : text)
        if (letter != u' ')
            plain += letter >= u'A' && letter <= u'Z' ? char16_t(letter + 32) : letter;
    return plain.starts_with(u"the") ? plain.substr(3) : plain;
}

// Nothing is sent yet; AskOrSolve tells the result with the solution. The last answer counts: a
// wrong one after a right one takes the prize away again.
static void Answer(GamePeer& player, const QuizAnswerRequest& request)
{
    Quiz& quiz = StateOf<Quiz>(player);
    if (quiz.in == kElins && quiz.isAsked)
        quiz.isRight = Plain(request.answer) == Plain(kRiddles[quiz.riddle % std::size(kRiddles)].answer);
}
ON_REQUEST(QuizAnswerRequest::kType, Answer);

// --- The examiner ----------------------------------------------------------------------------------------------------

static void Create(GamePeer& player, const CreateQuizRoomRequest& request)
{
    Quiz& quiz = StateOf<Quiz>(player);
    // A copy: the bell is taken out of it first, and the player's bag changes only with SetBag.
    // TakeOut stands last in the test, so it runs only when all else is in order. A room must hold
    // at least two, the examiner and one guest.
    GamePeer::Bag bag = player.bag;
    if (quiz.in != kNone || request.unique != kQuizBell || request.max < 2 || !TakeOut(bag, kQuizBell, 1))
        return;
    SetBag(player, bag, kUsed);
    quiz.own = { .entrants = 1, .max = int16_t(request.max), .whom = request.whom, .room = kOwn, .openRooms = 2 };
    quiz.own.title = request.title;
    quiz.own.examiner = player.hero.name;
    quiz.in = kOwn;
    quiz.left = kRoomMinutes * 60;
    // Guests of an earlier room are still in the list and would count as present in the new one.
    quiz.guests.clear();
    // Starts the timetable of the curious guests from zero, and drops a question from an earlier
    // room that was still waiting for answers.
    quiz.sinceGuest = quiz.untilAnswers = 0;
    player.Send(
        GAMEMSG_RESPONSE_CREATEQUIZROOM_EXAMINER, QuizRoomEntered{ .room = kOwn, .timeLimit = kRoomMinutes * 60'000 });
    player.Send(GAMEMSG_RESPONSE_ADDQUIZROOM, NewQuizRoom{ .title = quiz.own.title,
                                                  .examiner = quiz.own.examiner,
                                                  .max = quiz.own.max,
                                                  .whom = quiz.own.whom,
                                                  .limit = quiz.own.limit,
                                                  .room = quiz.own.room });
}
ON_REQUEST(CreateQuizRoomRequest::kType, Create);

// Does nothing if the room is full or the guest is there already. The examiner takes one of the
// places, so a room for two has space for a single guest.
static void Come(GamePeer& player, PersonId guest)
{
    Quiz& quiz = StateOf<Quiz>(player);
    if (quiz.own.entrants >= quiz.own.max || std::ranges::find(quiz.guests, guest) != quiz.guests.end())
        return;
    quiz.guests.push_back(guest);
    quiz.own.entrants++;
    const std::u16string_view name = FindOtherPerson(guest)->name;
    AddEntrant(player, name, guest);
    Notice(player, GAMEMSG_RESPONSE_QUIZROOMJOINNOTICE, name);
    player.Send(GAMEMSG_RESPONSE_GETQUIZENTRYCOUNT, QuizEntryCount{ quiz.own.entrants, kOwn, quiz.own.max });
}

static void Invite(GamePeer& player, const QuizInviteRequest& request)
{
    const OtherPlayer* const guest = FindOtherPlayer(request.player);
    // The invited player is not asked: if he exists and the player is in his own room, he comes at
    // once.
    if (guest && request.room == kOwn && StateOf<Quiz>(player).in == kOwn)
        Come(player, guest->personId);
}
ON_REQUEST(QuizInviteRequest::kType, Invite);

static void Ask(GamePeer& player, const StartQuizRequest& request)
{
    Quiz& quiz = StateOf<Quiz>(player);
    if (quiz.in != kOwn)
        return;
    quiz.question = request.question;
    // A new question before the guests have replied replaces the old one and starts their 2.5
    // seconds again, so they answer only the last.
    quiz.untilAnswers = 2.5f;
    SendText<100>(player, GAMEMSG_RESPONSE_STARTQUIZ, quiz.question);
}
ON_REQUEST(StartQuizRequest::kType, Ask);

// The solution is whatever the examiner sends; it is not compared with the guests' answers.
static void ShowSolution(GamePeer& player, const ShowQuizAnswerRequest& request)
{
    if (StateOf<Quiz>(player).in == kOwn)
        SendText<40>(player, GAMEMSG_RESPONSE_SHOWANSWER, request.answer);
}
ON_REQUEST(ShowQuizAnswerRequest::kType, ShowSolution);

// The prize comes out of the examiner's own money, so it must be at least 1 and no more than he
// has; a negative one would make him richer. The winner is only named in the notice.
static void GivePrize(GamePeer& player, const QuizPrizeRequest& request)
{
    if (StateOf<Quiz>(player).in != kOwn || request.prize < 1 || request.prize > player.money)
        return;
    ChangeMoney(player, -request.prize);
    Notice(player, GAMEMSG_RESPONSE_ANSWERNOTICE, request.player, request.prize, request.answer);
}
ON_REQUEST(QuizPrizeRequest::kType, GivePrize);

static void BeginAnew(GamePeer& player, const InitQuizRequest&) { player.Send(GAMEMSG_RESPONSE_INITQUIZ); }
ON_REQUEST(InitQuizRequest::kType, BeginAnew);

// Ends the stay in either room. The reason is 0 when the player closes his own and 1 when the time
// is up.
static void CloseRoom(GamePeer& player, int32_t reason)
{
    Quiz& quiz = StateOf<Quiz>(player);
    quiz.in = kNone;
    player.Send(GAMEMSG_RESPONSE_CLOSEQUIZROOM, reason);
    // Empties the record of his own room and looks at what was in it, so the message that a room
    // is gone is sent only if he had one open.
    if (std::exchange(quiz.own, {}).room != kNone)
        player.Send(GAMEMSG_RESPONSE_MINUSQUIZROOM, QuizRoomGone{ kOwn, 1 });
}

static void CloseOwn(GamePeer& player, const CloseQuizRoomRequest&)
{
    if (StateOf<Quiz>(player).in == kOwn)
        CloseRoom(player, 0);
}
ON_REQUEST(CloseQuizRoomRequest::kType, CloseOwn);

static void SendAway(GamePeer& player, const LeaveQuizRoomRequest& request)
{
    Quiz& quiz = StateOf<Quiz>(player);
    // Entrant 0 is the player himself, who goes out; any other number is a guest whom the examiner
    // sends away.
    if (!request.entrant)
    {
        quiz.in = kNone;
        return player.Send(GAMEMSG_RESPONESE_OUTQUIZROOM);
    }
    // erase looks for the guest and removes him at once. It returns 0 for someone who is not
    // there, and then the count of entrants must stay.
    if (quiz.in != kOwn || !std::erase(quiz.guests, PersonId{ request.entrant }))
        return;
    quiz.own.entrants--;
    player.Send(GAMEMSG_RESPONSE_DELROOMUSERLIST, request.entrant);
    Notice(player, GAMEMSG_RESPONSE_QUIZROOMOUTNOTICE, FindOtherPerson({ request.entrant })->name);
}
ON_REQUEST(LeaveQuizRoomRequest::kType, SendAway);

// --- What goes on by itself ------------------------------------------------------------------------------------------

static void AnswerOf(GamePeer& player, PersonId guest)
{
    constexpr const char16_t* guesses[] = { u"The well?", u"My hens", u"Forty-two" };
    const auto known = std::ranges::find_if(
        kRiddles, [&](const Riddle& riddle) { return StateOf<Quiz>(player).question == riddle.question; });
    const bool knows = guest == kElin.personId && known != std::end(kRiddles);
    QuizAnswer answer{ .number = uint16_t(guest.value) };
    answer.player = FindOtherPerson(guest)->name;
    answer.answer = knows ? known->answer : guesses[RandomBelow(int32_t(std::size(guesses)))];
    player.Send(GAMEMSG_RESPONSE_SENDANSWER, answer);
}

static void StepQuiz(GamePeer& player, float seconds)
{
    Quiz& quiz = StateOf<Quiz>(player);
    if (quiz.in == kNone)
        return;
    // Comes before all else, so nothing more is asked or answered in the step that closes the
    // room.
    if ((quiz.left -= seconds) <= 0)
        return CloseRoom(player, 1);
    if (quiz.in == kElins)
    {
        if ((quiz.untilNext -= seconds) <= 0)
            AskOrSolve(player, quiz);
        return;
    }
    constexpr Given<PersonId> curious[] = { kMira.personId, kElin.personId };
    constexpr float apart = 2;
    // Mira comes once more than 2 seconds have passed, Elin after more than 4. Each comes in the
    // step that crosses her time: from 2.0 to 2.5 the old value is not above 2 and the new one is,
    // so Mira comes then and in no later step. A guest who was sent away therefore does not return
    // by herself.
    if ((quiz.sinceGuest += seconds) > apart && quiz.sinceGuest < apart * (std::size(curious) + 1))
        for (size_t i = 0; i < std::size(curious); i++)
            if (quiz.sinceGuest - seconds <= apart * float(i + 1) && quiz.sinceGuest > apart * float(i + 1))
                Come(player, curious[i]);
    // The first test keeps the resting value 0 from counting down, so the guests answer once a
    // question. Whoever came in the meantime answers, too.
    if (quiz.untilAnswers > 0 && (quiz.untilAnswers -= seconds) <= 0)
        for (const PersonId guest : quiz.guests)
            AnswerOf(player, guest);
}

static void StepQuizzes(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer([&](GamePeer& player) { StepQuiz(player, seconds); });
}
ON_TICK(StepQuizzes);
