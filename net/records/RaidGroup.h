// A raid group: ten parties of three under one leader, told party by party.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// Lays out a raid group for the messages about it. Members sit in parties of three, and a seat is
// named by a party and a member number, RaidPlace, in the server's news as well as in the player's
// requests. The server sends whole parties or tells of a single seat; a move is a pair of seats.
// Sizes and order of the fields belong to the messages and must stay as they are.
struct RaidGroupMember
{
    enum Role : int32_t
    {
        kNone = -1,
        kMember = 0,
        kOfficer = 1,
        kLeader = 2,
    };

    uint8_t isThere = 0, flag = 0, unused2[2] = {};
    int32_t id = 0; // as a character
    TextField<24> name;
    int32_t level = 0;
    int32_t maxLife = 0, life = 0;
    int32_t unused68 = 0;
    int32_t kind = 0;
    int32_t unused76 = 0;
    // Starts at -1 because 0 already means an ordinary member; a record filled with zeros would
    // read as kMember.
    int32_t role = kNone;
    uint8_t isReady = 0, unused85[3] = {};
    int32_t value = -1; // how he shares what is found
    int32_t postId = 0;
};
// name ends at 8 + 48 = 56, and six numbers of four bytes follow, which puts role at 80.
static_assert(sizeof(RaidGroupMember) == 96 && offsetof(RaidGroupMember, role) == 80);

struct RaidParty
{
    static constexpr int32_t kMembers = 3;

    RaidGroupMember members[kMembers];
};

// party is the number of a party or, at the founding, that of the group, so the message type must
// be known before it serves as an index.
struct RaidPartyOf // GAMEMSG_RESPONSE_RAIDGROUPCREATE, …LIST, …ADDMEMBER, …DELLMEMBER, …READYBATTLERESULT
{
    int32_t party = 0; // at the founding: the group's number
    RaidParty members;
};
static_assert(sizeof(RaidPartyOf) == 292);

struct RaidGroupJoined // GAMEMSG_RESPONSE_RAIDGROUPALLLIST
{
    int32_t party = 0;
    int16_t group = 0; // the group's number
};

struct RaidPlace
{
    int32_t party = -1, member = -1;

    // Both numbers must be 0 or more: {0, 0} is a place, {2, -1} is not. Upper bounds are left to
    // the caller, so {0, 3} passes too, though a party has only the members 0 to 2.
    bool IsSet() const { return party >= 0 && member >= 0; }
    // Compares both numbers, so two places that are not set are equal.
    bool operator==(const RaidPlace&) const = default;
};

struct RaidExchange // GAMEMSG_RESPONSE_RAIDGROUPMEMBERCHANGE
{
    int32_t parties[2] = {};
    RaidParty members[2];
};

struct RaidNotice
{
    int8_t kind = 0, unused1[3] = {};
    RaidPlace who;
};

struct RaidInvitation // GAMEMSG_RESPONSE_RAIDGROUPINVITE
{
    TextField<24> name;
    int32_t group = 0;
    int16_t flags = 0;
    int16_t unused = 0;
};

struct RaidGift // GAMEMSG_RESPONSE_RAIDGROUPGIVEMONEY
{
    TextField<24> name;
    int64_t amount = 0;
};

struct RaidReadiness // GAMEMSG_RESPONSE_RAIDGROUPREADYBATTLECOMPLEATE
{
    RaidPlace who;
    uint8_t isReady = 0;
};

// --- What the player asks for ---

struct RaidMoveRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPMEMBERCHANGE;
    RaidPlace from, to;
};

struct RaidPromotion
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPMEMBERPROMOTION;
    RaidPlace who;
    // The default 0 is kMember in RaidGroupMember::Role, so a higher role must be set explicitly.
    int32_t role = 0;
};

struct RaidExpulsion
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPDELLMEMBER;
    RaidPlace who;
};

// Same layout as RaidExpulsion; only kType tells the two requests apart.
struct RaidLeaving
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPOUT;
    RaidPlace who;
};

struct RaidReadyCheck
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPREADYBATTLE;
    int32_t one = 1, zero = 0;
};

struct RaidReadyQuestion // who has answered?
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPREADYBATTLERESULT;
    int32_t zero = 0, all = -1;
};

struct RaidInviteRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPINVITENAME;
    TextField<45> name;
};
static_assert(sizeof(RaidInviteRequest) == 90);

// Has the group and flags of RaidInvitation, but flags is 32 bits wide here and 16 there, so
// assign them one by one.
struct RaidJoinRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_RAIDGROUPADDMEMBER;
    uint8_t one = 1, unused1[3] = {};
    int32_t flags = 0, group = 0;
};
static_assert(sizeof(RaidJoinRequest) == 12);
