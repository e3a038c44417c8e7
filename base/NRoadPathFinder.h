// Finds the way along the road points.
#pragma once

#include "base/NRoadPointSystem.h"

#include <cstdint>
#include <deque>
#include <vector>

class NRoadPathFinder
{
public:
    enum Result
    {
        Invalid = 0,
        Found = 1,
        NoRoadNeeded = 2, // only with `refine`
        NoPath = 3,
    };

    explicit NRoadPathFinder(const NRoadPointSystem* roads = nullptr) : roads(roads) {}
    void SetRoadPointSystem(const NRoadPointSystem* system) { roads = system ? system : roads; }

    // The path holds the points' numbers from start to goal. `refine` drops points that lie behind the start or beyond
    // the goal.
    Result SearchBetweenPoints(int32_t start, int32_t goal, std::vector<int32_t>& path, int32_t startX, int32_t startY,
        int32_t goalX, int32_t goalY, bool refine);
    Result SearchBetweenPositions(int32_t startMap, int32_t startX, int32_t startY, int32_t goalMap, int32_t goalX,
        int32_t goalY, std::vector<int32_t>& path, bool refine);

private:
    struct Node
    {
        int32_t point;
        int32_t cost, estimate; // so far, to the goal
        int32_t parent;         // node
        bool open = true;
        std::vector<int32_t> neighbours; // nodes

        int32_t Sum() const { return cost + estimate; }
    };

    const RoadPoint* Find(int32_t point) const;
    void MakeEndpoint(RoadPoint& endpoint, int32_t number, int32_t map, int32_t x, int32_t y) const;
    Result Search(int32_t start, int32_t goal, std::vector<int32_t>& path, int32_t startX, int32_t startY,
        int32_t goalX, int32_t goalY, bool refine);
    void Visit(int32_t point, int32_t from, const RoadPoint& goal);
    void Improve(int32_t node, int32_t parent, int32_t cost);

    const NRoadPointSystem* roads;
    RoadPoint startPoint, goalPoint; // positions that are no road points
    std::deque<Node> nodes;
    std::vector<int32_t> open; // nodes, the best last
};
