// The three corps, their mercenaries and the hall where those wait.
#pragma once

#include "net/records/SolHall.h"

struct CorpsNews // GAMEMSG_RESPONSE_CORPS_INFO
{
    int32_t corps = 0;
    int32_t level = 0;
    int64_t exp = 0;
    int32_t isSelected = 0;
    int32_t unused20 = 0;
    int32_t closes = 0; // the windows in which one joins a corps
};
static_assert(offsetof(CorpsNews, isSelected) == 16 && offsetof(CorpsNews, closes) == 24);

struct CorpsExpNews // GAMEMSG_RESPONSE_CORPS_EXPINFO
{
    int32_t corps = 0, unused4 = 0;
    int64_t exp = 0;
};

struct CorpsStateNews // GAMEMSG_RESPONSE_CORPS_SOL_ETC
{
    int32_t state = 0;       // 0: he has not joined a corps yet
    int32_t waitingKind = 0; // of a mercenary who wants to come along
    int32_t unused8[4] = {};
    int32_t hallLevel = 0;
};
static_assert(sizeof(CorpsStateNews) == 28);

struct CorpsLevelTable // GAMEMSG_RESPONSE_CORPS_LEVELTABLE
{
    static constexpr int32_t kLevels = 100;
    struct Level
    {
        int64_t unused0 = 0, exp = 0, selectPrice = 0; // to make it one's main corps
    };
    Level levels[kLevels];
};
static_assert(sizeof(CorpsLevelTable) == 2400);

struct CorpsHallUpgrade // GAMEMSG_REQUEST_CORPS_SOLHALL_UPGRADE
{
    int32_t level = 0;
    uint8_t withGold = 1, unused5[3] = {};
};

struct CorpsHallUpgraded // GAMEMSG_RESPONSE_CORPS_SOLHALL_UPGRADE
{
    int32_t result = 0, level = 0;
};

struct CorpsHallCommand // of GAMEMSG_REQUEST_TGAMEMSG
{
    static constexpr int32_t kTell = 25, kDetails = 26, kPutIn = 27, kTakeBack = 28, kExchange = 29, kGoHome = 30;
};

#pragma pack(push, 1)
struct CorpsHallMove // of a squad member into a place
{
    SquadPlace8 member;
    HallPlace8 index; // the first byte of four
    uint8_t unused[3] = {};
};
#pragma pack(pop)

struct CorpsHallNews // GAMEMSG_RESPONSE_TGAMEMSG
{
    enum Kind : int32_t
    {
        kPlaces = 24,
        kDetails = 26,
        kPutIn,
        kTakenBack,
        kExchanged,
    };
    static constexpr int32_t kOnce = 10;

    int32_t kind = kPlaces;
    int32_t indexes[kOnce] = {}; // above 119: nothing
    WaitingSol places[kOnce];
    uint8_t isOpen = 1;
};
static_assert(offsetof(CorpsHallNews, places) == 44 && offsetof(CorpsHallNews, isOpen) == 1244);

// --- Who learns from others ---

struct HallMemberRef
{
    static constexpr uint8_t kHall = 8;

    uint8_t container = kHall; // 0: nobody
    uint8_t unused1[3] = {};
    int32_t index = 0;
};

struct PickedHallMember
{
    uint8_t container = 0; // 0: nobody
    uint8_t unused1[3] = {};
    HallPlace32 index;
};

struct CorpsLessonRequest // GAMEMSG_REQUEST_CORPS_SOL_COMPOSE
{
    int32_t operation = 1;
    PickedHallMember learner, teachers[5];
    int32_t unused52 = 0;
    int64_t cost = 0;
};
static_assert(sizeof(CorpsLessonRequest) == 64);

struct CorpsLessonNews // GAMEMSG_RESPONSE_CORPS_SOL_COMPOSE
{
    enum Operation : int32_t
    {
        kDone = 1,
        kRefused = 3,
        kFailed = 6,
    };
    enum Result : int32_t
    {
        kLesson = 1,
        kUpgrade = 2,
        kGradeMove = 3,
    };

    int32_t result = kLesson, learner = 0;
    uint8_t container = HallMemberRef::kHall, unused9[7] = {};
    int64_t exp = 0;
    int32_t success = 0; // 1 to 3
    int16_t level = 0, unused30 = 0;
    int32_t kind = 0, operation = kDone;
    HallMemberRef teachers[5];
};
static_assert(sizeof(CorpsLessonNews) == 80);

struct CorpsSealNews // GAMEMSG_RESPONSE_CORPS_SOL_SEAL
{
    int32_t index = 0;
    uint8_t container = 0;
};
