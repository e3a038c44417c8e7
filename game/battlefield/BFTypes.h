// Sizes and places that all of the battlefield shares.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

namespace bf
{
    inline constexpr int32_t kTeams = 8;
    inline constexpr int32_t kMembers = 130; // fighters of a team
    inline constexpr int32_t kObjects = 100; // of a team
    inline constexpr int32_t kChars = 1040;
    inline constexpr int32_t kSquad = 12; // fighters of one player
    inline constexpr uint8_t kNeutral = 254, kNoTeam = 255;

    bool IsBattleFieldId(int32_t id); // of whoever owns fighters: a player, or the server
    bool IsServerUnit(int32_t id);    // the server moves his fighters
}

struct BFPosition // a cell of the battlefield, 1.6 units wide
{
    int16_t layer = 0, x = 0, y = 0;

    BFPosition() = default;
    BFPosition(int32_t x, int32_t y, int32_t layer = 0) : layer(int16_t(layer)), x(int16_t(x)), y(int16_t(y)) {}
    bool operator==(const BFPosition&) const = default;
    Point At() const { return { x, y }; }
};
static_assert(sizeof(BFPosition) == 6);

int32_t CellDistance(Point a, Point b); // steps along rows and columns
// The cell of the block at `corner` that is the nearest to a cell; of equal ones the first, column by column.
Point NearestCellOf(Point corner, Size size, Point to);

// Lines of attack, seen from a block of cells: along its rows and columns, and on its diagonals too.
bool IsInCellBand(Point corner, Point cell, Size size);
bool IsInCellLine(Point corner, Point cell, Size size);

// Every cell no farther than the radius from a block of cells: visit(x, y), column by column.
template <class F>
void ForEachCellAround(Point corner, Size size, int32_t radius, F visit)
{
    for (int32_t x = corner.x - radius; x < corner.x + size.width + radius; x++)
    {
        const int32_t aside = x < corner.x                 ? corner.x - x
                              : x >= corner.x + size.width ? x - corner.x - size.width + 1
                                                           : 0;
        const int32_t reach = radius - aside;
        for (int32_t y = corner.y - reach; y < corner.y + size.height + reach; y++)
            visit(x, y);
    }
}
