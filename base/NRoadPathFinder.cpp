/*
 * Searches the graph of road points, always going on from the open node with the least sum of
 * steps taken and estimated distance to the goal. Positions that are no road points become
 * temporary endpoints linked to points nearby. Visit adds nodes and Improve passes shorter ways
 * on; nodes refer to each other by index. The working data lives in the object and is rebuilt by
 * each search, so one finder can serve only one search at a time.
 */
#include "base/NRoadPathFinder.h"

#include <algorithm>
#include <cstdlib>

// Negative, so they cannot meet the number of a road point, which is above 0.
static constexpr int32_t kStart = -100, kGoal = -200;
static constexpr int32_t kNear = 20;

const RoadPoint* NRoadPathFinder::Find(int32_t point) const
{
    if (point == kStart)
        return &startPoint;
    return point == kGoal ? &goalPoint : roads->GetUsedRoadPoint(point);
}

void NRoadPathFinder::MakeEndpoint(RoadPoint& endpoint, int32_t number, int32_t map, int32_t x, int32_t y) const
{
    endpoint = {};
    endpoint.number = uint16_t(number);
    endpoint.map = int16_t(map);
    endpoint.x = int16_t(x);
    endpoint.y = int16_t(y);
    // Points come in rising order, so when the links are full the higher numbers are left out.
    for (const int32_t point : roads->FindPointsInRange(map, x, y))
        endpoint.AddLink(point);
    // With nothing in reach, the nearest point of the map will do at any distance.
    if (!endpoint.count)
        if (const int32_t nearest = roads->FindNearestPoint(map, x, y, false, false))
            endpoint.AddLink(nearest);
}

NRoadPathFinder::Result NRoadPathFinder::SearchBetweenPoints(int32_t start, int32_t goal, std::vector<int32_t>& path,
    int32_t startX, int32_t startY, int32_t goalX, int32_t goalY, bool refine)
{
    if (!roads)
        return Invalid;
    RoadPoint from;
    from.x = int16_t(startX);
    from.y = int16_t(startY);
    if (refine && from.DistanceTo(goalX, goalY) < kNear)
        return NoRoadNeeded;
    path.clear();
    // This checks only the range; a number in range whose point is unused ends as NoPath in
    // Search.
    if (!roads->GetRoadPoint(start) || !roads->GetRoadPoint(goal))
        return Invalid;
    return Search(start, goal, path, startX, startY, goalX, goalY, refine);
}

NRoadPathFinder::Result NRoadPathFinder::SearchBetweenPositions(int32_t startMap, int32_t startX, int32_t startY,
    int32_t goalMap, int32_t goalX, int32_t goalY, std::vector<int32_t>& path, bool refine)
{
    if (!roads)
        return Invalid;
    path.clear();
    // A road point exactly at the position is used itself; otherwise a temporary endpoint takes
    // its place.
    const auto number = [&](RoadPoint& endpoint, int32_t own, int32_t map, int32_t x, int32_t y) -> int32_t
    {
        if (const RoadPoint* const point = roads->FindPointAt(map, x, y))
            return point->number;
        MakeEndpoint(endpoint, own, map, x, y);
        return own;
    };
    const int32_t start = number(startPoint, kStart, startMap, startX, startY);
    const int32_t goal = number(goalPoint, kGoal, goalMap, goalX, goalY);
    return Search(start, goal, path, startX, startY, goalX, goalY, refine);
}

