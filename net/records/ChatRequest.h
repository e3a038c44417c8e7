// What the player says.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>
#include <string>

#pragma pack(push, 1)
// Fixed-layout records that carry what the player types: chat lines, channel options, and
// invitations or friend requests by name. Each holds its message number in kType, a static
// constant that takes no room in the record.
struct ChatRequest // GAMEMSG_REQUEST_CHAT
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHAT;

    // Has to equal sizeof(ChatRequest). The assert below checks the struct and not this number, so
    // a change of layout must change both.
    int16_t size = 215;
    int16_t channel = 0;
    int32_t value = 0;
    int32_t target = 0;
    uint8_t forced = 0; // of a game master: no pause between two lines
    static constexpr size_t kCharacters = 100;
    OddTextField<kCharacters> text;
    int16_t unused213 = 0;

    // The packed text starts at odd offset 13, so both accessors go through an ordinary TextField
    // instead of using the 16-bit characters in place.
    void SetText(std::u16string_view words) { text = TextField<kCharacters>(words); }
    std::u16string GetText() const { return std::u16string(TextField<kCharacters>(text)); }
};
#pragma pack(pop)
static_assert(offsetof(ChatRequest, text) == 13 && sizeof(ChatRequest) == 215);

struct ChatOptions // GAMEMSG_REQUEST_CHATOPTION, and its answer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHATOPTION;

    uint32_t channels = 0;
    uint32_t system = 0;
};

struct ChatOrder // what the player asks for by a command
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHATORDER;
    enum Order : int32_t
    {
        InviteToParty = 0,
        RemoveFriend = 1,
    };

    int32_t order = InviteToParty;
    TextField<24> name;
    // Fills the record up: 4 + 48 + 44 = 96 bytes.
    std::byte unused52[44] = {};
};
static_assert(sizeof(ChatOrder) == 96);

struct PartyInviteByName
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_INVITE_NAME;

    TextField<24> name;
    std::byte unused48[44] = {};
    int32_t party = 0;
};
static_assert(offsetof(PartyInviteByName, party) == 92 && sizeof(PartyInviteByName) == 96);

struct GuildInviteByName
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CS_GUILDINVITE;

    TextField<24> name;
};

struct FriendRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_FRIENDADD;

    TextField<45> name;
};
static_assert(sizeof(FriendRequest) == 90);
