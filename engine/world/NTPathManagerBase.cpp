/*
 * Stores the path cells of a world, block by block, and translates between world positions, path
 * cells and cells within a block. InitGrid or InitFromMapFile sets the dimensions and the map
 * file; blocks are then created or loaded one at a time or all at once. Reads go through FindGrid
 * to a single cell, while writes split a rectangle into one part per block. The map file is used
 * through a plain pointer, so it must outlive its use here.
 */
#include "engine/world/NTPathManagerBase.h"

#include "core/Log.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NMapFile.h"

NTPathManagerBase::~NTPathManagerBase() = default;

void NTPathManagerBase::SetGridSize(CellKey newBlocks, CellKey newCells)
{
    blockCounts = newBlocks;
    cellsPerBlock = newCells;
    blocks = std::make_unique<NTPathBlockRecord[]>(size_t(blockCounts.x) * size_t(blockCounts.y));
}

bool NTPathManagerBase::InitGrid(CellKey newBlocks, CellKey newCells, NMapFile* file)
{
    // Reset comes before the checks, so a refused call leaves an empty grid, not the former one.
    Reset();
    if (!file || newBlocks.x < 1 || newBlocks.y < 1)
        return false;
    // Virtual, so a derived class can size its own data per block along with the records.
    SetGridSize(newBlocks, newCells);
    mapFile = file;
    return true;
}

bool NTPathManagerBase::InitFromMapFile(NMapFile* file)
{
    if (!file || file->GetBlockCount() < 1)
        return false;
    // Path cells are half as wide as map cells: a block of 32 by 32 map cells has 64 by 64 path
    // cells.
    const CellKey cells = file->GetCellsPerBlock(), newCells(2 * cells.x, 2 * cells.y);
    // With equal dimensions only the file is exchanged; the records and their contents stay.
    if (file->GetBlockCounts() != blockCounts || newCells != cellsPerBlock)
        return InitGrid(file->GetBlockCounts(), newCells, file);
    mapFile = file;
    return true;
}

void NTPathManagerBase::Reset()
{
    mapFile = nullptr;
    blockCounts = cellsPerBlock = { 0, 0 };
    blocks.reset();
}

NTPathBlockRecord* NTPathManagerBase::GetBlockRecord(CellKey block) const
{
    return block.x < 0 || block.y < 0 || block.x >= blockCounts.x || block.y >= blockCounts.y
               ? nullptr
               : &blocks[size_t(block.y * blockCounts.x + block.x)];
}

bool NTPathManagerBase::CreateBlock(CellKey block)
{
    NTPathBlockRecord* record = GetBlockRecord(block);
    return record && record->Set(block, cellsPerBlock, {}, {});
}

bool NTPathManagerBase::LoadBlock(CellKey block)
{
    NTPathBlockRecord* record = GetBlockRecord(block);
    // The file reads from its currently selected block, so the caller must have selected this same
    // block, as LoadAllBlocks does.
    return record && mapFile && FillFromMapFile(*record, block);
}

bool NTPathManagerBase::FillFromMapFile(NTPathBlockRecord& record, CellKey block)
{
    const size_t count = size_t(cellsPerBlock.x) * size_t(cellsPerBlock.y);
    const auto flags = mapFile->ReadBlockArray<uint16_t>(kPathAttributes, count);
    const auto areas = mapFile->ReadBlockArray<uint16_t>(kPathAreas, count);
    // Log only if the file has such an array but it could not be read as expected. A block without
    // one is no error, and the record is set either way.
    if (flags.empty() && mapFile->GetBlockArraySize(kPathAttributes) > 0)
        LogError("%s: the path cells of block %d,%d are missing", mapFile->GetPath(), block.x, block.y);
    return record.Set(block, cellsPerBlock, flags, areas);
}

void NTPathManagerBase::ReleaseBlock(CellKey block)
{
    if (NTPathBlockRecord* record = GetBlockRecord(block))
        record->Clear();
}

bool NTPathManagerBase::LoadAllBlocks()
{
    if (!mapFile || !mapFile->Reopen())
        return false;
    // The index runs row by row: with four blocks in a row, index 9 is block 1,2. Blocks that are
    // absent or cannot be selected are passed over.
    for (int32_t index = 0; index < blockCounts.x * blockCounts.y; index++)
        if (mapFile->IsBlockPresent(index) && mapFile->SelectBlock(index))
            LoadBlock({ index % blockCounts.x, index / blockCounts.x });
    // Only the file is closed; the pointer stays, so that a later call can reopen it.
    mapFile->Close();
    return true;
}

