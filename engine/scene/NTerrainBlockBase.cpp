/*
 * Guards reads and changes of a block's heights: while the block is not loaded, reads answer false
 * and changes are silently dropped. The setters alter only the stored heights; a mesh already made
 * from them is not refilled here.
 */
#include "engine/scene/NTerrainBlockBase.h"

bool NTerrainBlockBase::GetDetailPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const
{
    const CellKey cells = data.GetCells();
    // The far edge belongs to the block, hence > and not >=: 16 cells allow quarter points 0 to
    // 64.
    if (!IsLoaded() || quarter.x < 0 || quarter.y < 0 || quarter.x > 4 * cells.x || quarter.y > 4 * cells.y)
        return false;
    data.GetDetailPositionAtQuarterPoint(quarter, out); // at height 0 when there are no fine heights
    return true;
}

void NTerrainBlockBase::SetCellCornerHeight(CellKey corner, const NiPoint3& position)
{
    if (IsLoaded())
        data.SetCellCornerHeight(corner, position);
}

void NTerrainBlockBase::SetDetailHeight(CellKey halfCell, const NiPoint3& position)
{
    if (IsLoaded())
        data.SetDetailHeight(halfCell, position);
}

void NTerrainBlockBase::SetHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position)
{
    if (IsLoaded())
        data.SetHeightAtQuarterPoint(quarter, position);
}

void NTerrainBlockBase::SetDetailHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position)
{
    if (IsLoaded())
        data.SetDetailHeightAtQuarterPoint(quarter, position);
}
