// Asks for a private chat with one person, named by number or by name.
#pragma once

#include "net/TextField.h"

#include <cstdint>

struct SecretChatRequest
{
    static constexpr uint16_t kType = 2929;

    int32_t personId = 0;
    int32_t charId = 0;
    int32_t serverId = 0;
    TextField<24> name;
    TextField<280> text;
};
static_assert(sizeof(SecretChatRequest) == 620);
