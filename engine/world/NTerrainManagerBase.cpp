/*
 * Tells where the blocks, cells and points of the ground lie and how high it is, for a grid that
 * runs east and south from its north-west corner. SetGrid comes first, as it fixes the sizes that
 * the other members divide by. Height is read through GetPathGridPoint from the block that answers
 * for a half-cell point, and GetPathGridHeight blends four such points. Changes go through
 * SetSharedPoint, which passes them to the neighbours on a common edge too.
 */
#include "engine/world/NTerrainManagerBase.h"

#include "engine/scene/NTerrainBlock.h"

NTerrainManagerBase::NTerrainManagerBase() = default;
NTerrainManagerBase::~NTerrainManagerBase() = default;

void NTerrainManagerBase::SetGrid(
    Kind newKind, const NiPoint3& corner, CellKey newBlocks, CellKey cells, float newCellSize)
{
    kind = newKind;
    origin = corner;
    blockCounts = newBlocks;
    // At least 1, because these sizes serve as divisors later.
    cellsPerBlock = { std::max<int32_t>(cells.x, 1), std::max<int32_t>(cells.y, 1) };
    cellSize = newCellSize;
    extent = { origin.x, origin.x + float(blockCounts.x * cellsPerBlock.x) * cellSize, origin.y,
        origin.y - float(blockCounts.y * cellsPerBlock.y) * cellSize };
    blocks.clear();
    for (int32_t i = 0; i < blockCounts.x * blockCounts.y; i++)
        blocks.push_back(std::make_unique<NTerrainBlock>());
}

void NTerrainManagerBase::ClearGrid()
{
    // The block counts stay, so a key can still pass the test in GetBlock; it is the check in
    // GetBlockAt against the now empty list that gives null.
    blocks.clear();
    kind = kNoTerrain;
}

NTerrainBlock* NTerrainManagerBase::GetBlock(CellKey block) const
{
    // Column and row are tested apart: in a grid 4 wide, (5, 0) would otherwise give index 5,
    // which is block (1, 1).
    return block.x < 0 || block.y < 0 || block.x >= blockCounts.x || block.y >= blockCounts.y
               ? nullptr
               : GetBlockAt(block.y * blockCounts.x + block.x);
}

NTerrainBlock* NTerrainManagerBase::GetBlockAt(int32_t index) const
{
    return index < 0 || index >= GetBlockCount() ? nullptr : blocks[size_t(index)].get();
}

CellKey NTerrainManagerBase::SplitBlockIndex(int32_t index) const
{
    return index < 0 || index >= GetBlockCount() ? CellKey(-1, -1)
                                                 : CellKey(index % blockCounts.x, index / blockCounts.x);
}

// The block that answers for a point, and the point's place in it. On an edge it is the western or northern one.
static SplitCell SplitPoint(CellKey point, CellKey pointsPerBlock)
{
    const auto split = [](int32_t index, int32_t points, int16_t& block, int16_t& local)
    {
        block = int16_t(index < 0 ? -1 : index / points);
        local = int16_t(index < 0 ? 0 : index % points);
        // With 32 points a block, point 32 becomes point 32 of block 0, and 33 becomes point 1 of
        // block 1. The far edge of the map thus still falls in its last block.
        if (local == 0 && block > 0)
        {
            block--;
            local = int16_t(points);
        }
    };
    SplitCell result;
    split(point.x, pointsPerBlock.x, result.block.x, result.local.x);
    split(point.y, pointsPerBlock.y, result.block.y, result.local.y);
    return result;
}

// False only inside the grid, where the block cannot give the point. Beyond it the ground counts
// as flat and the answer is true.
bool NTerrainManagerBase::GetPathGridPoint(CellKey halfCell, NiPoint3& out) const
{
    const SplitCell split = SplitPoint(halfCell, GetPointsPerBlock(2));
    if (split.block.x >= 0 && split.block.y >= 0 && split.block.x < blockCounts.x && split.block.y < blockCounts.y)
    {
        const NTerrainBlock* block = GetBlock(split.block);
        return block && block->GetDetailCorner(split.local, out);
    }
    out = { origin.x + float(halfCell.x) * kHalfCellSize, origin.y - float(halfCell.y) * kHalfCellSize, 0 };
    return true;
}

