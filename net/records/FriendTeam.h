// A team of friends, as the server tells of it.
#pragma once

#include <cstddef>
#include <cstdint>

struct FriendTeamMember
{
    int32_t personId = 0;
    char16_t name[24] = {};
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
    int32_t personId = 0;
    char16_t name[24] = {};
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
    int32_t personId = 0;
    char16_t name[260] = {};
    int32_t value = 0;
};
static_assert(offsetof(FriendTeamNotice, value) == 528);
