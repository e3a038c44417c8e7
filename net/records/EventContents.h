// What a player does in an event that leads through phases: flowers (1), fish (2), the quiz of yes and no (3).
#pragma once

#include <cstdint>

struct EventContentsAct
{
    static constexpr uint16_t kType = 4844;

    int32_t content = 0, part = 0;
    uint8_t value = 0; // his team, or where he fishes
    uint8_t unused[3] = {};
};
static_assert(sizeof(EventContentsAct) == 12);
