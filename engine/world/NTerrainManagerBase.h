// The terrain as a grid of blocks, and every question about the height of the ground. Needs no scene.
#pragma once

#include "engine/world/GridUnits.h"

#include <cstdint>
#include <memory>
#include <vector>

class NTerrainBlock;
class NTerrainBlockBase;

class NTerrainManagerBase
{
public:
    NTerrainManagerBase();
    virtual ~NTerrainManagerBase();

    enum Kind : int32_t
    {
        kNoTerrain,
        kBlockTerrain,
        kWholeMapTerrain,
    };
    int32_t GetKind() const { return kind; }
    CellKey GetBlockCounts() const { return blockCounts; }
    CellKey GetCellsPerBlock() const { return cellsPerBlock; }
    int32_t GetBlockCount() const { return int32_t(blocks.size()); }
    const NiPoint3& GetOrigin() const { return origin; } // the north-west corner
    float GetCellSize() const { return cellSize; }

    struct Extent
    {
        float left = 0, right = 0, top = 0, bottom = 0; // top is the largest y
    };
    const Extent& GetExtent() const { return extent; }

    // --- Blocks ---
    NTerrainBlock* GetBlock(CellKey block) const; // null outside
    NTerrainBlock* GetBlockAt(int32_t index) const;
    CellKey SplitBlockIndex(int32_t index) const; // (-1, -1) outside

    // --- Ground ---
    bool GetPathGridPoint(CellKey halfCell, NiPoint3& out) const; // outside the map: on height 0
    float GetPathGridHeight(float x, float y) const;
    bool HasGroundAt(float x, float y) const; // false where it is not loaded, and its height not known
    NiPoint3 GetCellCenterPosition(CellKey cell) const;
    NiPoint3 GetHalfCellCenterPosition(CellKey halfCell) const;
    bool GetHalfCellCenterPoint(CellKey halfCell, NiPoint3& out) const;

    CellKey WorldToCell(float x, float y) const { return GridCellAt(origin, x, y, cellSize); }
    CellKey WorldToHalfCell(float x, float y) const { return GridCellAt(origin, x, y, cellSize / 2); }
    CellKey WorldToQuarterCell(float x, float y) const { return GridCellAt(origin, x, y, cellSize / 4); }

    // --- Changing it: a point that several blocks share changes in each ---
    void SetHalfGridPoint(CellKey halfCell, const NiPoint3& position);
    void SetCellCornerHeight(CellKey corner, const NiPoint3& position);
    void SetQuarterGridPoint(CellKey quarter, const NiPoint3& position);
    void SetQuarterGridPointHalfMesh(CellKey quarter, const NiPoint3& position);

protected:
    void SetGrid(Kind newKind, const NiPoint3& corner, CellKey newBlocks, CellKey cells, float newCellSize);
    void SetExtent(const Extent& value) { extent = value; } // of ground that does not fill its blocks
    void ClearGrid();

private:
    using Setter = void (NTerrainBlockBase::*)(CellKey, const NiPoint3&);
    void SetSharedPoint(CellKey point, int32_t pointsPerCell, const NiPoint3& position, Setter set);
    CellKey GetPointsPerBlock(int32_t pointsPerCell) const
    {
        return { cellsPerBlock.x * pointsPerCell, cellsPerBlock.y * pointsPerCell };
    }

    Kind kind = kNoTerrain;
    NiPoint3 origin;
    CellKey blockCounts{ 1, 1 }, cellsPerBlock{ 1, 1 };
    float cellSize = 1;
    Extent extent;
    std::vector<std::unique_ptr<NTerrainBlock>> blocks; // row by row
};
