// Carries a doodad under the mouse until it is placed: white where it may stand, red where not.
#pragma once

#include "engine/scene/N3DPathsPlane.h"
#include "engine/world/DoodadDesc.h"

#include <memory>

class NDoodadManager;
class NTerrainManager;
class NTPathManager;
struct DoodadKind;

// Says whether a doodad may be built at a place.
class BuildPolicy
{
public:
    virtual ~BuildPolicy() = default;
    virtual bool CanBuild(const DoodadDesc& desc) = 0;
};

class NDoodadBrushForClient
{
public:
    enum GridKind : int32_t
    {
        kFree,
        kTerrainCells,
        kHalfCells,
    };

    NDoodadBrushForClient(NDoodadManager& doodads, NTerrainManager& terrain, NTPathManager& paths);
    ~NDoodadBrushForClient();

    bool SetDoodad(int32_t kind, bool showFootprint); // false for an unknown kind
    void Release();
    void SetGridKind(int32_t kind, int32_t width, int32_t height); // in cells of that kind
    void SetRotation(int32_t quarterTurns);
    void SetFootprintVisible(bool on);
    void SetBuildPolicy(std::unique_ptr<BuildPolicy> policy)
    {
        buildPolicy = std::move(policy);
    } // null: the paths decide

    void Move(NiMeshUpdateProcess& process); // to the ground below the mouse; once a frame

    bool IsPlacementAllowed() const { return allowed; }
    CellKey GetCell() const { return desc.cell; }

private:
    void BuildFootprint();
    void Tint();
    bool CanBuild() const;
    float GetStep() const;

    NDoodadManager& doodads;
    NTerrainManager& terrain;
    NTPathManager& paths;
    const DoodadKind* kind = nullptr;
    NiPointer<NiNode> node;
    NiPointer<NiAVObject> model;
    N3DPathsPlane footprint;
    DoodadDesc desc;
    std::unique_ptr<BuildPolicy> buildPolicy;
    int32_t gridKind = kFree, width = 0, height = 0, rotation = 0;
    bool footprintShown = false, allowed = true;
    NiPoint3 lastPosition;
};
