/*
 * Searches for a way over the cells with A*. Find opens the start, then takes the most promising
 * cell again and again and lets Expand and Visit open its neighbours, until it meets the goal or
 * runs out of cells. The result is the last cell of the way; its parents lead back to the start.
 * These nodes belong to the finder and are used again, so a result must be read before the next
 * Find or SetSize.
 */
#include "game/battlefield/BFPathFinder.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>

// 0 means that this search has not met the cell yet.
enum NodeList : uint8_t
{
    kOpen = 1,
    kClosed = 2,
};

void BFPathFinder::SetSize(int32_t newWidth, int32_t newHeight)
{
    // Nodes keep their coordinates in 16 bits.
    width = std::clamp<int32_t>(newWidth, 0, INT16_MAX);
    height = std::clamp<int32_t>(newHeight, 0, INT16_MAX);
    nodes.assign(size_t(width) * size_t(height), {});
    // The heap points into nodes, which has just been filled anew.
    open.clear();
}

void BFPathFinder::Reset()
{
    // A new number makes all nodes stale without touching them; Node clears each one when it is
    // first asked for.
    search++; // one click asks for hundreds of ways, each over a corner of the map
    open.clear();
    opened = 0;
    walker = {};
    targetX = targetY = stepLimit = 0;
}

bool BFPathFinder::CanStand(int32_t x, int32_t y) const { return map && map->CanStand(x, y, walker); }

// At the end of the longest walk he must be able to stay.
bool BFPathFinder::CanPass(int32_t x, int32_t y) const
{
    return stepLimit && Distance(x, y) == stepLimit ? CanStand(x, y) : map && map->CanPass(x, y, walker);
}

int32_t BFPathFinder::Distance(int32_t x, int32_t y) const { return std::abs(x - targetX) + std::abs(y - targetY); }

PathNode* BFPathFinder::Node(int32_t x, int32_t y)
{
    if (x < 0 || x >= width || y < 0 || y >= height)
        return nullptr;
    PathNode& node = nodes[size_t(x) + size_t(y) * size_t(width)];
    if (node.search != search)
        node = { .search = search };
    return &node;
}

// --- Cells that wait -------------------------------------------------------------------------------------------------

static bool IsWorse(const PathNode* a, const PathNode* b)
{
    // The heap keeps the least bad on top: lowest sum of cost and estimate, then the nearest to
    // the goal, then the one opened first. The order number makes equal cases come out the same
    // each time.
    const auto rank = [](const PathNode* node)
    { return std::tuple(node->estimate + node->cost, node->estimate, node->order); };
    return rank(a) > rank(b);
}

void BFPathFinder::Open(PathNode& node)
{
    node.list = kOpen;
    node.order = opened++;
    open.push_back(&node);
    std::ranges::push_heap(open, IsWorse);
}

PathNode* BFPathFinder::TakeBest()
{
    // This only moves the best to the back, where it is then taken off. The heap must not be
    // empty.
    std::ranges::pop_heap(open, IsWorse);
    PathNode* const node = open.back();
    open.pop_back();
    node->list = kClosed;
    return node;
}

void BFPathFinder::Visit(const PathNode& parent, int32_t x, int32_t y, int32_t stepCost)
{
    PathNode* const node = Node(x, y);
    const int32_t cost = parent.cost + stepCost;
    if (!node || (node->list && cost >= node->cost))
        return;
    node->parent = &parent;
    // A side step of cost 2 counts as (2 + 1) / 2 = 1 step, a diagonal of cost 3 as 2.
    node->steps = parent.steps + (stepCost + 1) / 2;
    node->cost = cost;
    // The cost of a waiting node has changed in place, which breaks the order of the heap.
    if (node->list == kOpen)
        std::ranges::make_heap(open, IsWorse);
    if (node->list)
        return;
    node->x = int16_t(x);
    node->y = int16_t(y);
    // A side step costs 2 and brings him 1 nearer at most, a diagonal costs 3 and brings 2. The
    // estimate therefore never exceeds the true cost, and a closed node has its cheapest way
    // already.
    node->estimate = Distance(x, y);
    Open(*node);
}

