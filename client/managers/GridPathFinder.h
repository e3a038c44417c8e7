// Ways over the cells of a map or a house.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

#include <span>

class cltCharCommon;

class GridPathFinder
{
public:
    static constexpr int32_t kMaxPoints = 40;

    // `count` comes in as the room for points and goes out as the points of the way.
    bool FindPath(
        cltCharCommon* character, int32_t x, int32_t y, int32_t goalX, int32_t goalY, Point* points, int32_t& count);
    bool FindHousePath(
        cltCharCommon* character, int32_t x, int32_t y, int32_t goalX, int32_t goalY, Point* points, int32_t& count);

    bool CanWalkStraight(int32_t ax, int32_t ay, int32_t bx, int32_t by) const;
    // The first point that can be reached straight from the last.
    bool ShortcutPath(std::span<const Point> points, int32_t& from, int32_t& to) const;
};
