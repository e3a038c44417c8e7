// Foxes and wolves: a body of parts that hang on a simple skeleton, and how they move. Model units, 40 to a metre; they
// look along -y.
#pragma once

#include "scenegraph/NiPoint3.h"

#include <cstdint>
#include <string_view>

namespace demo
{
    struct BeastLook
    {
        uint32_t fur, belly, socks, tailTip;
        float size = 1, bulk = 1, tail = 1;
    };
    inline constexpr BeastLook kFox{ 0xC8652A, 0xF0E4D2, 0x3A2A22, 0xF4EEE2 };
    inline constexpr BeastLook kWolf{ 0x6E6A68, 0xB4AEA6, 0x4A4644, 0x3C3A3A, 1.45f, 1.1f, 0.8f };

    inline constexpr BeastLook kMount{ 0x8A8F98, 0xD8D4CC, 0x50545C, 0x3C4048, 2.7f, 1.15f, 0.8f };

    // <folder>\<name>.kfm with model, picture and sequences, numbered as the program's animation tables do.
    bool WriteBeast(std::u16string_view folder, std::string_view name, const BeastLook& look, int32_t size = 512);
}
