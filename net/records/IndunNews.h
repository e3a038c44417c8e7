// What the server says of a dungeon's opening and end, and of who went through it fastest.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"
#include "net/records/Indun.h"

struct IndunOpened
{
    int32_t dungeon = 0;
    int32_t item = 0; // that opened it
    int32_t milliseconds = 0;
    IndunCourse course;
};
static_assert(sizeof(IndunOpened) == 48);

enum IndunEnd : int32_t
{
    kIndunCleared,
    kIndunTimeOver,
    kIndunAllFell,
    kIndunGivenUp,
    kIndunEnds
};

struct IndunResult
{
    int32_t dungeon = 0;
    int32_t end = kIndunCleared;
    int32_t item = 0, itemCount = 0; // the reward
};

struct IndunAddedTime
{
    int32_t milliseconds = 0;
};

struct IndunRankRow
{
    TextField<24> name;
    int32_t value = 0; // milliseconds, or how many fell; 0: an empty row
    int32_t unused52[4] = {};
};

struct IndunRankPage
{
    static constexpr int32_t kRows = 20;

    int32_t dungeon = 0;
    int32_t page = 0, count = 0; // of all rows
    IndunRankRow rows[kRows];
};
static_assert(sizeof(IndunRankPage) == 12 + 68 * 20);

// --- Of guilds and nations: the side is 1 for the nation's, and a dungeon is a group of them (GuildIndunGroup) ---

struct GuildIndunReserved
{
    int32_t dungeon = 0, item = 0;
    uint8_t side = 0, unused9[3] = {};
    int32_t milliseconds = 0;
    int16_t map = 0, x = 0, y = 0, unused22 = 0;
};
static_assert(sizeof(GuildIndunReserved) == 24);

struct GuildIndunEntered
{
    int32_t dungeon = 0, milliseconds = 0;
    uint8_t side = 0, unused9[3] = {};
};

struct GuildIndunMapInfo
{
    int32_t map = 0, monstersLeft = 0;
    uint8_t side = 0;
};

struct GuildIndunCompleted
{
    int32_t dungeon = 0;
    uint8_t side = 0, unused5[3] = {};
    GuildId guild;
    TextField<24> name; // of the guild or nation
    uint32_t milliseconds = 0;
    int32_t step = 0; // of a dungeon that grows harder
    int32_t item = 0, itemCount = 0;
    int32_t points = 0, nationPoints = 0;
    int64_t money = 0;
};
static_assert(sizeof(GuildIndunCompleted) == 96);

struct GuildIndunFailed
{
    int32_t dungeon = 0, end = kIndunTimeOver;
    uint8_t side = 0, unused9[3] = {};
};

struct GuildIndunMapCleared
{
    int32_t dungeon = 0, map = 0, step = 0;
    int32_t item = 0, itemCount = 0;
};

struct GuildIndunRankRow
{
    TextField<20> guild;
    int32_t milliseconds = 0, step = 0;
    int32_t unused48[4] = {};
};

struct GuildIndunRankPage
{
    static constexpr int32_t kRows = 20;

    uint8_t side = 0, unused1[3] = {};
    int32_t group = 0, page = 0, count = 0;
    GuildIndunRankRow rows[kRows];
};
static_assert(sizeof(GuildIndunRankPage) == 16 + 64 * 20);

struct GuildBuffDungeons // those that grow harder each time a guild has cleared them, by their groups
{
    uint8_t growsHarder[14] = {}, unused14[2] = {};
    int32_t steps[14] = {};
};

struct GuildIndunRecord
{
    int32_t group = 0, end = 0;
    int64_t time = 0; // seconds
    int32_t milliseconds = 0, unused20 = 0;
};

struct GuildIndunRecords
{
    static constexpr int32_t kRows = 10;

    uint8_t side = 0, unused1[3] = {};
    int32_t count = 0;
    GuildIndunRecord rows[kRows];
};
static_assert(sizeof(GuildIndunRecords) == 8 + 24 * 10);

struct GuildIndunOwnRank
{
    uint8_t side = 0, unused1[3] = {};
    int32_t group = 0, rank = 0, milliseconds = 0, step = 0;
};
static_assert(sizeof(GuildIndunOwnRank) == 20);

struct GuildIndunLimitTimes // of those that a guild or a nation has been to
{
    IndunTimeRecord groups[10], own;
};

struct IndunResetRequest
{
    static constexpr uint16_t kType = 4173; // GAMESMG_REQUEST_INDUNRESET

    int32_t kind = 0, dungeon = 0;
};

struct NextMonster // GAMEMSG_RESPONSE_NEXTMONINFO
{
    int32_t kind = 0;
    int32_t milliseconds = 0; // until it comes
    int32_t count = 0;
};
