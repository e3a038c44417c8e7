// A character moves to another world for good.
#pragma once

#include <cstdint>

struct ServerChangeTargets // GAMEMSG_RESPONSE_SERVERCHANGE_LIST: where he may go
{
    static constexpr uint16_t kRequest = 4719;
    struct Target
    {
        char16_t name[32] = {}; // empty: no more
        uint8_t isOpen = 0;
        uint8_t unused65 = 0;
    };

    Target targets[100];
};

struct ServerChangeName // is it free there?
{
    static constexpr uint16_t kType = 4721;

    char16_t name[24] = {};
};

struct ServerChangeRequest
{
    static constexpr uint16_t kType = 4723;

    int32_t world = 0;
    char16_t name[24] = {};
};
static_assert(sizeof(ServerChangeRequest) == 52);
