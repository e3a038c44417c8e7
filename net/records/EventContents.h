// Events that lead through phases: flowers (1), fish (2), the quiz of yes and no (3).
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct EventContentsAct // what a player does in one
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_EVENTCONTENTS_CHARSTATUS;

    int32_t content = 0, part = 0;
    uint8_t value = 0; // his team, or where he fishes
    // Written out so that bytes 9 to 11 are zeroed; padding left to alignment could hold anything.
    uint8_t unused[3] = {};
};
static_assert(sizeof(EventContentsAct) == 12);

struct EventContentsApply // GAMEMSG_REQUEST_EVENTCONTENTS_APPLY
{
    int32_t content = 0;
    int32_t apply = 1;
};

struct EventContentsGiveUp // GAMEMSG_REQUEST_EVENTCONTENTS_GIVEUP
{
    int32_t content = 0;
    int32_t giveUp = 1;
    int32_t reason = 0;
};

struct EventContentsAnswer // GAMEMSG_RESPONSE_EVENTCONTENTS_APPLY
{
    int32_t content = 0;
    // The default 0 is neither answer, so a fresh record does not read as accepted or refused.
    int32_t result = 0; // 1 he takes part, 2 refused
    CharId charId;
};

struct EventContentsPhase // GAMEMSG_RESPONSE_EVENTCONTENTS_STATUS
{
    int32_t content = 0;
    int32_t phase = 0; // 1 one can apply … 7 over
    int32_t unused8 = 0;
    int32_t length = 0; // milliseconds
    int32_t value = 0;
};

// The part is kept as a plain int32_t, so it can also hold numbers that the enum does not name,
// such as 2 or 7. Code that switches on it needs a default case.
struct EventContentsPart // GAMEMSG_RESPONSE_EVENTCONTENTS_CHARSTATUS
{
    enum Part : int32_t
    {
        kNone = 0,
        kApplied = 1,
        kJoined = 3,
        kPlays = 4,
        kWon = 5,
        kWonToo = 6,
        kWinner = 8,
        kOut = 9,
    };
    enum News : int32_t
    {
        kIntroduction = 1,
        kLesson = 2,
    };

    int32_t content = 0;
    int32_t part = kNone;
    // Starts at 255 and not 0, so that an unfilled record cannot pass for team 0.
    uint8_t team = 255;
    uint8_t unused9[3] = {};
    int32_t figureKind = 0; // the character round whom it goes
    int32_t news = 0;
    int32_t countsDown = 0;
    int32_t unused24 = 0;
};
static_assert(sizeof(EventContentsPart) == 28);

struct FlowerStatus // GAMEMSG_RESPONSE_EVENTFLOWERACTION_STATUS
{
    uint8_t state = 0;
    uint8_t unused1[3] = {};
    int32_t round = 0;
    float value = 0;
};

struct FishStatus // GAMEMSG_RESPONSE_EVENFISH_STATUS
{
    uint8_t state = 0;
    uint8_t unused1[3] = {};
    int32_t round = 0;
    int32_t milliseconds = 0;
    int32_t unused12 = 0;
    float targetHeight = 0, startHeight = 0, riseRate = 0;
    int32_t result = 0;
    uint8_t isWon = 0;
};
// isWon lies at 32 and ends at 33; the alignment of the int32_t fields rounds the size up to 36.
static_assert(sizeof(FishStatus) == 36);

struct OXStatus // GAMEMSG_RESPONSE_EVENOXQUIZ_STATUS
{
    uint8_t state = 0;
    uint8_t unused1[3] = {};
    int32_t round = 0;
    int32_t question = 0; // its text
    // 0 is a real answer as well as the default, so this field alone does not show whether an
    // answer has come.
    int32_t answer = 0;   // 1 yes, 0 no
    int32_t isOver = 0;
    int32_t unused20 = 0;
    int32_t index = 0, count = 0; // of questions
};
static_assert(sizeof(OXStatus) == 32);

// Sets the length of each array in the board and the rank list. Changing it moves the later arrays
// and makes both offset checks fail.
constexpr int32_t kEventContentsRanks = 50;

// Entry i is names[i] with kinds[i]. A place is empty by its kind, not by its name, so test the
// kind first.
struct EventContentsBoard // GAMEMSG_RESPONSE_EVENTCONTENTS_DASHBOARD; kind 0: nobody
{
    TextField<24> names[kEventContentsRanks];
    int32_t kinds[kEventContentsRanks] = {};
};
static_assert(offsetof(EventContentsBoard, kinds) == 2400);

struct EventContentsRanks // GAMEMSG_RESPONSE_EVENTCONTENTS_RANKLIST; likewise
{
    TextField<24> names[kEventContentsRanks];
    int32_t levels[kEventContentsRanks] = {};
    int32_t scores[kEventContentsRanks] = {};
    int32_t results[kEventContentsRanks] = {};
    int32_t kinds[kEventContentsRanks] = {};
};
// Kinds come last here, after 50 names of 48 bytes and three arrays of 200: 2400 + 600 = 3000. In
// EventContentsBoard they follow the names directly, so the two records cannot be read through one
// layout.
static_assert(offsetof(EventContentsRanks, kinds) == 3000);

struct EventContentsAlarm // GAMEMSG_RESPONSE_EVENTCONTENTS_ALARM
{
    TextField<24> name;
    int32_t content = 0;
    int32_t state = 0;
};
static_assert(sizeof(EventContentsAlarm) == 56);
