// Names a figure and the 3D world in which it lives; FiguresOf (engine/world/WorldEngine.h) finds whom to ask about it.
// A handle is a running number and is never used twice.
#pragma once

#include <cstdint>

struct Char3DKey
{
    static constexpr uint32_t kNoWorld = UINT32_MAX; // nobody, or a figure in a window

    uint32_t world = kNoWorld;
    int32_t handle = -1;

    constexpr bool IsNone() const { return handle == -1; }
    constexpr bool operator==(const Char3DKey&) const = default;
};
