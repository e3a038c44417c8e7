// Asks for a private chat with one person, named by number or by name.
#pragma once

#include "net/records/Chat.h"

struct SecretChatRequest
{
    static constexpr uint16_t kType = 2929;

    PrivateChatMember partner;
    TextField<256> text;
};
static_assert(sizeof(SecretChatRequest) == 620);
