// The player's friends: who asks, who says yes, and how they are.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct FriendAcceptance
{
    static constexpr uint16_t kType = 2990;

    FullPersonId key;
    TextField<24> name;
};
static_assert(sizeof(FriendAcceptance) == 56);

struct FriendRemoval
{
    static constexpr uint16_t kType = 2992;

    FullPersonId key;
};

struct FriendMemo
{
    static constexpr uint16_t kType = 3001;

    FullPersonId key;
    TextField<64> memo;
};
static_assert(sizeof(FriendMemo) == 136);

struct FriendAsks // GAMEMSG_RESPONSE_FRIENDADD
{
    FullPersonId key;
    TextField<24> name;
};

struct FriendStatus // GAMEMSG_RESPONSE_FRIENDSTATUS
{
    FullPersonId key;
    uint8_t level = 0, online = 0; // not every server sends them in this order
};

struct FriendNews // GAMEMSG_RESPONSE_NOTICETOFRIEND
{
    enum Kind : int32_t
    {
        Greeting = 1,
        LevelUp = 2,
        Logout = 6,
        Item = 16,
    };

    PersonId personId;
    FullPersonId key;
    TextField<128> text;
    int32_t item = 0;
    int32_t level = 0;
    int32_t kind = 0;
};
static_assert(offsetof(FriendNews, item) == 268);

struct ClassMatesRequest
{
    static constexpr uint16_t kType = 2731, kOldType = 2729; // … for the window of its own

    int32_t group = 0; // of the player's own class
};

struct NewbieRecord // GAMEMSG_RESPONSE_NEWBIELIST
{
    static constexpr uint16_t kRequest = 5021;
    static constexpr int32_t kRecords = 100;

    int32_t number = 0; // 0: nobody
    int32_t level = 0;
    PersonId personId;
    TextField<24> name;
};
static_assert(sizeof(NewbieRecord) == 60);
