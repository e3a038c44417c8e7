// Names a character of the 3D world. A handle is a running number and is never used twice.
#pragma once

#include <cstdint>

struct Char3DKey
{
    static constexpr int32_t kChar3D = 2;

    int32_t type = 0, handle = -1;

    constexpr bool IsNone() const { return handle == -1; }
    constexpr bool operator==(const Char3DKey&) const = default;
};
