/*
 * Lays out one event map's opening in 16 bytes, the last three padding.
 */
#pragma once

#include <cstdint>

struct EventMapOpening
{
    int32_t index = 0; // 0..41
    int32_t map = 0;
    int32_t minLevel = 0;
    uint8_t value = 0;
};
static_assert(sizeof(EventMapOpening) == 16);
