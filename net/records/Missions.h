// Missions of the day, and people who want to be won over with gifts before they hand one out.
#pragma once

#include "core/SysTime.h"
#include "core/WhoIds.h"
#include "net/TextField.h"
#include "net/records/MissionProgress.h"

enum MissionOperation : int32_t
{
    kMissionBegins = 1,
    kMissionGoesOn = 2,
    kMissionEnds = 3, // forgotten
    kMissionDone = 4,
    kMissionClientSaw = 5,
};

struct MissionNews // GAMEMSG_RESPONSE_DAILYMISSION
{
    int32_t id = 0, operation = 0;
    MissionProgress progress;
};

struct MissionRequest // GAMEMSG_REQUEST_DAILYMISSION
{
    int32_t id = 0, operation = 0;
};

struct MissionCheck // GAMEMSG_REQUEST_DAILYMISSION_CLIENTCHECK: what only the client can see
{
    int32_t id = 0;
    int32_t operation = kMissionClientSaw;
    int32_t kind = 0; // 0 an answer, which follows; 1 a will, 2 a summons
};

struct MissionAnswer
{
    MissionCheck check;
    TextField<128> text;
};
static_assert(sizeof(MissionAnswer) == 268);

struct PersuasionTalk // GAMEMSG_RESPONSE_PERSUASION_OPEN
{
    enum Result : int32_t
    {
        kTalks = 0,
        kComeLater = 1, // in so many seconds
        kHasEnough = 2,
        kRefuses = 5,
        kMayBegin = 7,
    };

    int32_t kind = 0;
    int32_t pleasure = 0, displeasure = 0; // of 100, of 50
    int32_t result = kTalks;
    float seconds = 0;
    int32_t mission = 0; // its kind: what he talks about
};
static_assert(sizeof(PersuasionTalk) == 24);

struct PersuasionMood // GAMEMSG_RESPONSE_PERSUASION_INFO
{
    enum Code : int32_t
    {
        kChanged = 0,
        kNoGift = 6, // the player does not have it
    };

    int32_t kind = 0;
    int32_t pleasure = 0, displeasure = 0;
    int32_t code = kChanged;
};

struct PersuasionGift // GAMEMSG_REQUEST_PERSUASION_GIFT
{
    int32_t kind = 0;
    int32_t gift = 0; // 1 the first, 5 the second
};

struct PersuasionNpc // GAMEMSG_RESPONSE_PERSUASION_NPCDATA
{
    int32_t kind = 0;
    int32_t count = 0; // so often he was won over
    uint8_t state = 0; // 1: somebody talks to him
    uint8_t unused9[3] = {};
    float seconds = -1; // until he talks again
    SysTime now;
};
static_assert(sizeof(PersuasionNpc) == 32);

struct PersuasionPlace // GAMEMSG_RESPONSE_PERSUASION_NPCPOS
{
    int32_t kind = 0;
    int32_t village = 0, nearVillage = 0;
    uint8_t isNear = 0;
};

struct PersuasionWay // GAMEMSG_RESPONSE_PERSUASION_AUTOMOVE
{
    CharId charId;
    int32_t map = 0, x = 0, y = 0;
};
