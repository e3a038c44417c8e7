// Quiz rooms: one player asks, the others answer.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

// Lays out the messages about quiz rooms as plain records: first what the server tells of rooms,
// entrants and answers, then what a player asks for, where each request carries its message type
// in kType. The room number ties them together, from the list through joining, asking and
// answering to the prize and the closing. Order and width of the fields are part of the message,
// so none may be moved or resized; the static_asserts catch many such slips. This enum travels as
// 16 bits, and the order of its names fixes the values 0, 1 and 2.
enum class QuizRoomFor : int16_t // who may come in
{
    Everybody,
    SameAffiliation, // of his guild; the room's limit value is the affiliation
    OwnGuild,        // the limit value is the guild
};

// --- What the server tells ---

struct NewQuizRoom // GAMEMSG_RESPONSE_ADDQUIZROOM
{
    TextField<128> title;
    TextField<24> examiner;
    int16_t max = 0;
    QuizRoomFor whom = QuizRoomFor::Everybody;
    int32_t limit = 0;
    int16_t room = -1;
};
// Texts take two bytes a character: 128 and 24 of them make 256 + 48 = 304, where max starts. whom
// follows at 306, limit at 308 and room at 312.
static_assert(offsetof(NewQuizRoom, max) == 304 && offsetof(NewQuizRoom, room) == 312);

// Much the same facts as in NewQuizRoom, but in another order: room stands before limit here and
// after it there, so the two must be copied field by field, not as bytes.
struct QuizRoom // GAMEMSG_RESPONSE_UPDATEALLQUIZROOMLIST
{
    TextField<128> title;
    TextField<24> examiner;
    int16_t entrants = 0, max = 0;
    QuizRoomFor whom = QuizRoomFor::Everybody;
    int16_t room = -1; // below 0: there is none
    int32_t limit = 0;
    int32_t openRooms = 0; // in all
};

struct QuizRoomGone // GAMEMSG_RESPONSE_MINUSQUIZROOM
{
    int16_t room = 0, openRooms = 0;
};

// room stands between the two numbers of people, so a list of initial values has to give it
// second.
struct QuizEntryCount // GAMEMSG_RESPONSE_GETQUIZENTRYCOUNT
{
    int16_t entrants = 0, room = 0, max = 0;
};

struct QuizRoomEntered // GAMEMSG_RESPONSE_CREATEQUIZROOM_EXAMINER, GAMEMSG_RESPONSE_JOINQUIZROOM
{
    int16_t room = 0;
    // Fills bytes 2 and 3 by name, so that timeLimit starts at 4 with no hidden padding.
    uint8_t unused2[2] = {};
    uint32_t timeLimit = 0; // ms
};

struct QuizAnswer // GAMEMSG_RESPONSE_SENDANSWER
{
    TextField<24> player;
    TextField<40> answer;
    uint16_t number = 0;
};

// Nothing in the record itself tells the three messages apart; the reader must go by the message
// type before using prize or answer.
struct QuizRoomNotice // GAMEMSG_RESPONSE_QUIZROOMJOINNOTICE, …OUTNOTICE, GAMEMSG_RESPONSE_ANSWERNOTICE
{
    TextField<24> player;
    int64_t prize = 0; // of the last one alone, as is the answer
    TextField<40> answer;
};

struct QuizEntrant // GAMEMSG_RESPONSE_ADDROOMUSERLIST
{
    TextField<24> name;
    int32_t id = 0;
};

struct QuizRoomLine // GAMEMSG_RESPONSE_SENDQUIZROOMCHAT
{
    enum Mode : uint16_t
    {
        kSaid = 0,
        kInOneLine = 1, // "<who> what"
    };
    TextField<256> text;
    TextField<24> speaker;
    int32_t colour = 0;
    uint16_t mode = kSaid;
};

struct QuizInvitation // GAMEMSG_RESPONSE_INVITEUSER
{
    TextField<24> invited, host;
    int16_t room = 0;
    uint8_t unused98[2] = {};
    PersonId personId; // whom the answer names
};
static_assert(offsetof(QuizInvitation, room) == 96 && offsetof(QuizInvitation, personId) == 100);

// --- What the player asks for ---

struct CreateQuizRoomRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CREATEQUIZROOM;
    uint32_t personId = 0;
    TextField<128> title;
    QuizRoomFor whom = QuizRoomFor::Everybody;
    uint16_t max = 0;
    BagLocation item; // of what opens the room
    uint16_t unique = 0;
    uint16_t count = 1;
    uint8_t unused284[4] = {};
};
// title ends at 4 + 256 = 260, and whom and max lead up to 264. item has to be 16 bytes long for
// unique to stand at 280 and the whole to be 288, so a change to BagLocation shows up here.
static_assert(sizeof(CreateQuizRoomRequest) == 288 && offsetof(CreateQuizRoomRequest, item) == 264);

struct JoinQuizRoomRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_JOINQUIZROOM;
    PersonId personId;
    int16_t room = 0;
    uint8_t unused6[2] = {};
};
static_assert(sizeof(JoinQuizRoomRequest) == 8);

struct QuizRoomChatRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SENDQUIZROOMCHAT;
    int16_t room = 0;
    TextField<256> text;
    TextField<24> speaker;
    uint8_t unused562[2] = {};
    int32_t colour = 0;
};
static_assert(sizeof(QuizRoomChatRequest) == 568);

// Has the same texts as QuizAnswer, but the 16 bits after them are the room here and a number
// there.
struct QuizAnswerRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SENDANSWER;
    TextField<24> player;
    TextField<40> answer;
    int16_t room = 0;
};
static_assert(sizeof(QuizAnswerRequest) == 130);

struct QuizInviteRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INVITEUSER;
    TextField<24> player;
    int16_t room = 0;
};
static_assert(sizeof(QuizInviteRequest) == 50);

struct StartQuizRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_STARTQUIZ;
    TextField<100> question;
    int16_t room = 0;
};
static_assert(sizeof(StartQuizRequest) == 202);

struct ShowQuizAnswerRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SHOWANSWER;
    TextField<40> answer;
    int16_t room = 0;
};
static_assert(sizeof(ShowQuizAnswerRequest) == 82);

struct QuizPrizeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIZEMONEY;
    TextField<24> player;
    int16_t room = 0;
    // room ends at 50; these six bytes bring prize to 56, a multiple of eight.
    uint8_t unused50[6] = {};
    int64_t prize = 0;
    TextField<40> answer;
};
static_assert(sizeof(QuizPrizeRequest) == 144);

struct CloseQuizRoomRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CLOSEQUIZROOM;
    int16_t room = 0;
};

struct InitQuizRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INITQUIZ;
    int16_t room = 0;
};

// Carries no room number. A request left at its defaults is about the player's own leaving, so
// another entrant must be named on purpose.
struct LeaveQuizRoomRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_OUTQUIZROOM;
    int32_t entrant = 0; // 0: the player himself
};

struct QuizEntrantsRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_UPDATEALLUSERLIST;
    // 32 bits wide, while the other records here keep a room in 16.
    int32_t room = 0;
};
