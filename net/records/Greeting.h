// How a person greets others.
#pragma once

#include <cstdint>

struct Greeting // GAMEMSG_RESPONSE_GETGREETING; the words follow
{
    static constexpr int16_t kForOptions = 4;

    int16_t kind; // which window asked
    uint16_t value;
    char16_t name[24];
};
static_assert(sizeof(Greeting) == 52);

struct GreetingRequest
{
    static constexpr uint16_t kType = 2724;

    uint32_t unused0 = 0;
    int32_t charId = 0;
    int16_t kind = 0;
    int16_t value = -1;
};
static_assert(sizeof(GreetingRequest) == 12);

struct GreetingText // the player's own, as he sets it
{
    static constexpr uint16_t kType = 2733;

    char16_t text[128] = {};
};
