// Shows the net of roads of a map, for developers: numbered points, with lines along the ground between them. A point
// that leads to another map is magenta.
#pragma once

#include "base/NRoadPointSystem.h"
#include "scenegraph/NiNode.h"

class RoadPointDisplay
{
public:
    explicit RoadPointDisplay(NRoadPointSystem& system);

    void Show(int32_t map); // -1: nothing
    int32_t GetMap() const { return map; }
    void Update();                         // lays it on the ground anew, after the net or the ground changed
    void MarkChanged() { changed = true; } // any thread
    NiNode* GetRoot() const { return root; }

private:
    void AddPoint(const RoadPoint& point);
    void AddLine(const RoadPoint& from, const RoadPoint& to);

    NRoadPointSystem& system;
    const NiPointer<NiNode> root;
    int32_t map = -1;
    std::atomic<bool> changed = false;
};

void CreateRoadPointDisplay(NRoadPointSystem* system); // null: it goes
RoadPointDisplay* GetRoadPointDisplay();               // null before there is one
