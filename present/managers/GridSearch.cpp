/*
 * Finds a way between two cells, first along a straight line and then by expanding the cheapest
 * open node again and again. Nodes come from a pool of fixed size and are linked into an open
 * list, sorted by cost, and a closed list of expanded cells. Parent links lead back to the start,
 * which is why ways come out goal first. Each search starts the pool and the lists afresh, so one
 * object serves one search at a time.
 */
#include "present/managers/GridSearch.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

// Steps one cell along the longer axis each time, and along the shorter one too when the error has
// reached zero. From (0,0) to (3,1) the error runs -1, 1, -3, and the cells are (0,0), (1,0),
// (2,1), (3,1). When both ends are the same, that cell is visited once.
bool WalkLine(Point from, Point to, const std::function<bool(Point)>& visit)
{
    const int32_t width = std::abs(to.x - from.x), height = std::abs(to.y - from.y);
    const int32_t stepX = to.x < from.x ? -1 : 1, stepY = to.y < from.y ? -1 : 1;
    const bool alongX = width >= height;
    const int32_t major = std::max(width, height), minor = std::min(width, height);

    int32_t error = 2 * minor - major;
    Point cell = from;
    for (int32_t i = 0;; ++i)
    {
        if (!visit(cell))
            return false;
        if (i == major)
            return true;
        if (alongX || error >= 0)
            cell.x += stepX;
        if (!alongX || error >= 0)
            cell.y += stepY;
        error += 2 * minor - (error >= 0 ? 2 * major : 0);
    }
}

GridSearch::GridSearch(int32_t nodeCount, bool diagonal) : pool(nodeCount), diagonal(diagonal)
{
    spread.reserve(nodeCount);
}

bool GridSearch::FindPath(
    Point start, Point newGoal, int32_t maxLength, const BlockedTest& isBlocked, std::vector<Point>& path)
{
    goal = newGoal;
    if (WalkStraight(start, maxLength, isBlocked, path))
        return true;

    used = 0;
    open = closed = best = nullptr;
    // The start is not tested for being blocked here, while the straight walk does test it. The
    // pool must hold at least one node.
    InsertOpen(TakeNode(start, nullptr, 0));
    Step step = Step::Searching;
    while (step == Step::Searching)
        step = ExpandBest(isBlocked);

    path.clear();
    // The start has no parent, so the loop ends before adding it. After a failure the way leads to
    // the closed cell nearest to the goal.
    for (const Node* node = step == Step::Found ? best : NearestToGoal(); node && node->parent; node = node->parent)
        path.push_back(node->cell);
    // With 50 cells and room for 40, the first 10 go, which are those nearest to the goal.
    if (int32_t(path.size()) > maxLength) // keep the part that begins at the start
        path.erase(path.begin(), path.end() - maxLength);
    if (path.empty())
        path.push_back(start);
    return step == Step::Found;
}

// A long line is walked as far as the room for points goes.
bool GridSearch::WalkStraight(
    Point start, int32_t maxLength, const BlockedTest& isBlocked, std::vector<Point>& path) const
{
    path.clear();
    bool blocked = false;
    WalkLine(start, goal,
        [&](Point cell)
        {
            blocked = isBlocked(cell);
            if (!blocked)
                path.push_back(cell);
            return !blocked && int32_t(path.size()) < maxLength;
        });
    // WalkLine also answers false when the room is used up, so only this flag tells an obstacle
    // from a full path.
    if (blocked)
        return false;
    // The start is the first cell and counted towards maxLength, so a long line yields maxLength -
    // 1 points. A start that is already the goal yields none.
    path.erase(path.begin());
    std::reverse(path.begin(), path.end());
    return true;
}

// Moves the cheapest open node to the closed list and offers its free neighbours. It fails when no
// open node is left or the pool runs out.
GridSearch::Step GridSearch::ExpandBest(const BlockedTest& isBlocked)
{
    if (!open)
        return Step::Failed;
    best = open;
    open = best->next;
    best->next = closed;
    closed = best;
    if (best->cell == goal)
        return Step::Found;

    for (int32_t dx = -1; dx <= 1; ++dx)
        for (int32_t dy = -1; dy <= 1; ++dy)
        {
            if ((dx == 0 && dy == 0) || (!diagonal && dx != 0 && dy != 0))
                continue;
            const Point cell = { best->cell.x + dx, best->cell.y + dy };
            if (!isBlocked(cell) && !AddNeighbour(*best, cell))
                return Step::Failed;
        }
    return Step::Searching;
}

static auto FindIn(auto* list, Point cell)
{
    while (list && list->cell != cell)
        list = list->next;
    return list;
}

// False when the pool is empty.
bool GridSearch::AddNeighbour(Node& from, Point cell)
{
    // A diagonal step counts as one, just like a straight one.
    const int32_t steps = from.steps + 1;
    Node* node = FindIn(open, cell);
    const bool isOpen = node;
    if (!node)
        node = FindIn(closed, cell);

    if (!node)
    {
        node = TakeNode(cell, &from, steps);
        if (!node)
            return false;
        InsertOpen(node);
    }
    // A new node counts as not open here, so it is recorded as a child along with closed ones.
    // SpreadImprovement follows these links.
    if (!isOpen && from.childCount < 8)
        from.children[from.childCount++] = node;
    if (node->steps > steps)
    {
        node->steps = steps;
        node->parent = &from;
        // An open node has not been expanded and has no children yet; a closed one may have passed
        // its old step count on.
        if (!isOpen)
            SpreadImprovement(*node);
    }
    return true;
}

GridSearch::Node* GridSearch::TakeNode(Point cell, Node* parent, int32_t steps)
{
    if (used == pool.size())
        return nullptr;
    const float distance = std::hypot(float(goal.x - cell.x), float(goal.y - cell.y));
    // The assignment also clears childCount and the children left over from an earlier search. The
    // pool never grows after construction, so pointers to its nodes stay valid.
    pool[used] = { .cell = cell, .next = nullptr, .parent = parent, .steps = steps, .distance = distance };
    return &pool[used++];
}

void GridSearch::InsertOpen(Node* node)
{
    Node** place = &open;
    // Among equal costs the newest node goes first. Working on the link itself makes an insert at
    // the head the same as any other.
    while (*place && (*place)->Cost() < node->Cost())
        place = &(*place)->next;
    node->next = *place;
    *place = node;
}

// Passes a shorter way down to the children: when a node drops from 7 steps to 5, a child with 8
// gets 6. Only children that really gain are followed, so step counts keep falling and the loop
// ends even where links form a ring.
void GridSearch::SpreadImprovement(Node& node)
{
    spread.assign(1, &node);
    while (!spread.empty())
    {
        Node& parent = *spread.back();
        spread.pop_back();
        for (int32_t i = 0; i < parent.childCount; ++i)
            if (Node& child = *parent.children[i]; child.steps > parent.steps + 1)
            {
                child.steps = parent.steps + 1;
                child.parent = &parent;
                spread.push_back(&child);
            }
    }
}

// Looks only at expanded cells; equal distances are settled by fewer steps. Null when every one is
// 1000 cells or more away.
const GridSearch::Node* GridSearch::NearestToGoal() const
{
    const Node* nearest = nullptr;
    for (const Node* node = closed; node; node = node->next)
    {
        const bool isNearer = !nearest || node->distance < nearest->distance ||
                              (node->distance == nearest->distance && node->steps < nearest->steps);
        if (node->distance < 1000 && isNearer)
            nearest = node;
    }
    return nearest;
}
