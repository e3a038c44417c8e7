// The ground of a world in its scene: a grid of terrain blocks that come and go with the player, or one model that
// holds the whole map; with its water and the marks on it.
#pragma once

#include "engine/scene/NTWaterPlaneManager.h"
#include "engine/scene/NTerrainBlockLoader.h"
#include "engine/world/NTerrainManagerBase.h"
#include "scenegraph/NiNode.h"

#include <memory>

class NEffectManager;
class NEffectTPlaneGroup;
class NGeometryDecalCreator;
class NTerrainCellIndicator;
class NWaterManager;
class NWorldManager;
struct TPlaneEffectDesc;

class NTerrainManager : public NTerrainManagerBase
{
public:
    static constexpr int32_t kIndicators = 8;

    explicit NTerrainManager(NWorldManager& world);
    ~NTerrainManager() override;

    void CreateBlockTerrain(
        const NiPoint3& origin, CellKey blocks, CellKey cells, CellKey blocksPerUnit, float cellSize);
    bool CreateWholeMapTerrain(const char* modelPath, CellKey cells, float cellSize); // false: no ground
    void UnloadTerrain();
    void UpdateTerrain(NiMeshUpdateProcess& process, bool updateProperties); // once a frame

    // --- Ground ---
    float GetCellPlaneHeight(CellKey cell) const; // of the water on the cell; the largest float: none
    float GetCellPlaneHeightAt(float x, float y) const { return GetCellPlaneHeight(WorldToCell(x, y)); }
    NiPoint3 SnapToGridMiddle(const NiPoint3& position, int32_t grid, int32_t axes) const;

    // --- Scene ---
    NiNode* GetTerrainRoot() const { return terrainRoot; }
    NiNode* GetGridRoot() const { return gridRoot; }
    NiNode* GetDoodadGroupRoot() const { return doodadGroupRoot; } // of a whole-map model, else null
    NiNode* GetIndicatorRoot() const { return indicatorRoot; }
    NiNode* GetWaterRoot() const { return waterRoot; }
    NTWaterPlaneManager& GetWaterPlanes() { return waterPlanes; }
    NTerrainBlockLoader& GetBlockLoader() { return loader; }
    NWaterManager& GetWaterManager() const;
    NiTexture* GetWaterTexture(); // the sky that lies on the water

    void SetGridRootVisible(bool on);
    // The group stays in the world's effects until it is told to finish.
    NEffectTPlaneGroup* MakeTPlaneEffectGroup(const TPlaneEffectDesc& desc, NEffectManager& owner);
    NTerrainCellIndicator* GetCellIndicator(int32_t index) const; // 0 … 7; null outside

    bool IsWarFogOn() const { return warFog; }
    void SetWarFog(bool on) { warFog = on; }
    NiTexture* GetWarFogTexture() const; // that lies over all that stands there; null without fog

private:
    void MakeRoots();
    void OnWaterPlaneBuilt(uint16_t water, NiMesh& mesh);
    NiPointer<NiNode> LoadTerrainModel(const char* path);

    NWorldManager& world;
    NiPointer<NiNode> terrainRoot, gridRoot, doodadGroupRoot, rigidModelRoot, indicatorRoot;
    const NiPointer<NiNode> waterRoot;
    NiAVObject* skyNode = nullptr; // of a whole-map model: stays over the camera
    NiPointer<NiTexture> waterTexture;
    NTWaterPlaneManager waterPlanes;
    NTerrainBlockLoader loader;
    std::unique_ptr<NTerrainCellIndicator> indicators[kIndicators];
    std::unique_ptr<NGeometryDecalCreator> floor; // of a whole-map model
    bool warFog = false;
};
