// What the player says.
#pragma once

#include <cstddef>
#include <cstdint>

#pragma pack(push, 1)
struct ChatRequest // GAMEMSG_REQUEST_CHAT
{
    static constexpr uint16_t kType = 2917;

    int16_t size = 215;
    int16_t channel = 0;
    int32_t value = 0;
    int32_t target = 0;
    uint8_t forced = 0; // of a game master: no pause between two lines
    char16_t text[100] = {};
    int16_t unused213 = 0;
};
#pragma pack(pop)
static_assert(offsetof(ChatRequest, text) == 13 && sizeof(ChatRequest) == 215);

struct ChatOptions // GAMEMSG_REQUEST_CHATOPTION, and its answer
{
    static constexpr uint16_t kType = 2925;

    uint32_t channels = 0;
    uint32_t system = 0;
};
