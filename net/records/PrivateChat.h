// Private chats: whispers between two players, and the rooms that grow out of them.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/Chat.h"

struct WhisperRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SECRETCHAT;

    CharId charId;
    FullPersonId who;
    TextField<100> text;
    int32_t colour = 0;
};
static_assert(sizeof(WhisperRequest) == 216);

struct RoomLineRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATECHATROOM_SENDMSG;

    int32_t room = 0;
    uint8_t window = 0, colour = 0;
    TextField<100> text;
    uint8_t unused[2] = {};
};
static_assert(sizeof(RoomLineRequest) == 208);

struct RoomFoundingRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATECHATROOM_CREATEROOM;

    PrivateChatMember partner;
    TextField<24> name; // of the third one
};
static_assert(sizeof(RoomFoundingRequest) == 156);

struct RoomInviteRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATECHATROOM_INVITE;

    int32_t room = 0;
    TextField<24> name;
};

struct RoomLeaveRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATECHATROOM_CHECKOUTMEMBER;

    int32_t room = 0;
    PrivateChatMember self;
};
static_assert(sizeof(RoomLeaveRequest) == 112);

struct RoomRefusal // the player has no window for it
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATECHATROOM_OVERROOM;

    int32_t room = 0;
};

struct PrivateChatWarp
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PRIVATECHAT_WARP;

    PersonId personId;
    CharId charId;
};

// --- Who may not write to the player ---

struct RejectListRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_REJECTPLAYERLIST;

    int32_t values[2] = { 1, 2 };
    uint8_t unused[48] = {};
};

struct RejectQuestion // first the server looks for whom is meant, and answers with RejectAnswer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CONECT_CHARIC;

    TextField<24> name;
    int32_t remove = 0;
    PersonId personId{ -1 };
};
static_assert(sizeof(RejectQuestion) == 56);
using RejectAnswer = RejectQuestion; // GAMEMSG_RESPONSE_CONECT_CHARIC; remove below 0: not found

struct RejectChange
{
    static constexpr uint16_t kAdd = 4050, kRemove = 4051;

    PersonId id;
    TextField<24> name;
};

struct RejectList // GAMEMSG_RESPONSE_REJECTPLAYERLIST
{
    static constexpr int32_t kPlaces = 50;

    struct Entry
    {
        PersonId personId;
        TextField<24> name;
    };

    Entry entries[kPlaces];
    uint8_t online[kPlaces] = {};
    uint8_t unused[2] = {};
    int32_t servers[kPlaces] = {};
    uint8_t isRemoval = 0;
    uint8_t unused2 = 0;
    TextField<24> name; // who was added or taken out
};
static_assert(offsetof(RejectList, isRemoval) == 2852);
static_assert(offsetof(RejectList, name) == 2854);

// --- Answers ---

struct Whisper // GAMEMSG_RESPONSE_SECRETCHAT
{
    int32_t room = 0; // 0, or the speaker's own number: between two
    PrivateChatMember speaker;
    TextField<100> text;
    uint8_t colour = 0;
    uint8_t unused[3] = {};
    int32_t level = 0;
};
static_assert(offsetof(Whisper, text) == 112);
static_assert(offsetof(Whisper, level) == 316);

struct RoomOpened // GAMEMSG_RESPONSE_PRIVATECHATROOM_CONNECTION
{
    static constexpr int32_t kMembers = 20;

    int32_t room = 0;
    PrivateChatMember members[kMembers];
    int32_t count = 0;
};
static_assert(offsetof(RoomOpened, count) == 2164);

struct RoomMember // GAMEMSG_RESPONSE_PRIVATECHATROOM_DELMEMBER and _DISCHANGEROOMMODE
{
    int32_t room = 0;
    PrivateChatMember member;
};

// GAMEMSG_RESPONSE_PRIVATECHATROOM_CHANGEROOMMODE, where what the new one says may follow, and _ADDMEMBER.
struct RoomGrown
{
    int32_t room = 0;
    PrivateChatMember partner, added;
};
static_assert(sizeof(RoomGrown) == 220);

struct RoomError // GAMEMSG_RESPONSE_PRIVATECHATROOM_ERROR
{
    int32_t room = 0;
    int32_t error = 0; // 0: the member has left
    PrivateChatMember member;
};
