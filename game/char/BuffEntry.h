#pragma once

#include "game/common/PackedTime.h"

// A person's state of one buff kind.
struct BuffEntry
{
    static constexpr int32_t kNone = 215;
    enum Flag : uint32_t
    {
        Suspended = 1,
    };

    int32_t kind = kNone;
    PackedTime end;
    uint32_t flags = 0;
};
static_assert(sizeof(BuffEntry) == 16);
