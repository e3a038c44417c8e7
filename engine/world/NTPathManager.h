// The grid on which the world's characters walk: path cells of 0.8 units, each with an attribute word, an area and the
// doodad that stands on it.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"

#include <cstdint>

class NMapFile;
class NTerrainPicker;
class NTPathCellGrid;

enum PathAttribute : uint16_t
{
    kPathBlocked = 0x1,
    kPathBlockedForSome = 0x2, // for some classes of characters
    kPathWater = 0x10,
    kPathDeepWater = 0x20,
    kPathOutside = 0x80, // the answer outside the grid
    kPathBuilding = 0x100,
};

enum class PathWrite : int32_t
{
    Store,
    Or,
    Clear,
};

class NTPathManager
{
public:
    uint16_t GetCellAttribute(CellKey cell);
    void SetCellAttribute(CellKey cell, uint16_t value, PathWrite mode);
    void ApplyAttributeGrid(const SplitCell& start, NTPathCellGrid& grid, PathWrite mode);
    uint32_t GetDoodadIdAt(CellKey cell); // 0: none
    void SetDoodadIdAt(CellKey cell, uint32_t id);
    uint16_t GetSecondValue(CellKey cell); // the area's id
    void SetSecondValueRect(CellKey start, CellKey size, uint16_t value);

    CellKey WorldToPathCell(const NiPoint3& position);
    NiPoint3 GetPathCellCenter(CellKey cell); // on the ground
    NiPoint3 GetPathCellCorner(CellKey cell);

    void LoadBlock(CellKey block);
    void ReleaseBlock(CellKey block);
    bool InitFromMapFile(NMapFile* file);
    void Reset();

    NTerrainPicker* GetTerrainPicker() const { return picker; }
    void SetViewMode(int32_t mode);
    void SetPathDisplay(float alpha, bool on);

private:
    NTerrainPicker* picker = nullptr;
};
