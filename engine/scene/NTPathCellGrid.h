// A rectangle of path cells: for each an attribute word and, when asked for, an area and a doodad.
#pragma once

#include "engine/CellKey.h"

#include <atomic>
#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

enum PathAttribute : uint16_t
{
    kPathBlocked = 0x1,
    kPathBlockedForSome = 0x2, // for some classes of characters
    kPathNoBuilding = 0x8,
    kPathWater = 0x10,
    kPathDeepWater = 0x20,
    kPathForBuilding = 0x40,
    kPathOutside = 0x80, // the answer outside the grid; written, it changes nothing
    kPathBuilding = 0x100,
    kPathFootprint = 0x200, // of a doodad: makes the cell blocked
};

enum class PathWrite : int32_t
{
    Store,
    Or,
    Clear,
};

class NTPathCellGrid
{
public:
    bool Create(CellKey size, bool withValues, bool withAreas); // false when there are cells already
    void Release();
    CellKey GetSize() const { return size; }
    int32_t GetCellCount() const { return int32_t(flags.size()); }
    bool Contains(CellKey cell) const { return cell.x >= 0 && cell.y >= 0 && cell.x < size.x && cell.y < size.y; }

    // Outside the grid: kPathOutside, 0, 0.
    uint16_t GetFlags(CellKey cell) const { return Contains(cell) ? flags[IndexOf(cell)] : uint16_t(kPathOutside); }
    uint16_t GetArea(CellKey cell) const { return !areas.empty() && Contains(cell) ? areas[IndexOf(cell)] : 0; }
    uint32_t GetValue(CellKey cell) const { return !values.empty() && Contains(cell) ? values[IndexOf(cell)] : 0; }

    // Both corners belong to the rectangle.
    void FillFlags(uint16_t value) { SetFlags(0, 0, size.x - 1, size.y - 1, value); }
    void SetFlags(int32_t x0, int32_t y0, int32_t x1, int32_t y1, uint16_t value);
    bool OrFlags(CellKey start, CellKey end, uint16_t bits);
    bool ClearFlags(CellKey start, CellKey end, uint16_t bits);
    void SetAreas(CellKey start, CellKey rectSize, uint16_t area);
    void SetValues(CellKey start, CellKey rectSize, uint32_t value);

    // All cells at once, row by row; false when the count differs.
    bool CopyFlagsIn(std::span<const uint16_t> source);
    bool CopyAreasIn(std::span<const uint16_t> source);
    int32_t CopyFlagsTo(NTPathCellGrid& other) const;
    // Clipped to both grids; answers the number of cells written.
    int32_t CopyRectTo(NTPathCellGrid& target, int32_t targetX, int32_t targetY, int32_t x0, int32_t y0, int32_t x1,
        int32_t y1, PathWrite mode = PathWrite::Store) const;

    static void Write(uint16_t& word, uint16_t value, PathWrite mode)
    {
        if (value == kPathOutside)
            return;
        word = mode == PathWrite::Or ? word | value : mode == PathWrite::Clear ? word & ~value : value;
    }

private:
    size_t IndexOf(CellKey cell) const { return size_t(cell.y * size.x + cell.x); }
    template <class T, class F>
    void ForRect(std::vector<T>& layer, int32_t x0, int32_t y0, int32_t x1, int32_t y1, F change);

    CellKey size;
    std::vector<uint16_t> flags, areas;
    std::vector<uint32_t> values;
};

// The cells of one block. A loader fills it; others see it once it is loaded.
class NTPathBlockRecord
{
public:
    bool Set(CellKey blockKey, CellKey size, std::span<const uint16_t> flags, std::span<const uint16_t> areas);
    void Clear();
    bool IsLoaded() const { return loaded.load(std::memory_order_acquire); }
    CellKey GetKey() const { return key; }
    NTPathCellGrid* GetGrid() { return IsLoaded() ? &grid : nullptr; } // null while there is none

private:
    NTPathCellGrid grid;
    CellKey key;
    std::atomic<bool> loaded = false;
};
