/*
 * Stores path cells in flat arrays, row by row, and changes them by rectangle, as a whole or from
 * another grid. Flags exist in any grid that has cells, while areas and values exist only when
 * Create was asked for them; writes to a layer that is not there do nothing. NTPathBlockRecord
 * wraps one grid with a loaded flag, which it raises only after the grid is filled, so that
 * readers on other threads get either no grid or a complete one.
 */
#include "engine/scene/NTPathCellGrid.h"

#include <algorithm>

// A size below 1 is not an error: it answers true and leaves the grid without cells. To resize a
// grid, call Release first.
bool NTPathCellGrid::Create(CellKey newSize, bool withValues, bool withAreas)
{
    if (!flags.empty())
        return false;
    if (newSize.x < 1 || newSize.y < 1)
        return true;
    size = newSize;
    const size_t count = size_t(size.x) * size_t(size.y);
    flags.assign(count, 0);
    areas.assign(withAreas ? count : 0, 0);
    values.assign(withValues ? count : 0, 0);
    return true;
}

void NTPathCellGrid::Release() { *this = {}; }

// Only the far edges are clipped: in a grid 10 cells wide, x from 8 to 12 changes cells 8 and 9. A
// negative near corner drops the whole request.
template <class T, class F>
void NTPathCellGrid::ForRect(std::vector<T>& layer, int32_t x0, int32_t y0, int32_t x1, int32_t y1, F change)
{
    if (layer.empty() || x0 < 0 || y0 < 0)
        return;
    x1 = std::min<int32_t>(x1, size.x - 1);
    y1 = std::min<int32_t>(y1, size.y - 1);
    for (int32_t y = y0; y <= y1; y++)
        for (int32_t x = x0; x <= x1; x++)
            change(layer[size_t(y * size.x + x)]);
}

// Goes through Write, so a value of exactly kPathOutside leaves the cells as they are.
void NTPathCellGrid::SetFlags(int32_t x0, int32_t y0, int32_t x1, int32_t y1, uint16_t value)
{
    ForRect(flags, x0, y0, x1, y1, [&](uint16_t& word) { Write(word, value, PathWrite::Store); });
}

// Unlike SetFlags it does not clip: if either corner lies outside or the corners are reversed,
// nothing changes.
bool NTPathCellGrid::OrFlags(CellKey start, CellKey end, uint16_t bits)
{
    if (!Contains(start) || !Contains(end) || end.x < start.x || end.y < start.y)
        return false;
    ForRect(flags, start.x, start.y, end.x, end.y, [&](uint16_t& word) { word |= bits; });
    return true;
}

bool NTPathCellGrid::ClearFlags(CellKey start, CellKey end, uint16_t bits)
{
    if (!Contains(start) || !Contains(end) || end.x < start.x || end.y < start.y)
        return false;
    ForRect(flags, start.x, start.y, end.x, end.y, [&](uint16_t& word) { word &= uint16_t(~bits); });
    return true;
}

// The second key is a size, not a corner, hence the - 1: start 2 and size 3 cover cells 2 to 4,
// and size 0 covers none.
void NTPathCellGrid::SetAreas(CellKey start, CellKey rect, uint16_t area)
{
    ForRect(areas, start.x, start.y, start.x + rect.x - 1, start.y + rect.y - 1, [&](uint16_t& id) { id = area; });
}

void NTPathCellGrid::SetValues(CellKey start, CellKey rect, uint32_t value)
{
    ForRect(values, start.x, start.y, start.x + rect.x - 1, start.y + rect.y - 1, [&](uint32_t& id) { id = value; });
}

bool NTPathCellGrid::CopyFlagsIn(std::span<const uint16_t> source)
{
    if (flags.empty() || source.size() != flags.size())
        return false;
    std::copy(source.begin(), source.end(), flags.begin());
    return true;
}

bool NTPathCellGrid::CopyAreasIn(std::span<const uint16_t> source)
{
    if (areas.empty() || source.size() != areas.size())
        return false;
    std::copy(source.begin(), source.end(), areas.begin());
    return true;
}

int32_t NTPathCellGrid::CopyFlagsTo(NTPathCellGrid& other) const
{
    return other.CopyFlagsIn(flags) ? GetCellCount() : 0;
}

// Clipping the source does not shift the target: with x0 = -2 and targetX = 5 the first copied
// cell is x = 0, and it lands at 7. The count includes cells whose kPathOutside value Write passes
// over.
int32_t NTPathCellGrid::CopyRectTo(NTPathCellGrid& target, int32_t targetX, int32_t targetY, int32_t x0, int32_t y0,
    int32_t x1, int32_t y1, PathWrite mode) const
{
    int32_t written = 0;
    for (int32_t y = std::max(y0, 0); y <= std::min<int32_t>(y1, size.y - 1); y++)
        for (int32_t x = std::max(x0, 0); x <= std::min<int32_t>(x1, size.x - 1); x++)
        {
            const int32_t toX = targetX + x - x0, toY = targetY + y - y0;
            if (toX < 0 || toY < 0 || toX >= target.size.x || toY >= target.size.y)
                continue;
            Write(target.flags[size_t(toY * target.size.x + toX)], flags[size_t(y * size.x + x)], mode);
            written++;
        }
    return written;
}

bool NTPathBlockRecord::Set(
    CellKey blockKey, CellKey size, std::span<const uint16_t> flags, std::span<const uint16_t> areas)
{
    // Lowers loaded before the grid is touched. If a later step fails it stays down, and GetGrid
    // answers null.
    Clear();
    key = blockKey;
    if (!grid.Create(size, true, true))
        return false;
    if ((!flags.empty() && !grid.CopyFlagsIn(flags)) || (!areas.empty() && !grid.CopyAreasIn(areas)))
        return false;
    loaded.store(true, std::memory_order_release);
    return true;
}

void NTPathBlockRecord::Clear()
{
    // The flag falls first, so that new callers of GetGrid get null. A pointer handed out earlier
    // still leads to the emptied grid, so its users must be done by now.
    loaded = false;
    grid.Release();
}
