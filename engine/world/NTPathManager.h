// The path grid of a world, with the ground below it, and what shows it to developers.
#pragma once

#include "engine/world/NTPathManagerBase.h"
#include "engine/world/NTerrainPicker.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"

#include <vector>

class NTerrainManager;

enum PathViewMode : int32_t
{
    kPathHidden = 1,
    kPathFlags = 2, // to 5
    kPathSelectedFlag = 7,
    kPathAreaColours = 8,
    kPathFreeForBuilding = 9,
};

class NTPathManager : public NTPathManagerBase
{
public:
    explicit NTPathManager(NTerrainManager& terrain);
    ~NTPathManager() override;

    // On the ground.
    NiPoint3 GetPathCellCorner(CellKey cell) const override;
    NiPoint3 GetPathCellCenter(CellKey cell) const override;

    NTerrainPicker& GetTerrainPicker() { return picker; }

    // --- Display ---
    NiNode* GetPathRoot() const { return root; }
    void SetViewMode(int32_t mode);
    int32_t GetViewMode() const { return viewMode; }
    void SetPathDisplay(float alpha, bool on);
    void SetSelectedFlag(uint16_t flag) { selectedFlag = flag; } // what kPathSelectedFlag shows
    void OnBlockAttached(CellKey block);                         // main thread: the ground is there

    void ApplyAttributeGrid(const SplitCell& start, const NTPathCellGrid& grid, PathWrite mode) override;
    void SetSecondValueRect(CellKey start, CellKey size, uint16_t value) override;
    void ReleaseBlock(CellKey block) override;
    void Reset() override;

protected:
    void SetGridSize(CellKey blocks, CellKey cellsPerBlock) override;

private:
    // The display of one block, made when it is first shown.
    void ShowBlock(CellKey block);
    void HideBlock(CellKey block);
    void RecolourRect(CellKey start, CellKey size);
    NiColorA GetColour(const NTPathCellGrid& grid, CellKey cell) const;

    NTerrainManager& terrain;
    NTerrainPicker picker;
    NiPointer<NiNode> root;
    std::vector<NiPointer<NiMesh>> meshes; // by block
    int32_t viewMode = kPathHidden;
    float alpha = 0.3f;
    uint16_t selectedFlag = kPathWater;
};
