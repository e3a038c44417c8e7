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
    int64_t now = 0; // by the same clock
};
static_assert(sizeof(IndunLimitTimes) == 1712);

struct IndunMonsterCount
{
    int32_t left = 0, fallen = 0;
};

struct IndunCourse // how a run goes, and what it brings
{
    IndunMonsterCount monsters;
    int16_t map = 0, x = 0, y = 0; // its entrance
    uint8_t unused14[6] = {};
    int32_t goal = 0;
    int32_t rewardItem = 0, rewardCount = 0;
    int32_t rewardRate = 0; // percent; 0: as usual
};

struct IndunInfo
{
    int32_t dungeon = 0;      // its place in the table of its kind
    int32_t milliseconds = 0; // to stay
    IndunCourse course;
};
static_assert(sizeof(IndunInfo) == 44);
