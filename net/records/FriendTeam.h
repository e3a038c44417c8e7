// A team of friends, as the server tells of it.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct FriendTeamMember
{
    PersonId personId;
    TextField<24> name;
    int32_t level = 0;
    int32_t state = 0;    // 1: can be reached, 2: can graduate
    int32_t mustStay = 0; // 1: cannot be released
};
static_assert(sizeof(FriendTeamMember) == 64);

struct FriendTeamHead // GAMEMSG_RESPONSE_FRIEND_TEAM_LIST; the members follow
{
    int32_t count = 0;
    int32_t status = 0; // FriendTeam::Status
};

struct FriendTeamExperience // GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_GET
{
    int64_t gathered = 0;
    int64_t needed = 0;
};

struct FriendTeamAnswer // GAMEMSG_RESPONSE_FRIEND_TEAM_RELEASE
{
    int32_t kind = 0;
    int32_t result = 0;
};

struct FriendTeamLeader // GAMEMSG_RESPONSE_FRIEND_TEAM_LEADERINFO
{
    PersonId personId;
    TextField<24> name;
    int32_t level = 0;
};
static_assert(offsetof(FriendTeamLeader, level) == 52);

struct FriendTeamNotice // GAMEMSG_RESPONSE_FRIEND_TEAM_NOTICE
{
    enum Kind : int32_t
    {
        kEntered = 0,
        kLeft = 1,
        kExpelled = 2,
        kDissolved = 3,
    };

    int32_t kind = 0;
    PersonId personId;
    TextField<260> name;
    int32_t value = 0;
};
static_assert(offsetof(FriendTeamNotice, value) == 528);

struct FriendTeamWarp // GAMEMSG_REQUEST_FRIEND_TEAM_WARP
{
    enum Kind : int32_t
    {
        kToLeader = 1,
        kToMember = 2,
    };

    int32_t kind = 0;
    PersonId personId;
};

struct FriendTeamRelease // GAMEMSG_REQUEST_FRIEND_TEAM_RELEASE
{
    enum Kind : int32_t
    {
        kLeaves = 1, // the player himself
        kReleased = 2,
        kGraduates = 4,
    };

    PersonId personId;
    int32_t kind = 0;
};

constexpr int32_t kTicketLength = 12;

struct FriendTeamMake // GAMEMSG_REQUEST_FRIEND_TEAM_MAKE
{
    TextField<14> code;
    uint16_t isPublic = 0; // any team will do; else that of the ticket
};
static_assert(sizeof(FriendTeamMake) == 30);

// --- Tickets, with which others join the team ---

struct TicketRecord
{
    enum Status : int32_t
    {
        kUnused = 1,
        kUsed = 2,
        kRunOut = 3,
        kPublic = 6,
        kUsedToo = 7,
    };

    int32_t type = 0; // 1: for a team of friends
    int32_t status = 0;
    int32_t unused8 = 0;
    TextField<14> code;
    uint8_t unused40[24] = {};
};
static_assert(sizeof(TicketRecord) == 64);

struct TicketsHead // GAMEMSG_RESPONSE_TICKET_LIST; the tickets follow
{
    int32_t count = 0;
    int32_t unused4 = 0;
};

struct TicketDisposal // GAMEMSG_REQUEST_TICKET_DISPOSAL
{
    TextField<14> code;
};

struct TicketPublicity // GAMEMSG_REQUEST_TICKET_PUBLIC
{
    TextField<14> code;
    int32_t takeBack = 0;
};
static_assert(sizeof(TicketPublicity) == 32);
