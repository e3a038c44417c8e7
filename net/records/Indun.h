// What the server tells of dungeons.
#pragma once

#include <cstdint>

struct IndunTimeRecord // when one can be entered again
{
    int32_t dungeon = 0; // of a guild's: its group
    int32_t value4 = 0;
    int64_t time = 0; // seconds
    int32_t value16 = 0;
    int32_t hours = 0;
};
static_assert(sizeof(IndunTimeRecord) == 24);

struct IndunLimitTimes
{
    IndunTimeRecord persons[47], raidGroups[10], guilds[14];
    int64_t fortune = 0;
};
static_assert(sizeof(IndunLimitTimes) == 1712);

struct IndunMonsterCount
{
    int32_t count = 0, value = 0;
};

struct IndunInfo
{
    int32_t dungeon = 0;
    int32_t milliseconds = 0; // to stay
    int32_t monsters = 0, monsterValue = 0;
    int32_t values[3] = {};
    int32_t more[4] = {};
};
static_assert(sizeof(IndunInfo) == 44);
