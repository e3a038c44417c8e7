/*
 * Answers the ground questions of TerrainHeight.h with NOT_BUILT, passing the function's name and
 * returning whatever that yields. Arguments are ignored and no world or terrain is asked.
 */
#include "core/NotBuilt.h"
#include "engine/world/TerrainHeight.h"
#include "scenegraph/NiPoint3.h"

NiPoint3 GetCellCenterPosition(CellKey) { return NOT_BUILT("GetCellCenterPosition"); }
NiPoint3 GetHalfCellCenterPosition(CellKey) { return NOT_BUILT("GetHalfCellCenterPosition"); }
float GetPathGridHeight(float, float) { return NOT_BUILT("GetPathGridHeight"); }
CellKey GetCellAtPosition(const NiPoint3&) { return NOT_BUILT("GetCellAtPosition"); }
float GetTerrainHeightAt(float, float) { return NOT_BUILT("GetTerrainHeightAt"); }
NiPoint3 GetHalfCellCenterWorld(CellKey) { return NOT_BUILT("GetHalfCellCenterWorld"); }
