// What players, the server and loudspeakers say.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

#pragma pack(push, 1)
struct ChatText // GAMEMSG_RESPONSE_CHAT
{
    int16_t unused0 = 0;
    ShortCharId charId; // who speaks
    int16_t nameLength = 0;
    int16_t kind = 0;
    int32_t headText = 0; // kind 7: this text of the general table stands over his head
    int32_t unused12 = 0;
    int32_t senderKey = 0;
    int32_t serverId = 0;
    uint8_t onScreen = 0; // 1: also a line over the game
    uint8_t special = 0;
    TextField<256> text; // his name, and what he says right behind it
};
#pragma pack(pop)
static_assert(offsetof(ChatText, senderKey) == 16);
static_assert(offsetof(ChatText, text) == 26);

struct ChatNews // GAMEMSG_RESPONSE_CHATMSG
{
    enum Audience : uint8_t
    {
        kEverybody = 0x01,
        kParty = 0x04,
        kFriends = 0x08,
        kTeaching = 0x10, // the player's teacher and pupils
        kPartner = 0x20,
    };

    int16_t news = 0; // which
    ShortCharId charId;
    PersonId personId;
    int32_t value8 = 0;
    uint8_t audience = 0;
    uint8_t unused13 = 0;
    TextField<24> speaker;
    uint8_t unused62[2] = {};
    int64_t values[3] = {};
    TextField<32> name;
    int16_t kind = 0; // of the chat line
    uint8_t overHead = 0;
    uint8_t plain = 0;
};
static_assert(offsetof(ChatNews, speaker) == 14);
static_assert(offsetof(ChatNews, values) == 64);
static_assert(offsetof(ChatNews, name) == 88);
static_assert(offsetof(ChatNews, plain) == 155);

struct HeadChat // GAMEMSG_RESPONSE_HEADCHAT; its text follows
{
    ShortCharId charId;
    uint8_t unused2[2] = {};
};

struct SpeakerText // GAMEMSG_RESPONSE_SPEAKERNEWDATA and its three sisters
{
    PersonId personId;
    TextField<24> name;
    TextField<52> text;
    int32_t senderKey = 0; // as in a ChatText
    int32_t server = 0;
};
static_assert(offsetof(SpeakerText, senderKey) == 156);

struct PrivateChatMember // one partner of a private chat
{
    FullPersonId who;
    CharId charId;
    TextField<45> name;
    uint8_t marks[2] = {};
    int32_t shownServer = 0;
};
static_assert(offsetof(PrivateChatMember, shownServer) == 104);
static_assert(sizeof(PrivateChatMember) == 108);

struct PrivateChatChannel // GAMEMSG_RESPONSE_MAKESECRETCHATCHANNEL: the player has begun
{
    PrivateChatMember partner;
    TextField<256> text;     // what the player has already said
    TextField<128> greeting; // the partner's
    int32_t level = 0;
};
static_assert(offsetof(PrivateChatChannel, greeting) == 620);
static_assert(offsetof(PrivateChatChannel, level) == 876);

struct PrivateChatInvitation // GAMEMSG_RESPONSE_SUCCESSCHATCHANNEL: somebody else has, or could not
{
    PrivateChatMember partner; // without a character's number: he refuses
    TextField<101> text;       // what he has already said
    TextField<128> greeting;
    uint8_t unused[2] = {};
    int32_t level = 0;
};
static_assert(offsetof(PrivateChatInvitation, greeting) == 310);
static_assert(offsetof(PrivateChatInvitation, level) == 568);
