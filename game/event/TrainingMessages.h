// The training dungeon of the highest level, as the server tells of it: rounds, missions, points and the result.
#pragma once

#include "game/item/cltItem.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct TrainingOffer // GAMEMSG_RESPONSE_MAXLEV_INDUN_APPLY
{
    uint8_t isOver = 0; // 1: the run begins
};

struct TrainingRoundStart // GAMEMSG_RESPONSE_MAXLEV_INDUN_ROUNDSTART
{
    int32_t round = 0;   // from 1 on
    int32_t isFirst = 0; // the clock begins
};

struct TrainingScore // GAMEMSG_RESPONSE_MAXLEV_INDUNMONSTERINFO
{
    int32_t fallen = 0, points = 0; // of the whole run
};

struct TrainingRoundClear // GAMEMSG_RESPONSE_MAXLEV_INDUN_ROUNDCLEAR
{
    int32_t round = 0, unused4 = 0;
    cltItem reward;
    int32_t points = 0;        // for the round
    int32_t allPoints = 0;     // with those before
    int32_t monsterPoints = 0; // for what fell in it
    int32_t unused76 = 0;
};
static_assert(offsetof(TrainingRoundClear, reward) == 8 && offsetof(TrainingRoundClear, points) == 64);

enum TrainingEnd : int32_t
{
    kTrainingCleared = 1,
    kTrainingGivenUp = -7,
    kTrainingAllFell = -8,
    kTrainingTimeOver = -10,
};

struct TrainingResult // GAMEMSG_RESPONSE_MAXLEV_INDUN_ALLCLEAR
{
    int32_t unused0 = 0;
    int32_t end = kTrainingCleared;
    cltItem reward;
    int32_t points = 0, unused68 = 0;
};
static_assert(offsetof(TrainingResult, reward) == 8 && offsetof(TrainingResult, points) == 64);

struct TrainingMission
{
    enum Kind : int32_t
    {
        kNone = -1,
        kKill = 0,
        kKillOther = 1,
        kCastMagic = 2, // subject -1: any
        kUseItem = 3,
        kWearItem = 4,
        kBringMonster = 5,
    };
    int32_t kind = kNone;
    int32_t monster = -1, killed = -1;
    int32_t otherMonster = -1, otherKilled = -1;
    int32_t unused20 = 0;
    int32_t subject = 0; // magic, item or monster
    int32_t count = 0;
    int32_t look = -1; // 2 and 3: it is worth more
    int32_t unused36 = 0;
};
static_assert(sizeof(TrainingMission) == 40);

struct TrainingMissions // GAMEMSG_RESPONSE_MAXLEV_MISSIONINFO and _INDUNOPEN
{
    static constexpr int32_t kMissions = 20;

    int32_t count = 0;
    int32_t isNew = 0; // the window begins anew
    TrainingMission missions[kMissions];
    int32_t targets[kMissions] = {};
};
static_assert(sizeof(TrainingMissions) == 888);

struct TrainingMissionPoints // GAMEMSG_RESPONSE_MAXLEV_POINTINFO: missions that were done
{
    struct Done
    {
        TrainingMission mission;
        int32_t target = 0, points = 0;
    };
    int32_t round = 0, count = 0;
    Done done[TrainingMissions::kMissions];
};
static_assert(sizeof(TrainingMissionPoints) == 968);

struct TrainingRecord // GAMEMSG_RESPONSE_MAXLEV_INDUN_RANKADD
{
    int32_t unused0[4] = {};
    int32_t points = 0, rounds = 0, milliseconds = 0, unused28 = 0;
    int32_t bestRank = -1; // from 0 on; -1: none
};
static_assert(sizeof(TrainingRecord) == 36);

struct TrainingChampion // GAMEMSG_RESPONSE_MAXLEV_INDUN_BESTRANKCHANGE
{
    TextField<24> name;
    int32_t server = 0, points = 0;
};
static_assert(sizeof(TrainingChampion) == 56);
