// Foxes, wolves, hounds and bears: a body of parts that hang on a simple skeleton, and how they move. Model units, 40
// to a metre; they look along -y.
#pragma once

#include "scenegraph/NiPoint3.h"

#include <cstdint>
#include <string_view>

namespace demo
{
    struct BeastLook
    {
        uint32_t fur, belly, socks, tailTip;
        float size = 1, bulk = 1, tail = 1; // how thick, of body and tail
        float legs = 0;                     // by this much they are longer
        float mane = 0;                     // how far it stands out round the neck
        uint32_t eyes = 0x6A3A14;
        float tailHangs = 0;   // degrees
        float ears = 6.4f;     // how high they stand
        int32_t movements = 6; // so many of them: standing, walking, biting, falling, running, starting back
    };
    inline constexpr BeastLook kFox{ 0xC8652A, 0xF0E4D2, 0x3A2A22, 0xF4EEE2, 1, 0.85f, 1.25f };
    inline constexpr BeastLook kWolf{ 0x6E6A68, 0xB4AEA6, 0x4A4644, 0x3C3A3A, 1.35f, 1, 0.8f, 3.5f, 1.5f, 0xD8B040,
        42 };
    inline constexpr BeastLook kMount{ 0x8A8F98, 0xD8D4CC, 0x50545C, 0x3C4048, 2.5f, 1.05f, 0.85f, 3, 1.9f, 0x6AA8D8,
        50 };

    inline constexpr BeastLook kHound{ 0x7A5232, 0xD8B890, 0x4A3020, 0xA07850, 1.15f, 1.05f, 0.5f, 2.5f, 0, 0x3A2010,
        -14, 3.2f };
    // What is large and heavy neither runs nor flinches; what is of stone only stands there.
    inline constexpr BeastLook kBear{ 0x5E4029, 0x8A6A48, 0x3C2818, 0x5E4029, 2.5f, 1.65f, 0.35f, -4.5f, 2.4f, 0x2A1A10,
        66, 2.6f, 4 };
    inline constexpr BeastLook kStoneHound{ 0x8C8C86, 0xA6A49C, 0x74746E, 0x8C8C86, 1.5f, 1.15f, 0.5f, 2, 0.6f,
        0xE05A18, 10, 4, 1 };

    // <folder>\<name>.kfm with model, picture and sequences, numbered as the program's animation tables do.
    bool WriteBeast(std::u16string_view folder, std::string_view name, const BeastLook& look, int32_t size = 1024);
}
