// What a surface of a house can carry. Nodes of house and furniture models tell it by their names: "HFLOOR01".
#pragma once

#include <cstdint>
#include <string_view>

namespace DECSYS
{
    enum class SpaceKind : int32_t
    {
        Floor,
        Table,
        Curtain,
        Wall,
        Field,
        Wallpaper,
        Tile,
        Program,
        None,
    };

    SpaceKind FindSpaceKind(std::string_view nodeName);
    SpaceKind SpaceKindOfLetter(char letter); // of the furniture table: "FT"

    // Parts of a house, as bits: furniture may be meant for some of them only.
    inline constexpr uint32_t kAllZones = 0x190F;
    uint32_t FindZones(std::string_view letters); // 0: none of them is known
}
