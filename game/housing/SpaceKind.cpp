/*
 * Translates node names and the letters of the furniture table into surface kinds and zone bits.
 * Case does not matter, because input is raised to capitals before it is compared, so the entries
 * of the tables must be in capitals themselves. Unknown input gives None or adds no bits.
 */
#include "game/housing/SpaceKind.h"

#include <algorithm>
#include <iterator>
#include <string>

namespace DECSYS
{
    static char Upper(char c) { return c >= 'a' && c <= 'z' ? char(c - 32) : c; }

    // The first that fits wins.
    static constexpr struct
    {
        // A name fits as a prefix, so HWALLPAPER must stand before HWALL, or wallpaper nodes would
        // be taken for walls.
        std::string_view name;
        SpaceKind kind;
        char letter;
    } kKinds[] = { { "HWALLPAPER", SpaceKind::Wallpaper, 'P' }, { "HTILE", SpaceKind::Tile, 'U' },
        { "HFLOOR", SpaceKind::Floor, 'F' }, { "HWALL", SpaceKind::Wall, 'W' }, { "HTABLE", SpaceKind::Table, 'T' },
        { "HCURTAIN", SpaceKind::Curtain, 'C' }, { "HFIELD", SpaceKind::Field, 'E' },
        { "HPROGRAM", SpaceKind::Program, 'M' } };

    SpaceKind FindSpaceKind(std::string_view nodeName)
    {
        // One mark at most is dropped: "#hfloor01" is compared as "HFLOOR01" and gives Floor.
        if (!nodeName.empty() && std::string_view("#$@").find(nodeName[0]) != std::string_view::npos)
            nodeName.remove_prefix(1); // marks for other readers of the model
        std::string name(nodeName);
        std::ranges::transform(name, name.begin(), Upper);
        const auto found = std::ranges::find_if(kKinds, [&](const auto& kind) { return name.starts_with(kind.name); });
        return found == std::end(kKinds) ? SpaceKind::None : found->kind;
    }

    SpaceKind SpaceKindOfLetter(char letter)
    {
        const auto found = std::ranges::find(kKinds, Upper(letter), [](const auto& kind) { return kind.letter; });
        return found == std::end(kKinds) ? SpaceKind::None : found->kind;
    }

    uint32_t FindZones(std::string_view letters)
    {
        static constexpr struct
        {
            char letter;
            uint32_t bits;
        } zones[] = { { 'L', 0x1 }, { 'B', 0x2 }, { 'W', 0x4 }, { 'P', 0x8 }, { 'T', 0x100 }, { 'S', 0x800 },
            { 'G', 0x1000 }, { 'A', kAllZones } };
        // Letters add up: "lb" gives 0x1 | 0x2 = 0x3, and "A" sets the bits of all the others at
        // once.
        uint32_t bits = 0;
        for (const char letter : letters)
            for (const auto& zone : zones)
                if (zone.letter == Upper(letter))
                    bits |= zone.bits;
        return bits;
    }
}
