/*
 * Finds ways for figures on a map or in a house, and straight shortcuts along them. Both kinds of
 * way go through Search and share one GridSearch; they differ only in the test for blocked cells.
 * The shortcuts need no search, as they only walk lines over the current map.
 */
#include "present/managers/GridPathFinder.h"

#include "game/char/cltCharCommon.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "present/managers/cltHousingCharInfo.h"

#include <algorithm>

bool GridPathFinder::Search(
    Point from, Point goal, const GridSearch::BlockedTest& isBlocked, Point* points, int32_t& count)
{
    // A count outside 1 to 40 is refused before anything is written, and count keeps its value.
    if (count < 1 || count > kMaxPoints)
        return false;
    std::vector<Point> path;
    const bool reached = search.FindPath(from, goal, count, isBlocked, path);
    count = int32_t(path.size());
    // FindPath returned at most count points, so they fit the caller's array.
    std::copy(path.begin(), path.end(), points);
    return reached;
}

bool GridPathFinder::FindPath(cltCharCommon* character, Point from, Point goal, Point* points, int32_t& count)
{
    return Search(
        from, goal, [=](Point cell) { return character->IsTileBlocked(cell.x, cell.y); }, points, count);
}

bool GridPathFinder::FindHousePath(
    const cltHousingCharInfo& character, Point from, Point goal, Point* points, int32_t& count)
{
    return Search(
        from, goal, [&](Point cell) { return character.IsCellBlocked(cell.x, cell.y); }, points, count);
}

bool GridPathFinder::CanWalkStraight(Point from, Point to) const
{
    const int32_t map = pclLogic->GetMapManager().GetCurrentMapIndex();
    return WalkLine(from, to, [=](Point cell) { return !cltMapCommon::IsBlockedCell(cell.x, cell.y, map, false); });
}

bool GridPathFinder::ShortcutPath(std::span<const Point> points, Point& from, Point& to) const
{
    if (points.empty())
        return false;
    from = to = points.back();
    // The points run from the goal's end, so the first hit skips the most of the way. The last
    // point is `from` itself and is left out; a single point therefore gives false, with both
    // outputs set to it.
    const auto reachable =
        std::find_if(points.begin(), points.end() - 1, [&](Point point) { return CanWalkStraight(from, point); });
    if (reachable == points.end() - 1)
        return false;
    to = *reachable;
    return true;
}
