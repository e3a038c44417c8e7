// Finds the way of a battlefield's character over its grid, as long as the longest step allows.
#pragma once

#include <cstdint>
#include <vector>

struct PathNode // follow `parent` back to the start
{
    int32_t estimate = 0, cost = 0, steps = 0;
    int16_t x = -1, y = -1;
    const PathNode* parent = nullptr;
    uint8_t list = 0; // 1 open, 2 closed
    uint32_t order = 0;
    uint32_t search = 0; // the one that it was met in
};

class BFPathFinder
{
public:
    // Who walks, as the map's tests want to know it.
    struct Walker
    {
        int32_t p1 = -1, p2 = 0, p3 = 0, p4 = 1, p5 = 1;
    };
    // The battlefield's map answers where he may pass and where he may stay.
    class Map
    {
    public:
        virtual ~Map() = default;
        virtual bool CanPass(int32_t x, int32_t y, const Walker& walker) const = 0;
        virtual bool CanStand(int32_t x, int32_t y, const Walker& walker) const = 0;
    };

    explicit BFPathFinder(const Map* map = nullptr) : map(map) {}
    void SetMap(const Map* newMap) { map = newMap; }
    void SetSize(int32_t newWidth, int32_t newHeight);
    void Reset();

    // The cell to walk to, or null. Without a limit (0) the whole way is searched; extra steps let it go round
    // obstacles; reach is how near is enough when nobody can stand on the goal itself.
    const PathNode* Find(int32_t x, int32_t y, int32_t goalX, int32_t goalY, int32_t p1, int32_t p2, int32_t p3,
        int32_t p4, int32_t p5, int32_t maxSteps, int32_t extraSteps, int32_t reach);

private:
    bool CanStand(int32_t x, int32_t y) const;
    bool CanPass(int32_t x, int32_t y) const;
    int32_t Distance(int32_t x, int32_t y) const;
    PathNode* Node(int32_t x, int32_t y);
    void Visit(const PathNode& parent, int32_t x, int32_t y, int32_t stepCost);
    void Expand(const PathNode& node);
    void Open(PathNode& node);
    const PathNode* FindEnd(const PathNode* node) const;
    PathNode* TakeBest();

    const Map* map;
    Walker walker;
    int32_t width = 0, height = 0;
    int32_t targetX = 0, targetY = 0, stepLimit = 0;
    uint32_t opened = 0;
    uint32_t search = 0;
    std::vector<PathNode> nodes; // those of former searches count as new
    std::vector<PathNode*> open;
};