float NTerrainManagerBase::GetPathGridHeight(float x, float y) const
{
    // The upper limit leaves room for column + 1 in the 16 bits of a CellKey's members: 32766 + 1
    // is 32767.
    const auto index = [](float distance) { return int32_t(std::clamp(distance / kHalfCellSize, -32768.f, 32766.f)); };
    // Must come before index is called: clamp lets NaN through, and turning that into an integer
    // is undefined.
    if (!std::isfinite(x) || !std::isfinite(y))
        return 0;
    const int32_t column = index(x - origin.x), row = index(origin.y - y);

    NiPoint3 base, a, b, c;
    if (!GetPathGridPoint({ column, row }, base) && !GetPathGridPoint({ column + 1, row }, base) &&
        !GetPathGridPoint({ column, row + 1 }, base) && !GetPathGridPoint({ column - 1, row }, base) &&
        !GetPathGridPoint({ column, row - 1 }, base))
        return 0;
    if (!GetPathGridPoint({ column + 1, row }, a))
        a = base;
    if (!GetPathGridPoint({ column, row + 1 }, b))
        b = base;
    if (!GetPathGridPoint({ column + 1, row + 1 }, c))
        c = b;
    // Shares are measured from b, the south-west corner, so shareY is 1 on the northern side. With
    // heights base 10, a 14, b and c 20, shareX 0.5 and shareY 0.25, upper is 12, lower is 20 and
    // the result 18.
    const float shareX = (x - b.x) / kHalfCellSize, shareY = (y - b.y) / kHalfCellSize;
    const float upper = base.z + shareX * (a.z - base.z), lower = b.z + shareX * (c.z - b.z);
    return lower + shareY * (upper - lower);
}

bool NTerrainManagerBase::HasGroundAt(float x, float y) const
{
    NiPoint3 point;
    return kind == kNoTerrain || GetPathGridPoint(WorldToHalfCell(x, y), point);
}

NiPoint3 NTerrainManagerBase::GetCellCenterPosition(CellKey cell) const
{
    NiPoint3 center = GridCellCenter(origin, cell, cellSize);
    center.z = GetPathGridHeight(center.x, center.y);
    return center;
}

NiPoint3 NTerrainManagerBase::GetHalfCellCenterPosition(CellKey halfCell) const
{
    NiPoint3 center = GridCellCenter(origin, halfCell, cellSize / 2);
    center.z = GetPathGridHeight(center.x, center.y);
    return center;
}

bool NTerrainManagerBase::GetHalfCellCenterPoint(CellKey halfCell, NiPoint3& out) const
{
    // Half cell 3 gives quarter 7, which is 3.5 units from the origin when a cell is 2. An odd
    // number is no multiple of the points per block, so plain division finds the block without
    // SplitPoint.
    const int32_t x = 2 * halfCell.x + 1, y = 2 * halfCell.y + 1; // in quarter cells; never on a block's edge
    out = { origin.x + float(x) * cellSize / 4, origin.y - float(y) * cellSize / 4, 0 };
    const CellKey points = GetPointsPerBlock(4);
    const NTerrainBlock* block = x < 0 || y < 0 ? nullptr : GetBlock({ x / points.x, y / points.y });
    return !block || block->GetDetailPositionAtQuarterPoint({ x % points.x, y % points.y }, out);
}

void NTerrainManagerBase::SetSharedPoint(CellKey point, int32_t pointsPerCell, const NiPoint3& position, Setter set)
{
    const CellKey points = GetPointsPerBlock(pointsPerCell);
    if (point.x < 0 || point.y < 0 || !GetBlock({ point.x / points.x, point.y / points.y }))
        return;
    const SplitCell split = SplitPoint(point, points);
    const bool onEdgeX = split.local.x == points.x, onEdgeY = split.local.y == points.y;
    // A point on a block's corner goes to up to four blocks. With 32 points a block, (32, 32) is
    // written as (32, 32) in block (0, 0), (0, 32) in (1, 0), (32, 0) in (0, 1) and (0, 0) in (1,
    // 1).
    for (int32_t y = 0; y <= int32_t(onEdgeY); y++)
        for (int32_t x = 0; x <= int32_t(onEdgeX); x++)
            if (NTerrainBlock* block = GetBlock({ split.block.x + x, split.block.y + y }))
                (block->*set)({ x ? 0 : split.local.x, y ? 0 : split.local.y }, position);
}

void NTerrainManagerBase::SetHalfGridPoint(CellKey halfCell, const NiPoint3& position)
{
    SetSharedPoint(halfCell, 2, position, &NTerrainBlockBase::SetDetailHeight);
}

void NTerrainManagerBase::SetCellCornerHeight(CellKey corner, const NiPoint3& position)
{
    SetSharedPoint(corner, 1, position, &NTerrainBlockBase::SetCellCornerHeight);
}

void NTerrainManagerBase::SetQuarterGridPoint(CellKey quarter, const NiPoint3& position)
{
    SetSharedPoint(quarter, 4, position, &NTerrainBlockBase::SetHeightAtQuarterPoint);
}

// Takes the same quarter points as SetQuarterGridPoint, but hands them to the blocks' detail
// setter.
void NTerrainManagerBase::SetQuarterGridPointHalfMesh(CellKey quarter, const NiPoint3& position)
{
    SetSharedPoint(quarter, 4, position, &NTerrainBlockBase::SetDetailHeightAtQuarterPoint);
}
