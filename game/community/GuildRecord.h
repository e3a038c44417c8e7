// What the server sends of guilds.
#pragma once

#include "core/SysTime.h"
#include "core/WhoIds.h"
#include "game/common/PackedTime.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct GuildRecord
{
    int32_t unused0 = 0;
    GuildId id;
    TextField<20> name;
    int32_t members = 0;
    int32_t level = 0;
    int64_t exp = 0;
    int64_t money = 0;
    int32_t point = 0;
    int32_t unused76 = 0;
    int64_t eventPoints = 0;
    int32_t unused88[4] = {};
    int32_t mark = 0;
    int32_t villages[2] = {}; // 0 or below: none
    NationId nation;          // of other guilds; the player's own is in NationTable::GetOwn
    int32_t unused120[60] = {};
};
static_assert(offsetof(GuildRecord, members) == 48 && offsetof(GuildRecord, eventPoints) == 80);
static_assert(offsetof(GuildRecord, mark) == 104 && offsetof(GuildRecord, nation) == 116);
static_assert(sizeof(GuildRecord) == 360);

struct GuildBuff
{
    int32_t slot = 0;   // always 0
    uint32_t start = 0; // packed date
    int32_t hours = 0;
    int32_t value = 0;
    int32_t level = 0;
    int32_t buffValue = 0;
};
static_assert(sizeof(GuildBuff) == 24);

struct GuildMember
{
    FullPersonId who;
    TextField<24> name;
    uint8_t rank = 0; // 9 the master
    uint8_t online = 0;
    uint8_t level = 0;
    SysTime lastLogin;
    int64_t amounts[2] = {};
};
static_assert(offsetof(GuildMember, lastLogin) == 60 && offsetof(GuildMember, amounts) == 80);
static_assert(sizeof(GuildMember) == 96);

struct GuildReservation // of something to be made
{
    int32_t id = 0;
    FullPersonId member; // whose it is
    TextField<24> name;
    int32_t unique = 0, count = 0;
    int32_t rest[3] = {};
};
static_assert(sizeof(GuildReservation) == 80);

struct GuildCraftOrder // that one which is being made
{
    int32_t id = 0;
    FullPersonId member;
    TextField<24> name;
    int32_t unique = 0, count = 0;
    int32_t rest[3] = {};
    int64_t workDone = 0, workNeeded = 0;
    int64_t unused96[8] = {};
};
static_assert(sizeof(GuildCraftOrder) == 160);

struct GuildEvent // in a guild's history
{
    enum Kind : uint8_t
    {
        kNone = 0,
        kFounded = 1,
        kJoined = 3,
        kLeft = 4,
        kPaidIn = 5,
        kPaidOut = 6,
        kUpkeep = 7,
    };

    Kind kind = kNone;
    uint8_t unused1 = 0;
    TextField<24> name; // of the member
    uint8_t unused50[6] = {};
    int64_t amount = 0; // of money
    PackedTime date;
};
static_assert(sizeof(GuildEvent) == 72);

struct GuildContribution
{
    TextField<24> name;
    int64_t work = 0;
};