NRoadPathFinder::Result NRoadPathFinder::Search(int32_t start, int32_t goal, std::vector<int32_t>& path, int32_t startX,
    int32_t startY, int32_t goalX, int32_t goalY, bool refine)
{
    nodes.clear();
    open.clear();
    const RoadPoint* const first = Find(start);
    const RoadPoint* const last = Find(goal);
    if (!first || !last)
        return NoPath;
    nodes.push_back({ start, 0, std::abs(last->x - first->x) + std::abs(last->y - first->y), -1 });
    open.push_back(0);

    int32_t node = -1;
    while (!open.empty())
    {
        node = open.back();
        open.pop_back();
        nodes[size_t(node)].open = false;
        const int32_t point = nodes[size_t(node)].point;
        if (point == goal)
            break;
        for (const int32_t link : Find(point)->links)
            if (link && Find(link))
                Visit(link, node, *last);
        // No road point links to the temporary goal, so the search ends at the first point the
        // goal links to.
        if (goal == kGoal && std::ranges::find(goalPoint.links, point) != std::end(goalPoint.links))
            break;
        // Left at -1 if the list runs empty, which then means that there is no path.
        node = -1;
    }
    if (node < 0)
        return NoPath;

    // Goes from the goal back to the start, hence the reversal below. Temporary endpoints have
    // negative numbers and are left out.
    for (; node >= 0; node = nodes[size_t(node)].parent)
        if (nodes[size_t(node)].point > 0)
            path.push_back(nodes[size_t(node)].point);
    std::ranges::reverse(path);
    if (!refine)
        return Found;

    RoadPoint from;
    from.x = int16_t(startX);
    from.y = int16_t(startY);
    const int32_t whole = from.DistanceTo(goalX, goalY);
    // With the start at x 0 and the goal at x 100, a point at x -10 is dropped: it is 10 from the
    // start, but 110 from the goal, farther than the whole way.
    std::erase_if(path,
        [&](int32_t number)
        {
            const RoadPoint& point = *Find(number);
            const int32_t toStart = point.DistanceTo(startX, startY), toGoal = point.DistanceTo(goalX, goalY);
            return (toStart < kNear && toGoal > whole) || (toGoal < kNear && toStart > whole);
        });
    return path.empty() ? NoRoadNeeded : Found;
}

// Every link costs 1, whatever its length. A known point is still noted as a neighbour, because
// Improve follows these lists.
void NRoadPathFinder::Visit(int32_t point, int32_t from, const RoadPoint& goal)
{
    const int32_t cost = nodes[size_t(from)].cost + 1;
    const auto known = std::ranges::find(nodes, point, &Node::point);
    if (known != nodes.end())
    {
        const int32_t node = int32_t(known - nodes.begin());
        nodes[size_t(from)].neighbours.push_back(node);
        if (cost < known->cost)
            Improve(node, from, cost);
        return;
    }
    const RoadPoint& place = *Find(point);
    nodes.push_back({ point, cost, std::abs(place.x - goal.x) + std::abs(place.y - goal.y), from });
    const int32_t node = int32_t(nodes.size()) - 1;
    nodes[size_t(from)].neighbours.push_back(node);

    // Among equals the newest is taken first.
    const int32_t sum = nodes.back().Sum();
    // `open` falls towards its end. With sums 9, 7, 5, a new 7 goes between the old 7 and the 5.
    const auto better =
        std::find_if(open.rbegin(), open.rend(), [&](int32_t n) { return nodes[size_t(n)].Sum() >= sum; });
    open.insert(better.base(), node);
}

// A shorter way to a point that was left already shortens the ways that went on from it.
void NRoadPathFinder::Improve(int32_t node, int32_t parent, int32_t cost)
{
    nodes[size_t(node)].parent = parent;
    nodes[size_t(node)].cost = cost;
    std::vector<int32_t> improved{ node };
    while (!improved.empty())
    {
        const int32_t from = improved.back();
        improved.pop_back();
        // An open node has not passed its cost on yet; it will when its turn comes.
        if (nodes[size_t(from)].open)
            continue;
        // If a node falls from 5 to 3, a neighbour at 6 becomes 4 and is followed in turn. Costs
        // only fall, so this ends even in a circle.
        for (const int32_t next : nodes[size_t(from)].neighbours)
            if (nodes[size_t(next)].cost > nodes[size_t(from)].cost + 1)
            {
                nodes[size_t(next)].cost = nodes[size_t(from)].cost + 1;
                nodes[size_t(next)].parent = from;
                improved.push_back(next);
            }
    }
}