bool NTPathManagerBase::SplitPathCell(CellKey cell, SplitCell& out) const
{
    // Negative cells are refused before dividing, since division rounds towards zero and -1 / 64
    // would land in block 0.
    if (cellsPerBlock.x < 1 || cellsPerBlock.y < 1 || cell.x < 0 || cell.y < 0)
        return false;
    out.block = { cell.x / cellsPerBlock.x, cell.y / cellsPerBlock.y };
    // With 64 cells a block, x = 130 gives block 2 and local cell 2; JoinPathCell turns that back
    // into 2 * 64 + 2 = 130.
    out.local = { cell.x % cellsPerBlock.x, cell.y % cellsPerBlock.y };
    return out.block.x < blockCounts.x && out.block.y < blockCounts.y;
}

CellKey NTPathManagerBase::JoinPathCell(const SplitCell& cell) const
{
    return { cell.block.x * cellsPerBlock.x + cell.local.x, cell.block.y * cellsPerBlock.y + cell.local.y };
}

NTPathCellGrid* NTPathManagerBase::FindGrid(CellKey cell, CellKey& local) const
{
    SplitCell split;
    if (!SplitPathCell(cell, split))
        return nullptr;
    local = split.local;
    // The record exists because the split checked the range, but its grid may be null, so callers
    // test the result.
    return GetBlockRecord(split.block)->GetGrid();
}

uint16_t NTPathManagerBase::GetCellAttribute(CellKey cell)
{
    CellKey local;
    const NTPathCellGrid* grid = FindGrid(cell, local);
    // A cell without a grid reads as kPathOutside, whereas the area and doodad lookups answer 0.
    return grid ? grid->GetFlags(local) : uint16_t(kPathOutside);
}

uint16_t NTPathManagerBase::GetSecondValue(CellKey cell)
{
    CellKey local;
    const NTPathCellGrid* grid = FindGrid(cell, local);
    return grid ? grid->GetArea(local) : 0;
}

uint32_t NTPathManagerBase::GetDoodadIdAt(CellKey cell)
{
    CellKey local;
    const NTPathCellGrid* grid = FindGrid(cell, local);
    return grid ? grid->GetValue(local) : 0;
}

void NTPathManagerBase::SetCellAttribute(CellKey cell, uint16_t value, PathWrite mode)
{
    FillAttributeRect(cell, { 1, 1 }, value, mode);
}

void NTPathManagerBase::FillAttributeRect(CellKey start, CellKey size, uint16_t value, PathWrite mode)
{
    NTPathCellGrid grid;
    grid.Create(size, false, false);
    grid.FillFlags(value);
    // kPathOutside is the answer for cells without a grid and is never written as a fill value.
    if (value != kPathOutside)
        ApplyAttributeGridAt(start, grid, mode);
}

void NTPathManagerBase::ApplyAttributeGridAt(CellKey start, const NTPathCellGrid& grid, PathWrite mode)
{
    SplitCell split;
    // The start must lie in the grid. A rectangle that begins at a negative cell is dropped as a
    // whole, not clipped.
    if (SplitPathCell(start, split))
        ApplyAttributeGrid(split, grid, mode);
}

void NTPathManagerBase::ApplyAttributeGrid(const SplitCell& start, const NTPathCellGrid& grid, PathWrite mode)
{
    ForEachPart(start, grid.GetSize(),
        [&](NTPathBlockRecord& record, CellKey first, CellKey place, CellKey size)
        {
            // The source rectangle is given by its first and last cells, hence the - 1: place 0
            // and size 4 copy cells 0 to 3.
            grid.CopyRectTo(*record.GetGrid(), first.x, first.y, place.x, place.y, place.x + size.x - 1,
                place.y + size.y - 1, mode);
        });
}

void NTPathManagerBase::SetSecondValueRect(CellKey start, CellKey size, uint16_t value)
{
    SplitCell split;
    if (SplitPathCell(start, split))
        ForEachPart(split, size,
            [&](NTPathBlockRecord& record, CellKey first, CellKey, CellKey part)
            { record.GetGrid()->SetAreas(first, part, value); });
}

void NTPathManagerBase::SetDoodadIdRect(CellKey start, CellKey size, uint32_t id)
{
    SplitCell split;
    if (SplitPathCell(start, split))
        ForEachPart(split, size,
            [&](NTPathBlockRecord& record, CellKey first, CellKey, CellKey part)
            { record.GetGrid()->SetValues(first, part, id); });
}

CellKey NTPathManagerBase::WorldToPathCell(const NiPoint3& position) const
{
    return GridCellAt(origin, position.x, position.y, kHalfCellSize);
}

NiPoint3 NTPathManagerBase::GetPathCellCorner(CellKey cell) const
{
    // Rows run towards smaller y, so cell.y is subtracted: row 2 lies two half cells below the
    // origin's y. The height is left at 0.
    return { origin.x + float(cell.x) * kHalfCellSize, origin.y - float(cell.y) * kHalfCellSize, 0 };
}

NiPoint3 NTPathManagerBase::GetPathCellCenterXY(CellKey cell) const
{
    return GridCellCenter(origin, cell, kHalfCellSize);
}

NiPoint3 NTPathManagerBase::GetPathCellCenter(CellKey cell) const { return GetPathCellCenterXY(cell); }
