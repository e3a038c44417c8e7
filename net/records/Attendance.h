// Events that reward players for coming: the one with counted days, and the month's.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct AttendItem
{
    int32_t unique = 0;
    int32_t count = 0;
    int16_t variant = 0;
    int16_t unused10 = 0;
    uint8_t grade = 0;
    uint8_t unused13[3] = {};
};

struct AttendReward
{
    int32_t days = 0; // that it takes
    int32_t kind = 0; // 1: an item
    AttendItem item;
};
static_assert(sizeof(AttendReward) == 24);

struct MonthReward
{
    int16_t unused0 = 0;
    int16_t day = 0;
    int32_t special = 0; // shown by a picture
    AttendItem item;
};
static_assert(sizeof(MonthReward) == 24);

struct AttendEvent // GAMEMSG_RESPONSE_ATTENDEVENTINFO; the rewards follow
{
    TextField<256> start; // as ParseDateTime
    TextField<256> end;
    int32_t cards = 0; // of a week, where there are cards
    uint8_t kind = 0;
    uint8_t buttonHidden = 0;
    uint8_t unused1030[2] = {};
    int32_t rewards = 0;
    int32_t extraItem = 0; // for a day with a reward
    int32_t extraValue = 0;
    int32_t unused1044 = 0;
};
static_assert(offsetof(AttendEvent, cards) == 1024);
static_assert(sizeof(AttendEvent) == 1048);

struct AttendState // GAMEMSG_RESPONSE_ATTENDEVENTSTATE
{
    int32_t days = 0;
    int32_t paid = 0; // rewards
    uint8_t canAttend = 0;
    uint8_t notice = 0;
    uint8_t unused10[2] = {};
    int32_t week = 0;
};
static_assert(sizeof(AttendState) == 16);

struct AttendedDay // GAMEMSG_RESPONSE_ATTENDDAYCLEAR
{
    uint8_t done = 0;
    uint8_t rewarded = 0;
    uint8_t showsExtra = 0; // the event's extra item, in a window of its own
};

struct MonthEvent // GAMEMSG_RESPONSE_RATTENDEVENTINFO
{
    static constexpr int32_t kDays = 31;

    TextField<256> start;
    TextField<256> end;
    int32_t minLevel = 0;
    int32_t maxLevel = 0;
    TextField<20> layout; // of the calendar; empty: the usual one
    MonthReward rewards[kDays];
};
static_assert(offsetof(MonthEvent, rewards) == 1072);

struct MonthAttendance // GAMEMSG_RESPONSE_RATTENDREWARDINFO
{
    AttendItem item;        // gained now
    int32_t day = 0;        // how often the player has come
    int32_t lastReward = 0; // when: seconds of the calendar
    uint8_t silent = 0;     // the calendar stays closed
};
static_assert(offsetof(MonthAttendance, lastReward) == 20);
