// One block of a map's terrain, as far as its heights go. Answers nothing while it is not loaded.
#pragma once

#include "engine/scene/NTerrainBlockData.h"

#include <atomic>

class NTerrainBlockBase
{
public:
    virtual ~NTerrainBlockBase() = default;

    // A loader fills the block; everybody else sees its data once it is loaded.
    bool IsLoaded() const { return loaded.load(std::memory_order_acquire); }

    bool GetCellCorner(CellKey corner, NiPoint3& out) const { return IsLoaded() && data.GetCellCorner(corner, out); }
    bool GetDetailCorner(CellKey halfCell, NiPoint3& out) const
    {
        return IsLoaded() && data.GetDetailCorner(halfCell, out);
    }
    bool GetPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const
    {
        return IsLoaded() && data.GetPositionAtQuarterPoint(quarter, out);
    }
    bool GetDetailPositionAtQuarterPoint(CellKey quarter, NiPoint3& out) const;

    virtual void SetCellCornerHeight(CellKey corner, const NiPoint3& position);
    virtual void SetDetailHeight(CellKey halfCell, const NiPoint3& position);
    virtual void SetHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position);
    virtual void SetDetailHeightAtQuarterPoint(CellKey quarter, const NiPoint3& position);

    const NTerrainBlockData& GetData() const { return data; }

protected:
    NTerrainBlockData data;
    std::atomic<bool> loaded = false;
};
