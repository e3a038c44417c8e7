// The ways that characters walk over the cells of a map or a house. Points come from the goal's end to the start's.
#pragma once

#include "present/managers/GridSearch.h"

#include <span>

class cltCharCommon;
class cltHousingCharInfo;

class GridPathFinder
{
public:
    static constexpr int32_t kMaxPoints = 40;

    // `count` comes in as the room for points and goes out as the points of the way. False: the goal is not reached,
    // and the way leads near it.
    bool FindPath(cltCharCommon* character, Point from, Point goal, Point* points, int32_t& count);
    bool FindHousePath(const cltHousingCharInfo& character, Point from, Point goal, Point* points, int32_t& count);

    bool CanWalkStraight(Point from, Point to) const; // on the current map
    // The first point that can be reached straight from the last, which is `from`. False when there is none.
    bool ShortcutPath(std::span<const Point> points, Point& from, Point& to) const;

private:
    bool Search(Point from, Point goal, const GridSearch::BlockedTest& isBlocked, Point* points, int32_t& count);

    GridSearch search{ 300 };
};
