#pragma once

#include <cstdint>

// One line that the player said, on its way to the chat step.
struct cltChatRequest
{
    uint16_t kind = 0;
    char16_t text[100] = {};
    uint8_t flag = 0;
    uint8_t gm = 0;
};
static_assert(sizeof(cltChatRequest) == 204);
