// The doodads of a world in its scene. They come and go with the terrain blocks: their models are cloned on the
// loader's thread and shown by the main thread.
#pragma once

#include "engine/scene/N3DSelector.h"
#include "engine/scene/NDoodadUpdater.h"
#include "engine/scene/NIgnoreDoodadList.h"
#include "engine/world/NDoodadManagerBase.h"
#include "scenegraph/NiTexture.h"

#include <functional>

class NDoodadBrushForClient;
class NTerrainManager;
class NTPathManager;

class NDoodadManager : public NDoodadManagerBase, public N3DSelector::CallbackObject
{
public:
    static constexpr int32_t kTeamColours = 8;

    NDoodadManager(NTerrainManager& terrain, NTPathManager& paths);
    ~NDoodadManager() override;

    bool LoadManager(const char* path, int32_t mapVersion); // the "doo" file of a map
    void Clear() override;
    void Update(NiMeshUpdateProcess& process, bool updateProperties); // once a frame

    // The loader's thread builds, the main thread shows and hides.
    void LoadBlock(CellKey block);
    void AttachBlock(CellKey block);
    void UnloadBlock(CellKey block);

    NiNode* GetRootNode() const { return root; }
    NDoodadUpdater& GetUpdater() { return updater; }
    // Told when a model comes into the scene and before it leaves it.
    std::function<void(NDoodadInstObject&)> onAttached, onDetached;

    bool ChangeDoodadTeamColor(NDoodadInstObject& object, int32_t colour); // 0 … 7
    // Whether one of the path cells below the doodad has all bits of the mask.
    bool CheckTPathData(const DoodadDesc& desc, uint16_t mask) const;
    void ApplyLibrarySettings(); // after a change of the culling
    std::vector<uint32_t> CollectInstances(CellKey pathCellA, CellKey pathCellB) const;

    void SetInstanceValue(uint32_t key, uint32_t value) { instanceValues[key] = value; }
    uint32_t GetInstanceValue(uint32_t key) const;
    void ClearInstanceValues() { instanceValues.clear(); }

    NDoodadBrushForClient* CreateBrush();
    void DestroyBrush();
    NDoodadBrushForClient* GetBrush() const { return brush.get(); }
    NIgnoreDoodadList& GetIgnoreList() { return ignoreList; }

    bool PickTest(
        NiPick& pick, const NiPoint3& origin, const NiPoint3& direction, N3DSelector::PickFlags flags) override;

protected:
    bool OnObjectPlaced(NDoodadInstObject& object) override;
    void OnObjectRemoved(NDoodadInstObject& object) override;

private:
    NiPointer<NiAVObject> CreateModel(NDoodadInstObject& instance) const;
    void Show(NDoodadInstObject& instance);
    void Hide(NDoodadInstObject& instance);

    NTerrainManager& terrain;
    NTPathManager& pathManager;
    const NiPointer<NiNode> root;
    std::unordered_map<uint32_t, uint32_t> instanceValues;
    NiPointer<NiTexture> teamColours[kTeamColours];
    std::unique_ptr<NDoodadBrushForClient> brush;
    NDoodadUpdater updater;
    NIgnoreDoodadList ignoreList;
};
