// Where a warp leads to, as the server and the character's code hand it on.
#pragma once

#include <cstdint>

struct WarpRecord
{
    static constexpr uint32_t kIsSet = 1, kMapBits = 0xFFFF << 1, kFlags = 3 << 17;

    bool IsSet() const { return word & kIsSet; }
    int32_t GetMap() const { return int32_t((word & kMapBits) >> 1); }
    void SetTarget(int32_t map) { word = (word & ~(kMapBits | kFlags)) | kIsSet | (uint32_t(map) << 1 & kMapBits); }

    uint32_t word = 0;
    int16_t x = 0, y = 0;
    int32_t gate = 0;
    float heading = 0;
    int32_t unused = 0;
};
static_assert(sizeof(WarpRecord) == 20);
