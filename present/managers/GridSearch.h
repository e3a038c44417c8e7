// The search for a way over a grid of cells, whatever blocks them: the straight line first, and only when that is
// blocked an A* search over a fixed pool of nodes.
#pragma once

#include "core/Geometry.h"

#include <functional>
#include <vector>

class GridSearch
{
public:
    using BlockedTest = std::function<bool(Point)>;

    explicit GridSearch(int32_t nodeCount, bool diagonal = true);

    // The way from the goal's end to the start's, without the start, of at most maxLength cells. False: the goal was
    // not reached, and the way leads to the nearest cell that was.
    bool FindPath(Point start, Point goal, int32_t maxLength, const BlockedTest& isBlocked, std::vector<Point>& path);

private:
    struct Node
    {
        Point cell;
        Node* next; // in the open list, or in the closed one
        Node* parent;
        int32_t steps;
        float distance; // to the goal, as the crow flies
        int32_t childCount;
        Node* children[8];

        float Cost() const { return float(steps) + distance; }
    };
    enum class Step
    {
        Searching,
        Found,
        Failed,
    };

    bool WalkStraight(Point start, int32_t maxLength, const BlockedTest& isBlocked, std::vector<Point>& path) const;
    Step ExpandBest(const BlockedTest& isBlocked);
    bool AddNeighbour(Node& from, Point cell);
    Node* TakeNode(Point cell, Node* parent, int32_t steps);
    void InsertOpen(Node* node);
    void SpreadImprovement(Node& node);
    const Node* NearestToGoal() const;

    std::vector<Node> pool;
    std::vector<Node*> spread; // nodes whose children may have got a shorter way
    size_t used = 0;
    Node* open = nullptr; // cheapest first
    Node* closed = nullptr;
    Node* best = nullptr;
    Point goal;
    bool diagonal;
};

// Visits every cell of the line, both ends included, until visit answers false; true when it came to the end.
bool WalkLine(Point from, Point to, const std::function<bool(Point)>& visit);
