// The grid on which the characters of a world walk: path cells of 0.8 units, in blocks that match the terrain's. Needs
// no scene: places have no height here.
#pragma once

#include "engine/CellKey.h"
#include "engine/scene/NTPathCellGrid.h"
#include "scenegraph/NiPoint3.h"

#include <algorithm>
#include <memory>

class NMapFile;

class NTPathManagerBase
{
public:
    virtual ~NTPathManagerBase();

    // --- Size ---
    virtual bool InitGrid(CellKey blocks, CellKey cellsPerBlock, NMapFile* file);
    virtual bool InitFromMapFile(NMapFile* file); // keeps the blocks when the sizes stay
    virtual void Reset();
    void SetOrigin(const NiPoint3& corner) { origin = corner; } // the terrain's north-west corner
    const NiPoint3& GetOrigin() const { return origin; }
    CellKey GetBlockCounts() const { return blockCounts; }
    CellKey GetCellsPerBlock() const { return cellsPerBlock; }

    // --- Blocks; false outside the grid ---
    virtual bool CreateBlock(CellKey block); // all cells free
    virtual bool LoadBlock(CellKey block);   // from the map file's selected block
    virtual void ReleaseBlock(CellKey block);
    bool LoadAllBlocks();

    // --- Cells ---
    uint16_t GetCellAttribute(CellKey cell); // kPathOutside outside the grid
    void SetCellAttribute(CellKey cell, uint16_t value, PathWrite mode);
    void FillAttributeRect(CellKey start, CellKey size, uint16_t value, PathWrite mode);
    virtual void ApplyAttributeGrid(const SplitCell& start, const NTPathCellGrid& grid, PathWrite mode);
    void ApplyAttributeGridAt(CellKey start, const NTPathCellGrid& grid, PathWrite mode);
    uint16_t GetSecondValue(CellKey cell); // the area's id
    void SetSecondValue(CellKey cell, uint16_t value) { SetSecondValueRect(cell, { 1, 1 }, value); }
    virtual void SetSecondValueRect(CellKey start, CellKey size, uint16_t value);
    uint32_t GetDoodadIdAt(CellKey cell); // 0: none
    void SetDoodadIdAt(CellKey cell, uint32_t id) { SetDoodadIdRect(cell, { 1, 1 }, id); }
    void SetDoodadIdRect(CellKey start, CellKey size, uint32_t id);

    // --- Places ---
    CellKey WorldToPathCell(const NiPoint3& position) const;
    virtual NiPoint3 GetPathCellCorner(CellKey cell) const;
    virtual NiPoint3 GetPathCellCenter(CellKey cell) const;
    NiPoint3 GetPathCellCenterXY(CellKey cell) const;       // z is 0
    bool SplitPathCell(CellKey cell, SplitCell& out) const; // false outside the grid
    CellKey JoinPathCell(const SplitCell& cell) const;

protected:
    virtual void SetGridSize(CellKey blocks, CellKey cellsPerBlock);
    NTPathBlockRecord* GetBlockRecord(CellKey block) const; // null outside the grid
    bool FillFromMapFile(NTPathBlockRecord& record, CellKey block);

    // For each block that a rectangle of cells touches: visit(record, first cell there, its place in the rectangle,
    // size of the part). Blocks that are not loaded are left out.
    template <class F>
    void ForEachPart(const SplitCell& start, CellKey size, F visit) const;

    NMapFile* mapFile = nullptr;

private:
    NTPathCellGrid* FindGrid(CellKey cell, CellKey& local) const;

    NiPoint3 origin;
    CellKey blockCounts{ 0, 0 }, cellsPerBlock{ 0, 0 };
    std::unique_ptr<NTPathBlockRecord[]> blocks; // row by row
};

template <class F>
void NTPathManagerBase::ForEachPart(const SplitCell& start, CellKey size, F visit) const
{
    const CellKey cells = cellsPerBlock;
    if (cells.x < 1 || cells.y < 1)
        return;
    for (int32_t doneY = 0, blockY = start.block.y, y = start.local.y; doneY < size.y; blockY++, y = 0)
    {
        const int32_t height = std::min<int32_t>(size.y - doneY, cells.y - y);
        for (int32_t doneX = 0, blockX = start.block.x, x = start.local.x; doneX < size.x; blockX++, x = 0)
        {
            const int32_t width = std::min<int32_t>(size.x - doneX, cells.x - x);
            NTPathBlockRecord* record = GetBlockRecord({ blockX, blockY });
            if (record && record->IsLoaded())
                visit(*record, CellKey(x, y), CellKey(doneX, doneY), CellKey(width, height));
            doneX += width;
        }
        doneY += height;
    }
}
