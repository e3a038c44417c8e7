// Finds the ground under a point of the screen: where a figure would stand. On a bridge that is its deck, and on the
// water the ship's, though the ground that is drawn lies below.
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiPick.h"

#include <optional>

class NTerrainManager;
class NiCamera;

class NTerrainPicker
{
public:
    explicit NTerrainPicker(NTerrainManager& terrain);

    // False, and the last hit stays, when there is no ground below that point.
    bool PerformPick(const NiCamera& camera, int32_t x, int32_t y);
    bool PickRay(const NiPoint3& origin, const NiPoint3& direction);
    // The ground that is drawn, without touching the last hit; the zero vector: nothing.
    NiPoint3 PickPoint(const NiPoint3& origin, const NiPoint3& direction);

    // Of the last hit.
    const NiPoint3& GetPoint() const { return point; }
    CellKey GetHalfCell() const { return halfCell; } // of the whole map

private:
    std::optional<NiPoint3> PickDrawn(const NiPoint3& origin, const NiPoint3& direction);
    std::optional<NiPoint3> FindWay(const NiPoint3& origin, const NiPoint3& direction, float length) const;
    bool IsBelowWay(const NiPoint3& place) const;

    NTerrainManager& terrain;
    NiPick pick;
    NiPoint3 point;
    CellKey halfCell;
};
