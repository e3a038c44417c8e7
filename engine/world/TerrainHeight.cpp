/*
 * Passes questions about cells and ground height on to the terrain of the current world. The world
 * is looked up at every call, so answers change with a switch of worlds and nothing is kept in
 * between. Two of the functions add a small lift for things drawn on the ground; the others give
 * the terrain's own answer.
 */
#include "engine/world/TerrainHeight.h"

#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"

static constexpr float kLift = 0.125f;

static const NTerrainManager* CurrentTerrain()
{
    const NWorldManager* world = GetCurrentWorldManager();
    return world ? &world->GetTerrain() : nullptr;
}

NiPoint3 GetCellCenterPosition(CellKey cell)
{
    const NTerrainManager* terrain = CurrentTerrain();
    return terrain ? terrain->GetCellCenterPosition(cell) : NiPoint3();
}

NiPoint3 GetHalfCellCenterPosition(CellKey halfCell)
{
    const NTerrainManager* terrain = CurrentTerrain();
    return terrain ? terrain->GetHalfCellCenterPosition(halfCell) : NiPoint3();
}

float GetPathGridHeight(float x, float y)
{
    const NTerrainManager* terrain = CurrentTerrain();
    return terrain ? terrain->GetPathGridHeight(x, y) : 0;
}

// Only x and y decide the cell; the height is ignored.
CellKey GetCellAtPosition(const NiPoint3& position)
{
    const NTerrainManager* terrain = CurrentTerrain();
    return terrain ? terrain->WorldToCell(position.x, position.y) : CellKey();
}

float GetTerrainHeightAt(float x, float y)
{
    const NTerrainManager* terrain = CurrentTerrain();
    // The lift belongs to a real height only: ground at 2 gives 2.125, while no world gives plain
    // 0.
    return terrain ? terrain->GetPathGridHeight(x, y) + kLift : 0;
}

NiPoint3 GetHalfCellCenterWorld(CellKey halfCell)
{
    const NTerrainManager* terrain = CurrentTerrain();
    NiPoint3 center;
    // The centre is raised only if the terrain knows the half cell. Otherwise the point is
    // returned without the lift.
    if (terrain && terrain->GetHalfCellCenterPoint(halfCell, center))
        center.z += kLift;
    return center;
}
