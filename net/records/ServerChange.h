// A character moves to another world for good.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct ServerChangeTargets // GAMEMSG_RESPONSE_SERVERCHANGE_LIST: where he may go
{
    static constexpr uint16_t kRequest = 4719;
    struct Target
    {
        TextField<32> name; // empty: no more
        uint8_t isOpen = 0;
        uint8_t unused65 = 0;
    };

    Target targets[100];
};

struct ServerChangeName // is it free there?
{
    static constexpr uint16_t kType = 4721;

    TextField<24> name;
};

struct ServerChangeRequest
{
    static constexpr uint16_t kType = 4723;

    int32_t world = 0;
    TextField<24> name;
};
static_assert(sizeof(ServerChangeRequest) == 52);

struct ServerHandover // GAMEMSG_RESPONSE_RELOGIN_ITSSERVER: he goes on there, without choosing it
{
    int32_t world = 0;
    int32_t mode = 0; // how far he comes by himself: cltClientLoginMgr::Relogin
    TextField<10> sessionText;
};
static_assert(sizeof(ServerHandover) == 28);
