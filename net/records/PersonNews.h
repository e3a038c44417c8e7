// News of a person that open a window or a notice.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstdint>

struct KillerPlace // GAMEMSG_RESPONSE_KILLERPOSITIONSEARCH
{
    TextField<24> killer;
    int32_t map = 0;
    int32_t x = 0, y = 0;
    int32_t village = 0;
};

struct MasterTalk // GAMEMSG_RESPONSE_REQUESTGMCHAT and _CANCELGMCHAT
{
    enum Result : int32_t
    {
        kAsked = 0, // REQUESTGMCHAT: a game master wants to talk
        kEnded = 1,
        kRefused = 0, // CANCELGMCHAT: the player does not want to …
        kNoAnswer = 1,
        kClosed = 2,
    };

    TextField<24> name;
    int32_t result = 0;
};

struct MemberGains // GAMEMSG_RESPONSE_ALLSOLGETEXP: by place
{
    int64_t experience[9] = {};
};

struct ServerOffer // GAMEMSG_RESPONSE_SELCTSERVER
{
    int32_t proposed = 0;
    int32_t offered = 0;
    TextField<128> name;
};

struct ServerChoice
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHANGESERVERSELECT;

    TextField<64> account;
    int32_t server = 0;
};
static_assert(sizeof(ServerChoice) == 132);

struct TimeGiftWinners // GAMEMSG_RESPONSE_EVENT_TIMEGIFTLIST
{
    int32_t item = 0;
    uint8_t grade = 0; // above an ordinary one
    uint8_t unused5[3] = {};
    int16_t count = 0;
    int16_t unused10 = 0;
    int16_t event = 0;
    TextField<24> names[50];
    uint8_t unused2414[2] = {};
    int32_t winners = 0;
};
static_assert(sizeof(TimeGiftWinners) == 2420);
