/*
 * Turns a cell into the middle of its ground in the battlefield's world, at height 0, and starts
 * an effect there; without that world a default point takes its place.
 */
#include "game/battlefield/BFCellEffects.h"

#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"

static NiPoint3 MiddleOf(Point cell)
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    NiPoint3 middle = world ? world->GetTerrain().GetCellCenterPosition({ cell.x, cell.y }) : NiPoint3();
    middle.z = 0;
    return middle;
}

GroundEffect StandOnCell(Point cell, int32_t effect) { return { kBattlefieldWorld, MiddleOf(cell), effect }; }
void PlayCellEffect(Point cell, int32_t effect) { PlayOnGround(kBattlefieldWorld, MiddleOf(cell), effect); }
