/*
 * Four height queries that only return what NOT_BUILT gives for their name. The point passed by
 * reference is left unfilled, so callers must look at the result first.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NTerrainBlock.h"

bool NTerrainBlock::GetCellCorner(CellKey, NiPoint3&) { return NOT_BUILT("NTerrainBlock::GetCellCorner"); }
bool NTerrainBlock::GetDetailCorner(CellKey, NiPoint3&) { return NOT_BUILT("NTerrainBlock::GetDetailCorner"); }
bool NTerrainBlock::GetPositionAtQuarterPoint(CellKey, NiPoint3&)
{
    return NOT_BUILT("NTerrainBlock::GetPositionAtQuarterPoint");
}
bool NTerrainBlock::GetDetailPositionAtQuarterPoint(CellKey, NiPoint3&)
{
    return NOT_BUILT("NTerrainBlock::GetDetailPositionAtQuarterPoint");
}
