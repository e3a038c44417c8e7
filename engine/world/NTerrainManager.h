// The ground of a world: a grid of terrain blocks, or one whole-map model. x grows to the east, y to the north, z is
// the height; rows of cells are counted from the north edge.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"

#include <cstdint>

class NEffectManager;
class NEffectTPlaneGroup;
class NTerrainBlock;
class NTerrainCellIndicator;
struct TPlaneEffectDesc;

class NTerrainManager
{
public:
    // 0 no map, 1 blocks, 2 a whole-map model
    int32_t GetKind() const { return kind; }
    CellKey GetBlockCounts() const { return blockCounts; }
    CellKey GetCellsPerBlock() const { return cellsPerBlock; }
    NiPoint3 GetOrigin() const; // the north-west corner

    NiPoint3 GetCellCenterPosition(CellKey cell); // on the ground
    NiPoint3 GetHalfCellCenterPosition(CellKey halfCell);
    float GetPathGridHeight(float x, float y);
    CellKey WorldToCell(float x, float y);
    CellKey WorldToHalfCell(float x, float y);
    CellKey WorldToQuarterCell(float x, float y);
    float GetCellPlaneHeight(CellKey cell); // the largest float: none
    float GetCellPlaneHeightAt(float x, float y);
    NiPoint3 SnapToGridMiddle(const NiPoint3& position, int32_t grid, int32_t axes);

    NTerrainBlock* GetBlock(CellKey block);
    CellKey SplitBlockIndex(int32_t block);

    NiNode* GetTerrainRoot();
    NiNode* GetDoodadGroupRoot();
    void SetGridRootVisible(bool on);
    void SetCellMeshVisible(bool on);
    void SetHalfMeshVisible(bool on);
    NEffectTPlaneGroup* MakeTPlaneEffectGroup(const TPlaneEffectDesc& desc, NEffectManager* owner, int32_t value);
    NTerrainCellIndicator* GetCellIndicator(int32_t index); // 0 … 7
    void SetShortcutCell(CellKey cell);                     // told by the path finder

private:
    int32_t kind = 0;
    CellKey blockCounts{ 1, 1 }, cellsPerBlock{ 1, 1 };
};
