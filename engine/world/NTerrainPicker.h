// Finds the point of the ground under a point of the screen, and the cells there.
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiPick.h"

class NTerrainManager;
class NiCamera;

class NTerrainPicker
{
public:
    explicit NTerrainPicker(NTerrainManager& terrain) : terrain(terrain) {}

    // What is picked: the terrain, and things that stand on it, when they are given. Their height is the point's then.
    void SetSecondTarget(NiAVObject* scene) { secondTarget = scene; }
    void SetHeightOffset(float offset) { heightOffset = offset; }

    // False, and the last hit stays, when there is no ground below that point.
    bool PerformPick(const NiCamera& camera, int32_t x, int32_t y);
    bool PickRay(const NiPoint3& origin, const NiPoint3& direction);
    // Without touching the last hit; the zero vector: nothing.
    NiPoint3 PickPoint(const NiPoint3& origin, const NiPoint3& direction);

    // Of the last hit.
    const NiPoint3& GetPoint() const { return point; }
    CellKey GetBlock() const { return block; }
    CellKey GetCell() const { return cell; } // of the whole map, as the next two
    CellKey GetHalfCell() const { return halfCell; }
    bool IsOnSecondTarget() const { return onSecondTarget; } // it has another height there than the ground

private:
    bool PickNearest(NiAVObject* scene, const NiPoint3& origin, const NiPoint3& direction, NiPoint3& out);

    NTerrainManager& terrain;
    NiPick pick;
    NiPointer<NiAVObject> secondTarget;
    float heightOffset = 0;
    NiPoint3 point;
    CellKey block, cell, halfCell, quarterCell;
    bool onSecondTarget = false;
};