void BFPathFinder::Expand(const PathNode& node)
{
    constexpr int32_t kSideCost = 2, kDiagonalCost = 3;
    const int32_t x = node.x, y = node.y;
    for (const auto& [dx, dy] : { std::pair(-1, 0), std::pair(1, 0), std::pair(0, -1), std::pair(0, 1) })
        if (CanPass(x + dx, y + dy))
            Visit(node, x + dx, y + dy, kSideCost);
    // With a limit of 5 and 4 steps made, a diagonal would end at 6.
    if (stepLimit && stepLimit == node.steps + 1)
        return; // a diagonal counts as two steps
    // He may cut a corner if one of the two cells beside the diagonal is free.
    for (const auto& [dx, dy] : { std::pair(-1, -1), std::pair(1, 1), std::pair(1, -1), std::pair(-1, 1) })
        if (CanPass(x + dx, y + dy) && (CanPass(x + dx, y) || CanPass(x, y + dy)))
            Visit(node, x + dx, y + dy, kDiagonalCost);
}

// The last cell on the way to the node where the walk may end: within the limit, and with room to stay.
const PathNode* BFPathFinder::FindEnd(const PathNode* node) const
{
    // With a limit of 5 and nodes at 3, 4 and 6 steps, the walk is first cut back to 4. If he
    // cannot stay there, the allowance shrinks until the node at 3 is tried, and so on to the
    // start.
    for (int32_t steps = stepLimit; node; steps--)
    {
        while (node && node->steps > steps)
            node = node->parent;
        if (node && CanStand(node->x, node->y))
            return node;
    }
    return nullptr;
}

const PathNode* BFPathFinder::Find(int32_t x, int32_t y, int32_t goalX, int32_t goalY, int32_t p1, int32_t p2,
    int32_t p3, int32_t p4, int32_t p5, int32_t maxSteps, int32_t extraSteps, int32_t reach)
{
    if (x == goalX && y == goalY)
        return nullptr;
    // Must come before the fields below are set, since it zeroes them; CanStand and Distance rely
    // on them.
    Reset();
    walker = { p1, p2, p3, p4, p5 };
    targetX = goalX;
    targetY = goalY;
    stepLimit = maxSteps;
    PathNode* const start = Node(x, y);
    if (!start)
        return nullptr;
    start->x = int16_t(x);
    start->y = int16_t(y);
    start->estimate = Distance(x, y);
    Open(*start);

    const bool canReachGoal = CanStand(goalX, goalY);
    // The search may go beyond the walk's limit to find a way round, which FindEnd then shortens.
    // With 6 and 4, cells at 9 steps are still expanded, those at 10 are not. A sum of 0 sets no
    // bound.
    const int32_t growthLimit = maxSteps + extraSteps;
    const PathNode* best = nullptr;
    while (!open.empty())
    {
        const PathNode* const node = TakeBest();
        if (CanStand(node->x, node->y))
        {
            // If he cannot stand on the goal itself, a cell within reach of it will do.
            if (canReachGoal ? node->estimate == 0 : node->estimate <= reach)
            {
                if (!stepLimit)
                    return node;
                if (const PathNode* const end = best ? FindEnd(node) : nullptr)
                    return end;
            }
            // Remembers the nearest cell to the goal where he can stay within the limit, the
            // cheaper of two equally near. It is the answer if the goal is never met, and may be
            // the start itself.
            const bool isBetter = !best || std::tie(node->estimate, node->cost) < std::tie(best->estimate, best->cost);
            if (isBetter && (!stepLimit || node->steps <= stepLimit))
                best = node;
        }
        if (!growthLimit || node->steps < growthLimit)
            Expand(*node);
    }
    return best;
}
